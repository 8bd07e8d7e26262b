import { tween, type Node } from "engine";

/** Seconds for which the result of an x-ray or a prediction stays. */
export const PEEK_SECONDS = 10;

interface Entrance {
  /** Seconds that the mask takes to darken. */
  mask: number;
  /** The confirm button waits, and then comes from so far above its place. */
  button: { delay: number; seconds: number; above: number };
}

/** Brings in the mask and the confirm button that every skinned x-ray and prediction has. */
export function enterSkin(view: Node, { mask: seconds, button }: Entrance, onConfirm: () => void): void {
  const [mask, confirm] = [view.find("mask"), view.find("btn_confirm")];
  if (mask) {
    mask.opacity = 0;
    tween(mask).to(seconds, { opacity: 180 }).start();
  }
  if (!confirm) return;
  confirm.on("touch-end", onConfirm);
  confirm.opacity = 0;
  confirm.y += button.above;
  tween(confirm).delay(button.delay).by(button.seconds, { y: -button.above, opacity: 255 }).start();
}
