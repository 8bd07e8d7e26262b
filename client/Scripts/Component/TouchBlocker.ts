/*
 * Lets touches pass through its node by default and holds them back by stopping the event in its
 * own listener. `blockAll` puts that listener in place and `passAll` removes it, while `setTarget`
 * only changes what the listener decides. A target therefore has no effect until `blockAll` has
 * been called.
 */
import {
  component,
  Component,
  contains,
  letTouchesThrough,
  type Node,
  type Stop,
  type TouchEvent,
} from "engine";

/** Lies over others and decides which touches reach them: all, none, or those on one target. */
@component("TouchBlocker")
export class TouchBlocker extends Component {
  static override readonly copied = ["target"];

  target: Node | null = null;
  isBlockAll = false;
  isPassAll = false;
  private stopListening: Stop | null = null;

  override start(): void {
    this.setSwallowTouches(false);
  }

  blockAll(): void {
    console.log("屏蔽所有点击");
    this.isBlockAll = true;
    this.isPassAll = false;
    this.setSwallowTouches(false);
    // Ends the former listener first, so that repeated calls don't add up.
    this.stopListening?.();
    this.stopListening = this.listen(this.node, "touch-start", this.onTouchStart);
  }

  passAll(): void {
    console.log("放行所有点击");
    this.isPassAll = true;
    this.isBlockAll = false;
    this.stopListening?.();
  }

  /** After `blockAll`, lets only touches on this node through. */
  setTarget(node: Node | null): void {
    console.log("设置可点击的节点", node?.path);
    this.target = node;
    this.isBlockAll = false;
    this.isPassAll = false;
  }

  setSwallowTouches(flag: boolean): void {
    letTouchesThrough(this.node, !flag);
  }

  private onTouchStart(event: TouchEvent): void {
    if (this.isPassAll) return;
    // Without a target no touch counts as on it, so `setTarget(null)` after `blockAll` still stops
    // everything.
    const isOnTarget = !!this.target && contains(this.target.worldBox, event.position);
    if (this.isBlockAll || !isOnTarget) event.stop();
  }
}
