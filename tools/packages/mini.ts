import { posix } from "node:path";
import { FONTS, SUBPACKAGES } from "engine/mini/files";
import { wholeFonts } from "../art/font";
import { GROUPS } from "../bundles/folders.mjs";
import type { Compiled } from "./compile";
import { downloadDomainOf, settingsScript, type Deployment, type MiniHost } from "./deployment";
import { OPEN_DATA, openDataScript } from "./openData";

/** By path. */
export type Files = Map<string, string | Uint8Array>;

/** Bytes that the hosts allow. */
export const LIMITS = { main: 4 * 2 ** 20, all: 20 * 2 ** 20 };
/** Bytes kept free for what is added last: longer addresses, the settings and `game.json`. */
const RESERVE = 256 * 2 ** 10;

const MAIN = "";
const REQUIRE = /require\(["'`]\.\/([^"'`]+)["'`]\)/g;
const LATE_REQUIRE =
  /Promise\.resolve\(\)\.then\((?=\(\)=>(?:[\w$.]+\()*require\(["'`]\.\/([^"'`]+)["'`]\))/g;
const ASSET = /assets\/[^"'`\s]+/g;

export interface MiniPackage {
  files: Files;
  /** What has no room in it, and belongs below `release/<host>-remote/` at the download domain. */
  remote: Files;
  sizes: { main: number; all: number };
}

/** Gives every file its place: the main package starts the first scene, and each bundle is a subpackage. */
export function miniPackage(
  compiled: Compiled,
  host: MiniHost,
  deployment: Deployment,
  limits = LIMITS,
): MiniPackage {
  const owners = ownersOf(compiled);
  const { round, figures } = wholeFonts();
  const files: Files = new Map([
    [FONTS.round, round],
    [FONTS.figures, figures],
  ]);
  const outside = overflow(compiled, owners, limits.all - RESERVE - sizeOf(files, () => true));
  const remoteBase = `${downloadDomainOf(deployment)}release/${host}-remote/`;
  const placeOf = (file: string) => {
    const [owner, name] = [owners.get(file), posix.basename(file)];
    if (outside.has(file)) return remoteBase + name;
    return owner === MAIN ? `main/${name}` : `${SUBPACKAGES}/${owner}/${name}`;
  };

  const remote: Files = new Map();
  for (const [file, { content, script }] of compiled) {
    if (outside.has(file)) remote.set(posix.basename(file), content);
    else files.set(placeOf(file), script ? linked(file, compiled, owners, placeOf) : content);
  }

  const names = new Set(
    [...files.keys()].flatMap((path) => (path.startsWith(`${SUBPACKAGES}/`) ? path.split("/")[1]! : [])),
  );
  const subpackages = [...names].toSorted().map((name) => ({ name, root: `${SUBPACKAGES}/${name}/` }));
  for (const { root } of subpackages)
    files.set(`${root}game.js`, "// Its scripts run when they are first required.\n");
  const first = [...compiled].filter(([, { script }]) =>
    script?.modules.includes("engine/mini/polyfills.ts"),
  );
  const start = [...first.map(([file]) => file), entryOf(compiled)].map(placeOf);
  files.set("settings.js", settingsScript(deployment));
  files.set("game.js", ["settings.js", ...start].map((path) => `require("./${path}");\n`).join(""));
  const friends = host === "wechat" || host === "qq" ? { openDataContext: OPEN_DATA } : null;
  if (friends) files.set(`${OPEN_DATA}/index.js`, openDataScript());
  files.set("game.json", JSON.stringify({ deviceOrientation: "portrait", subpackages, ...friends }, null, 2));

  const sizes = {
    main: sizeOf(files, (path) => !path.startsWith(`${SUBPACKAGES}/`)),
    all: sizeOf(files, () => true),
  };
  for (const part of ["main", "all"] as const) {
    if (sizes[part] > limits[part])
      throw new Error(`The package is too large: ${part} ${sizes[part]} of ${limits[part]} bytes`);
  }
  return { files, remote, sizes };
}

/** The subpackage of each file. A picture or sound that several bundles have lies with the first. */
function ownersOf(compiled: Compiled): Map<string, string> {
  const main = withImports(entryOf(compiled), compiled);
  const owners = new Map<string, string>();
  for (const [file, { content, script }] of compiled) {
    if (!script) continue;
    const bundle = commonest(script.modules.flatMap((module) => bundleOf(module) ?? [])) ?? "Scripts";
    const owner = main.has(file) || bundle === "FirstScene" ? MAIN : bundle;
    owners.set(file, owner);
    for (const [asset] of (content as string).matchAll(ASSET)) {
      if (compiled.has(asset) && !compiled.get(asset)!.script && (owner === MAIN || !owners.has(asset)))
        owners.set(asset, owner);
    }
  }
  const stray = [...compiled.keys()].find((file) => !owners.has(file));
  if (stray) throw new Error(`No script names ${stray}`);
  return owners;
}

function commonest(names: string[]): string | undefined {
  const count = (name: string) => names.filter((other) => other === name).length;
  return [...new Set(names)].toSorted((a, b) => count(b) - count(a))[0];
}

function bundleOf(module: string): string | undefined {
  const [top, first, second] = module.split("/");
  if (top === "virtual:bundles") return first;
  if (top !== "client" || !second) return undefined;
  return GROUPS.includes(first!) ? second : first;
}

/** The files that go to the download domain so that the rest fits: the largest first, and never a script. */
function overflow(compiled: Compiled, owners: Map<string, string>, room: number): Set<string> {
  const sized = [...compiled].map(([file, { content, script }]) => ({
    file,
    script,
    size: Buffer.byteLength(content),
  }));
  let excess = sized.reduce((sum, { size }) => sum + size, -room);
  const outside = new Set<string>();
  for (const { file, script, size } of sized.toSorted((a, b) => b.size - a.size)) {
    if (excess <= 0) break;
    if (script || owners.get(file) === MAIN) continue;
    outside.add(file);
    excess -= size;
  }
  return outside;
}

/** A script with the final places of what it names. Each late import first waits for the subpackages that it needs. */
function linked(
  file: string,
  compiled: Compiled,
  owners: Map<string, string>,
  placeOf: (file: string) => string,
): string {
  const { content, script } = compiled.get(file)!;
  const beside = (name: string) => posix.join(posix.dirname(file), name);
  const unseen = new Set(
    script!.lateImports.filter((late) => late !== file && !script!.imports.includes(late)),
  );
  const code = (content as string)
    .replace(ASSET, (asset) => (compiled.has(asset) ? placeOf(asset) : asset))
    .replace(LATE_REQUIRE, (_, name: string) => {
      unseen.delete(beside(name));
      const needed = new Set([...withImports(beside(name), compiled)].map((one) => owners.get(one)));
      needed.delete(MAIN);
      return `globalThis.loadSubpackages(${JSON.stringify([...needed])}).then(`;
    })
    .replace(
      REQUIRE,
      (_, name: string) =>
        `require("./${posix.relative(posix.dirname(placeOf(file)), placeOf(beside(name)))}")`,
    );
  if (unseen.size)
    throw new Error(`${file} loads ${[...unseen].join(", ")} in a way that the build does not know`);
  return code;
}

function withImports(file: string, compiled: Compiled): Set<string> {
  const all = new Set([file]);
  for (const one of all) for (const next of compiled.get(one)?.script?.imports ?? []) all.add(next);
  return all;
}

function entryOf(compiled: Compiled): string {
  return [...compiled].find(([, { script }]) => script?.isEntry)![0];
}

function sizeOf(files: Files, counts: (path: string) => boolean): number {
  return [...files].reduce(
    (sum, [path, content]) => sum + (counts(path) ? Buffer.byteLength(content) : 0),
    0,
  );
}
