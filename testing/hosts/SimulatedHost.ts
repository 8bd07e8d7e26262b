import type { HostGlobals } from "client/Scripts/MiniPlatform/mini/api";
import type { MiniHost } from "tools/packages/deployment";
import { interfacesOf } from "./interfaces";
import { MemoryDisk } from "./MemoryDisk";
import { Line } from "./Line";
import { lacking, USER_DATA_PATH } from "./operations";
import { misfit, type Shape } from "./shapes";
import { standardGlobals } from "./standard";

// oxlint-disable-next-line typescript/no-explicit-any -- the shapes check the arguments when the call comes
type Work = (...args: any[]) => unknown;

export interface Operation {
  /** One shape for each argument. */
  takes: Shape[];
  /** Answers by the callbacks of its one record: with what `work` returns or resolves to, or with its failure. */
  callsBack?: boolean;
  work?: Work;
}

/** Null for what this host is known to lack, which a game may test for. */
export type Operations = Record<string, Operation | null>;

/** What is wrong with one operation: it is not there, fails, or never answers. */
export type Trouble = "lacks" | "fails" | "waits";
/** The trouble that a host has with its operations, by their names in `calls`. */
export type Manner = (operation: string) => Trouble | undefined;

/** For these OPPO has the standard globals instead. */
const STANDARD =
  "request connectSocket getStorageSync setStorageSync removeStorageSync clearStorageSync getStorageInfoSync";
const NETWORK = ["request", "downloadFile", "uploadFile"];

const CALLBACKS = {
  success: "function|undefined",
  fail: "function|undefined",
  complete: "function|undefined",
};

/**
 * Stands for a mini-game host, and is strict: an unknown operation or a wrong argument is a fault, also where the
 * game catches the error. Runs in Node and in a worker.
 */
export class SimulatedHost {
  readonly faults: string[] = [];
  /** Oldest first, without their callbacks. */
  readonly calls: [name: string, ...args: unknown[]][] = [];
  readonly disk = new MemoryDisk(USER_DATA_PATH);
  readonly storage = new Map<string, string>();
  /** The objects that a game finds among its globals. */
  readonly globals: HostGlobals;
  private readonly line = new Line();
  private readonly listeners = new Map<string, Set<Work>>();
  private readonly scripted = new Map<string, Work[]>();

  /** `device` brings what needs a screen or a network, and replaces operations of the same name. */
  constructor(
    readonly kind: MiniHost,
    device: (host: SimulatedHost) => Operations = () => ({}),
    private readonly manner: Manner = () => undefined,
  ) {
    const fields = { env: { USER_DATA_PATH } };
    const isStandard = kind === "oppo";
    const ofDevice = this.withFewSockets(device(this));
    const own = isStandard ? { ...ofDevice, ...lacking(STANDARD) } : ofDevice;
    const interfaces = Object.entries(interfacesOf(this)).map(([name, operations]) => [
      name,
      this.strict({ ...operations, ...(name !== "qq" && own) }, fields, name === "qq" ? "qq." : ""),
    ]);
    this.globals = {
      ...Object.fromEntries(interfaces),
      ...(isStandard && standardGlobals(this, ofDevice)),
    } as HostGlobals;
  }

  /** The next calls of an operation do this instead, one each. */
  script(name: string, ...works: Work[]): void {
    this.scripted.set(name, works);
  }

  /** The first argument of each call so far. */
  asked(name: string): unknown[] {
    return this.calls.filter(([called]) => called === name).map(([, first]) => first);
  }

  /** "Show" reaches those who listen by `onShow`. */
  emit(event: string, data?: unknown): void {
    if (event === "Hide") this.line.hide();
    if (event === "Show") this.line.show();
    for (const listener of [...this.listenersOf(event)]) listener(data);
  }

  listenersOf(event: string): Set<Work> {
    if (!this.listeners.has(event)) this.listeners.set(event, new Set());
    return this.listeners.get(event)!;
  }

  /** Within the host's limits. */
  overNetwork(kind: string, work: () => unknown): Promise<unknown> {
    return this.line.carry(kind, work);
  }

  private withFewSockets({ connectSocket, ...others }: Operations): Operations {
    if (!connectSocket) return others;
    const work: Work = (options) =>
      this.line.connect(() => connectSocket.work!(options)) ?? this.fault("exceed max socket count");
    return { ...others, connectSocket: { ...connectSocket, work } };
  }

  fault(text: string): never {
    this.faults.push(text);
    throw new Error(text);
  }

  /** An object of the host, with these operations and fields and nothing else. */
  strict(operations: Operations, fields: object = {}, prefix = ""): object {
    const members: Record<string | symbol, unknown> = { ...fields };
    for (const [name, operation] of Object.entries(operations))
      members[name] =
        operation && this.manner(prefix + name) !== "lacks"
          ? (...args: unknown[]) => this.call(prefix + name, operation, args)
          : undefined;
    return new Proxy(members, {
      // Promises look for a `then` on all that they are resolved with.
      get: (_, name) =>
        name in members || typeof name === "symbol" || name === "then"
          ? members[name]
          : this.fault(`${this.kind} has no ${prefix}${name}`),
    });
  }

  private call(name: string, { takes, callsBack, work }: Operation, args: unknown[]): unknown {
    const shapes =
      callsBack && typeof takes[0] === "object" ? [{ ...takes[0], ...CALLBACKS } as Shape] : takes;
    const wrong = Array.from({ length: Math.max(args.length, shapes.length) }, (_, at) =>
      misfit(args[at], shapes[at] ?? "undefined", `${name}(${at})`),
    ).find(Boolean);
    if (wrong) this.fault(wrong);
    const now = this.scripted.get(name)?.shift() ?? this.troubled(name, callsBack) ?? work;
    if (!callsBack) {
      this.calls.push([name, ...args]);
      return now?.(...args);
    }
    const { success, fail, complete, ...options } = args[0] as Record<string, Work | undefined>;
    this.calls.push([name, options]);
    const answer = () => (now ? now(options) : {});
    Promise.resolve()
      .then(() => (NETWORK.includes(name) ? this.overNetwork(name, answer) : answer()))
      .then(success, (error: Error) => fail?.({ errMsg: `${name}:fail ${error.message}` }))
      .then(() => complete?.());
    return undefined;
  }

  private troubled(name: string, callsBack = false): Work | undefined {
    const trouble = this.manner(name);
    if (trouble === "waits" && callsBack) return () => new Promise(() => {});
    return trouble === "fails" ? () => raise(new Error("system error")) : undefined;
  }
}

function raise(error: Error): never {
  throw error;
}
