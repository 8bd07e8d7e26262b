import { fetchFresh } from "engine/fetchFresh";
import { textOf } from "engine/portable";
import { countStart, digestOf, downloadIn, dropUpdate, isFaulty, runningFolder } from "./downloads";
import { nativeFiles } from "./files";
import { MANIFEST } from "./manifest";
import { shell } from "./shell";

// What the start page does. No update changes it, so whatever one brings, it can be undone from here.

/** The game's page, as the package or an update has it. */
export const GAME_PAGE = "game.html";

const PATIENCE_MS = 10_000;
const AT_ONCE = 16;

/** Answers the text of the game's page. No downloaded file runs that is not what the server offered. */
export async function chooseVersion(): Promise<string> {
  const folder = runningFolder();
  try {
    if (folder) await check(folder);
  } catch (error) {
    console.warn("The downloaded version does not start:", error);
    dropUpdate(isFaulty(folder!));
  }
  return textOf(await fetchFresh(GAME_PAGE, PATIENCE_MS));
}

async function check(folder: string): Promise<void> {
  const download = downloadIn(folder);
  if (download?.packageVersion !== shell()!.getPackageVersion()) throw new Error("It is for another package");
  if (isFaulty(folder)) throw new Error("It has not got as far as the Loading scene");
  const stray = strayIn(folder, download.files);
  if (stray) throw new Error(`${stray} belongs to no update`);
  const waiting = [...download.files];
  // It looks at what the page will be served, not at the disk. This also replaces what a cache still holds.
  const work = async () => {
    for (let path = waiting.pop(); path; path = waiting.pop()) {
      const content = await fetchFresh(path, PATIENCE_MS);
      if (digestOf(content) !== download.assets[path]?.md5) throw new Error(`${path} is damaged`);
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, work));
  countStart(folder);
}

/** It would hide a file of the package. */
function strayIn(folder: string, files: string[]): string | undefined {
  const foldersOf = (path: string) =>
    path.split("/").map((_, depth, names) => names.slice(0, depth).join("/"));
  const folders = new Set(files.flatMap(foldersOf));
  const known = new Set([MANIFEST, ...files, ...folders]);
  const entries = [...folders].flatMap((name) => nativeFiles.readDir((folder + name).replace(/\/$/, "")));
  return entries.find((path) => !known.has(path.slice(folder.length)));
}
