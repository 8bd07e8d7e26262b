/*
 * Builds a skeleton recipe for each face in the list, keyed by the same `face/` path under which
 * the emoji entries look for their files. `recipe` picks the kind of clip: a plain feeling swings
 * one picture between two poses, while the die and the hands draw lots among several pictures.
 * Both kinds get their timing from `performance`.
 */
import * as kit from "tools/art/kit";
import { box, circle } from "tools/art/kit/shapes";
import type { LimbPose, Movement, SkeletonRecipe, Skeletons } from "tools/skeleton/recipe";
import { faces } from "./faces";

const SIZE = 160;
/**
 * For a feeling this makes 0.2 s to appear, nine steps of 0.2 s up to 2.0, a hold of 0.2 and 0.2
 * to shrink: 2.4 seconds.
 */
const [APPEAR, BEATS, BEAT] = [0.2, 8, 0.2];

/** The two poses between which a face swings. */
const swings = {
  bounce: [
    { move: [0, 16], scale: [0.96, 1.06] },
    { move: [0, -4], scale: [1.08, 0.92] },
  ],
  sway: [{ turn: 10 }, { turn: -10 }],
  shake: [
    { move: [8, 0], turn: -6 },
    { move: [-8, 0], turn: 6 },
  ],
  throb: [{ scale: [1.18, 1.18] }, { scale: [0.95, 0.95] }],
} satisfies Record<string, [LimbPose, LimbPose]>;

/**
 * Spread beneath each beat, so that a beat giving only `turn` still states its place and scale.
 */
const still: LimbPose = { move: [0, 0], scale: [1, 1], turn: 0 };

/** Pops up, goes through its beats, stands for `hold` seconds in its last pose and shrinks away. */
function performance(beats: LimbPose[], beat: number, hold: number, last: LimbPose = {}): Movement {
  const stop = APPEAR + (beats.length + 1) * beat;
  const poses: [number, LimbPose][] = [
    [0, { ...still, scale: [0, 0] }],
    [APPEAR, still],
    ...beats.map((pose, index): [number, LimbPose] => [APPEAR + (index + 1) * beat, { ...still, ...pose }]),
    [stop, { ...still, ...last }],
    [stop + hold, still],
    [stop + hold + APPEAR, { scale: [0, 0] }],
  ];
  return { seconds: stop + hold + APPEAR, poses: poses.map(([time, face]) => [time, { face }]) };
}

function feeling(emoji: string, swing: LimbPose[]): SkeletonRecipe {
  // Even beats take the first pose and odd ones the second, so eight beats make four full swings.
  const beats = Array.from({ length: BEATS }, (_, index) => swing[index % 2]!);
  return {
    limbs: { face: { pictures: { face: kit.icon(emoji, SIZE) } } },
    movements: { play: performance(beats, BEAT, 0.2) },
  };
}

/** One clip for each outcome: it flickers through all of them and stops at its own. */
function lot(outcomes: kit.Picture[]): SkeletonRecipe {
  const names = outcomes.map((_, index) => `outcome${index + 1}`);
  // With three hands the beats show 1, 2, 3, 1, 2, 3, 1, 2 in each clip; only the closing pose
  // tells the clips apart.
  const beats = Array.from({ length: BEATS }, (_, index) => ({
    ...swings.shake[index % 2],
    picture: names[index % names.length]!,
  }));
  return {
    limbs: { face: { pictures: Object.fromEntries(names.map((name, index) => [name, outcomes[index]!])) } },
    movements: Object.fromEntries(
      names.map((picture) => [picture, performance(beats, BEAT / 2, 1.4, { picture })]),
    ),
  };
}

/** The places of a die's pips, as on a keypad from 0 to 8. */
const pips = [[4], [2, 6], [2, 4, 6], [0, 2, 6, 8], [0, 2, 4, 6, 8], [0, 2, 3, 5, 6, 8]];

function dieSide(places: number[]): kit.Picture {
  // One and four pips come out red, the other sides blue.
  const color = places.length % 3 === 1 ? kit.tones.red.body : kit.tones.blue.shade;
  // Place 5 is column 2, row 1, so its pip sits at 98, 68; place 4 falls on the centre, 68, 68.
  const dots = places.map((place) =>
    circle(38 + (place % 3) * 30, 38 + Math.floor(place / 3) * 30, 12, color),
  );
  return kit.picture(
    136,
    136,
    box(0, 0, 136, 136, 32, kit.ink) + box(6, 6, 124, 124, 26, "#fff") + dots.join(""),
  );
}

function recipe(emoji: string, kind: (typeof faces)[number][2]): SkeletonRecipe {
  // The two lots must be dealt with first: `swings` has no entry for them, so the last line needs
  // `kind` narrowed to the others.
  if (kind === "die") return lot(pips.map(dieSide));
  if (kind === "hands")
    return lot(["raised-fist", "victory-hand", "raised-hand"].map((hand) => kit.icon(hand, SIZE)));
  return feeling(emoji, swings[kind]);
}

export const skeletons: Skeletons = Object.fromEntries(
  faces.map(([, emoji, kind]) => [`face/${emoji}`, recipe(emoji, kind)]),
);
