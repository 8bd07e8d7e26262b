import { bytesOf, textOf } from "engine/portable";
import { fetchFresh } from "engine/fetchFresh";
import { storage } from "engine/storage";
import { Settings } from "../Settings";
import {
  countStart,
  digestOf,
  downloadIn,
  runFrom,
  runningFolder,
  storagePath,
  type Download,
} from "./downloads";
import { nativeFiles } from "./files";
import { MANIFEST, parseManifest, type Manifest } from "./manifest";
import { shell } from "./shell";

const SEARCH_PATHS = "HotUpdateSearchPaths";
/** Without any data; a slow line may take as long as it needs. */
const PATIENCE_MS = 10_000;
const AT_ONCE = 4;

/** The start page says it, which no update replaces: one with a wrong address must not be a phone's last. */
const page = globalThis as { installedUpdateUrl?: string };

/** The newest version, and the address below which its files are. */
interface Offer extends Manifest {
  site: string;
}

export interface FailedFile {
  path: string;
  message: string;
}

/** The disk does not take a file. */
export class NoRoom extends Error {}

/**
 * One update from the running version to a newer one. Its files go into a folder of their own, which nothing reads
 * until `install` puts it in front: an update that breaks off leaves the game as it was.
 */
export class Update {
  /** Named by its contents: what a try of another update has left never gets in. */
  readonly folder: string;
  /** What the app's package lacks. */
  private readonly files: string[];
  private readonly packageVersion = shell()!.getPackageVersion();

  constructor(
    private readonly local: Manifest & Partial<Download>,
    private readonly remote: Offer,
  ) {
    const contents = digestOf(bytesOf(JSON.stringify([this.packageVersion, remote.assets])));
    this.folder = `${storagePath()}/${remote.version}-${contents.slice(0, 8)}/`;
    const downloaded = new Set(local.files);
    this.files = Object.keys(remote.assets).filter((path) => downloaded.has(path) || !this.isSame(path));
  }

  /** Answers a file that is missing all the same. What an earlier try brought is not fetched again. */
  async download(onProgress: (done: number, total: number) => void): Promise<FailedFile | null> {
    const waiting = [...this.files];
    const failed: FailedFile[] = [];
    let done = 0;
    const work = async () => {
      for (let path = waiting.shift(); path; path = waiting.shift()) {
        try {
          await this.obtain(path);
          onProgress(++done, this.files.length);
        } catch (error) {
          if (error instanceof NoRoom) throw error;
          failed.push({ path, message: (error as Error).message });
        }
      }
    };
    await Promise.all(Array.from({ length: AT_ONCE }, work));
    return failed[0] ?? null;
  }

  /** The update takes effect at the next start. */
  install(): void {
    const { folder, files, packageVersion } = this;
    const download: Download = { ...this.remote, packageVersion, files };
    if (!nativeFiles.writeFile(folder + MANIFEST, JSON.stringify(download)) || !countStart(folder))
      throw new NoRoom(MANIFEST);
    storage.set(SEARCH_PATHS, JSON.stringify(runFrom(folder)));
  }

  private isSame(path: string): boolean {
    return this.local.assets[path]?.md5 === this.remote.assets[path]!.md5;
  }

  private async obtain(path: string): Promise<void> {
    const digest = this.remote.assets[path]!.md5;
    const earlier = nativeFiles.readDataFile(this.folder + path);
    if (earlier && digestOf(earlier) === digest) return;
    // The running version's own files need no download.
    const url = this.isSame(path) ? path : `${this.remote.site}${path}?md5=${digest}`;
    const bytes = await fetchFresh(url, PATIENCE_MS);
    if (digestOf(bytes) !== digest) throw new Error("文件校验失败");
    if (!nativeFiles.writeDataFile(this.folder + path, bytes)) throw new NoRoom(path);
  }
}

/** The manifest of the running version; the shell serves the package's like any other file of the page. */
export async function localManifest(): Promise<Manifest & Partial<Download>> {
  const folder = runningFolder();
  return (folder && downloadIn(folder)) || (await fetchManifest(MANIFEST));
}

/** Where the running version looks; when nothing answers there, where the app's own package does. */
export async function remoteManifest(): Promise<Offer> {
  const { updateUrl } = Settings.native;
  const { installedUpdateUrl = updateUrl } = page;
  return offerAt(updateUrl).catch((error: unknown) => {
    if (installedUpdateUrl === updateUrl) throw error;
    return offerAt(installedUpdateUrl);
  });
}

async function offerAt(site: string): Promise<Offer> {
  return { ...(await fetchManifest(`${site}${MANIFEST}?t=${Date.now()}`)), site };
}

async function fetchManifest(url: string): Promise<Manifest> {
  return parseManifest(textOf(await fetchFresh(url, PATIENCE_MS)));
}
