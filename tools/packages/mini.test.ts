import { SourceMap, type SourceMapPayload } from "node:module";
import { createContext, runInContext } from "node:vm";
import { encode } from "@jridgewell/sourcemap-codec";
import { expect, test, vi } from "vitest";
import { beside } from "../../e2e/hosts/rules";
import { NOTICES } from "../bundles/splitting";
import type { Compiled, CompiledFile } from "./compile";
import { readDeployment, type MiniHost } from "./deployment";
import { LOCAL } from "./index";
import { LIMITS, miniPackage } from "./mini";

function script(content: string, module: string, imports: string[] = []) {
  // The packer finds its entry by this flag, so in these tests the one script with imports is the
  // entry.
  const isEntry = imports.length > 0;
  return { content, script: { name: module, modules: [module], imports, lateImports: [], isEntry } };
}

test("a place in a package leads to its source, whatever the packing has changed before it", () => {
  const content = '"assets/a.png";require("./b.js");fail()';
  const column = content.indexOf("fail");
  const mappings = encode([[], [[0], [column, 0, 4, 2]]]);
  const map = { version: 3, file: "", names: [], sources: ["client/a.ts"], sourcesContent: [], mappings };
  const main = script(`\n${content}`, "client/main.mini.ts", ["b.js"]);
  const compiled: Compiled = new Map<string, CompiledFile>([
    ["b.js", script("", "engine/mini/polyfills.ts")],
    ["assets/a.png", { content: "" }],
    ["main.mini.js", { ...main, script: { ...main.script, map } }],
  ]);
  const { files, maps } = miniPackage(compiled, "wechat", readDeployment(LOCAL, "wechat"));
  const lines = String(files.get("scripts.js")).split("\n");
  const line = lines.findIndex((text) => text.includes("fail"));
  const payload = JSON.parse(String(maps.get("scripts.js.map"))) as SourceMapPayload;
  // Packing turns `assets/a.png` into `main/a.png`, two characters less, and `require` into
  // `requireModule`, six more, so `fail` moves from column 33 to 37. A map that ignored the
  // replacements would miss it.
  const place = new SourceMap(payload).findEntry(line, lines[line]!.indexOf("fail"));
  expect(place).toMatchObject({ originalSource: "client/a.ts", originalLine: 4, originalColumn: 2 });
});

test("the libraries' notices stay in the package, however little room it has", () => {
  const compiled: Compiled = new Map<string, CompiledFile>([
    ["polyfills.js", script("", "engine/mini/polyfills.ts")],
    ["main.mini.js", script("", "client/main.mini.ts", ["polyfills.js"])],
    [NOTICES, { content: "[]" }],
  ]);
  const pack = (limits = LIMITS) => miniPackage(compiled, "oppo", readDeployment(LOCAL, "oppo"), limits);
  const { all } = pack().sizes;
  // The limit is now exactly the package's size, which still passes, as only a larger one throws.
  // The packer keeps its reserve free within that limit, so it looks for files to move out, and
  // the notices must not be among them.
  expect(pack({ ...LIMITS, all }).files.get("sub/Scripts/licenses.json")).toBe("[]");
});

test.each<[MiniHost, string]>([
  ["wechat", "wx"],
  ["qq", "qq"],
  ["bytedance", "tt"],
  ["oppo", "qg"],
])("a package finds %s by the name %s alone, and needs no globalThis", (host, name) => {
  const compiled: Compiled = new Map([
    ["polyfills.js", script("", "engine/mini/polyfills.ts")],
    ["main.mini.js", script("globalThis.hasStarted = true", "client/main.mini.ts", ["polyfills.js"])],
  ]);
  const { files } = miniPackage(compiled, host, readDeployment(LOCAL, host));
  // It never reports success, so the early load stays pending; the game has to start without
  // waiting for it.
  const loadSubpackage = vi.fn();
  const context = createContext({});
  // From here on a bare `globalThis` throws, unless a function has it as a parameter, as the
  // packed modules do.
  runInContext("delete globalThis.globalThis", context);
  // The host's calls are a parameter, as in a host that has no such global.
  const run = (path: string) => {
    // For QQ only `qq` is passed, so the first script has to derive `wx` from it. The line break
    // keeps a comment at a file's end from swallowing the closing brace.
    const scope = runInContext(`(function (require, ${name}) {${String(files.get(path))}\n})`, context) as (
      require: (other: string) => void,
      api: object,
    ) => void;
    // This `require` returns nothing and runs a file anew at each call, so the scripts must find
    // the loader as a global.
    scope((other) => run(beside(path, other)), { loadSubpackage });
  };
  run(host === "oppo" ? "main.js" : "game.js");
  expect(runInContext("hasStarted", context)).toBe(true);
  expect(loadSubpackage).toHaveBeenCalledWith(expect.objectContaining({ name: "Start" }));
});
