import type { EasingName } from "engine/motion/easing";
import type { Pair, SkeletonEvent } from "engine/motion/skeleton/format";
import type { Picture } from "../art/picture";

/** What a skeletons.ts exports: skeletons by path, as "Spine/cat". */
export type Skeletons = Record<string, SkeletonRecipe>;

/** A jointed figure in a few words: limbs with pictures, and the poses it goes through. */
export interface SkeletonRecipe {
  /** In drawing order, lowest first. The figure itself moves by the limb "root", which is always there. */
  limbs: Record<string, Limb>;
  /** Other pictures for some limbs, by the skin's name. */
  skins?: Record<string, Record<string, Record<string, Part>>>;
  movements: Record<string, Movement>;
}

export interface Limb {
  /** The limb it hangs on; the root if left out. */
  on?: string;
  /** Its joint, counted from that limb's joint, y up. */
  at?: Pair;
  /** The first one shows at rest. */
  pictures?: Record<string, Part>;
  /** Shows nothing until a movement gives it a picture. */
  hidden?: boolean;
  additive?: boolean;
}

/** A picture that turns around a joint: its middle if left out, else a point from its upper left. */
export interface Part extends Picture {
  joint?: Pair;
}

export function hinged(x: number, y: number, part: Picture): Part {
  return { ...part, joint: [x, y] };
}

export interface Movement {
  seconds: number;
  /** What each limb has at certain times; what a pose leaves out goes on to the next one that names it. */
  poses: readonly (readonly [time: number, pose: Record<string, LimbPose>])[];
  /** Leads everything back to its first pose at the end, as a loop wants it. */
  returns?: boolean;
  /** How one pose goes over into the next. */
  easing?: EasingName;
  events?: readonly SkeletonEvent[];
}

/** Comes on top of the limb at rest. */
export interface LimbPose {
  turn?: number;
  move?: Pair;
  scale?: Pair;
  picture?: string | null;
  color?: number;
  alpha?: number;
}
