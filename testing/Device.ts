/*
 * Answers what the client asks of its page and its host, using maps in memory and a server object
 * instead of a browser. `page` and `host` give objects that work on this device's own fields, so a
 * later page or host finds what an earlier one stored. Reads of files that are not bundled end in
 * `download`, while POST requests go to the network. Work that takes real time is handed to the
 * tab's `work`.
 */
import { resolveObjectURL } from "node:buffer";
import { readFileSync } from "node:fs";
import type { Host, HostRequest, HostResponse } from "engine/host";
import { fileOf } from "engine/plainHost";
import type { Content, Disk, Folder } from "client/Scripts/MiniPlatform/web/BrowserDisk";
import type { page } from "client/Scripts/MiniPlatform/web/page";
import type { Backend } from "server/backend";
import { readLocalFile } from "server/localFiles";
import { LOCAL_ORIGIN, LocalNetwork } from "server/localNetwork";
import type { Engine } from "./Screen";
import type { Tab } from "./Tab";

/**
 * The first four bytes of a PNG file, read as one big-endian number.
 */
const PNG = 0x89504e47;

/** The player's phone. What it holds outlives a reload. */
export class Device {
  readonly network: LocalNetwork;
  readonly storage = new Map<string, string>();
  /**
   * Folders are nested maps. Disks from `openDisk` write straight into this one.
   */
  readonly files: Folder = new Map();
  /** Of the link that the game starts from. */
  query: Record<string, string> = {};
  /**
   * Copied when `host` is called, so a later change reaches only hosts made after it.
   */
  userAgent = "";
  /** In design units. */
  homeBar = 0;
  clipboard = "";
  /** What the player picks when the game asks for pictures or videos. */
  chosenFiles: File[] = [];
  /** In milliseconds each. */
  readonly vibrations: number[] = [];
  /** The addresses of the sounds that were started. */
  readonly sounds: string[] = [];

  constructor(private readonly server: Backend) {
    this.network = new LocalNetwork(server);
  }

  /** What stands in for the browser's page under the preview adapter. */
  page(): typeof page {
    return {
      address: () => `${LOCAL_ORIGIN}/`,
      // A copy, so that the game cannot change the device's query through it.
      query: () => ({ ...this.query }),
      // A bar of 75 units is answered as 0.1.
      homeBar: () => this.homeBar / 750,
      onError() {},
      onUnhandledRejection() {},
      onNetworkChange() {},
      vibrate: (ms) => void this.vibrations.push(ms),
      confirm: () => true,
      copy: async (text) => void (this.clipboard = text),
      openDisk: () => diskIn(this.files),
      // Hands the files over and empties the list, so a second request gets none unless the test
      // chooses again.
      askForFiles: async () => this.chosenFiles.splice(0),
    };
  }

  /** The plain host with this device's storage and network. */
  host(plain: Host, tab: Tab, { RequestTimeout }: Engine): Host {
    const { storage, network } = this;
    return {
      ...plain,
      userAgent: this.userAgent,
      // A Node buffer may be a view into a larger pool. The copy has an `ArrayBuffer` that holds
      // exactly the file's bytes.
      loadBytes: async (url) => new Uint8Array(await this.read(url, tab)).buffer,
      loadImage: async (url) => {
        const file = isBundled(url) ? null : await this.read(url, tab);
        // A PNG header keeps its width in bytes 16 to 19 and its height in bytes 20 to 23, hence
        // the minimum of 24. Bundled, shorter or other files are left to the plain host.
        if (!file || file.length < 24 || file.readUInt32BE(0) !== PNG) return plain.loadImage(url);
        return { source: null, width: file.readUInt32BE(16), height: file.readUInt32BE(20) };
      },
      loadSound: async (url, seconds) => {
        // The bytes are not used: the read makes a sound that cannot be fetched reject here.
        if (!isBundled(url)) await this.read(url, tab);
        // The address replaces the source so that `playSound` can note which sound was started.
        return { ...(await plain.loadSound(url, seconds)), source: url };
      },
      playSound: (sound, options) => {
        this.sounds.push(String(sound.source));
        return plain.playSound(sound, options);
      },
      request: (url, request = {}) =>
        new Promise((resolve, reject) => {
          const { timeoutMs } = request;
          const late = () => reject(new RequestTimeout(url));
          // Without `timeoutMs` there is no limit, but 0 does set a timer. Whichever of answer and
          // timer comes first settles the promise, and the other has no effect. A timeout does not
          // stop the request itself.
          const timer = timeoutMs === undefined ? undefined : tab.setTimeout(late, timeoutMs);
          const answer = this.request(url, request, tab).finally(() => clearTimeout(timer));
          tab.hears(answer).then(resolve, reject);
        }),
      openSocket: (url) => network.openSocket(url),
      storage: {
        get length() {
          return storage.size;
        },
        key: (index) => [...storage.keys()][index] ?? null,
        // A map gives undefined for a missing key where web storage gives null. An empty text is
        // kept, since `??` replaces only null and undefined.
        getItem: (key) => storage.get(key) ?? null,
        setItem: (key, text) => void storage.set(key, text),
        removeItem: (key) => void storage.delete(key),
        clear: () => storage.clear(),
      },
    };
  }

