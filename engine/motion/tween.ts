import type { Point } from "../core/geometry";
import type { Easing } from "./easing";
import { Component } from "../core/component";
import { Node } from "../core/node";
import { guarded, report } from "../core/report";
import { stage } from "../core/stage";
import {
  BUSY,
  inTurn,
  moveAlong,
  moveBy,
  moveTo,
  timed,
  together,
  turnTo,
  type Goals,
  type Play,
  type Step,
} from "./steps";

export interface TweenOptions {
  easing?: Easing;
}

/** Anything that can stand inside a tween as one of its steps. */
interface Part {
  within(halted: () => boolean): Step;
}

/**
 * Changes numbers of a node, a component or a plain object over time, step after step:
 * `tween(node).to(0.2, { scale: 1.2 }).to(0.1, { scale: 1 }).call(done).start()`.
 * On a node or component it pauses while the node is inactive or detached, and dies with it.
 */
export class Tween<T extends object> implements Part {
  private readonly steps: Step[] = [];
  private listener: { call?: (progress: number, target: T) => void } = {};
  /** The tween pauses while its owner is inactive, and stops when the owner is destroyed. */
  private readonly owner: Node | Component | null;
  private readonly whenOver: (() => void)[] = [];
  private playing: Play | null = null;
  private halted = () => !this.playing || !this.awake;

  constructor(
    readonly target: T,
    readonly tag?: string,
  ) {
    this.owner = target instanceof Node || target instanceof Component ? target : null;
  }

  to(seconds: number, goals: Goals<T>, options?: TweenOptions): this {
    return this.over(seconds, options, moveTo(this.target, goals));
  }

  /** As `to`, counted from where the target is when this step begins. */
  by(seconds: number, goals: Goals<T>, options?: TweenOptions): this {
    return this.over(seconds, options, moveBy(this.target, goals));
  }

  /** To an angle the short way round: from 350 to 10 degrees it turns by 20. */
  turn(
    this: this & { target: { angle: number } },
    seconds: number,
    angle: number,
    options?: TweenOptions,
  ): this {
    return this.over(seconds, options, turnTo(this.target, angle));
  }

  /** To `end` along a curve that is drawn towards two points on the way. */
  bezier(
    this: this & { target: Point },
    seconds: number,
    first: Point,
    second: Point,
    end: Point,
    options?: TweenOptions,
  ): this {
    return this.over(seconds, options, moveAlong(this.target, first, second, end));
  }

  delay(seconds: number): this {
    return this.over(seconds, undefined, () => () => {});
  }

  /** Any properties, at once. */
  set(values: Partial<T>): this {
    return this.atOnce(() => Object.assign(this.target, values));
  }

  call(callback: (target: T) => unknown): this {
    return this.atOnce(() => this.guard(() => callback(this.target)));
  }

  /** All of these at the same time; done when the last of them is. */
  parallel(...parts: Part[]): this {
    return this.add(together(parts.map((part) => part.within(() => this.halted()))));
  }

  sequence(...parts: Part[]): this {
    for (const part of parts) this.add(part.within(() => this.halted()));
    return this;
  }

  /** Plays everything up to here `times` times in all. */
  repeat(times: number): this {
    return this.add(inTurn(this.steps.splice(0), times, () => this.halted()));
  }

  forever(): this {
    return this.repeat(Infinity);
  }

  /** Calls back on every frame of the step before this one, with its eased progress up to 1. */
  onStep(callback: (progress: number, target: T) => void): this {
    this.listener.call = callback;
    return this;
  }

  start(): this {
    if (this.playing) return this;
    this.playing = inTurn(this.steps, 1, () => this.halted())();
    all.add(this);
    return this;
  }

  /** Stands still where it is; nothing more of it is called. */
  stop(): void {
    if (!this.playing) return;
    this.playing = null;
    all.delete(this);
    for (const callback of this.whenOver.splice(0)) callback();
  }

  get running(): boolean {
    return this.playing !== null;
  }

  /** Starts it, and resolves when it is over: done, stopped, or its target destroyed. */
  promise(): Promise<void> {
    this.start();
    return new Promise((resolve) => this.whenOver.push(resolve));
  }

  /** Turns this tween into a step of another tween. */
  within(halted: () => boolean): Step {
    this.halted = halted;
    return inTurn(this.steps, 1, halted);
  }

  /** Called by the frame. */
  advance(dt: number): void {
    if (this.owner && !this.owner.valid) this.stop();
    const playing = this.playing;
    if (!playing || !this.awake) return;
    try {
      if (playing(dt) !== BUSY && playing === this.playing) this.stop();
    } catch (error) {
      report(error, `tween of ${this.targetName}, now stopped`);
      this.stop();
    }
  }

  private get awake(): boolean {
    return !this.owner || (this.owner.valid && !!this.node?.live);
  }

  private get node(): Node | null {
    return this.owner instanceof Component ? this.owner.node : this.owner;
  }

  private get targetName(): string {
    return this.node?.path ?? "an object";
  }

  private over(
    seconds: number,
    options: TweenOptions | undefined,
    begin: () => (progress: number) => void,
  ): this {
    const listener: typeof this.listener = (this.listener = {});
    const beginHeard = () => {
      const apply = begin();
      return (progress: number) => {
        apply(progress);
        if (listener.call) this.guard(() => listener.call?.(progress, this.target));
      };
    };
    return this.add(timed(seconds, options?.easing, beginHeard));
  }

  private atOnce(act: () => void): this {
    return this.add(() => (dt) => {
      act();
      return dt;
    });
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }

  private guard(call: () => unknown): void {
    guarded(() => `tween of ${this.targetName}`, call);
  }
}

export function tween<T extends object>(target: T, tag?: string): Tween<T> {
  return new Tween(target, tag);
}

/** A tween whatever its target. */
interface AnyTween {
  readonly target: object;
  readonly tag?: string | undefined;
  stop(): void;
  advance(dt: number): void;
}

const all = new Set<AnyTween>();

/** All tweens of a target, or only those with that tag. What they would still have called is not called. */
export function stopTweens(target: object, tag?: string): void {
  for (const one of all) if (one.target === target && (tag === undefined || one.tag === tag)) one.stop();
}

export function isTweening(target: object): boolean {
  for (const one of all) if (one.target === target) return true;
  return false;
}

stage.animators.push({
  step(dt) {
    for (const one of [...all]) one.advance(dt);
  },
});
