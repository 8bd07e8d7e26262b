import { clip } from "engine";

/** Movements that any picture may have. Each plays on the node itself and leaves its place alone. */
export const breathe = clip({
  duration: 2.4,
  loop: true,
  tracks: {
    "": {
      scale: [
        [0, 1],
        [1.2, 1.04, "sineInOut"],
        [2.4, 1, "sineInOut"],
      ],
    },
  },
});

export const turn = clip({
  duration: 24,
  loop: true,
  tracks: {
    "": {
      angle: [
        [0, 0],
        [24, -360],
      ],
    },
  },
});
