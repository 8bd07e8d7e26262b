import type { MiniHost } from "tools/packages/deployment";

// What the hosts have published about a package. The build knows it by itself, so that a mistake there shows here.

interface Rules {
  /** The script that the host runs first, in the main package and in each subpackage. */
  first: string;
  config: string;
  /** The configuration's name for its list of subpackages. The host overlooks any other. */
  key: "subpackages" | "subPackages";
}

const wechat: Rules = { first: "game.js", config: "game.json", key: "subpackages" };

export const RULES: Record<MiniHost, Rules> = {
  wechat,
  qq: wechat,
  bytedance: { ...wechat, key: "subPackages" },
  oppo: { first: "main.js", config: "manifest.json", key: "subpackages" },
};

export interface Subpackage {
  name: string;
  /** Its folder, with a slash at the end. */
  root: string;
}

export function subpackagesIn(kind: MiniHost, config: string): Subpackage[] {
  return (JSON.parse(config) as Partial<Record<string, Subpackage[]>>)[RULES[kind].key] ?? [];
}

/** The folder of the subpackage that a file lies in, or nothing for the main package. */
export function rootOf(path: string, subpackages: readonly Subpackage[]): string {
  return subpackages.find(({ root }) => path.startsWith(root))?.root ?? "";
}

export function beside(file: string, relative: string): string {
  const names = file.split("/").slice(0, -1);
  for (const name of relative.split("/")) {
    if (name === "..") names.pop();
    else if (name !== ".") names.push(name);
  }
  return names.join("/");
}
