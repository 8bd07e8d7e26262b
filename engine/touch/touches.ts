import type { Point } from "../core/geometry";
import { startPending } from "../core/lifecycle";
import type { Node } from "../core/node";
import { stage } from "../core/stage";
import { isOn, listenersAt } from "./find";
import { Touch, TouchEvent, WheelEvent, type TouchPhase } from "./touch";

/**
 * Brings fingers and the mouse, in world coordinates, to the nodes under them. The topmost node that listens
 * takes a touch and keeps it wherever the finger goes; its ancestors hear everything too.
 */
class Touches {
  private readonly down = new Map<number, Touch>();

  start(id: number, point: Point): void {
    this.cancel(id);
    if (this.down.size && !stage.multiTouch) return;
    if (!this.down.size) stage.events.on("frame-end", this.settle, this);
    const touch = new Touch(id, point, this.down);
    this.down.set(id, touch);
    // A tap may come before the first frame of what it meets.
    startPending();
    for (const node of listenersAt(stage.root, point)) {
      if (!node.live || !node.valid) continue;
      touch.take(node);
      const event = new TouchEvent("touch-start", touch);
      node.dispatch(event);
      if (event.stopped) break;
    }
  }

  move(id: number, point: Point): void {
    const touch = this.down.get(id);
    if (!touch || (touch.position.x === point.x && touch.position.y === point.y)) return;
    touch.moveTo(point);
    this.tell(touch, () => "touch-move");
  }

  /** A node gets "touch-end" only if the finger is lifted on it; otherwise a "touch-cancel" with `released` set. */
  end(id: number, point: Point): void {
    this.move(id, point);
    const touch = this.lift(id);
    if (!touch) return;
    touch.moveTo(point);
    this.tell(touch, (holder) => (isOn(holder, point) ? "touch-end" : "touch-cancel"), true);
  }

  cancel(id: number): void {
    const touch = this.lift(id);
    if (!touch) return;
    touch.moveTo(touch.position);
    this.tell(touch, () => "touch-cancel");
  }

  cancelAll(): void {
    for (const id of [...this.down.keys()]) this.cancel(id);
  }

  wheel(point: Point, notches: number): void {
    for (const node of listenersAt(stage.root, point)) {
      const event = new WheelEvent(point, notches);
      node.dispatch(event);
      if (event.stopped) return;
    }
  }

  private tell(touch: Touch, phase: (holder: Node) => TouchPhase, released = false): void {
    touch.settle();
    for (const way of [...touch.ways]) {
      const holder = way[0]!;
      // A listener may have claimed the touch or removed the next holder.
      if (touch.ways.includes(way) && holder.valid)
        holder.dispatch(new TouchEvent(phase(holder), touch, released));
    }
  }

  private lift(id: number): Touch | undefined {
    const touch = this.down.get(id);
    if (this.down.delete(id) && !this.down.size) stage.events.off("frame-end", this.settle, this);
    return touch;
  }

  private settle(): void {
    for (const touch of this.down.values()) touch.settle();
  }
}

export const touches = new Touches();
