/**
 * Keeps files and folders under whole path strings, with no tree: what lies in a folder is found
 * by comparing parent paths. New files and folders need an existing parent, and the space used is
 * summed afresh at each write.
 */
type Content = Uint8Array<ArrayBuffer>;

/** A device's files. Each call throws where a real disk would refuse. */
export class MemoryDisk {
  readonly files = new Map<string, Content>();
  private readonly folders = new Set<string>();
  /** In bytes. */
  room = 200_000_000;

  constructor(root: string) {
    this.folders.add(root);
  }

  has(path: string): boolean {
    return this.files.has(path) || this.folders.has(path);
  }

  /** One level. */
  makeFolder(path: string): void {
    if (this.has(path)) throw new Error(`${path} exists`);
    this.folders.add(this.inFolder(path));
  }

  makeFolders(path: string): void {
    if (this.folders.has(path)) return;
    if (!path) throw new Error("outside of the player's files");
    // Parents come first: with only "r" there, "r/a/b" makes "r/a", then itself. A path under no
    // known folder shrinks to "" and throws before anything is made.
    this.makeFolders(parentOf(path));
    this.makeFolder(path);
  }

  /** Whole paths. */
  list(folder: string): string[] {
    if (!this.folders.has(folder)) throw new Error(`no such folder ${folder}`);
    return [...this.folders, ...this.files.keys()].filter((path) => parentOf(path) === folder);
  }

  read(path: string): Content {
    const content = this.files.get(path);
    if (!content) throw new Error(`no such file ${path}`);
    return content;
  }

  write(path: string, content: Content): void {
    // The file being replaced does not count: with room for 100 bytes, a lone file of 60 can
    // become one of 90.
    const others = [...this.files].filter(([other]) => other !== path);
    const used = others.reduce((sum, [, { length }]) => sum + length, 0);
    if (used + content.length > this.room)
      throw new Error("the maximum size of the file storage limit is exceeded");
    this.files.set(this.inFolder(path), content);
  }

  /** A folder goes with all that is in it. */
  remove(path: string): void {
    if (this.files.delete(path)) return;
    // An unknown path throws here, in `list`.
    for (const entry of this.list(path)) this.remove(entry);
    this.folders.delete(path);
  }

  private inFolder(path: string): string {
    if (path.split("/").includes("..") || !this.folders.has(parentOf(path)))
      throw new Error(`no folder for ${path}`);
    return path;
  }
}

export function parentOf(path: string): string {
  // Without a slash the index is -1, which `slice` would take as "all but the last character".
  return path.slice(0, Math.max(0, path.lastIndexOf("/")));
}
