import type { Plugin } from "vitest/config";

const OURS = /\/(client|engine)\/(?!.*\.test\.tsx?$).*\.tsx?$|^.virtual:(bundles|boot)/;

/**
 * In tests, ties the timers, dates and late imports of each module to the `Tab` in which it was loaded. A closed tab
 * then falls silent, as in a browser, the clock can wait for scripts that are on their way, and the phone's date need
 * not be the server's. Lines keep their numbers.
 */
export const tabs: Plugin = {
  name: "tabs",
  enforce: "post",
  apply: () => !!process.env["VITEST"],
  /** A module that gathers files by a pattern changes with them, though its own text stays: it is compiled each time. */
  configureVitest({ experimental_defineCacheKeyGenerator: defineKey }) {
    defineKey(({ sourceCode }) => (sourceCode.includes("import.meta.glob") ? false : undefined));
  },
  transform(code, id) {
    if (!OURS.test(id) || id.includes("/node_modules/")) return null;
    const tied = code
      .replace(/(?<![.\w])(setTimeout|setInterval)\(/g, "(__tab ?? globalThis).$1(")
      .replace(/(?<![.\w$])Date(?=[.(])/g, "(__tab ?? globalThis).Date")
      .replace(/(?<![.\w])globalThis\.performance/g, "(__tab ?? globalThis).performance")
      .replace(
        /(?<![.\w])import\(("[^"]+"|'[^']+')\)/g,
        "(__tab ? __tab.script($1, () => import($1)) : import($1))",
      );
    return tied === code ? null : { code: `const __tab = globalThis.currentTab; ${tied}`, map: null };
  },
};
