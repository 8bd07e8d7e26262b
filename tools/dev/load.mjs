import { installPackages, root } from "./install.mjs";

/**
 * Loads a TypeScript module of the tools, with everything it needs.
 *
 * @param {string} path
 * @returns {Promise<any>}
 */
export async function load(path) {
  installPackages();
  const { runnerImport } = await import("vite");
  const { module } = await runnerImport(root + path, {
    root,
    configFile: false,
    resolve: { tsconfigPaths: true },
  });
  return module;
}
