import { clip, stopTweens, tween, type Node } from "engine";
import { spin } from "client/Common/Blocks/loops";

/** Turns the radar's beam during the matching. */
export const sweep = spin(2.4);

/** A heartbeat: the node swells twice, then rests. */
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

/** Pops in the avatar of a player who has just sat down. */
export function welcome(node: Node): void {
  stopTweens(node, "welcome");
  node.scale = 0.5;
  tween(node, "welcome").to(0.4, { scale: 1 }, { easing: "backOut" }).start();
}
