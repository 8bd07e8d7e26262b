/*
 * Checks a package, given as a map from path to content, and returns a line of text for each
 * objection; an empty list means there is none. The configuration yields the subpackage roots, and
 * these decide both where a file's bytes count and which modules a script may require. Required
 * files and settings are checked first, then one pass over all files adds up sizes and follows the
 * `require` calls, and the sums are compared with the limits at the end.
 */
import type { MiniHost } from "tools/packages/deployment";
import { beside, rootOf, RULES, subpackagesIn } from "./rules";

type Files = ReadonlyMap<string, string | Uint8Array>;

/**
 * In bytes: 4,194,304 for the main package and 20,971,520 for everything together. A package
 * exactly at a limit passes.
 */
const LIMITS = { main: 4 * 2 ** 20, all: 20 * 2 ** 20, subpackages: 100 };
/**
 * Finds only names written out as one literal; a name put together at run time goes unchecked.
 */
const REQUIRE = /\brequire\(["'`]([^"'`]+)["'`]\)/g;

/** What the host's own tool would object to when it opens a package. */
export function objections(kind: MiniHost, files: Files): string[] {
  const { first, config } = RULES[kind];
  // A missing file reads as an empty object, so parsing it does not throw and its absence ends up
  // in the list of faults.
  const read = (path: string) => String(files.get(path) ?? "{}");
  const missing = (path: string, why: string) => (files.has(path) ? [] : [`${path} is missing: ${why}`]);
  const subpackages = subpackagesIn(kind, read(config));
  const roots = subpackages.map(({ root }) => root);
  // Subpackages must not lie inside one another. With roots `a/` and `a/b/`, the fault is the bare
  // text `a/`. Positions are compared, not values, so a root listed twice is reported twice.
  const faults = [
    ...missing(first, "the host runs it first"),
    ...missing(config, "the configuration"),
    ...roots.flatMap((root) => missing(root + first, "each subpackage needs it")),
    ...roots.filter((root, at) => roots.some((other, two) => at !== two && other.startsWith(root))),
    ...(kind === "oppo" ? manifestFaults(files) : projectFaults(read("project.config.json"), read(config))),
  ];
  if (subpackages.length > LIMITS.subpackages)
    faults.push(`${subpackages.length} subpackages exceed limit 100`);

  const size = { main: 0, all: 0 };
  for (const [path, content] of files) {
    const root = rootOf(path, subpackages);
    const bytes = Buffer.byteLength(content);
    size.all += bytes;
    if (!root) size.main += bytes;
    if (typeof content !== "string" || !path.endsWith(".js")) continue;
    for (const [, name = ""] of content.matchAll(REQUIRE)) {
      const target = beside(path, name);
      const theirs = rootOf(target, subpackages);
      // Older hosts leave a subpackage's first script to the main package.
      const isAllowed = !theirs || theirs === root || (!root && target === theirs + first);
      // A script may require from the main package and from its own subpackage. A target that does
      // not exist gets the same message as one out of reach.
      if (!files.has(target) || !isAllowed) faults.push(`module "${target}" is not defined for ${path}`);
    }
  }
  for (const part of ["main", "all"] as const)
    if (size[part] > LIMITS[part]) faults.push(`${part}: ${size[part]} bytes exceed limit ${LIMITS[part]}`);
  return faults;
}

function projectFaults(project: string, game: string): string[] {
  const { deviceOrientation } = JSON.parse(game) as Record<string, unknown>;
  const { appid, compileType } = JSON.parse(project) as Record<string, unknown>;
  return [
    ...(deviceOrientation === "portrait" ? [] : ["game.json: no deviceOrientation"]),
    ...(appid && typeof appid === "string" ? [] : ["project.config.json: no appid"]),
    ...(compileType === "game" ? [] : ["project.config.json: no game"]),
  ];
}

function manifestFaults(files: Files): string[] {
  const manifest = JSON.parse(String(files.get("manifest.json") ?? "{}")) as Record<string, unknown>;
  // The manifest may write the icon's path with a leading slash, which the keys of `files` do not
  // have.
  const icon = files.get(String(manifest["icon"]).replace(/^\//, ""));
  const isText = (value: unknown) => typeof value === "string" && value !== "";
  const isCount = (value: unknown) => Number.isInteger(value) && (value as number) > 0;
  // The icon must be given as bytes, since text fails the `typeof` test; bytes 1 to 3 of a PNG
  // file spell its name. A package name needs two parts or more: `com.game` passes, `game` does
  // not.
  const holds: Record<string, boolean> = {
    package: /^[a-z]\w*(\.[a-z]\w*)+$/i.test(String(manifest["package"])),
    name: isText(manifest["name"]),
    icon: typeof icon === "object" && Buffer.from(icon).toString("latin1", 1, 4) === "PNG",
    versionName: isText(manifest["versionName"]),
    versionCode: isCount(manifest["versionCode"]),
    minPlatformVersion: isCount(manifest["minPlatformVersion"]),
    orientation: manifest["orientation"] === "portrait",
    type: manifest["type"] === "game",
  };
  return Object.keys(holds).flatMap((name) => (holds[name] ? [] : [`manifest.json: wrong ${name}`]));
}
