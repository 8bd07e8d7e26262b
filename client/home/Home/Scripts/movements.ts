import { clip } from "engine";

/** Out on one side of the sky and in again on the other. */
export function drift(seconds: number, from: number, to: number) {
  return clip({
    duration: seconds,
    loop: true,
    tracks: {
      "": {
        x: [
          [0, from],
          [seconds, to],
        ],
      },
    },
  });
}

/** Swings a little, as what hangs in the air does. */
export const float = clip({
  duration: 4,
  loop: true,
  tracks: {
    "": {
      angle: [
        [0, -2.5],
        [2, 2.5, "sineInOut"],
        [4, -2.5, "sineInOut"],
      ],
    },
  },
});

/** A gleam runs across, then there is a pause. */
export const gleam = clip({
  duration: 3.6,
  loop: true,
  tracks: {
    "": {
      x: [
        [0, -190],
        [0.9, 190, "sineInOut"],
        [3.6, 190],
      ],
    },
  },
});
