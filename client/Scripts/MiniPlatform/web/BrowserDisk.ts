/**
 * Keeps a player's files in the browser's own file system, beside a tree in memory where a map is
 * a folder and a byte array a file. Changes return at once and wait in one queue, so they reach
 * the disk in the order of the calls; failures go to the log and not to the caller. `readInto`
 * takes its place in the same queue, and its promise resolves even when reading failed.
 */
export type Content = Uint8Array<ArrayBuffer>;
export type Folder = Map<string, Folder | Content>;

/** Where a player's files outlive the page. Paths are the names from the top down. */
export interface Disk {
  /** Copies the stored files into the folder. Entries that the folder has already are kept. */
  readInto(folder: Folder): Promise<void>;
  makeFolder(names: string[]): void;
  write(names: string[], content: Content): void;
  remove(names: string[]): void;
}

/** A folder below `root`. Changes reach it one after another; a failed one is logged. */
export class BrowserDisk implements Disk {
  /**
   * The end of the queue. It never rejects, as `next` turns a failure into a logged warning, so
   * later work still runs.
   */
  private last: Promise<void> = Promise.resolve();
  /**
   * Opened at the first use and then kept, so `folderName` is asked once and not in the
   * constructor.
   */
  private top: Promise<FileSystemDirectoryHandle> | null = null;

  constructor(
    private readonly root: () => Promise<FileSystemDirectoryHandle>,
    private readonly folderName: () => string,
  ) {}

  readInto(folder: Folder): Promise<void> {
    return this.next("read", async () => copyInto(folder, await this.folder([])));
  }

  makeFolder(names: string[]): void {
    this.next(`make ${names.join("/")}`, () => this.folder(names));
  }

  /**
   * The bytes are read when the turn comes, so the caller must not alter them after the call. For
   * `["chat", "7", "1.json"]`, the folders `chat` and `7` are made if missing.
   */
  write(names: string[], content: Content): void {
    this.next(`write ${names.join("/")}`, async () => {
      const folder = await this.folder(names.slice(0, -1));
      const file = await folder.getFileHandle(names.at(-1)!, { create: true });
      const stream = await file.createWritable();
      await stream.write(content);
      // The browser puts the new content in place only on closing.
      await stream.close();
    });
  }

  remove(names: string[]): void {
    this.next(`remove ${names.join("/")}`, async () => {
      const folder = await this.folder(names.slice(0, -1));
      await folder.removeEntry(names.at(-1)!, { recursive: true });
    });
  }

  private next(what: string, work: () => Promise<unknown>): Promise<void> {
    this.last = this.last.then(work).then(
      () => undefined,
      (error: unknown) => console.warn(`The browser's files: ${what} failed`, error),
    );
    return this.last;
  }

  private async folder(names: string[]): Promise<FileSystemDirectoryHandle> {
    this.top ??= this.root().then((root) => root.getDirectoryHandle(this.folderName(), { create: true }));
    let folder = await this.top;
    for (const name of names) folder = await folder.getDirectoryHandle(name, { create: true });
    return folder;
  }
}

async function copyInto(folder: Folder, handle: FileSystemDirectoryHandle): Promise<void> {
  const copies: Promise<void>[] = [];
  for await (const entry of handle.values()) copies.push(copy(folder, entry));
  await Promise.all(copies);
}

async function copy(folder: Folder, entry: FileSystemDirectoryHandle | FileSystemFileHandle): Promise<void> {
  if (entry.kind === "file") {
    const content = new Uint8Array(await (await entry.getFile()).arrayBuffer());
    // Looked up after the reading, so a file that was put in the folder meanwhile is kept.
    if (!folder.has(entry.name)) folder.set(entry.name, content);
    return;
  }
  const inner = folder.get(entry.name) ?? new Map();
  // A file in memory wins over a stored folder of the same name.
  if (inner instanceof Uint8Array) return;
  folder.set(entry.name, inner);
  await copyInto(inner, entry);
}
