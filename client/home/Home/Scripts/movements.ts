import { clip } from "engine";
import { swing } from "client/Common/Blocks/loops";

/** Moves a node from x `from` to x `to`, again and again. */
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

/** Rocks a floating node gently. */
export const float = swing("angle", { seconds: 4, from: -2.5, to: 2.5 });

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
