import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";

// Plain JavaScript, since the lint reads it too.

export const clientFolder = fileURLToPath(new URL("../../client", import.meta.url));

/** The folders of client/ that only hold bundles together. They are no part of a bundle's name. */
export const GROUPS = ["start", "home", "games", "social", "shop", "activities", "preview"];

/**
 * Where each bundle lies, by its name. The members of a family share the family's folder.
 *
 * @returns {Map<string, string>}
 */
export function bundleFolders(client = clientFolder) {
  const folders = new Map();
  for (const top of foldersIn(client)) {
    const paths = GROUPS.includes(top) ? foldersIn(join(client, top)).map((name) => [top, name]) : [[top]];
    for (const path of paths) {
      const folder = join(client, ...path);
      for (const name of [path.at(-1), ...Object.keys(settingsOf(folder).members)]) {
        if (folders.has(name)) throw new Error(`Two bundles are called ${name}`);
        folders.set(name, folder);
      }
    }
  }
  return folders;
}

/** @param {string} name */
export function bundleFolder(name, client = clientFolder) {
  const folder = bundleFolders(client).get(name);
  if (!folder) throw new Error(`There is no bundle ${name}`);
  return folder;
}

/**
 * What a bundle's bundle.json says. `parents` are the bundles whose scripts it may import. `members` are further
 * bundles made from the recipes in this folder, each with the paths of its prefabs, where "*" is the member's name.
 *
 * @param {string} folder
 * @returns {{ parents: string[], members: Record<string, string[]> }}
 */
export function settingsOf(folder) {
  const file = join(folder, "bundle.json");
  try {
    return { parents: [], members: {}, ...(existsSync(file) && JSON.parse(readFileSync(file, "utf8"))) };
  } catch (cause) {
    throw new Error(`${file} cannot be read`, { cause });
  }
}

/** @param {string} parent */
function foldersIn(parent) {
  const entries = readdirSync(parent, { withFileTypes: true });
  return entries.filter((entry) => entry.isDirectory()).map((entry) => entry.name);
}
