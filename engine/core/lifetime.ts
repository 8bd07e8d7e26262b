import type { Component } from "./component";
import type { EventName, EventSource, Listener } from "./events";
import { guarded } from "./report";

/** Ends a subscription or a timer early. */
export type Stop = () => void;

/** Milliseconds. A timer that is given more ends at once, since it counts with 32 bits. */
const LONGEST_WAIT = 2 ** 31 - 1;

interface Subscription {
  source: object;
  name: string;
  handler: unknown;
  stop: Stop;
}

/** A span of a component's life. Whatever is started in it stops when it ends. */
export class Lifetime {
  private readonly stops = new Set<Stop>();
  private readonly starts: (() => unknown)[] = [];
  private readonly subscriptions = new Set<Subscription>();

  constructor(readonly owner: Component) {}

  /** False from the moment of the component's destruction, although its last calls come at the frame's end. */
  get valid(): boolean {
    return this.owner.valid;
  }

  /** Runs `start` whenever the span begins: through `whileEnabled`, after each `onEnable`. For fields. */
  atStart(start: () => unknown): void {
    this.starts.push(start);
  }

  /** Runs `stop` when the span ends, or at once if the component is already destroyed. */
  atEnd(stop: Stop): Stop {
    const once = () => {
      if (this.stops.delete(once)) stop();
    };
    this.stops.add(once);
    if (!this.valid) once();
    return once;
  }

  /** The handler runs on the component. The same source, name and handler count once. */
  listen<Table, Name extends EventName<Table>>(
    source: EventSource<Table>,
    name: Name,
    handler: Listener<Table, Name>,
  ): Stop {
    for (const one of this.subscriptions) {
      if (one.source === source && one.name === name && one.handler === handler) return one.stop;
    }
    const { owner } = this;
    const leave = source.subscribe(name, (...args) => owner.valid && handler.apply(owner, args), owner);
    const subscription: Subscription = { source, name, handler, stop: leave };
    this.subscriptions.add(subscription);
    subscription.stop = this.atEnd(() => {
      this.subscriptions.delete(subscription);
      leave();
    });
    return subscription.stop;
  }

  /** A plain timer: unlike the frames, it goes on in a hidden view and a hidden tab. */
  timeout(ms: number, callback: () => unknown): Stop {
    let timer: ReturnType<typeof setTimeout>;
    const end = () => {
      stop();
      this.call(callback);
    };
    const wait = (left: number) => {
      const rest = left - LONGEST_WAIT;
      timer = setTimeout(() => (rest > 0 ? wait(rest) : end()), Math.min(left, LONGEST_WAIT));
    };
    wait(ms);
    const stop = this.atEnd(() => clearTimeout(timer));
    return stop;
  }

  /** As `timeout`, again and again. */
  interval(ms: number, callback: () => unknown): Stop {
    const timer = setInterval(() => this.call(callback), Math.min(ms, LONGEST_WAIT));
    return this.atEnd(() => clearInterval(timer));
  }

  /** Called by the life cycle, as `end` is. */
  begin(): void {
    for (const start of this.starts) guarded(() => `start of ${this.owner.className}`, start);
  }

  /** The span can begin again afterwards. */
  end(): void {
    for (const stop of [...this.stops]) guarded(() => `end of ${this.owner.className}`, stop);
  }

  private call(callback: () => unknown): void {
    if (!this.valid) return;
    guarded(
      () => `${this.owner.className} timer`,
      () => callback.call(this.owner),
    );
  }
}
