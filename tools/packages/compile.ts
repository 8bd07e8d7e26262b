import { join, relative } from "node:path";
import { build, type InlineConfig, type Plugin, type Rolldown } from "vite";
import { root } from "../bundles/cache";
import { clientFolder } from "../bundles/folders.mjs";
import { bundles, splitting } from "../bundles/index";
import type { SourceMap } from "./MappedScript";
import { withStartPage } from "./startPage";

/** All four mini-game hosts run the same scripts. */
export type Kind = "mini" | "android";

/** A file of the compiled game, before it has a place in a package. */
export interface CompiledFile {
  content: string | Uint8Array;
  /** Of a script: what it was made of, by path in the project, and the scripts that it loads at once and late. */
  script?: {
    name: string;
    modules: string[];
    imports: string[];
    lateImports: string[];
    isEntry: boolean;
    map?: SourceMap;
  };
}
export type Compiled = Map<string, CompiledFile>;

/** Modules that sign in anybody or expose the game to the console; a package must not hold them. */
const PREVIEW_ONLY = /^(client\/(main\.ts|preview\/|Scripts\/MiniPlatform\/web\/)|engine\/web\/debug)/;

/** A script and what it exports keep their names when it changes; else an update would fetch all its importers, too. */
const lastingNames = {
  entryFileNames: "assets/[name].js",
  chunkFileNames: "assets/[name].js",
  minifyInternalExports: false,
};

const ways: Record<Kind, InlineConfig> = {
  android: { build: { target: "es2022", rolldownOptions: { output: lastingNames } } },
  mini: {
    // Hosts wrap each script in a function, whose parameters hide these names.
    define: Object.fromEntries(
      ["navigator", "performance", "TextDecoder", "TextEncoder"].map((name) => [name, `globalThis.${name}`]),
    ),
    experimental: { renderBuiltUrl: (file) => file },
    build: {
      target: "es2019",
      modulePreload: false,
      rolldownOptions: {
        input: join(clientFolder, "main.mini.ts"),
        // The scripts name each other so, and no browser keeps them.
        output: { format: "cjs", entryFileNames: "[name].js", chunkFileNames: "[name].js" },
        checks: { emptyImportMeta: false },
      },
    },
  },
};

/** Where a module has a sibling with the kind in its name, as `adapter.mini.ts`, that one takes its place. */
export async function compile(kind: Kind, { withMaps = false } = {}): Promise<Compiled> {
  const { output } = (await build({
    root,
    configFile: false,
    mode: "production",
    logLevel: "warn",
    plugins: [bundles(clientFolder, { withPreview: false }), splitting(), forPlayers(kind)],
    build: {
      sourcemap: withMaps && "hidden",
      rolldownOptions: { output: { sourcemapExcludeSources: true, sourcemapPathTransform: fromRoot } },
    },
    resolve: { tsconfigPaths: true, extensions: [`.${kind}.ts`, ".ts", ".tsx", ".mjs", ".js", ".json"] },
  })) as Rolldown.RolldownOutput;
  const files = output.filter(({ fileName }) => !fileName.endsWith(".map"));
  const compiled = new Map(files.map((file) => [file.fileName, compiledFile(file)]));
  return kind === "android" ? withStartPage(compiled) : compiled;
}

/** Beside each script's own name. */
export function mapsOf(compiled: Compiled): Map<string, string> {
  const scripts = [...compiled].filter(([, { script }]) => script?.map);
  return new Map(scripts.map(([path, { script }]) => [`${path}.map`, JSON.stringify(script!.map)]));
}

export function forPlayers(kind: Kind): Plugin[] {
  return [
    { name: kind, config: () => ways[kind] },
    {
      name: "for-players",
      enforce: "pre",
      config: () => ({
        define: { "process.env.NODE_ENV": '"production"' },
        oxc: { jsx: { development: false } },
        build: {
          write: false,
          chunkSizeWarningLimit: 3000,
          reportCompressedSize: false,
          // `console.log` is dropped, since it prints requests and their answers.
          rolldownOptions: { treeshake: { manualPureFunctions: ["console.log"] } },
        },
      }),
      transformIndexHtml: {
        order: "pre",
        handler: (html) => html.replace("/client/main.ts", `/client/main.${kind}.ts`),
      },
      load(id) {
        if (PREVIEW_ONLY.test(pathOf(id))) this.error(`${pathOf(id)} is for the preview only`);
        return pathOf(id) === "client/Scripts/exposed.ts" ? "" : null;
      },
    },
  ];
}

function compiledFile(file: Rolldown.OutputChunk | Rolldown.OutputAsset): CompiledFile {
  if (file.type === "asset") return { content: file.source };
  const { name, code, map, moduleIds, facadeModuleId, imports, dynamicImports, isEntry } = file;
  const modules = [...(facadeModuleId ? [facadeModuleId] : []), ...moduleIds].map(pathOf);
  return {
    content: code,
    script: { name, modules, imports, lateImports: dynamicImports, isEntry, ...(map && { map }) },
  };
}

/** Source maps name their sources from the folder into which a build would have written. */
function fromRoot(source: string): string {
  return source.replace(/^(\.\.\/)+/, "");
}

function pathOf(id: string): string {
  return id.startsWith("\0") ? id.slice(1) : relative(root, id);
}
