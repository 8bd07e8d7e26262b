import { Component, tween, type Node, type TouchEvent } from "engine";

/** A swipe moves more pixels across than this. */
const SWIPE = 50;

/** 1 is on to the next page, -1 back to the one before. */
export type Way = 1 | -1;

/** Pages in a window, which a swipe turns. */
export abstract class PageTurner extends Component {
  pageView!: Node;
  protected isMoving = false;

  protected abstract turn(way: Way): unknown;

  override onLoad(): void {
    this.listen(this.pageView, "touch-end", this.onTouchEnd);
    this.listen(this.pageView, "touch-cancel", this.onTouchEnd);
  }

  /** `to` comes in from `distance` away and pushes `from` out. */
  protected async slide(from: Node, to: Node, distance: number, seconds: number): Promise<void> {
    this.isMoving = true;
    to.active = true;
    to.x = from.x + distance;
    await Promise.all([from, to].map((page) => tween(page).by(seconds, { x: -distance }).promise()));
    this.isMoving = false;
    if (from.valid) from.active = false;
  }

  private onTouchEnd({ position, startPosition, released }: TouchEvent): void {
    const across = position.x - startPosition.x;
    if (released && Math.abs(across) > SWIPE) this.turn(across > 0 ? -1 : 1);
  }
}
