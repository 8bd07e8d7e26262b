import { join, relative } from "node:path";
import { gzipSync } from "node:zlib";
import type { Plugin, Rolldown } from "vite";
import { root } from "./cache";
import { recipeKindOf } from "./files";
import { forTests, objection } from "./imports.mjs";

/** Bytes, compressed, that a player may have to download up to the home page. Sounds come on top. */
export const budget = { script: 450_000, all: 2_000_000 };

/** The notices of the libraries, which their licences ask for. JSON is a kind of file that every host accepts. */
export const NOTICES = "licenses.json";

/**
 * The script files of the way in, in their order. Each holds the modules named here and all that they import,
 * unless an earlier file has it. Every other module loads with the views that import it.
 */
const wayIn = {
  first: /^client\/(main(\.\w+)?\.ts|FirstScene\/.*\.tsx|Scripts\/CustomerService\/inShell\.ts)$/,
  Scripts: /^client\/Scripts\/index\.ts$/,
  LoadScene: /^client\/start\/(LoadScene\/|Prefab\/|Animation\/index)/,
  Home: /^client\/home\/Home\/(Home|Prefab\/Tab\/(Tab|HomePage))\.tsx$/,
};

/** The painter and the engine change less often than the game. */
const libraries = {
  /** The polyfills have their own file, since a mini game runs them first. */
  polyfills: /^engine\/mini\/polyfills/,
  pixi: /node_modules\/pixi\.js/,
  /** The styles, with a long list of letters, must not hold up the first picture. */
  engine: /^engine\/(?!.*(styles\.ts|\.css)$)/,
};

/** PixiJS's touches, filters, page elements and sheets, for which the painter never asks. */
const unused = /node_modules\/pixi\.js\/.*\/((browser|webworker)All|spritesheet\/init)\./;

/** The bundles' lists of files that are needed on the way in. */
const manifests = ["Font", "Animation", "Common", "Prefab", "Preload"];

const early = [...Object.keys(libraries), ...Object.keys(wayIn), ...manifests];

/** Cuts the production build into script files, and stops it when one holds what it must not. */
export function splitting(): Plugin {
  const fileOf = new Map<string, string>();
  const groups = [
    ...Object.entries(libraries).map(([name, paths]) => ({
      name,
      test: (id: string) => paths.test(pathOf(id)),
    })),
    ...Object.keys(wayIn).map((name) => ({ name, test: (id: string) => fileOf.get(id) === name })),
  ];

  return {
    name: "splitting",
    apply: "build",

    config() {
      const ranked = groups.map((group, index) => ({ ...group, priority: groups.length - index }));
      // Every prefab has an `import()` of its own, also one that another prefab holds as a part.
      const checks = { ineffectiveDynamicImport: false, pluginTimings: false };
      // Addresses count from the page, so that it works below any path.
      return {
        base: "./",
        build: {
          license: { fileName: NOTICES },
          rolldownOptions: { checks, output: { codeSplitting: { groups: ranked } } },
        },
      };
    },

    load: (id) => (unused.test(id) ? "" : null),

    buildEnd(error) {
      if (error) return;
      const modules = [...this.getModuleIds()].flatMap((id) => this.getModuleInfo(id) ?? []);
      const faults = modules.flatMap(faultsOf);
      if (faults.length > 0) this.error(faults.join("\n"));
      const take = (id: string, name: string) => {
        if (fileOf.has(id)) return;
        fileOf.set(id, name);
        for (const next of this.getModuleInfo(id)?.importedIds ?? []) take(next, name);
      };
      for (const [name, paths] of Object.entries(wayIn)) {
        for (const { id } of modules) if (paths.test(pathOf(id))) take(id, name);
      }
    },

    writeBundle(_options, bundle) {
      const sizes = new Map<string, number>();
      for (const { name, code } of earlyFiles(bundle)) {
        sizes.set(name, (sizes.get(name) ?? 0) + gzipSync(code).length);
      }
      const sum = [...sizes.values()].reduce((total, bytes) => total + bytes, 0);
      const parts = [...sizes].map(([name, bytes]) => `${name} ${kB(bytes)}`).join(", ");
      const line = `Script up to the home page: ${kB(sum)} of ${kB(budget.script)} compressed (${parts})`;
      if (sum > budget.script) this.error(line);
      console.log(line);
    },
  };
}

export const kB = (bytes: number) => `${Math.round(bytes / 1000)} kB`;

const pathOf = (id: string) => relative(root, id.replace("\0", ""));

function faultsOf({ id, importedIds, dynamicallyImportedIds }: Rolldown.ModuleInfo): string[] {
  if (!id.startsWith(root) || staysHome(id)) return [];
  // Start-up code may import a feature only through the list of boot.ts files.
  const isBootList = id === join(root, "client/Scripts/boots.ts");
  return [...importedIds, ...dynamicallyImportedIds].flatMap((to) => {
    const isFree = isBootList || !importedIds.includes(to);
    const reason = staysHome(to) ? "It is not for players." : isFree ? null : objection(id, to);
    return reason ? `${pathOf(id)} imports ${pathOf(to)}. ${reason}` : [];
  });
}

/** Tools, the server, recipes, tests and moments. */
function staysHome(id: string): boolean {
  const path = pathOf(id);
  if (path.includes("node_modules/")) return false;
  const isRecipe = path.startsWith("client/") && recipeKindOf(path) !== null;
  return isRecipe || /^(tools|server|e2e)\//.test(path) || forTests.test(path);
}

function earlyFiles(bundle: Rolldown.OutputBundle): Rolldown.OutputChunk[] {
  const chunks = Object.values(bundle).filter((file) => file.type === "chunk");
  return chunks.filter(({ name, isEntry }) => isEntry || early.includes(name));
}
