import type { Plugin, Rolldown } from "vite";

const postBanner = ({ name }: Rolldown.RenderedChunk) =>
  name === "pixi" ? "" : "//# allFunctionsCalledOnLoad";

/**
 * Chromium compiles a function when it is first called, on the page's thread. A file that begins with this comment
 * is compiled whole, on another thread, while it loads. Other browsers ignore it. Of PixiJS the game uses too little: it
 * would only wait longer for it.
 */
export const compileAhead: Plugin = {
  name: "compile-ahead",
  apply: "build",
  config: () => ({ build: { rolldownOptions: { output: { postBanner } } } }),
};
