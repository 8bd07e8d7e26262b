import type { Point } from "../core/geometry";
import type { TouchEvent, WheelEvent } from "../touch/touch";
import { clamp } from "../core/geometry";
import { component } from "../core/registry";
import { easingOf } from "../motion/easing";
import { elapsedMs } from "../portable";
import { ScrollContent, type Axis } from "./scrollContent";
import { coast, dragged, Track } from "./scrollMotion";

/** A finger that moved this far is scrolling, and no longer pressing what it lies on. */
const SLOP = 10;
/** What a notch of the wheel scrolls. */
const NOTCH = 120;
/** A touch on content faster than this, in units a second, only stops it. */
const CATCH = 60;
/** The speed at which the wheel pushes against an edge. */
const PUSH = 900;

const bounces = { x: ["bounce-left", "bounce-right"], y: ["bounce-top", "bounce-bottom"] } as const;
const easeOut = easingOf("cubicOut");
const still: Point = { x: 0, y: 0 };

/** An animated scroll. Its destination may move, since the content can grow meanwhile. */
interface Trip {
  from: Point;
  to(): Point;
  /** What `to` gives, if that is a fixed place. */
  goal: Partial<Point> | null;
  seconds: number;
  passed: number;
  fresh: boolean;
}

interface Drag {
  id: number;
  track: Track;
  scrolling: boolean;
}

/**
 * Moves its content under the finger. Offsets are 0 at the top left and grow as one scrolls on. Its node hears
 * "scroll-began", "scrolling" on every change, "scroll-ended", and "bounce-top", "bounce-bottom", "bounce-left"
 * or "bounce-right" when the content springs back from there.
 */
@component("ScrollView")
export class ScrollView extends ScrollContent {
  static override readonly copied: readonly string[] = [
    ..."content vertical horizontal inertia elastic fade".split(" "),
  ];

  /** The content glides on when the finger lets go. */
  inertia = true;
  /** The content can be pulled beyond its edges. */
  elastic = true;
  /** Design units below the upper edge in which the content fades out, once it has been scrolled so far. */
  fade = 0;

  private speed: Point = still;
  private beyond = { x: false, y: false };
  private trip: Trip | null = null;
  private drag: Drag | null = null;
  /** From "scroll-began" to "scroll-ended". */
  protected moving = false;
  private lastStep = "";
  private lastWheel = -Infinity;

  override onEnable(): void {
    super.onEnable();
    for (const phase of ["touch-start", "touch-move", "touch-end", "touch-cancel"] as const) {
      this.node.on(phase, this.touched, this);
    }
    this.node.on("wheel", this.wheeled, this);
  }

  override onDisable(): void {
    super.onDisable();
    this.node.targetOff(this);
    this.drag = null;
    this.speed = still;
  }

  get dragging(): boolean {
    return !!this.drag?.scrolling;
  }

  /**
   * A direction that is left out stays. Without `seconds` the content is there at once. A place that may move
   * meanwhile is given as a function.
   */
  scrollTo(offset: Partial<Point> | (() => Partial<Point>), seconds = 0): void {
    const goal = typeof offset === "function" ? null : { ...offset };
    const to = typeof offset === "function" ? offset : () => goal!;
    this.travel(() => ({ ...this.at, ...to() }), seconds, goal);
  }

  /** 0 is the top or the left, 1 the bottom or the right. */
  scrollToFraction(part: Partial<Point>, seconds = 0): void {
    this.travel(() => {
      const { x, y } = this.maxOffset;
      return {
        x: part.x === undefined ? this.at.x : part.x * x,
        y: part.y === undefined ? this.at.y : part.y * y,
      };
    }, seconds);
  }

  scrollToTop(seconds = 0): void {
    this.scrollToFraction({ y: 0 }, seconds);
  }

  scrollToBottom(seconds = 0): void {
    this.scrollToFraction({ y: 1 }, seconds);
  }

  /** Stops a glide or an animated scroll. Content that is beyond an edge still springs back. */
  stop(): void {
    this.trip = null;
    this.speed = still;
    this.run();
  }

