import { tween, type Node } from "engine";

/** Two beats and a rest, for ever: it draws the eye to a button. */
export function pulse(node: Node, restSeconds: number): void {
  const beats = tween(node).to(0.3, { scale: 1.1 }).to(0.3, { scale: 1 }).repeat(2);
  tween(node).sequence(beats).delay(restSeconds).forever().start();
}
