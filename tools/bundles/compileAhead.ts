import type { Plugin } from "vite";

/**
 * Chromium compiles a function when it is first called, on the page's thread. A file that begins with this comment
 * is compiled whole, on another thread, while it loads. Other browsers ignore it.
 */
export const compileAhead: Plugin = {
  name: "compile-ahead",
  apply: "build",
  config: () => ({ build: { rolldownOptions: { output: { postBanner: "//# allFunctionsCalledOnLoad" } } } }),
};
