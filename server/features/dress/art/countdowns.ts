/*
 * Draws a countdown design as a ring with eight trims and one mark, once as a still picture and
 * once as a skeleton that moves. Both use the same drawing of the ring. In the skeleton the mark
 * is a limb of its own, so that it can tick while the ring turns.
 */
import * as kit from "tools/art/kit";
import { circle, paw } from "tools/art/kit/shapes";
import type { SkeletonRecipe } from "tools/skeleton/recipe";
import type { Design } from "../designs";

const { at, icon, stack, tones } = kit;

const SIDE = 200;
const RADIUS = 76;

function ring({ color, trim }: Design): kit.Picture {
  const trims = Array.from({ length: 8 }, (_, index) => {
    // Goes clockwise from the top in steps of 45 degrees: index 2 gives x = 76 and y = 0, the
    // right-hand side.
    const turn = (index * Math.PI) / 4;
    return at(Math.sin(turn) * RADIUS, -Math.cos(turn) * RADIUS, kit.turned(index * 45, icon(trim, 32)));
  });
  return stack(kit.room(SIDE, SIDE), kit.resized(RADIUS * 2 + 22, kit.ring(color, 116)), ...trims);
}

export function shownCountdown(design: Design): kit.Picture {
  const ground = circle(100, 100, RADIUS, "#fffaf0") + paw(100, 104, 70, tones.cream.shade);
  return kit.resized(
    260,
    stack(kit.picture(SIDE, SIDE, ground), ring(design), at(0, -68, icon(design.mark, 62))),
  );
}

/** The ring turns, and its mark ticks to the left of the top, where the time runs out last. */
export function countdownRing(design: Design): SkeletonRecipe {
  const tick = (turn: number, size: number) => ({ mark: { turn, scale: [size, size] as const } });
  // A turn of 45 degrees brings each trim to the place of its neighbour, so the last pose looks
  // like the first and the movement can repeat without a jump. With another number of trims the
  // angle has to change too. Here y points up, unlike in the pictures.
  return {
    limbs: {
      ring: { pictures: { ring: ring(design) } },
      mark: { at: [-30, RADIUS - 4], pictures: { mark: icon(design.mark, 58) } },
    },
    movements: {
      animation: {
        seconds: 1,
        easing: "linear",
        poses: [
          [0, { ring: { turn: 0 }, ...tick(-10, 1) }],
          [0.5, tick(10, 1.12)],
          [1, { ring: { turn: -45 }, ...tick(-10, 1) }],
        ],
      },
    },
  };
}
