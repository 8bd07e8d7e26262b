import { createContext, runInContext } from "node:vm";
import { expect, test, vi } from "vitest";
import { beside } from "../../e2e/hosts/rules";
import type { Compiled } from "./compile";
import { readDeployment, type MiniHost } from "./deployment";
import { LOCAL } from "./index";
import { miniPackage } from "./mini";

function script(content: string, module: string, imports: string[] = []) {
  const isEntry = imports.length > 0;
  return { content, script: { name: module, modules: [module], imports, lateImports: [], isEntry } };
}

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
  const loadSubpackage = vi.fn();
  const context = createContext({});
  runInContext("delete globalThis.globalThis", context);
  // The host's calls are a parameter, as in a host that has no such global.
  const run = (path: string) => {
    const scope = runInContext(`(function (require, ${name}) {${String(files.get(path))}\n})`, context) as (
      require: (other: string) => void,
      api: object,
    ) => void;
    scope((other) => run(beside(path, other)), { loadSubpackage });
  };
  run(host === "oppo" ? "main.js" : "game.js");
  expect(runInContext("hasStarted", context)).toBe(true);
  expect(loadSubpackage).toHaveBeenCalledWith(expect.objectContaining({ name: "Start" }));
});
