import { stopTweens, tween, type Node } from "engine";

const SECONDS = 0.167;
const soft = { easing: "sineInOut" } as const;

/** Shows or hides a node at once, and stops its fade. */
export function setShown(node: Node, isShown: boolean): void {
  stopTweens(node, "fade");
  node.active = isShown;
  node.opacity = 255;
}

export function fadeIn(node: Node, delay = 0): void {
  setShown(node, true);
  node.opacity = 0;
  tween(node, "fade").delay(delay).to(SECONDS, { opacity: 255 }, soft).start();
}

export function fadeOut(node: Node): void {
  stopTweens(node, "fade");
  tween(node, "fade").to(SECONDS, { opacity: 0 }, soft).set({ active: false }).start();
}

/** Shows a node by letting it spring from another scale to its own. */
export function popIn(node: Node, from: number, seconds = 0.25): void {
  stopTweens(node, "pop");
  node.active = true;
  node.scale = from;
  tween(node, "pop").to(seconds, { scale: 1 }, { easing: "backOut" }).start();
}
