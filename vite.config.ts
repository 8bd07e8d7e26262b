import { runnerImport } from "vite";
import { defineConfig } from "vitest/config";
import { tabs } from "./testing/plugin.ts";

const resolve = { tsconfigPaths: true };
/** Read as the project's own code is, with its aliases. */
const { module: tools } = await runnerImport<typeof import("./tools/bundles/index")>(
  "/tools/bundles/index.ts",
  { root: import.meta.dirname, configFile: false, resolve },
);

/** `npm run soak` runs nothing but the soak files. */
const kinds = process.env["SOAK_SHARE"] ? "soak" : "{test,soak}";

export default defineConfig({
  plugins: [tools.bundles(), tools.splitting(), tools.compileAhead, tools.fetchAhead, tabs],
  resolve,
  // A bundle that asks for a package later must not reload the page.
  optimizeDeps: {
    // The pages in e2e/ hold the server too, whose packages are not for a browser.
    entries: "index.html",
    include: [
      "pixi.js",
      "mobx",
      "fflate",
      "protobufjs/minimal.js",
      "@noble/hashes/hmac.js",
      "@noble/hashes/legacy.js",
      "@noble/hashes/sha2.js",
      "@noble/hashes/utils.js",
    ],
  },
  build: {
    target: "es2022",
    chunkSizeWarningLimit: 3000,
    // Letters inside the list of typefaces would travel whether they are shown or not.
    assetsInlineLimit: 0,
    // The build tells the sizes that matter by itself.
    reportCompressedSize: false,
  },
  test: {
    silent: "passed-only",
    // Compiled modules are kept by their content; what a plugin makes up is read anew each time.
    experimental: { fsModuleCache: true, fsModuleCachePath: ".cache/modules" },
    projects: [
      {
        extends: true,
        test: {
          name: "unit",
          include: [`{engine,client,server,testing,tools}/**/*.${kinds}.{ts,tsx}`],
          // Only for what hangs: the first walk of a run builds the bundles, maybe on busy cores.
          testTimeout: 180_000,
          hookTimeout: 60_000,
        },
      },
      {
        extends: true,
        test: {
          name: "moments",
          include: ["client/**/*.moments.ts"],
          setupFiles: "testing/momentsAsTests.ts",
          testTimeout: 180_000,
          hookTimeout: 60_000,
        },
      },
      {
        extends: true,
        test: {
          name: "browser",
          include: ["e2e/**/*.test.ts"],
          globalSetup: "e2e/setup.ts",
          // Only for what hangs: a wait that fails says so sooner, and says what it waited for.
          testTimeout: 400_000,
          hookTimeout: 300_000,
          maxWorkers: 3,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
