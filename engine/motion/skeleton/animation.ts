/*
 * Turns an animation's key lists into functions that each write one sampled value into a pose. The
 * constructor resolves bone and slot names to indexes once, so `apply` needs a pose whose lists
 * have the same order as the skeleton's. What has no keys is left untouched in the pose, which
 * lets a lower track show through. Events and duration are only held here; `apply` does not tell
 * events.
 */
import type { AnimationJson, Pair, SkeletonEvent, SkeletonJson } from "./format";
import type { Pose } from "./pose";
import { mixColors } from "../colors";
import { mixNumbers, sampleKeys, type Key } from "../keys";

type Timeline = (pose: Pose, time: number) => void;

/** A named movement of a whole skeleton. */
export class Animation {
  readonly duration: number;
  readonly events: readonly SkeletonEvent[];
  private readonly timelines: Timeline[] = [];

  constructor(json: AnimationJson, { bones, slots }: Pick<SkeletonJson, "bones" | "slots">) {
    this.duration = json.duration;
    this.events = json.events ?? [];
    for (const [name, { turn, move, scale }] of Object.entries(json.bones ?? {})) {
      const index = indexOf(bones, name);
      this.add(turn, mixNumbers, (pose, value) => (pose.bones[index]!.turn = value));
      // Writes only `x` and `y`, so the turn and scale already in the pose stay.
      this.add(move, mixPairs, (pose, [x, y]) => Object.assign(pose.bones[index]!, { x, y }));
      this.add(scale, mixPairs, (pose, [scaleX, scaleY]) =>
        Object.assign(pose.bones[index]!, { scaleX, scaleY }),
      );
    }
    for (const [name, { picture, color, alpha }] of Object.entries(json.slots ?? {})) {
      const index = indexOf(slots, name);
      // Pictures have no values in between: the earlier key's picture holds on the way to the
      // next. A null key is a real value and shows no picture.
      this.add(
        picture,
        (from) => from,
        (pose, value) => (pose.slots[index]!.picture = value),
      );
      this.add(color, mixColors, (pose, value) => (pose.slots[index]!.color = value));
      this.add(alpha, mixNumbers, (pose, value) => (pose.slots[index]!.alpha = value));
    }
  }

  /** Overwrites in the pose what this animation moves. */
  apply(pose: Pose, time: number): void {
    for (const timeline of this.timelines) timeline(pose, time);
  }

  private add<V>(
    keys: readonly Key<V>[] | undefined,
    mix: (from: V, to: V, progress: number) => V,
    write: (pose: Pose, value: V) => void,
  ): void {
    // An empty list counts like a missing one, so `sampleKeys` is not asked to sample without
    // keys.
    if (keys?.length) this.timelines.push((pose, time) => write(pose, sampleKeys(keys, time, mix) as V));
  }
}

/** Stands in for an unknown animation. It ends at once, so that callers waiting for its end go on. */
export const noAnimation = new Animation({ duration: 0 }, { bones: [], slots: [] });

function mixPairs(from: Pair, to: Pair, progress: number): Pair {
  return [mixNumbers(from[0], to[0], progress), mixNumbers(from[1], to[1], progress)];
}

function indexOf(list: { name: string }[], name: string): number {
  const index = list.findIndex((one) => one.name === name);
  // Thrown while the animation is being built, so a wrong name cannot surface later as a bad index
  // in `apply`.
  if (index < 0) throw new Error(`an animation moves "${name}", which the skeleton has not`);
  return index;
}
