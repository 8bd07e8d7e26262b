/*
 * Runs the player's file store against a disk held in memory, and checks it by what a later run
 * can read. `browser` puts one disk behind `navigator.storage`, and each start builds a fresh
 * store over it, so text passes between runs only through that disk. Writes reach the disk after
 * the call has returned, so checks of a later run are repeated until they hold.
 */
import { strToU8, zipSync, type Zippable } from "fflate";
import { expect, test, vi } from "vitest";
import { patiently } from "engine/testing";
import type { Content } from "./BrowserDisk";
import { UserFiles } from "./UserFiles";

/** As much of the browser's file system as the store uses; every call takes its time. */
class Directory {
  readonly kind = "directory";
  private readonly entries = new Map<string, Directory | File>();

  constructor(readonly name = "") {}

  async getDirectoryHandle(name: string): Promise<Directory> {
    return this.make(name, Directory);
  }

  async getFileHandle(name: string): Promise<File> {
    return this.make(name, File);
  }

  async removeEntry(name: string): Promise<void> {
    if (!this.entries.delete(name)) throw new Error(`${name} is missing`);
  }

  values(): IterableIterator<Directory | File> {
    return this.entries.values();
  }

  private make<T extends Directory | File>(name: string, Kind: new (name: string) => T): T {
    // An existing entry is returned as it is, so opening a file again keeps its content. `Kind`
    // counts only for a new name.
    if (!this.entries.has(name)) this.entries.set(name, new Kind(name));
    return this.entries.get(name) as T;
  }
}

class File {
  readonly kind = "file";
  private content: Content = new Uint8Array();

  constructor(readonly name: string) {}

  async getFile() {
    return { arrayBuffer: async () => this.content.slice().buffer };
  }

  async createWritable() {
    return { write: async (content: Content) => void (this.content = content), close: async () => {} };
  }
}

/** Each call is a new run of the game on the same disk. */
function browser(): () => Promise<UserFiles> {
  const disk = new Directory();
  vi.stubGlobal("navigator", { storage: { getDirectory: async () => disk } });
  return async () => {
    const files = new UserFiles(() => "player-1");
    await files.open();
    return files;
  };
}

test("What was written reads at once, and in the next run too", async () => {
  const start = browser();
  const files = await start();
  files.write("/user-data/messages/7.json", "旧");
  files.write("/user-data/messages/7.json", "新");
  files.write("/user-data/gone/a", "x");
  expect(files.remove("/user-data/gone")).toBe(true);
  expect(files.readText("/user-data/messages/7.json")).toBe("新");

  await vi.waitFor(async () => {
    // Each try needs a new run, as a store reads the disk only once.
    const next = await start();
    expect(next.readText("messages/7.json")).toBe("新");
    expect(next.list("/user-data")).toEqual(["messages"]);
  }, patiently);
});

test("A file that is written while the disk is still being read keeps the new text", async () => {
  const start = browser();
  (await start()).write("/user-data/a.json", "old");
  // The old text must be on the disk before the race starts, or the read would have nothing to put
  // over the new text.
  await vi.waitFor(async () => expect((await start()).exists("a.json")).toBe(true), patiently);

  // `start` would wait for the read to end, so the store is built by hand here and written to in
  // between.
  const files = new UserFiles(() => "player-1");
  const opened = files.open();
  files.write("/user-data/a.json", "new");
  await opened;
  expect(files.readText("/user-data/a.json")).toBe("new");
});

test("An archive is unpacked whole or not at all", async () => {
  const files = await browser()();
  const skin = {
    "icon.png": new Uint8Array([1, 2, 3]),
    nodes: { "node.json": strToU8('{"x":1}'.repeat(50)) },
  };
  const unzip = (archive: Uint8Array, to: string) => {
    files.write("/user-data/skin.zip", archive as Content);
    return files.unzip("/user-data/skin.zip", `/user-data/${to}`);
  };
  expect(await unzip(zipSync(skin), "good")).toBe(true);
  expect(files.list("/user-data/good")).toEqual(["icon.png", "nodes"]);
  // `{"x":1}` has 7 characters, and 50 repeats make 350.
  expect(files.readText("/user-data/good/nodes/node.json")).toHaveLength(350);

  const damaged = zipSync(skin, { level: 0 });
  // Level 0 stores the bytes uncompressed. The first entry's data follows a 30-byte header and the
  // 8 characters of "icon.png", so the search from 38 finds its 1, which becomes 254 and no longer
  // fits the checksum.
  damaged[damaged.indexOf(1, 30 + "icon.png".length)]! ^= 0xff;
  const outside: Zippable = { ...skin, "../escaped": strToU8("!") };
  vi.spyOn(console, "warn").mockReturnValue();
  const bad = {
    damaged,
    cut: zipSync(skin).subarray(0, 60),
    outside: zipSync(outside),
    absolute: zipSync({ "/etc/x": strToU8("!") }),
    "no archive": strToU8("404 Not Found"),
  };
  for (const [what, archive] of Object.entries(bad)) {
    expect(await unzip(archive, what), what).toBe(false);
    expect(files.exists(`/user-data/${what}`), what).toBe(false);
  }
  // Seen from the target `/user-data/outside`, the entry `../escaped` would land here.
  expect(files.exists("/user-data/escaped")).toBe(false);
});