  // ---- the finger and the wheel

  /** Handles any touch event. Other components may pass in events that did not reach this node. */
  touched(event: TouchEvent): void {
    const step = `${event.type} ${event.step}`;
    if (step === this.lastStep || !this.content) return;
    this.lastStep = step;
    const { drag } = this;
    if (event.type === "touch-start") this.touchBegan(event);
    else if (!drag || event.id !== drag.id) return;
    else if (event.claimedBy && event.claimedBy !== this.node) this.letGo(null);
    else if (event.type === "touch-move") this.touchMoved(event, drag);
    else this.letGo(drag.scrolling ? drag.track.speed() : null);
  }

  private touchBegan(event: TouchEvent): void {
    if (this.drag || event.claimedBy) return;
    const fast = Math.hypot(this.speed.x, this.speed.y) > CATCH;
    this.drag = { id: event.id, track: new Track(), scrolling: fast };
    this.speed = still;
    if (fast) event.claim(this.node);
  }

  private touchMoved(event: TouchEvent, drag: Drag): void {
    let way = this.wayOf(event.delta);
    drag.track.add(way);
    if (!drag.scrolling) {
      const { position, startPosition } = event;
      way = this.wayOf({ x: position.x - startPosition.x, y: position.y - startPosition.y });
      const axis = Math.abs(way.x) > Math.abs(way.y) ? "x" : "y";
      if (Math.abs(way[axis]) <= SLOP || !this.wants(axis, way[axis])) return;
      way[axis] -= Math.sign(way[axis]) * SLOP;
      drag.scrolling = true;
      event.claim(this.node);
      this.begin();
    }
    this.trip = null;
    this.beyond = { x: false, y: false };
    this.put({ x: this.follow("x", way.x), y: this.follow("y", way.y) });
  }

  /** Converts a movement on screen into a change of the offset. */
  private wayOf(delta: Point): Point {
    const from = this.window!.toLocal(still);
    const to = this.window!.toLocal(delta);
    return { x: from.x - to.x, y: to.y - from.y };
  }

  private follow(axis: Axis, way: number): number {
    const end = this.maxOffset[axis];
    if (!this.scrolls(axis)) return this.at[axis];
    if (!this.elastic) return clamp(this.at[axis] + way, 0, end);
    return dragged(this.at[axis], way, end, this.length(axis));
  }

  /** Whether this view takes the drag. At its edge, an enclosing scroll view that can still move has priority. */
  private wants(axis: Axis, way: number): boolean {
    if (!this.scrolls(axis)) return false;
    if (this.hasRoom(axis, way)) return true;
    for (let outer = this.outer; outer; outer = outer.outer) if (outer.hasRoom(axis, way)) return false;
    return this.elastic;
  }

  private get outer(): ScrollView | null {
    return this.node.parent?.enclosing(ScrollView) ?? null;
  }

  private hasRoom(axis: Axis, way: number): boolean {
    if (!this.running || !this.scrolls(axis)) return false;
    return way < 0 ? this.at[axis] > 0.01 : this.at[axis] < this.maxOffset[axis] - 0.01;
  }

  private letGo(speed: Point | null): void {
    this.drag = null;
    this.released(speed);
    this.run();
  }

  /** Called when the finger is lifted; `speed` is null if it did not scroll. */
  protected released(speed: Point | null): void {
    if (!speed || !this.inertia) return;
    const end = this.maxOffset;
    const after = (axis: Axis): number => {
      if (!this.scrolls(axis)) return 0;
      const pulled = this.at[axis] !== clamp(this.at[axis], 0, end[axis]);
      return speed[axis] * (pulled ? 0.3 : 1);
    };
    this.speed = { x: after("x"), y: after("y") };
  }

