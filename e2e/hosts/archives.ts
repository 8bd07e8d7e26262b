import { zipSync } from "fflate";
import type { MiniHost } from "tools/packages/deployment";
import { rootOf, RULES, subpackagesIn } from "./rules";

/** The name of a subpackage's archive; the main package has no name. */
export const archiveOf = (name: string) => `${name || "main"}.zip`;

/** What a host downloads: an archive for the main package and for each subpackage. */
export function archivesOf(
  kind: MiniHost,
  files: ReadonlyMap<string, string | Uint8Array>,
): Map<string, Uint8Array> {
  const subpackages = subpackagesIn(kind, String(files.get(RULES[kind].config)));
  const contents = new Map(["", ...subpackages.map(({ root }) => root)].map((root) => [root, {}]));
  for (const [path, content] of files)
    Object.assign(contents.get(rootOf(path, subpackages))!, { [path]: Buffer.from(content as Uint8Array) });
  return new Map(
    [{ name: "", root: "" }, ...subpackages].map(({ name, root }) => [
      archiveOf(name),
      zipSync(contents.get(root)!),
    ]),
  );
}
