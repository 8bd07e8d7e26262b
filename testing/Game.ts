import type { Component, Node, Point } from "engine";
import type { Services } from "client/FirstScene/scripts/services";
import type { Backend } from "server/backend";
import { LocalNetwork } from "server/localNetwork";
import type { PlayOptions } from "./opening";
import { Other } from "./Other";
import { centreOf, Screen, type Engine, type Target, type Where } from "./Screen";

/** What a `Game` is played on. Nothing here needs a test runner, so that a browser can bring its own. */
export interface Rig {
  readonly uid: number;
  readonly server: Backend;
  readonly engine: Engine;
  readonly services: Services;
  /** Lets so many milliseconds pass for timers and promises, then plays one frame of that length. */
  step(ms: number): Promise<void>;
  /** What went wrong so far, for failure messages. */
  readonly errors: readonly string[];
}

interface TapOptions {
  /** Milliseconds that the finger stays down. */
  hold?: number;
  /** So many taps on the same spot, with no time between them. */
  times?: number;
  /** False lets no time pass afterwards. */
  settle?: boolean;
}

/** Frames are short for the first two seconds of a wait, and long from then on, which makes time cheap. */
const [SHORT_FRAME, LONG_FRAME, SHORT_WAIT] = [25, 100, 2000];
/** Views have slid in by then. */
const SETTLE_MS = 500;
/** How long a target may take to come within reach. */
const REACH_MS = 5000;
const FINGER = 1;

/** The running client in a player's hands. All times are milliseconds of the fake clock. */
export class Game {
  /** True while time passes. */
  private isMoving = false;

  constructor(private readonly rig: Rig) {}

  get uid(): number {
    return this.rig.uid;
  }

  get world() {
    return this.rig.server.world;
  }

  /** The player as the server knows him. */
  get me() {
    return this.world.players.get(this.uid);
  }

  get faults() {
    return this.rig.server.faults;
  }

  /** Of this run of the client: `game.engine.Label`, `game.engine.stage`. */
  get engine(): Engine {
    return this.rig.engine;
  }

  get services(): Services {
    return this.rig.services;
  }

  /** The name of the topmost view; "" for none. */
  get top(): string {
    return ["", "First"].includes(this.scene) ? "" : (this.services.uiManager.currentRoute?.name ?? "");
  }

  /** The name of the running scene: "Home", "Game". */
  get scene(): string {
    return this.engine.runningScene()?.split("|")[1] ?? "";
  }

  /** Whether the loading screen keeps the player's touches from the scene. */
  get isChangingScene(): boolean {
    const { root, scene } = this.engine.stage;
    return [root, scene].some((parent) => parent?.find("Transition/shield")?.live);
  }

  // ---- looking

  /** In drawing order, those under a popup included. Fails when there is no such node to look under. */
  texts(under?: Target): string[] {
    return this.screen.texts(under === undefined ? under : this.find(under));
  }

  /** The texts with letters lower than `height`, in the design's units. */
  textsBelow(height: number): string[] {
    return this.screen.textsBelow(height);
  }

  shows(target: Target, where?: Where): boolean {
    return this.findAll(target, where).length > 0;
  }

  find(target: Target, where?: Where): Node {
    return this.findAll(target, where)[0] ?? this.fail(`${nameOf(target, where)} is not on screen`);
  }

  findAll(target: Target, where?: Where): Node[] {
    return this.screen.matches(target, where);
  }

  /** The topmost shown component of that class name. */
  component<T extends Component>(name: string, under?: Target): T {
    const nodes = this.screen.nodes(under === undefined ? under : this.find(under));
    return nodes.findLast((node) => node.get(name))?.get<T>(name) ?? this.fail(`No ${name} is on screen`);
  }

  // ---- acting

  /** Without walking there. Fails when the view does not open. */
  readonly open = (async (...args: Parameters<Services["uiManager"]["open"]>) => {
    const view = await this.finish(this.services.uiManager.open(...args));
    await this.settle();
    return view ?? this.fail(`${args[0]} did not open`);
  }) as Services["uiManager"]["open"];

