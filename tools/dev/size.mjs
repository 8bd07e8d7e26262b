import { readFileSync } from "node:fs";
import { gzipSync } from "node:zlib";
import { root } from "./install.mjs";

const LIMIT = 1_000_000;
const packed = /\.(png|jpe?g|webp|mp3|mp4|woff2)$/;

/** Tells how much a new player downloads until the first scene stands: the page, the engine and that scene. */
export function printFirstDownload() {
  /** @type {Record<string, import("vite").ManifestChunk>} */
  const chunks = JSON.parse(readFileSync(`${root}dist/.vite/manifest.json`, "utf8"));
  const files = new Set(["index.html"]);
  const seen = new Set();
  /** @param {string} name */
  const follow = (name) => {
    const chunk = chunks[name];
    if (!chunk || seen.has(name)) return;
    seen.add(name);
    for (const file of [chunk.file, ...(chunk.css ?? []), ...(chunk.assets ?? [])]) files.add(file);
    chunk.imports?.forEach(follow);
    chunk.dynamicImports?.filter((next) => next.includes("FirstScene")).forEach(follow);
  };
  follow("index.html");
  const bytes = [...files].reduce((sum, file) => {
    const content = readFileSync(`${root}dist/${file}`);
    return sum + (packed.test(file) ? content : gzipSync(content)).length;
  }, 0);
  const warning = bytes > LIMIT ? ` — more than ${LIMIT / 1000} kB!` : "";
  console.log(`  first download: ${Math.round(bytes / 1000)} kB compressed in ${files.size} files${warning}`);
}
