import { runnerImport, type Plugin } from "vite";
import { defineConfig } from "vitest/config";

const resolve = { tsconfigPaths: true };
/** Read as the project's own code is, with its aliases. */
const { module: plugin } = await runnerImport<typeof import("./tools/bundles/plugin")>(
  "/tools/bundles/plugin.ts",
  { root: import.meta.dirname, configFile: false, resolve },
);

/** Script files that every player needs on the way in: the browser fetches them while the graphics card wakes up. */
const wayIn = new Set(["first", "Common", "Scripts", "LoadScene", "Home"]);

const fetchEarly: Plugin = {
  name: "fetch-early",
  transformIndexHtml: {
    order: "post",
    handler: (_html, { bundle }) =>
      Object.values(bundle ?? {})
        .filter((file) => file.type === "chunk" && wayIn.has(file.name))
        .map(({ fileName }) => ({
          tag: "link",
          attrs: { rel: "modulepreload", crossorigin: true, href: `/${fileName}` },
          injectTo: "head",
        })),
  },
};

export default defineConfig({
  plugins: [plugin.bundles(), fetchEarly],
  resolve,
  // A bundle that asks for a package later must not reload the page.
  optimizeDeps: {
    include: [
      "pixi.js",
      "mobx",
      "fflate",
      "protobufjs/minimal.js",
      "@noble/hashes/hmac.js",
      "@noble/hashes/legacy.js",
      "@noble/hashes/utils.js",
    ],
  },
  build: {
    target: "es2022",
    chunkSizeWarningLimit: 3000,
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            // The painter changes less often than the game.
            { name: "pixi", test: /node_modules\/pixi\.js/, priority: 3 },
            { name: "engine", test: /\/engine\//, priority: 2 },
            // What the first scene needs is there before any other bundle.
            { name: "first", test: /\/client\/FirstScene\//, priority: 2 },
            // One file for the scripts that all bundles share, one for each other bundle.
            { name: (id) => /\/client\/(?:[a-z]+\/)?([A-Z]\w+)\//.exec(id)?.[1] ?? null, priority: 1 },
          ],
        },
      },
    },
  },
  test: {
    silent: "passed-only",
    projects: [
      {
        extends: true,
        test: { name: "unit", include: ["{engine,client,server,tools}/**/*.test.{ts,tsx}"] },
      },
      {
        extends: true,
        test: {
          name: "browser",
          include: ["e2e/**/*.test.ts"],
          globalSetup: "e2e/setup.ts",
          testTimeout: 60_000,
          hookTimeout: 60_000,
          maxWorkers: 3,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
