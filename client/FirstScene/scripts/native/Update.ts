import { md5 } from "@noble/hashes/legacy.js";
import { bytesToHex } from "@noble/hashes/utils.js";
import { host, storage } from "engine";
import { Settings } from "../Settings";
import { nativeFiles } from "./files";
import { MANIFEST, parseManifest, versionCompare, type Manifest } from "./manifest";
import { shell } from "./shell";

const SEARCH_PATHS = "HotUpdateSearchPaths";
const MANIFEST_TIMEOUT_MS = 5000;
const AT_ONCE = 4;

export interface FailedFile {
  path: string;
  message: string;
}

/**
 * One update from the running version to a newer one. Its files go into a folder of their own, which nothing reads
 * until `install` puts it in front: an update that breaks off leaves the game as it was.
 */
export class Update {
  private readonly folder: string;
  private readonly changed: string[];

  constructor(
    local: Manifest,
    private readonly remote: Manifest,
  ) {
    this.folder = `${storagePath()}/${remote.version}/`;
    this.changed = Object.keys(remote.assets).filter(
      (path) => local.assets[path]?.md5 !== remote.assets[path]!.md5,
    );
  }

  /** Answers the files that are still missing. What an earlier try brought is not fetched again. */
  async download(onProgress: (done: number, total: number) => void): Promise<FailedFile[]> {
    const waiting = [...this.changed];
    const failed: FailedFile[] = [];
    let done = 0;
    const work = async () => {
      for (let path = waiting.shift(); path; path = waiting.shift()) {
        try {
          await this.obtain(path);
          onProgress(++done, this.changed.length);
        } catch (error) {
          failed.push({ path, message: (error as Error).message });
        }
      }
    };
    await Promise.all(Array.from({ length: AT_ONCE }, work));
    if (failed.length || nativeFiles.writeFile(this.folder + MANIFEST, JSON.stringify(this.remote)))
      return failed;
    return [{ path: MANIFEST, message: "写入失败" }];
  }

  /** The update takes effect at the next start. */
  install(): void {
    setSearchPaths([this.folder, ...searchPaths().filter((path) => path !== this.folder)]);
  }

  private async obtain(path: string): Promise<void> {
    const digest = this.remote.assets[path]!.md5;
    const isRight = (bytes: Uint8Array | null) => !!bytes && bytesToHex(md5(bytes)) === digest;
    if (isRight(nativeFiles.readDataFile(this.folder + path))) return;
    // The digest in the address gets past every cache that holds an older file of that name.
    const bytes = new Uint8Array(await host().loadBytes(`${Settings.native.updateUrl}${path}?md5=${digest}`));
    if (!isRight(bytes)) throw new Error("文件校验失败");
    if (!nativeFiles.writeDataFile(this.folder + path, bytes)) throw new Error("写入失败");
  }
}

/** The manifest of the running version; the shell serves it like any other file of the page. */
export function localManifest(): Promise<Manifest> {
  return fetchManifest(MANIFEST);
}

export function remoteManifest(): Promise<Manifest> {
  return fetchManifest(`${Settings.native.updateUrl}${MANIFEST}?t=${Date.now()}`);
}

/** Deletes downloads that are older than the app's own files, which they would hide. True if it did. */
export function dropOutdated(running: Manifest): boolean {
  if (!searchPaths().length || versionCompare(running.version, shell()!.getPackageVersion()) >= 0)
    return false;
  setSearchPaths([]);
  nativeFiles.remove(storagePath());
  return true;
}

async function fetchManifest(url: string): Promise<Manifest> {
  const { status, text } = await host().request(url, { timeoutMs: MANIFEST_TIMEOUT_MS });
  if (status !== 200) throw new Error(`${url} answers ${status}`);
  return parseManifest(text);
}

function storagePath(): string {
  return `${nativeFiles.getUserDataPath()}/quarrow-remote-asset`;
}

function searchPaths(): string[] {
  return JSON.parse(shell()!.getSearchPaths()) as string[];
}

function setSearchPaths(paths: string[]): void {
  storage.set(SEARCH_PATHS, JSON.stringify(paths));
  shell()!.setSearchPaths(JSON.stringify(paths));
}
