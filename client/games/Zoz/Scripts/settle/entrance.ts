import { stopTweens, tween, type Node, type Tween } from "engine";
import { hooks, runHooks } from "client/Scripts/hooks";
import { Account } from "client/Scripts/Store/Account";

// How the parts of the two closing panels come in. Each is unseen until its delay in seconds has passed.

function from(node: Node, look: Partial<Node>, delay: number): Tween<Node> {
  stopTweens(node);
  return tween(Object.assign(node, look)).delay(delay);
}

/** Takes 0.25 s. */
export function unroll(sheet: Node, delay: number): void {
  from(sheet, { scaleY: 0 }, delay).to(0.2, { scaleY: 1.1 }).to(0.05, { scaleY: 1 }).start();
}

export function stamp(node: Node, delay: number): void {
  from(node, { scale: 1.5, opacity: 0 }, delay)
    .to(0.12, { scale: 1.3, opacity: 255 })
    .to(0.09, { scale: 1 })
    .start();
}

/** Slides the node from that offset to the origin of its parent. */
export function slideIn(node: Node, offset: { x: number } | { y: number }, delay: number): void {
  from(node, { ...offset, opacity: 0 }, delay)
    .to(0.1, { x: 0, y: 0, opacity: 255 })
    .start();
}

export function popUp(node: Node, delay: number): void {
  from(node, { scale: 0 }, delay).to(0.15, { scale: 1.1 }).to(0.02, { scale: 1 }).start();
}

/** Returns the function that hides the ad again. A player who has bought the first pack sees no ad. */
export function showBannerAd(): () => void {
  if (!Account.isFirstChargePackBought()) hooks.showBanner?.();
  return () => runHooks("hideBanners");
}
