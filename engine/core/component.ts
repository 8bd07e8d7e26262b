import type { Node } from "./node";
import type { EventName, EventSource, Listener } from "./events";
import { frameQueue } from "./frameQueue";
import { switchComponent } from "./lifecycle";
import { Lifetime, type Stop } from "./lifetime";
import { Mark } from "./marks";
import { nameOf } from "./registry";
import * as timers from "./timers";

/**
 * The behaviour of a node. Nothing runs when one is made: it can be filled and wired while its node is
 * still detached, and wakes up when the node becomes active in the running scene.
 */
export abstract class Component {
  /** Properties that a copy takes over, beside those that the prefab set. */
  static readonly copied: readonly string[] = [];

  declare node: Node;
  valid = true;
  /** Set by the life cycle: `onLoad` has run. */
  loaded = false;
  /** Set by the life cycle: between `onEnable` and `onDisable`. */
  running = false;
  /** Made when first needed, ended by the life cycle. */
  lifetimes: { whole?: Lifetime; enabled?: Lifetime } | null = null;
  private on = true;

  onLoad?(): void | Promise<void>;
  onEnable?(): void | Promise<void>;
  /** On the frame after the first `onEnable`, before the first `update`. */
  start?(): void | Promise<void>;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  /** Only called if `onLoad` was. */
  onDestroy?(): void;

  get enabled(): boolean {
    return this.on;
  }

  set enabled(value: boolean) {
    if (this.on === value) return;
    this.on = value;
    switchComponent(this);
  }

  get className(): string {
    return nameOf(this.constructor);
  }

  destroy(): void {
    if (!this.valid) return;
    this.valid = false;
    const list = this.node.components as Component[];
    const index = list.indexOf(this);
    if (index >= 0) list.splice(index, 1);
    this.node.mark(Mark.content);
    frameQueue.dead.push(this);
  }

  /** For `onEnable`: what is started through this ends with the next `onDisable`. */
  get whileEnabled(): Lifetime {
    return ((this.lifetimes ??= {}).enabled ??= new Lifetime(this));
  }

  private get wholeLife(): Lifetime {
    return ((this.lifetimes ??= {}).whole ??= new Lifetime(this));
  }

  /** Hears a bus or a node until the component is destroyed. The handler runs on the component. */
  listen<Table, Name extends EventName<Table>>(
    source: EventSource<Table>,
    name: Name,
    handler: Listener<Table, Name>,
  ): Stop {
    return this.wholeLife.listen(source, name, handler);
  }

  /** Runs `stop` when the component is destroyed, even if it never was in a scene. */
  atEnd(stop: Stop): Stop {
    return this.wholeLife.atEnd(stop);
  }

  /** A plain timer that dies with the component: it goes on in a hidden view and a hidden tab. */
  timeout(ms: number, callback: () => unknown): Stop {
    return this.wholeLife.timeout(ms, callback);
  }

  /** As `timeout`, again and again. */
  interval(ms: number, callback: () => unknown): Stop {
    return this.wholeLife.interval(ms, callback);
  }

  /** As `after`, for an async method. If the component is destroyed meanwhile, the promise never resolves. */
  wait(seconds: number): Promise<void> {
    return new Promise((resolve) => this.after(seconds, () => resolve()));
  }

  /** Calls back after `seconds`, once. Pauses while the component is not running and dies with it. */
  after(seconds: number, callback: () => void): void {
    timers.add(this, callback, seconds, 1);
  }

  /** Calls back every `seconds` (0: every frame), the first time after one interval. */
  every(seconds: number, callback: (dt: number) => void, times = Infinity): void {
    timers.add(this, callback, seconds, times);
  }

  /** Without a callback, all timers of this component stop. */
  stopTimer(callback?: (dt: number) => void): void {
    timers.remove(this, callback);
  }
}
