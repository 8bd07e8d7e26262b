import { stage, tween, type Node, type TouchEvent } from "engine";
import { followWindow } from "./UILayers";

/** Moves a view in (`open`) or out and calls `done` at the end. */
export type UIAnimation = (node: Node, open: boolean, done: () => void) => void;

const MOVE_SECONDS = 0.2;

function popup(node: Node, open: boolean, done: () => void): void {
  node.place(0, (node.anchorY - 0.5) * node.height);
  if (!open) {
    tween(node).to(MOVE_SECONDS, { scale: 0, opacity: 0 }).call(done).start();
    return;
  }
  const { scale } = node;
  node.scale = 0.6 * scale;
  node.opacity = 0;
  tween(node)
    .to(0.083, { scale: 1.1 * scale, opacity: 255 })
    .to(0.125, { scale })
    .call(done)
    .start();
}

function slide(node: Node, open: boolean, done: () => void): void {
  const floor = floorY();
  const rise = riseOf(node);
  node.place(0, open ? floor - rise : floor + rise);
  tween(node)
    .to(MOVE_SECONDS, { y: open ? floor + rise : floor - rise })
    .call(done)
    .start();
}

/** A sheet stands on the lower edge of the window, which may change its size also while the sheet comes in. */
export function standOnFloor(node: Node): void {
  followWindow(node, () => (node.y = floorY() + riseOf(node)));
}

function floorY(): number {
  return -stage.size.height / 2;
}

/** From the node's lower edge to its position. */
function riseOf(node: Node): number {
  return node.anchorY * node.height * node.scaleY;
}

function pageSlide(node: Node, open: boolean, done: () => void): void {
  const away = stage.size.width / 2 + node.anchorX * node.width;
  node.place(open ? away : 0, (node.anchorY - 0.5) * node.height);
  tween(node)
    .to(MOVE_SECONDS, { x: open ? 0 : away })
    .call(done)
    .start();
}

export const Animation = { popup, slide, pageSlide } satisfies Record<string, UIAnimation>;

/**
 * Completes at the end of the movement, or at once when the node dies on the way. Meanwhile the view ignores presses: its
 * buttons would act on the view below, which is still or already the top one.
 */
export async function playAnimation(node: Node, animation: UIAnimation, open: boolean): Promise<void> {
  if (!node.valid) return;
  node.capture("touch-start", ignore);
  await new Promise<void>((resolve) => {
    node.whenGone(resolve);
    animation(node, open, resolve);
  });
  node.off("touch-start", ignore);
}

function ignore(press: TouchEvent): void {
  press.stop();
}
