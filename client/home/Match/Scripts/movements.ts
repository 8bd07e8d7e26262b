import { clip, stopTweens, tween, type Node } from "engine";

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

/** Two beats and a pause. */
export const tick = clip({
  duration: 1.6,
  loop: true,
  tracks: {
    "": {
      scale: [
        [0, 1],
        [0.12, 1.14, "quadOut"],
        [0.28, 1, "quadIn"],
        [0.4, 1.14, "quadOut"],
        [0.6, 1, "quadIn"],
        [1.6, 1],
      ],
      angle: [
        [0, 0],
        [0.12, 6],
        [0.4, -6],
        [0.6, 0],
        [1.6, 0],
      ],
    },
  },
});

/** Somebody has sat down. */
export function welcome(node: Node): void {
  stopTweens(node, "welcome");
  node.scale = 0.5;
  tween(node, "welcome").to(0.4, { scale: 1 }, { easing: "backOut" }).start();
}
