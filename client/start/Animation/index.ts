import { clip } from "engine";

/** Makes any picture look alive, without moving it from its place. */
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
