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

/** Up and down, tilting a little. */
export const float = clip({
  duration: 3.2,
  loop: true,
  tracks: {
    "": {
      y: [
        [0, 0],
        [1.6, 12, "sineInOut"],
        [3.2, 0, "sineInOut"],
      ],
      angle: [
        [0, -2],
        [1.6, 2, "sineInOut"],
        [3.2, -2, "sineInOut"],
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
