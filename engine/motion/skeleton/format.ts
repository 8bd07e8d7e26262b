import type { Key } from "../keys";

/**
 * A skeleton as its JSON file holds it. Lengths are design units, y points up, angles are degrees
 * counter-clockwise, colours 0xRRGGBB. An animation's values come on top of what bones and slots have at rest.
 */
export interface SkeletonJson {
  /** Parents stand before their children. */
  bones: BoneJson[];
  /** In drawing order, lowest first. */
  slots: SlotJson[];
  /** What a skin lacks comes from the one called "default". */
  skins: Record<string, SkinJson>;
  animations: Record<string, AnimationJson>;
}

export interface BoneJson {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  angle?: number;
  scaleX?: number;
  scaleY?: number;
}

/** Where one picture at a time hangs on a bone. */
export interface SlotJson {
  name: string;
  bone: string;
  picture?: string;
  color?: number;
  alpha?: number;
  additive?: boolean;
}

/** By slot and by the picture's name there. */
export type SkinJson = Record<string, Record<string, PictureJson>>;

/** A region of the atlas, its middle at `x`, `y` from the bone. */
export interface PictureJson {
  /** The picture's name if left out. */
  region?: string;
  x?: number;
  y?: number;
  angle?: number;
  scaleX?: number;
  scaleY?: number;
}

export type Pair = readonly [x: number, y: number];

export interface AnimationJson {
  duration: number;
  bones?: Record<string, BoneTimelines>;
  slots?: Record<string, SlotTimelines>;
  events?: readonly SkeletonEvent[];
}

export interface BoneTimelines {
  turn?: readonly Key<number>[];
  move?: readonly Key<Pair>[];
  scale?: readonly Key<Pair>[];
}

export interface SlotTimelines {
  picture?: readonly Key<string | null>[];
  color?: readonly Key<number>[];
  alpha?: readonly Key<number>[];
}

export type SkeletonEvent = readonly [time: number, name: string, data?: unknown];
