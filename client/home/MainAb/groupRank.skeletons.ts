/*
 * Describes one skeleton of two additive limbs, rays and a glow. Both grow from a fifth of their
 * size, are brightest at 0.5 seconds and fade while still growing.
 */
import * as kit from "tools/art/kit";
import type { Skeletons } from "tools/skeleton/recipe";

/**
 * The last pose falls at 1.4, the movement's full length, with both alphas at 0, so no light is
 * left standing.
 */
export default {
  /** A burst of light where a medal turns into a better one. */
  "Spine/levelUp": {
    limbs: {
      rays: { pictures: { rays: kit.rays(320) }, additive: true },
      glow: { pictures: { glow: kit.glow(240) }, additive: true },
    },
    movements: {
      animation: {
        seconds: 1.4,
        poses: [
          [0, { rays: { scale: [0.2, 0.2], alpha: 0, turn: 0 }, glow: { scale: [0.2, 0.2], alpha: 0 } }],
          [0.5, { rays: { scale: [1.8, 1.8], alpha: 1 }, glow: { scale: [2.2, 2.2], alpha: 1 } }],
          [1.4, { rays: { scale: [2.6, 2.6], alpha: 0, turn: 60 }, glow: { scale: [3, 3], alpha: 0 } }],
        ],
      },
    },
  },
} satisfies Skeletons;