  /** Waits for the target and scrolls to it; fails if it is covered or takes no touches. Then lets things settle. */
  async tap(target: Target, options: Where & TapOptions = {}): Promise<void> {
    await this.tapAt((await this.reach(target, options)).point, options);
  }

  /** At a point of the world, from the lower left in design units, whatever is there: for a tap beside a popup. */
  async tapAt(point: Point, { hold = 0, times = 1, settle = true }: TapOptions = {}): Promise<void> {
    for (let tap = 0; tap < times; tap++) {
      // No screen lets the second half of a double tap through to what the first half has uncovered.
      if (this.engine.isStray(Date.now(), point) && tap > 0) continue;
      this.engine.touches.start(FINGER, point);
      if (hold) await this.advance(hold);
      this.engine.touches.end(FINGER, point);
    }
    await (settle ? this.settle() : this.advance(0));
  }

  /** Replaces what the field holds. `enter` presses the return key. */
  async type(target: Target, text: string, options: Where & { enter?: boolean } = {}): Promise<void> {
    await this.tap(target, { ...options, settle: false });
    const box = this.engine.EditBox.focused ?? this.fail(`${nameOf(target)} is no field to type in`);
    box.enter(text);
    if (options.enter) box.confirm();
    else box.blur();
    await this.settle();
  }

  /** To another node or by design units, y upwards. `cancel` has the system take the finger away at the end. */
  async drag(
    target: Target,
    options: Where & ({ to: Target } | { by: Partial<Point> }) & { ms?: number; cancel?: boolean },
  ): Promise<void> {
    const from = (await this.reach(target, options, true)).point;
    const to =
      "to" in options
        ? centreOf(this.find(options.to))
        : { x: from.x + (options.by.x ?? 0), y: from.y + (options.by.y ?? 0) };
    await this.swipe(from, to, options);
  }

  /** From one point of the world to another, whatever is there. */
  async swipe(from: Point, to: Point, options: { ms?: number; cancel?: boolean } = {}): Promise<void> {
    const { touches } = this.engine;
    const steps = Math.ceil((options.ms ?? 300) / SHORT_FRAME);
    touches.start(FINGER, from);
    for (let step = 1; step <= steps; step++) {
      const between = (axis: "x" | "y") => from[axis] + ((to[axis] - from[axis]) * step) / steps;
      touches.move(FINGER, { x: between("x"), y: between("y") });
      await this.step(SHORT_FRAME);
    }
    if (options.cancel) touches.cancel(FINGER);
    else touches.end(FINGER, to);
    await this.settle();
  }

  /** Scrolls a list on, window by window, until it shows the target: for rows that are made or fetched on the way. */
  async scrollTo(target: Target, list: Target): Promise<Node> {
    const view =
      this.find(list).first(this.engine.ScrollView) ?? this.fail(`${nameOf(list)} does not scroll`);
    while (!this.shows(target, { in: view.node })) {
      const [before, { width, height }] = [view.offset, view.node];
      await this.drag(view.node, { by: view.vertical ? { y: height * 0.4 } : { x: -width * 0.4 }, ms: 1000 });
      if (this.engine.distance(before, view.offset) < 1) break;
    }
    return this.find(target, { in: view.node });
  }

  /** A further player, signed in and connected, without a client. He may also act from a timer, at any moment. */
  async other(uid: number): Promise<Other> {
    const other = new Other(uid, new LocalNetwork(this.rig.server), (promise) => this.finish(promise));
    await other.connect();
    return other;
  }

  /** Popups that follow each other too. */
  async closePopups(): Promise<void> {
    const { uiManager } = this.services;
    while (uiManager.currentRoute?.node.parent?.name === "PopupLayer") {
      uiManager.back();
      await this.settle();
    }
  }

  // ---- waiting

