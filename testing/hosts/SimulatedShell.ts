import type { NativeShell } from "client/FirstScene/scripts/native/shell";
import { tokenFor } from "server/sign";
import type { Files } from "tools/packages/mini";
import { MemoryDisk } from "./MemoryDisk";

export const WRITABLE = "/data/files";

type Params = Record<string, unknown>;
/** Throws to refuse. */
type Method = (params: Params) => unknown;
/** Calls a function of the page, such as "MessageHandler.onResponse". */
type Deliver = (name: string, ...texts: string[]) => void;

/** How a shell may answer a request, beyond doing so once and at once. */
interface Manner {
  times?: number;
  afterMs?: number;
  /** It tells success, and leaves out what was asked for. */
  isEmpty?: boolean;
}

/** Stands for the native app, as docs/hosts.md describes it. A request that it does not know is a fault. */
export class SimulatedShell implements NativeShell {
  readonly faults: string[] = [];
  readonly requests: { methodName: string; params: Params; callback: string }[] = [];
  /** The client's answers to `ask`. */
  readonly answers: object[] = [];
  readonly adCommands: [command: string, placementId: string][] = [];
  readonly disk = new MemoryDisk(WRITABLE);
  /** The files that came with the app. */
  installed: Files = new Map();
  searchPaths: string[] = [];
  /** What a real shell or device may do to the client. */
  readonly habits = {
    /** By method. */
    answers: {} as Record<string, Manner>,
    /** Bytes that the disk still takes. */
    room: Infinity,
    /** Of files that lose their second half when they are written, although the shell reports success. */
    cutFiles: /^$/,
    /** A web view has no DOM storage unless the shell switches it on. */
    hasStorage: true,
    /** The page's site lets the web view keep what it has served. */
    isCached: false,
  };
  restarts = 0;
  onRestart = () => {};
  deliver: Deliver = toThisProcess;

  readonly methods: Record<string, Method> = {
    login: () => ({ uid: String(this.uid), token: tokenFor(this.uid), sid_new: tokenFor(this.uid) }),
    getAppInfo: () => ({ hostType: "release", appVersionName: "1.0.0" }),
    checkPermission: () => ({ record: true, camera: true }),
    requestPermission: () => ({ granted: true }),
    gmeEnterRoom: () => this.ask("gmeEvent", { code: "LOCAL_JOIN", data: "{}" }),
    ...Object.fromEntries(
      [
        ...[
          "pay",
          "copyText",
          "snapshotShare",
          "playAnimation",
          "openCustomerService",
          "logoutCustomerService",
        ],
        ...["gmeInit", "gmeExitRoom", "gmeEnableMic", "gmeEnableSpeaker"],
      ].map((name) => [name, () => ({})]),
    ),
  };

  constructor(private readonly uid: number) {}

  /** A request of the shell to the client. */
  ask(methodName: string, params: object = {}, callback = ""): void {
    this.send("onRequest", { methodName, params, callback });
  }

  /** The parameters of each such request so far. */
  asked(name: string): Params[] {
    return this.requests.filter(({ methodName }) => methodName === name).map(({ params }) => params);
  }

  /** What the web view gets for a path of its own site. */
  serve(path: string): string | Uint8Array | undefined {
    if (path.startsWith(`${WRITABLE}/`)) return this.disk.files.get(path);
    const name = path.slice(1);
    if (!name) return this.installed.get("index.html");
    return (
      this.searchPaths.map((folder) => this.disk.files.get(folder + name)).find(Boolean) ??
      this.installed.get(name)
    );
  }

  onRequest(message: string): void {
    const request = JSON.parse(message) as (typeof this.requests)[number];
    const { methodName, params, callback } = request;
    const method = this.methods[methodName];
    this.requests.push(request);
    if (!method) return void this.faults.push(`The shell has no ${methodName}`);
    const { times = 1, afterMs, isEmpty } = this.habits.answers[methodName] ?? {};
    const respond = (answer: object) => {
      for (let count = 0; count < times; count++) this.send("onResponse", { callback, ...answer });
    };
    const answered = Promise.resolve(params).then(method);
    (afterMs ? new Promise((resolve) => setTimeout(resolve, afterMs)).then(() => answered) : answered).then(
      (answer) => respond({ code: 200, message: "", params: isEmpty ? undefined : answer }),
      (error: Error) => respond({ code: 100, message: error.message }),
    );
  }

  onResponse = (message: string) => void this.answers.push(JSON.parse(message) as object);
  onScript = (command: string, placementId: string) => void this.adCommands.push([command, placementId]);
  getWritablePath = () => `${WRITABLE}/`;
  exists = (path: string) => this.disk.has(path);
  makeDir = (path: string) => works(() => this.disk.makeFolders(path));
  listFiles = (folder: string) => JSON.stringify(this.disk.has(folder) ? this.disk.list(folder) : []);
  remove = (path: string) => works(() => this.disk.remove(path));
  readFile = (path: string) =>
    this.disk.files.has(path) ? Buffer.from(this.disk.read(path)).toString("base64") : null;
  writeFile = (path: string, base64: string) =>
    works(() => {
      const content = new Uint8Array(Buffer.from(base64, "base64"));
      const { room, cutFiles } = this.habits;
      if (content.length > room) throw new Error("no space left");
      this.habits.room -= content.length;
      this.disk.write(path, cutFiles.test(path) ? content.slice(0, content.length / 2) : content);
    });
  getSearchPaths = () => JSON.stringify(this.searchPaths);
  setSearchPaths = (paths: string) => void (this.searchPaths = JSON.parse(paths) as string[]);
  getPackageVersion = () =>
    (JSON.parse(String(this.installed.get("manifest.json"))) as { version: string }).version;
  getSafeArea = () => JSON.stringify({ top: 0, bottom: 0 });

  restart(): void {
    this.restarts++;
    this.onRestart();
  }

  private send(name: string, message: object): void {
    this.deliver(`MessageHandler.${name}`, Buffer.from(JSON.stringify(message)).toString("base64"));
  }
}

function toThisProcess(name: string, ...texts: string[]): void {
  const [owner, member] = name.split(".") as [string, string];
  Reflect.get(globalThis, owner)[member](...texts);
}

function works(change: () => void): boolean {
  try {
    change();
    return true;
  } catch {
    return false;
  }
}
