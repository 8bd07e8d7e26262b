import { clip } from "engine";

/** Once round in the time in which one looks for somebody. */
export const sweep = clip({
  duration: 2.4,
  loop: true,
  tracks: {
    "": {
      angle: [
        [0, 0],
        [2.4, -360],
      ],
    },
  },
});
