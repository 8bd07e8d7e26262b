import { posix } from "node:path";
import { BEYOND, FONTS, LETTERS, SUBPACKAGES, WAY_IN } from "engine/mini/files";
import { settingsFrom } from "client/FirstScene/scripts/Settings";
import { wholeFonts } from "../art/font";
import { withLetters } from "../art/trueType";
import type { Compiled } from "./compile";
import { configuration, type Subpackage } from "./configuration";
import { settingsScript, type MiniDeployment, type MiniHost } from "./deployment";
import { JoinedScript, MappedScript } from "./MappedScript";
import { ASSET, entryOf, MAIN, placesOf, withImports } from "./places";
import { loaderScript, OPEN_DATA, openDataScript } from "./scripts";

/** By path. */
export type Files = Map<string, string | Uint8Array>;

/** What the hosts allow, in bytes; their 20 MB may be a little more. */
export const LIMITS = { main: 4_000_000, all: 20_000_000, subpackages: 100 };
/** Bytes kept free for what is added last: longer addresses, the settings and the configuration. */
const RESERVE = 256 * 2 ** 10;

const REQUIRE = /require\((["'`]\.\/[^"'`]+["'`])\)/g;
const LATE_REQUIRE =
  /Promise\.resolve\(\)\.then\((?=\(\)=>(?:[\w$.]+\()*require\(["'`]\.\/([^"'`]+)["'`]\))/g;
/** The scripts whose texts the player reads up to the home page. */
const WAY_IN_TEXTS = /^(main|LoadScene|Home)/;

/** How the modules reach the package's loader. */
const SCRIPTS = "globalThis.packageScripts";
/** How a file does, at that path from the loader's folder. A host that freezes its global object has no such name. */
const scriptsFrom = (folder: string) =>
  `(typeof packageScripts === "undefined" ? require("${folder}loader.js") : packageScripts)`;
const API: Record<MiniHost, string> = { wechat: "wx", qq: "wx", bytedance: "tt", oppo: "qg" };

export interface MiniPackage {
  files: Files;
  /** What has no room in it, and belongs below `release/<host>-remote/` at the download domain. */
  remote: Files;
  /** The source maps of its scripts, which no player gets. */
  maps: Files;
  sizes: { main: number; all: number };
}

/** Gives every file its place. The scripts of each package become one, which hands them to the package's own loader. */
export function miniPackage(
  compiled: Compiled,
  host: MiniHost,
  deployment: MiniDeployment,
  limits = LIMITS,
): MiniPackage {
  const places = placesOf(compiled);
  const files = fontFiles(compiled);
  const outside = overflow(compiled, places, limits.all - RESERVE - sizeOf(files));
  const remoteBase = `${settingsFrom(deployment).downloadDomain}release/${host}-remote/`;
  const folderOf = (place: string) => (place === MAIN ? "main/" : `${SUBPACKAGES}/${place}/`);
  const addressOf = (file: string) =>
    (outside.has(file) ? remoteBase : folderOf(places.get(file)!)) + posix.basename(file);

  const remote: Files = new Map();
  for (const [file, { content, script }] of compiled) {
    if (outside.has(file)) remote.set(posix.basename(file), content);
    else if (!script) files.set(addressOf(file), content);
  }

  const first = host === "oppo" ? "main.js" : "game.js";
  // A bundle whose files are all outside has none.
  const inside = [...places].filter(([file]) => !outside.has(file)).map(([, place]) => place);
  const names = new Set([...inside, LETTERS]);
  names.delete(MAIN);
  const subpackages: Subpackage[] = [...names].toSorted().map((name) => ({ name, root: folderOf(name) }));
  if (subpackages.length > limits.subpackages)
    throw new Error(`The package has too many subpackages: ${subpackages.length} of ${limits.subpackages}`);
  const maps: Files = new Map();
  const addScripts = (path: string, place: string) => {
    const { code, map } = joined(place, compiled, places, addressOf);
    files.set(path, code);
    if (map) maps.set(`${path}.map`, map);
  };
  for (const { name, root } of subpackages) addScripts(root + first, name);
  files.set("settings.js", settingsScript(deployment, `${scriptsFrom("./")}.scope`));
  files.set("loader.js", loaderScript());
  addScripts("scripts.js", MAIN);
  files.set(first, firstScript(compiled, host, subpackages));
  if (host === "wechat" || host === "qq") files.set(`${OPEN_DATA}/index.js`, openDataScript());
  for (const [path, content] of configuration(host, deployment, subpackages)) files.set(path, content);

  const sizes = { main: sizeOf(files, (path) => !path.startsWith(`${SUBPACKAGES}/`)), all: sizeOf(files) };
  for (const part of ["main", "all"] as const) {
    if (sizes[part] > limits[part])
      throw new Error(`The package is too large: ${part} ${sizes[part]} of ${limits[part]} bytes`);
  }
  return { files, remote, maps, sizes };
}

/** The polyfills run before all else: libraries look for them while they load. */
function firstScript(compiled: Compiled, host: MiniHost, subpackages: Subpackage[]): string {
  const polyfills = [...compiled].find(([, { script }]) =>
    script?.modules.includes("engine/mini/polyfills.ts"),
  )![0];
  const starts = subpackages.map(({ name, root }) => `  ${name}: () => require("./${root}game.js"),\n`);
  const api = API[host];
  return [
    'require("./loader.js");\n',
    `const loader = ${scriptsFrom("./")};\n`,
    'require("./settings.js");\n',
    // Some hosts hand their calls to the scripts, and have no global of that name. The game calls QQ by two names.
    ...(host === "qq" ? [naming("qq"), naming("wx", "qq")] : [naming(api)]),
    ...(host === "oppo" ? ["XMLHttpRequest", "WebSocket", "localStorage"].map((name) => naming(name)) : []),
    // The line would be idle while the engine starts.
    `loader.early = new Promise((success, fail) => loader.scope.${api}.loadSubpackage({ name: "${WAY_IN}", success, fail }));\n`,
    'require("./scripts.js");\n',
    // Older versions of these two do not run a subpackage's first script by themselves.
    ...(host === "wechat" || host === "qq"
      ? [`const starts = {\n${starts.join("")}};\nloader.start = (name) => starts[name]();\n`]
      : []),
    ...[polyfills, entryOf(compiled)].map((file) => `loader.run("./${file}");\n`),
  ].join("");
}

function naming(name: string, otherwise = "undefined"): string {
  return `if (!loader.scope.${name}) loader.scope.${name} = typeof ${name} === "undefined" ? ${otherwise} : ${name};\n`;
}

/** All scripts of a package as functions, by their names. */
function joined(
  place: string,
  compiled: Compiled,
  places: Map<string, string>,
  addressOf: (file: string) => string,
): JoinedScript {
  const whole = new JoinedScript();
  whole.add(`${scriptsFrom(place === MAIN ? "./" : "../../")}.add(${JSON.stringify(place)},{\n`);
  for (const [file, { script }] of compiled) {
    if (!script || places.get(file) !== place) continue;
    const { code, map } = linked(file, compiled, places, addressOf);
    whole.add(`${JSON.stringify(`./${file}`)}:function(exports,requireModule,globalThis){`);
    whole.add(code, map).add("\n},\n");
  }
  return whole.add("});\n");
}

/** A script with the final addresses of what it names. Each late import first waits for the subpackages that it needs. */
function linked(
  file: string,
  compiled: Compiled,
  places: Map<string, string>,
  addressOf: (file: string) => string,
): MappedScript {
  const { content, script } = compiled.get(file)!;
  const unseen = new Set(
    script!.lateImports.filter((late) => late !== file && !script!.imports.includes(late)),
  );
  const linkedScript = new MappedScript(content as string, script!.map)
    .replace(ASSET, (asset) => (compiled.has(asset) ? addressOf(asset) : asset))
    .replace(LATE_REQUIRE, (now, late: string) => {
      unseen.delete(late);
      const needed = new Set([...withImports([late], compiled)].map((one) => places.get(one)!));
      for (const present of [MAIN, places.get(file)!]) needed.delete(present);
      return needed.size ? `${SCRIPTS}.load(${JSON.stringify([...needed])}).then(` : now;
    })
    .replace(REQUIRE, (_, name) => `requireModule(${name})`);
  if (unseen.size)
    throw new Error(`${file} loads ${[...unseen].join(", ")} in a way that the build does not know`);
  return linkedScript;
}

function fontFiles(compiled: Compiled): Files {
  const { round, figures } = wholeFonts();
  const texts = [...compiled].flatMap(([file, { content, script }]) =>
    script && WAY_IN_TEXTS.test(file) ? [content as string] : [],
  );
  return new Map([
    [FONTS.figures, figures],
    [FONTS.letters, withLetters(round, texts.join(""))],
    [FONTS.allLetters, round],
  ]);
}

/** The files that go to the download domain so that the rest fits: the largest first, and never a script or the notices. */
function overflow(compiled: Compiled, places: Map<string, string>, room: number): Set<string> {
  const sized = [...compiled].map(([file, { content }]) => ({ file, size: Buffer.byteLength(content) }));
  let excess = sized.reduce((sum, { size }) => sum + size, -room);
  const outside = new Set<string>();
  for (const { file, size } of sized.toSorted((a, b) => b.size - a.size)) {
    if (excess <= 0) break;
    if ([MAIN, WAY_IN, BEYOND.scripts].includes(places.get(file)!)) continue;
    outside.add(file);
    excess -= size;
  }
  return outside;
}

function sizeOf(files: Files, counts = (_path: string) => true): number {
  return [...files].reduce(
    (sum, [path, content]) => sum + (counts(path) ? Buffer.byteLength(content) : 0),
    0,
  );
}
