/*
 * Draws the level plates and name fills, and describes their animated forms as skeleton recipes.
 * livePlate reuses the picture of plate, so the still and the moving badge look the same, and both
 * recipes use glint for their light. All movement is given as poses at times in seconds.
 */
import * as kit from "tools/art/kit";
import { box, outlined, shaded, starPath, path } from "tools/art/kit/shapes";
import type { SkeletonRecipe } from "tools/skeleton/recipe";

/** From V1 up. */
const metals: kit.Color[] = ["brown", "green", "blue", "purple", "pink", "red", "orange", "yellow"];

const width = 92;
const height = 48;

/** The plate that a player of that level has beside the name. */
export function plate(level: number): kit.Picture {
  // Levels count from 1 and the list from 0: level 1 is brown, level 8 yellow. A level outside 1
  // to 8 has no metal.
  const { light, body, shade } = kit.tones[metals[level - 1]!];
  const back = shaded([light, body, shade], (fill) => box(18, 9, 70, 30, 11, fill));
  const star = path(starPath(22, 24, 19, 12), light);
  const name = kit.at(13, -1, kit.words(`V${level}`, 26, "#fff", 3));
  // The back and the star are outlined in one picture, and the level text goes over them as a
  // layer of its own.
  return kit.stack(kit.picture(width, height, outlined(back, 2.5) + outlined(star, 2.5)), name);
}

function glint(size: number): kit.Picture {
  const middle = size / 2;
  // Four points with an inner radius of 0.14 of the size: a glint of 26 has an outer radius of 13
  // and an inner one of 3.64.
  return kit.picture(size, size, path(starPath(middle, middle, middle, size * 0.14, 4), "#fffdf0"));
}

/** The same plate, alive: it breathes, and light runs over it. */
export function livePlate(level: number): SkeletonRecipe {
  // The left glint shines at 0.4 seconds and the right one at 1.4, each fading within 0.4, so they
  // take turns. The plate swells only with the left one.
  return {
    limbs: {
      plate: { pictures: { plate: plate(level) } },
      left: { on: "plate", at: [-24, 12], pictures: { glint: glint(26) }, additive: true },
      right: { on: "plate", at: [34, -8], pictures: { glint: glint(20) }, additive: true },
    },
    movements: {
      idle: {
        seconds: 2.4,
        returns: true,
        poses: [
          [0, { plate: { scale: [1, 1] }, left: { alpha: 0, scale: [0.2, 0.2], turn: 0 } }],
          [0, { right: { alpha: 0, scale: [0.2, 0.2], turn: 0 } }],
          [0.4, { left: { alpha: 1, scale: [1, 1], turn: 45 }, plate: { scale: [1.05, 1.05] } }],
          [0.8, { left: { alpha: 0, scale: [0.2, 0.2], turn: 90 }, plate: { scale: [1, 1] } }],
          [1, { right: { alpha: 0, scale: [0.2, 0.2], turn: 0 } }],
          [1.4, { right: { alpha: 1, scale: [1, 1], turn: 45 } }],
          [1.8, { right: { alpha: 0, scale: [0.2, 0.2], turn: 90 } }],
        ],
      },
    },
  };
}

/** Fills the letters of a name, from top to bottom. */
export function nameFill(...colors: string[]): kit.Picture {
  return kit.picture(
    64,
    64,
    shaded(colors, (fill) => box(0, 0, 64, 64, 0, fill)),
  );
}

/** Sparkles that wander along the upper and lower edge of a name, where they hide no letter. */
export function nameSparkles(color: number): SkeletonRecipe {
  // Offsets from the middle of the name, alternating between the two edges.
  const places = [
    [-56, 15],
    [-18, -16],
    [24, 16],
    [62, -15],
  ] as const;
  const limbs = places.map(([x, y], index) => [
    `sparkle${index}`,
    { at: [x, y] as const, pictures: { glint: glint(16) }, additive: true },
  ]);
  // Sparkles start half a second apart: the last, index 3, starts at 1.5, is brightest at 1.85 and
  // is gone at 2.2, within the 2.6 seconds of the movement.
  const poses = places.flatMap((_, index) => {
    const shine = (alpha: number, size: number, turn: number) => ({
      [`sparkle${index}`]: { alpha, color, scale: [size, size] as const, turn },
    });
    const start = index * 0.5;
    // The pose at 0 keeps a later sparkle invisible until its start. For the first sparkle both
    // poses fall on 0 and are equal.
    return [
      [0, shine(0, 0.2, 0)],
      [start, shine(0, 0.2, 0)],
      [start + 0.35, shine(1, 1, 45)],
      [start + 0.7, shine(0, 0.2, 90)],
    ] as const;
  });
  return {
    limbs: Object.fromEntries(limbs),
    movements: { animation: { seconds: 2.6, returns: true, poses } },
  };
}
