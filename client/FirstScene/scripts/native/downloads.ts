import { bytesToHex } from "@noble/hashes/utils.js";
import { md5 } from "@noble/hashes/legacy.js";
import { nativeFiles } from "./files";
import { MANIFEST, parseManifest, type Manifest } from "./manifest";
import { shell } from "./shell";

/** A version that an update has brought. The files that are not in its folder are those of the app's package. */
export interface Download extends Manifest {
  /** Of the package that it was made for: another one may lack the other files, or have newer ones. */
  packageVersion: string;
  /** The paths in its folder. */
  files: string[];
}

/** How a version has done so far. It is kept on the disk, since a web view may be without DOM storage. */
interface Conduct {
  /** Restarts because files of it did not come. */
  restarts?: number;
  /** Installations and starts since the Loading scene was last reached. */
  starts?: number;
  hasRun?: boolean;
}

/** The installation counts as one. A player may end a slow start, too. */
const MOST_STARTS = 4;

export function digestOf(content: Uint8Array): string {
  return bytesToHex(md5(content));
}

/** Holds a folder for each version. */
export function storagePath(): string {
  return `${nativeFiles.getUserDataPath()}/quarrow-remote-asset`;
}

/** Of the downloaded version that runs; null while the app's own files do. */
export function runningFolder(): string | null {
  return searchPaths().find(isOurs) ?? null;
}

/** For the next start. Folders that the shell itself searches stay behind it. */
export function runFrom(folder: string | null): string[] {
  const others = searchPaths().filter((path) => !isOurs(path));
  const paths = folder ? [folder, ...others] : others;
  shell()!.setSearchPaths(JSON.stringify(paths));
  return paths;
}

/** Null for a folder without a whole manifest. */
export function downloadIn(folder: string): Download | null {
  const text = nativeFiles.readFile(folder + MANIFEST);
  try {
    const { packageVersion, files } = JSON.parse(text) as Download;
    return { ...parseManifest(text), packageVersion, files: [...files] };
  } catch {
    return null;
  }
}

/** Goes back to the app's own files. What is known of the version stays, so that it is not tried for ever. */
export function dropUpdate(isFaulty = false): void {
  const folder = runningFolder();
  if (!folder) return;
  const { starts } = conductOf(folder);
  runFrom(null);
  nativeFiles.remove(storagePath());
  note(folder, { starts: isFaulty ? MOST_STARTS : starts });
}

/** It does not start, although its files are what the server offers. */
export function isFaulty(folder: string): boolean {
  const { hasRun, starts = 0 } = conductOf(folder);
  return !hasRun && starts >= MOST_STARTS;
}

export function countStart(folder: string): boolean {
  const { hasRun, starts = 0 } = conductOf(folder);
  return !!hasRun || note(folder, { starts: starts + 1 });
}

export function conductOf(folder: string): Conduct {
  try {
    return (JSON.parse(nativeFiles.readFile(recordOf(folder))) as Conduct | null) ?? {};
  } catch {
    return {};
  }
}

/** False when the disk does not take it. */
export function note(folder: string, change: Conduct): boolean {
  return nativeFiles.writeFile(recordOf(folder), JSON.stringify({ ...conductOf(folder), ...change }));
}

/** Deletes what other versions and their tries have left. */
export function keepOnly(folders: (string | null)[]): void {
  const kept = folders.flatMap((folder) => (folder ? [folder.slice(0, -1), recordOf(folder)] : []));
  for (const entry of nativeFiles.readDir(storagePath()))
    if (!kept.includes(entry)) nativeFiles.remove(entry);
}

function recordOf(folder: string): string {
  return `${folder.slice(0, -1)}.json`;
}

function isOurs(path: string): boolean {
  return path.startsWith(`${storagePath()}/`);
}

function searchPaths(): string[] {
  try {
    return (JSON.parse(shell()?.getSearchPaths() || "[]") as string[] | null) ?? [];
  } catch {
    return [];
  }
}
