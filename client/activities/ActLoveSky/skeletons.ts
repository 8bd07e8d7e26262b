/*
 * Describes the animated star as limbs, two colour skins and five movements, lv1 to lv5. All
 * levels share the same limbs; a movement hides those its level has not earned by setting their
 * alpha to 0.
 */
import * as kit from "tools/art/kit";
import { circle, outlined, path, starPath } from "tools/art/kit/shapes";
import type { LimbPose, Movement, Skeletons } from "tools/skeleton/recipe";

/**
 * Offsets of the sparks from the middle. Their index is part of the limb name, so limbs and poses
 * must both be built from this list.
 */
const SPARKS = [
  [-62, 46],
  [64, 40],
  [-70, -24],
  [72, -30],
] as const;

/**
 * The smaller light star lies on the outlined one, and the face is drawn last to stay on top.
 */
function star(color: kit.Color): kit.Picture {
  const { light, body, shade } = kit.tones[color];
  const face = circle(52, 66, 4, kit.ink) + circle(76, 66, 4, kit.ink);
  const smile = path(
    "M58 74Q64 81 70 74",
    "none",
    `stroke="${kit.ink}" stroke-width="3" stroke-linecap="round"`,
  );
  const shape =
    outlined(path(starPath(64, 68, 56, 31), body), 5, shade) + path(starPath(64, 68, 40, 23), light);
  return kit.picture(128, 128, shape + face + smile);
}

/**
 * Both skins need the same limb and picture names as the default blue look, since a skin replaces
 * pictures by name.
 */
const look = (color: kit.Color) => ({
  glow: { glow: kit.glow(200, kit.tones[color].light) },
  star: { star: star(color) },
});

/** Each level is larger and has one more spark; rays come with the third, a crown with the fifth. */
function level(number: number): Movement {
  // The two beats are the end poses between which the star sways.
  const pose = (beat: 0 | 1): Record<string, LimbPose> => {
    // From 0.81 at level 1 to 1.17 at level 5.
    const size = 0.72 + number * 0.09;
    // Lit sparks twinkle in turn. At level 3, sparks 0 and 1 have alpha 0.2 and 1 on beat 0 and
    // swap on beat 1, while sparks 2 and 3 stay at 0.
    const sparks = SPARKS.map((_, at) => [
      `spark${at}`,
      { alpha: at < number - 1 ? ((at + beat) % 2) * 0.8 + 0.2 : 0 },
    ]);
    return {
      root: { scale: [size, size] },
      star: { turn: beat * 10 - 5, move: [0, beat * 4] },
      glow: { alpha: 0.55 + beat * 0.35 },
      rays: { alpha: number >= 3 ? 0.8 : 0, turn: beat * 24 },
      crown: { alpha: Number(number === 5) },
      ...Object.fromEntries(sparks),
    };
  };
  // The second pose stands at half of the 2.8 seconds, which leaves the other half for the way
  // back.
  return {
    seconds: 2.8,
    returns: true,
    easing: "sineInOut",
    poses: [
      [0, pose(0)],
      [1.4, pose(1)],
    ],
  };
}

export default {
  "Spine/star": {
    limbs: {
      rays: { pictures: { rays: kit.rays(230) }, additive: true },
      glow: { pictures: look("blue").glow, additive: true },
      star: { pictures: look("blue").star },
      crown: { on: "star", at: [0, 54], pictures: { crown: kit.icon("crown", 50) } },
      ...Object.fromEntries(
        SPARKS.map((at, index) => [`spark${index}`, { at, pictures: { spark: kit.twinkle(30) } }]),
      ),
    },
    skins: { 橙色: look("orange"), 蓝色: look("blue") },
    movements: Object.fromEntries([1, 2, 3, 4, 5].map((number) => [`lv${number}`, level(number)])),
  },
} satisfies Skeletons;