  private wheeled(event: WheelEvent): void {
    const axis = this.vertical ? "y" : "x";
    const way = -event.notches * NOTCH;
    if (!this.content || !way || !this.wants(axis, way)) return;
    event.stop();
    const rolling = elapsedMs() - this.lastWheel < 250;
    this.lastWheel = elapsedMs();
    if (this.drag) return;
    if (this.hasRoom(axis, way)) {
      const from = this.trip?.to()[axis] ?? this.at[axis];
      this.scrollTo({ [axis]: clamp(from + way, 0, this.maxOffset[axis]) }, 0.2);
    } else if (!rolling) {
      // One push for each roll: lists that load more when they are pulled do so with the wheel too.
      this.begin();
      this.speed = { ...still, [axis]: Math.sign(way) * PUSH };
    }
  }

  // ---- motion

  private travel(to: Trip["to"], seconds: number, goal: Trip["goal"] = null): void {
    this.speed = still;
    if (seconds > 0) this.begin();
    this.trip = { from: { ...this.at }, to, goal, seconds, passed: 0, fresh: true };
    if (seconds <= 0) this.put(this.inside(this.trip.to()));
    this.run();
  }

  private begin(): void {
    if (!this.moving) this.node.emit("scroll-began", this);
    this.moving = true;
    this.run();
  }

  /** Steps every frame until the content has come to rest. */
  private run(): void {
    this.every(0, this.step);
  }

  private step(dt: number): void {
    if (dt <= 0) return;
    if (this.trip) this.proceed(this.trip, dt);
    else if (!this.dragging) this.glide(dt);
    if (this.trip || this.drag || this.speed.x || this.speed.y) return;
    this.stopTimer(this.step);
    if (!this.moving) return;
    this.moving = false;
    this.node.emit("scroll-ended", this);
  }

  private proceed(trip: Trip, dt: number): void {
    trip.passed += dt;
    const part = trip.seconds > 0 ? easeOut(Math.min(trip.passed / trip.seconds, 1)) : 1;
    // The first frame may have yet to give the content its size.
    if (part === 1 && !trip.fresh) this.trip = null;
    trip.fresh = false;
    const { from } = trip;
    const end = this.inside(trip.to());
    this.put({ x: from.x + (end.x - from.x) * part, y: from.y + (end.y - from.y) * part });
  }

  private glide(dt: number): void {
    const end = this.maxOffset;
    const next = { ...this.at };
    const speed = { ...still };
    const told: (typeof bounces)["x" | "y"][number][] = [];
    for (const axis of ["x", "y"] as const) {
      if (!this.scrolls(axis)) continue;
      const run = coast({ at: next[axis], speed: this.speed[axis] }, end[axis], this.length(axis), dt);
      const inside = clamp(run.at, 0, end[axis]);
      const beyond = this.elastic && run.at !== inside;
      if (beyond && !this.beyond[axis]) told.push(bounces[axis][run.at < 0 ? 0 : 1]);
      this.beyond[axis] = beyond;
      next[axis] = this.elastic ? run.at : inside;
      speed[axis] = this.elastic || run.at === inside ? run.speed : 0;
    }
    this.speed = speed;
    this.put(next);
    // Last, since a listener may load more and scroll elsewhere.
    for (const event of told) this.node.emit(event, this);
  }

  /** Shifts a running scroll's start and goal along with the content. */
  protected override moved(): void {
    const before = this.at;
    super.moved();
    for (const place of [this.trip?.from, this.trip?.goal]) {
      if (place?.x !== undefined) place.x += this.at.x - before.x;
      if (place?.y !== undefined) place.y += this.at.y - before.y;
    }
  }

  protected resized(): void {
    if (this.trip && this.trip.seconds <= 0) this.put(this.inside(this.trip.to()));
    else this.put(this.kept(!!this.drag || this.speed.x !== 0 || this.speed.y !== 0));
  }
}

declare module "../core/eventTables" {
  interface NodeEvents {
    "scroll-began": [ScrollView];
    "scroll-ended": [ScrollView];
    "bounce-top": [ScrollView];
    "bounce-bottom": [ScrollView];
    "bounce-left": [ScrollView];
    "bounce-right": [ScrollView];
  }
}
