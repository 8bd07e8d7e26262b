import { readFileSync } from "node:fs";
import { gzipSync } from "node:zlib";
import { GameServer } from "server/index";
import { GamePage } from "../../e2e/gamePage";
import { launchBrowser } from "./browser";
import { root } from "./install.mjs";

const LIMIT = 1_000_000;
const packed = /\.(png|jpe?g|webp|mp3|mp4|woff2)$/;

/** Tells how much a new player downloads until the first scene stands. */
export async function printFirstDownload(): Promise<void> {
  const server = new GameServer(`${root}dist`);
  const [address, browser] = await Promise.all([server.listen(), launchBrowser()]);
  const game = await GamePage.open(browser, "about:blank");
  const files = new Set<string>();
  game.page.on("response", (response) => {
    const { pathname } = new URL(response.url());
    if (response.ok() && response.request().method() === "GET") files.add(pathname);
  });
  await game.page.goto(address);
  await game.until(() => game.place("Canvas"), "the first scene");
  const sizes = [...files].map((path) => {
    const content = readFileSync(`${root}dist${path === "/" ? "/index.html" : path}`);
    return packed.test(path) ? content.length : gzipSync(content).length;
  });
  await browser.close();
  server.close();
  const bytes = sizes.reduce((sum, size) => sum + size, 0);
  const warning = bytes > LIMIT ? ` — more than ${LIMIT / 1000} kB!` : "";
  console.log(`  first download: ${Math.round(bytes / 1000)} kB compressed, ${files.size} files${warning}`);
}
