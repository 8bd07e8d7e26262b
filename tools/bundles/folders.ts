import { readdirSync } from "node:fs";
import { join } from "node:path";
import { root } from "./cache";

/** The folders of client/ that only hold bundles together. They are no part of a bundle's name. */
const GROUPS = ["start", "home", "games", "social", "shop", "activities", "preview"];

/** Where each bundle lies, by its name. */
export function bundleFolders(client = join(root, "client")): Map<string, string> {
  const folders = new Map<string, string>();
  const add = (parent: string, name: string) => {
    if (folders.has(name)) throw new Error(`Two bundles are called ${name}`);
    folders.set(name, join(parent, name));
  };
  for (const name of foldersIn(client)) {
    if (!GROUPS.includes(name)) add(client, name);
    else for (const member of foldersIn(join(client, name))) add(join(client, name), member);
  }
  return folders;
}

export function bundleFolder(name: string, client?: string): string {
  const folder = bundleFolders(client).get(name);
  if (!folder) throw new Error(`There is no bundle ${name}`);
  return folder;
}

function foldersIn(parent: string): string[] {
  const entries = readdirSync(parent, { withFileTypes: true });
  return entries.filter((entry) => entry.isDirectory()).map((entry) => entry.name);
}
