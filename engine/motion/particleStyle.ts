/** A number, or any between two. */
export type Range = number | readonly [from: number, to: number];

/** How particles come, fly and go. Speeds are design units a second, angles degrees counter-clockwise from the right. */
export interface ParticleStyle {
  /** The number of particles emitted at once at the start. */
  burst: number;
  /** Particles emitted each second, for `seconds`. */
  rate: number;
  seconds: number;
  life: Range;
  direction: Range;
  speed: Range;
  /** Added to the upward speed every second: negative pulls down. */
  gravity: number;
  /** The share of its speed that a particle loses in a second. */
  drag: number;
  angle: Range;
  spin: Range;
  /** Flips each second, like a falling slip of paper. */
  flutter: Range;
  /** A factor on the picture's size. */
  size: Range;
  /** Factors on the way from birth to death, evenly spread. */
  sizes: readonly number[];
  alphas: readonly number[];
  /** `colors` are spread over the life in the same way, and multiplied by one of `tints`, picked at birth. */
  colors: readonly number[];
  tints: readonly number[];
  additive: boolean;
}

export const plain: ParticleStyle = {
  burst: 0,
  rate: 20,
  seconds: Infinity,
  life: [0.8, 1.2],
  direction: [0, 360],
  speed: [60, 120],
  gravity: 0,
  drag: 0,
  angle: 0,
  spin: 0,
  flutter: 0,
  size: 1,
  sizes: [1],
  alphas: [1, 1, 0],
  colors: [0xffffff],
  tints: [0xffffff],
  additive: false,
};

/** Slips of paper that are shot up and sink; for a plain white picture. */
export const confetti: Partial<ParticleStyle> = {
  burst: 90,
  rate: 0,
  life: [1.8, 3],
  direction: [55, 125],
  speed: [700, 1500],
  gravity: -900,
  drag: 0.8,
  angle: [0, 360],
  spin: [-200, 200],
  flutter: [0.8, 2.4],
  size: [0.7, 1.2],
  alphas: [1, 1, 1, 0],
  tints: [0xff5f57, 0xffc233, 0x59c734, 0x48b6f5, 0xa983f2, 0xff8fb1],
};

/** Coins that jump out and fall back. */
export const coins: Partial<ParticleStyle> = {
  burst: 14,
  rate: 24,
  seconds: 0.5,
  life: [0.9, 1.3],
  direction: [60, 120],
  speed: [600, 1000],
  gravity: -2000,
  angle: [-20, 20],
  flutter: [1, 2],
  size: [0.5, 0.8],
  sizes: [0.6, 1, 1, 1],
  alphas: [1, 1, 1, 0],
};

/** Small lights that come up and go out anywhere on the node. */
export const sparkles: Partial<ParticleStyle> = {
  rate: 14,
  life: [0.5, 1.1],
  direction: 90,
  speed: [10, 50],
  angle: [0, 90],
  spin: [-60, 60],
  size: [0.3, 0.8],
  sizes: [0, 1, 0],
  alphas: [0, 1, 0],
};