  /** From the first scene to where the start is meant to end. */
  async arrive(upTo: PlayOptions["upTo"] = "home"): Promise<void> {
    if (upTo === "first") return;
    await this.until(() => !["First", "Loading"].includes(this.scene) && !this.isChangingScene);
    await this.settle();
    if (upTo === "home") await this.closePopups();
  }

  async advance(ms: number): Promise<void> {
    await this.step(0);
    for (let passed = 0; passed < ms;) {
      const frame = Math.min(frameAfter(passed), ms - passed);
      await this.step(frame);
      passed += frame;
    }
  }

  /** Until the target is shown, or the function gives something. */
  until(target: Target, options?: Where & { within?: number }): Promise<Node>;
  until<T>(condition: () => T, options?: { within?: number }): Promise<NonNullable<T>>;
  async until(wanted: Target | (() => unknown), options: Where & { within?: number } = {}): Promise<unknown> {
    const { within = 30_000 } = options;
    const probe = typeof wanted === "function" ? wanted : () => this.findAll(wanted, options)[0];
    const what = typeof wanted === "function" ? String(wanted) : nameOf(wanted, options);
    return (await this.poll(probe, within)) ?? this.fail(`Waited ${within} ms for ${what}`);
  }

  /** Half a second, and on until a change of scene is over. */
  async settle(): Promise<void> {
    await this.advance(SETTLE_MS);
    if (!this.isChangingScene) return;
    await this.poll(() => !this.isChangingScene, REACH_MS);
    await this.advance(SETTLE_MS);
  }

  /**
   * Awaits something that needs time to pass. A bare `await` would hang, since the clock stands still; only what a
   * timer starts goes on by itself.
   */
  async finish<T>(promise: Promise<T>, within = 30_000): Promise<T> {
    if (this.isMoving) return promise;
    let done = false;
    const end = () => (done = true);
    promise.then(end, end);
    if (!(await this.poll(() => done, within))) this.fail(`A promise did not settle within ${within} ms`);
    return promise;
  }

  private async step(ms: number): Promise<void> {
    this.isMoving = true;
    await this.rig.step(ms).finally(() => (this.isMoving = false));
  }

  private get screen(): Screen {
    return new Screen(this.engine);
  }

  private async poll<T>(probe: () => T, within: number): Promise<T | null> {
    await this.step(0);
    for (let passed = 0; ; passed += frameAfter(passed)) {
      const found = probe();
      if (found) return found;
      if (passed >= within) return null;
      await this.step(frameAfter(passed));
    }
  }

  /** The first match that a finger gets at. For a drag it is enough that the node is there. */
  private async reach(target: Target, where: Where, loosely = false): Promise<{ point: Point }> {
    let reasons: string[] = [];
    const found = await this.poll(() => {
      const { screen } = this;
      const nodes = screen.matches(target, where);
      const outcomes = nodes.map((node) => screen.reach(node));
      const point = outcomes.find((outcome) => typeof outcome !== "string");
      if (point) return { point };
      reasons = outcomes.filter((outcome) => typeof outcome === "string");
      const passive = nodes[reasons.findIndex((reason) => reason.includes("takes no touches"))];
      if (loosely && passive) return { point: centreOf(passive) };
      nodes.find((node) => screen.isInFront(node) && screen.scrollIntoView(node));
      return null;
    }, REACH_MS);
    return (
      found ?? this.fail(`Cannot touch ${nameOf(target, where)}: ${reasons.join("; ") || "not on screen"}`)
    );
  }

  private fail(message: string): never {
    const place = `Scene: ${this.scene}, top view: ${this.top}`;
    const errors = this.rig.errors.map((error) => `Logged: ${error}`);
    throw new Error([message, place, this.screen.describe(), ...errors].join("\n"));
  }
}

function frameAfter(passed: number): number {
  return passed < SHORT_WAIT ? SHORT_FRAME : LONG_FRAME;
}

function nameOf(target: Target, where?: Where): string {
  const name = typeof target === "string" ? `"${target}"` : "path" in target ? target.path : String(target);
  return where?.in === undefined ? name : `${name} in ${nameOf(where.in)}`;
}
