/*
 * Opens the built game in a browser, notes the paths requested until the home page stands, and
 * adds up the compressed sizes of those files on disk. `measureDownload` parts script and sound
 * from the sum and compares it with the budget; `checkDownload` prints the result or throws with
 * it.
 */
import { existsSync, readFileSync } from "node:fs";
import { basename, join } from "node:path";
import { gzipSync } from "node:zlib";
import { GameServer } from "server/index";
import { GamePage } from "../../e2e/gamePage";
import { budget, kB } from "../bundles/splitting";
import { launchBrowser } from "./browser";
import { root } from "./install.mjs";

/**
 * Already compressed formats, which count at their size on disk; the others are gzipped first.
 */
const packed = /\.(png|jpe?g|webp|mp3|mp4|woff2)$/;

/** What a player downloads of the built page until the home page stands, in compressed bytes. */
export async function measureDownload(built: string) {
  // Requests without a file in the build, such as calls answered by the server itself, drop out
  // here.
  const files = (await pathsUpToHome(built)).map((path) => join(built, path)).filter(existsSync);
  const bytesOf = (kind: RegExp) =>
    files.filter((file) => kind.test(file)).reduce((sum, file) => sum + compressedSize(file), 0);
  const [script, sounds] = [bytesOf(/\.js$/), bytesOf(/\.mp3$/)];
  // Sound is reported but not held against the budget: 900 kB with 200 kB of mp3 makes 700 kB in
  // all.
  const all = bytesOf(/./) - sounds;
  return { files, script, sounds, all, fits: script <= budget.script && all <= budget.all };
}

/** Tells the download and its largest files. Rejects above the budget. */
export async function checkDownload(built = `${root}dist`): Promise<void> {
  const { files, script, sounds, all, fits } = await measureDownload(built);
  const line = `up to the home page: ${kB(script)} of script (at most ${kB(budget.script)}), ${kB(all)} in all (at most ${kB(budget.all)}), and ${kB(sounds)} of sound; ${files.length} files`;
  const largest = files
    .toSorted((a, b) => compressedSize(b) - compressedSize(a))
    .slice(0, 8)
    .map((file) => `\n    ${kB(compressedSize(file)).padStart(7)}  ${basename(file)}`);
  const report = line + largest.join("");
  if (!fits) throw new Error(`too much to download ${report}`);
  console.log(`  ${report}`);
}

async function pathsUpToHome(built: string): Promise<string[]> {
  const server = new GameServer(built);
  const [address, browser] = await Promise.all([server.listen(), launchBrowser()]);
  try {
    // Opened blank so that the listener is in place before the game loads; otherwise the first
    // requests would be missed.
    const game = await GamePage.open(browser, "about:blank");
    const paths = new Set(["/index.html"]);
    game.page.on("request", (request) => paths.add(new URL(request.url()).pathname));
    await game.page.goto(address);
    await game.until(() => game.place("Canvas/BaseLayer/TabRoot/TabContent/Home"), "the home page");
    // `/` would become the build folder itself, which exists and so passes the filter, but cannot
    // be read as a file. `/index.html` stands for it.
    paths.delete("/");
    return [...paths];
  } finally {
    await browser.close();
    server.close();
  }
}

function compressedSize(file: string): number {
  const content = readFileSync(file);
  return packed.test(file) ? content.length : gzipSync(content).length;
}
