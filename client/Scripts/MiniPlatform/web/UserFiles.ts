import { strFromU8, strToU8 } from "fflate";
import { host } from "engine";
import { readZip } from "client/FirstScene/scripts/zip";
import type { Content, Disk, Folder } from "./BrowserDisk";
import { page } from "./page";

/** The prefix of the paths that callers build. */
export const USER_DATA_PATH = "/user-data";
const TEMPORARY = "temp_download";
export const TEMP_DOWNLOAD_PATH = `${USER_DATA_PATH}/${TEMPORARY}`;

/**
 * The player's files. Callers want them at once while browsers only read and write later, so memory holds them
 * all, and the disk follows in the order of the calls.
 */
export class UserFiles {
  private readonly root: Folder = new Map();
  private readonly disk: Disk;
  private readonly addresses = new WeakMap<Content, Promise<string> | undefined>();
  private opened: Promise<void> | null = null;

  constructor(folderName: () => string) {
    this.disk = page.openDisk(folderName);
  }

  /** Reads what earlier runs left. What this run has written already is newer. */
  open(): Promise<void> {
    return (this.opened ??= this.disk.readInto(this.root));
  }

  exists(path: string): boolean {
    return !!this.find(namesOf(path));
  }

  list(path: string): string[] {
    const folder = this.find(namesOf(path));
    return folder instanceof Map ? [...folder.keys()] : [];
  }

  makeFolder(path: string): boolean {
    const names = namesOf(path);
    if (!this.folder(names)) return false;
    this.mirror(names, () => this.disk.makeFolder(names));
    return true;
  }

  /** A folder goes with all that is in it. */
  remove(path: string): boolean {
    const names = namesOf(path);
    const parent = this.find(names.slice(0, -1));
    if (!(parent instanceof Map) || !parent.delete(names.at(-1) ?? "")) return false;
    this.mirror(names, () => this.disk.remove(names));
    return true;
  }

  /** Empty for a missing file. */
  readBytes(path: string): Content {
    const content = this.find(namesOf(path));
    return content instanceof Uint8Array ? content : new Uint8Array();
  }

  readText(path: string): string {
    return strFromU8(this.readBytes(path));
  }

  /** Makes the folders on the way. */
  write(path: string, data: string | Content): boolean {
    const names = namesOf(path);
    const name = names.at(-1);
    const parent = this.folder(names.slice(0, -1));
    if (!name || !parent || parent.get(name) instanceof Map) return false;
    const content = typeof data === "string" ? (strToU8(data) as Content) : data;
    parent.set(name, content);
    this.mirror(names, () => this.disk.write(names, content));
    return true;
  }

  copy(from: string, to: string): boolean {
    const content = this.find(namesOf(from));
    return content instanceof Uint8Array && this.write(to, content);
  }

  /** An object URL for the file, or null if the path names no file. */
  async address(path: string): Promise<string | null> {
    const content = this.find(namesOf(path));
    if (!(content instanceof Uint8Array)) return null;
    const type = /\.jpe?g$/i.test(path) ? "image/jpeg" : "image/png";
    if (!this.addresses.has(content)) this.addresses.set(content, host().objectUrl?.(content, type));
    return this.addresses.get(content) ?? null;
  }

  async download(
    url: string,
    path = `${TEMP_DOWNLOAD_PATH}/${url.split("/").at(-1) || "download"}`,
  ): Promise<{ statusCode: number; tempFilePath: string } | null> {
    try {
      const content = new Uint8Array(await host().loadBytes(url));
      if (!this.write(path, content)) throw new Error(`${path} cannot be written`);
      return { statusCode: 200, tempFilePath: path };
    } catch (error) {
      console.warn(`${url} was not downloaded:`, error);
      return null;
    }
  }

  /** Unpacks the whole archive. A damaged one, or one with unsafe paths, writes nothing. */
  async unzip(archive: string, target: string): Promise<boolean> {
    const content = this.find(namesOf(archive));
    if (!(content instanceof Uint8Array)) return false;
    try {
      const entries = readZip(content);
      return [...entries].every(([path, data]) =>
        path.endsWith("/") ? this.makeFolder(`${target}/${path}`) : this.write(`${target}/${path}`, data),
      );
    } catch (error) {
      console.warn(`${archive} was not unpacked:`, error);
      return false;
    }
  }

  private find(names: string[]): Folder | Content | undefined {
    let found: Folder | Content | undefined = this.root;
    for (const name of names) found = found instanceof Map ? found.get(name) : undefined;
    return found;
  }

  /** Finds or creates the folder. Null if a file is in the way. */
  private folder(names: string[]): Folder | null {
    let folder = this.root;
    for (const name of names) {
      let next = folder.get(name);
      if (next instanceof Uint8Array) return null;
      if (!next) folder.set(name, (next = new Map()));
      folder = next;
    }
    return folder;
  }

  /** Passes a change on to the disk. Temporary downloads stay in memory only. */
  private mirror(names: string[], change: () => void): void {
    if (names.length && names[0] !== TEMPORARY) change();
  }
}

/** The names from the root down. A path names the same file with or without `USER_DATA_PATH`. */
function namesOf(path: string): string[] {
  const inside = path.startsWith(USER_DATA_PATH) ? path.slice(USER_DATA_PATH.length) : path;
  return inside.split("/").filter(Boolean);
}
