import { onTestFinished, vi } from "vitest";
import "engine/testing";
import type { Device } from "./Device";
import { Errors } from "./Errors";
import { Game } from "./Game";
import { setUp, startOf, textsOf, UID, type PlayOptions } from "./opening";
import type { PhoneClock } from "./phoneDate";
import { Run } from "./Run";

export type { PlayOptions };

/** What the client logs of a request without an answer. */
const LOST_REQUEST = /^http\.error/;

/** Milliseconds after which the client has looked again at whatever lies open: others may have changed it. */
export const LOOKED_AGAIN_MS = 310_000;

let endLast: (() => Promise<void>) | null = null;

/**
 * Starts the real client against a new local server, both on the fake clock, until the test ends or calls it again.
 * Every start loads the modules of client and engine anew: a test reaches the live ones by `await import(…)` after it.
 * What a test imports at its top is good for types, constants and everything of the server.
 */
export async function play(options: PlayOptions = {}): Promise<TestGame> {
  const { uid = UID, upTo = "home" } = options;
  await endLast?.();
  const toFake = [
    "setTimeout",
    "clearTimeout",
    "setInterval",
    "clearInterval",
    "Date",
    "performance",
  ] as const;
  vi.useFakeTimers({ now: startOf(options), toFake: [...toFake] });
  const { random } = Math;
  const errors = new Errors();
  const run = new Run(uid, errors.logged);
  endLast = async () => {
    endLast = null;
    await run.unload();
    run.server.close();
    vi.useRealTimers();
    Math.random = random;
    const faults = errors.stop();
    if (faults.length) throw new Error(`Errors while playing:\n${faults.slice(0, 5).join("\n\n")}`);
  };
  onTestFinished(() => endLast?.());

  const { faults } = run.server;
  const plan = faults.plan.bind(faults);
  faults.plan = (name, fault) => {
    if (fault.delay || fault.drop) errors.allow(LOST_REQUEST);
    plan(name, fault);
  };
  run.screen = options.screen ?? run.screen;
  run.phone = options.phone;
  run.adapter = options.host;
  await setUp(run.server, run.device, { isPlain: !!process.env["PLAIN"], ...options });
  const game = new TestGame(run, errors);
  await game.reload({ upTo });
  return game;
}

/** A `Game` with its device, and with the ways in which that can fail. */
export class TestGame extends Game {
  constructor(
    private readonly run: Run,
    private readonly errors: Errors,
  ) {
    super(run);
  }

  /** Storage, files, clipboard, sounds played, pictures to pick. */
  get device(): Device {
    return this.run.device;
  }

  /** All so far, oldest first. */
  get toasts(): string[] {
    return this.run.toasts;
  }

  /** Every view that the client has tried to open, oldest first: for the way into another feature. */
  get opened(): [name: string, params?: unknown][] {
    return this.run.opened;
  }

  /** How often the server was asked, by anybody: "/user/get_user_info", "kmatch.CreateTeamRsp". */
  asked(name: string): number {
    return this.run.requests.filter((request) => request === name).length;
  }

  /** All that the server was asked so far, oldest first. */
  get requests(): readonly string[] {
    return this.run.requests;
  }

  /** The errors so far that will fail the test. */
  get surprises(): string[] {
    return this.errors.surprises;
  }

  /** How often the page has loaded. */
  get loads(): number {
    return this.run.loads;
  }

  /** Whether the server has the player's socket. */
  get online(): boolean {
    return this.run.server.sockets.online(this.uid);
  }

  /** The test fails unless such an error is logged. Any other fails it too. */
  expectError(pattern: string | RegExp): void {
    this.errors.expect(pattern);
  }

  /** For errors that may come or not. */
  allowError(pattern: string | RegExp): void {
    this.errors.allow(pattern);
  }

  /** The device loses its network until `mend`. Requests that fail by that are no errors. */
  cut(): void {
    this.allowError(LOST_REQUEST);
    this.allowError("cannot be reached");
    this.device.network.cut();
  }

  /** Waits until the client is connected again. */
  async mend(): Promise<void> {
    this.device.network.mend();
    await this.until(() => this.online);
    await this.settle();
  }

  /** Scripts whose path matches do not load; null ends that. */
  breakScripts(pattern: RegExp | null): void {
    this.run.tab.broken = pattern;
  }

  /** From now on each script takes so many milliseconds to come, as on a slow line; until a reload. */
  slowScripts(ms: number): void {
    this.run.tab.scriptTime = ms;
  }

  /** As a tab in the background: frames stop, timers go on. */
  hide(): void {
    this.run.hidden = true;
    this.engine.gameEvents.emit("hide");
  }

  /** The player locks the phone for so many milliseconds, and it sleeps. It has no network meanwhile. */
  async sleep(ms: number): Promise<void> {
    this.hide();
    this.cut();
    await this.run.sleep(ms);
    this.device.network.mend();
    await this.show();
  }

  /** `query` is that of a card or link by which the player comes back. */
  async show(query?: Record<string, string | number>): Promise<void> {
    this.run.hidden = false;
    this.engine.gameEvents.emit("show", query && { scene: 1007, query });
    await this.settle();
  }

  /** The phone is turned or unfolded, or a window resized: sizes as in `PlayOptions`. */
  async turn(screen: readonly [width: number, height: number]): Promise<void> {
    this.run.turn(screen);
    await this.settle();
  }

  /** The player sets the phone's clock, or travels: as `phone` in `PlayOptions`. */
  setClock(phone: PhoneClock): void {
    this.run.setClock(phone);
  }

  /** Starts the client anew on the same device and server. */
  async reload({ query, upTo = "home" }: Pick<PlayOptions, "query" | "upTo"> = {}): Promise<void> {
    if (query) this.device.query = textsOf({ uid: this.uid, ...query });
    await this.run.load();
    await this.arrive(upTo);
  }
}