  private async request(url: string, request: HostRequest, tab: Tab): Promise<HostResponse> {
    // Whatever is not a POST counts as fetching a file, and its status is passed on even when it
    // is not 200. `read` throws in that case.
    if (request.method !== "POST") {
      const { status, content } = await this.download(url, tab);
      return { status, text: content.toString("utf8") };
    }
    // Must come before the post, because the server awaits the content of an uploaded file while
    // it handles the form.
    if (request.body instanceof FormData) await readAhead(request.body, tab);
    return this.network.post(url, request);
  }

  private async read(url: string, tab: Tab): Promise<Buffer> {
    if (isBundled(url)) return readFileSync(fileOf(url));
    // Takes everything after the first comma as base64, so data addresses must be encoded that
    // way.
    if (url.startsWith("data:")) return Buffer.from(url.slice(url.indexOf(",") + 1), "base64");
    // Gives undefined for an address that names no blob of this process, which is then downloaded.
    const blob = resolveObjectURL(url);
    if (blob) return Buffer.from(await tab.work(() => blob.arrayBuffer()));
    const { status, content } = await this.download(url, tab);
    if (status !== 200) throw new Error(`${url} answers ${status}`);
    return content;
  }

  private async download(url: string, tab: Tab) {
    const { pathname } = await this.network.reach(url);
    // Comes before the file is read, so a fault that rejects here leaves it unread.
    await this.server.faults.strike(pathname);
    return tab.work(() => readLocalFile(this.server.world, pathname));
  }
}

function isBundled(url: string): boolean {
  return url.startsWith("/");
}

/** Reading a file takes real time, which the server must not need. */
async function readAhead(form: FormData, tab: Tab): Promise<void> {
  for (const file of form.values()) {
    if (typeof file === "string") continue;
    const content = await tab.work(() => file.arrayBuffer());
    // Shadows the method on this one file object. Each call then answers the same buffer from
    // memory.
    file.arrayBuffer = async () => content;
  }
}

/**
 * Changes go straight into `top`. `folderAt` makes the folders that are missing, so writing to
 * ["a", "b", "c"] creates a and b and then sets c in b. A file in the way of a folder is replaced
 * by it. `write` and `remove` need at least one name.
 */
function diskIn(top: Folder): Disk {
  const folderAt = (names: string[]) =>
    names.reduce((parent, name) => {
      const known = parent.get(name);
      const folder: Folder = known instanceof Map ? known : new Map();
      parent.set(name, folder);
      return folder;
    }, top);
  return {
    readInto: async (folder) => merge(top, folder),
    makeFolder: (names) => void folderAt(names),
    write: (names, content: Content) => void folderAt(names.slice(0, -1)).set(names.at(-1)!, content),
    remove: (names) => void folderAt(names.slice(0, -1)).delete(names.at(-1)!),
  };
}

/**
 * What `into` already holds wins, also where one side has a file and the other a folder. Folders
 * are made anew, so the two trees can change apart, but file contents are shared.
 */
function merge(from: Folder, into: Folder): void {
  for (const [name, entry] of from) {
    const known = into.get(name) ?? (entry instanceof Map ? new Map() : entry);
    into.set(name, known);
    if (entry instanceof Map && known instanceof Map) merge(entry, known);
  }
}
