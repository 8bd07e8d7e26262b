import type { SkeletonEvent } from "./format";
import type { Pose } from "./pose";
import { EPSILON } from "../keys";
import { Playhead } from "../playhead";
import { noAnimation, type Animation } from "./animation";

export interface TrackListener {
  find(name: string): Animation | null;
  /** Called when an animation reaches its end; for a loop, in every round. */
  completed(name: string): void;
  passed(event: SkeletonEvent, name: string): void;
}

/** One animation under way, perhaps still fading in over the one before. */
export class Playing {
  private head: Playhead<SkeletonEvent> | null = null;
  private animation = noAnimation;
  private before: Playing | null = null;
  private faded = 0;
  private tell: ((finished: boolean) => void) | null = null;
  /** Resolves at its first end with true, or with false when it has to stop before. */
  readonly ended = new Promise<boolean>((resolve) => (this.tell = resolve));

  constructor(
    readonly name: string,
    private readonly loop: boolean,
    private readonly fade: number,
  ) {}

  /** Keeps the previous animation playing underneath until this one has faded in. */
  replace(before: Playing | null): this {
    before?.settle(false);
    this.before = this.fade > 0 ? before : null;
    return this;
  }

  get rounds(): number {
    return this.head?.rounds ?? 0;
  }

  get over(): boolean {
    return this.head?.over ?? false;
  }

  settle(finished: boolean): void {
    this.tell?.(finished);
    this.tell = null;
  }

  advance(dt: number, listener: TrackListener | null): void {
    this.head ??= this.begin(listener, dt < 0);
    this.faded += Math.abs(dt);
    if (this.faded + EPSILON >= this.fade) this.before = null;
    this.before?.advance(dt, null);
    const { rounds } = this.head;
    const events = this.head.advance(dt);
    if (!listener) return;
    for (const event of events) listener.passed(event, this.name);
    if (this.head.rounds === rounds) return;
    this.settle(true);
    for (let round = rounds; round < this.head.rounds; round++) listener.completed(this.name);
  }

  /** Stands on its last frame, without the events on the way there. */
  skip(listener: TrackListener): void {
    this.head = this.begin(listener, false);
    this.head.time = this.animation.duration;
    this.head.over = true;
  }

  /** The pose on this track, over what the tracks below it give. */
  poseOver(below: Pose): Pose {
    const pose = below.copy();
    if (this.head) this.animation.apply(pose, this.head.time);
    return this.before ? this.before.poseOver(below).mix(pose, this.faded / this.fade) : pose;
  }

  private begin(listener: TrackListener | null, backwards: boolean): Playhead<SkeletonEvent> {
    this.animation = listener?.find(this.name) ?? noAnimation;
    const { duration, events } = this.animation;
    return new Playhead(duration, this.loop && duration > 0, events, backwards);
  }
}

/** Plays one animation after another. */
export class Track {
  private now: Playing | null = null;
  private next: Playing[] = [];

  constructor(private readonly listener: TrackListener) {}

  play(next: Playing): void {
    this.drop();
    this.now = next.replace(this.now);
  }

  showEnd(name: string): void {
    const still = new Playing(name, false, 0);
    still.skip(this.listener);
    this.play(still);
  }

  /** Begins when the one before has come to its end, or to the end of its round. */
  queue(next: Playing): void {
    if (this.now) this.next.push(next);
    else this.now = next;
  }

  clear(): void {
    this.drop();
    this.now?.settle(false);
    this.now = null;
  }

  advance(dt: number): void {
    const { now } = this;
    if (!now) return;
    const { rounds } = now;
    now.advance(dt, this.listener);
    // A listener may have played something else.
    if (this.now !== now || (now.rounds === rounds && !now.over)) return;
    const next = this.next.shift();
    if (next) this.now = next.replace(now);
  }

  poseOver(below: Pose): Pose {
    return this.now?.poseOver(below) ?? below;
  }

  private drop(): void {
    for (const one of this.next.splice(0)) one.settle(false);
  }
}
