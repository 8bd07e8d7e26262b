import type { Node } from "../core/node";
import { Component } from "../core/component";
import { clamp, type Point } from "../core/geometry";

export type Axis = "x" | "y";

/** Where a scrolled content stands, counted from the top left of the window through which it is seen. */
export abstract class ScrollContent extends Component {
  vertical = true;
  horizontal = false;

  /** The current offset. It lies outside 0 to `maxOffset` while the content is pulled past an edge. */
  protected at: Point = { x: 0, y: 0 };
  /** The value of `maxOffset` when `at` was last set. */
  private reach: Point = { x: 0, y: 0 };
  private content_: Node | null = null;
  private watched: Node | null = null;
  private placing = false;

  override onEnable(): void {
    this.watch();
    this.resized();
  }

  override onDisable(): void {
    this.unwatch();
  }

  get content(): Node | null {
    return this.content_;
  }
  set content(content: Node | null) {
    this.unwatch();
    this.content_ = content;
    if (!this.running) return;
    this.watch();
    this.resized();
  }

  /** The content's parent: what is outside of it is usually masked. */
  get window(): Node | null {
    return this.content_?.parent ?? null;
  }

  get offset(): Point {
    return { ...this.at };
  }

  get maxOffset(): Point {
    const { content_: content, window } = this;
    if (!content || !window) return { x: 0, y: 0 };
    return {
      x: this.horizontal ? Math.max(0, content.width * Math.abs(content.scaleX) - window.width) : 0,
      y: this.vertical ? Math.max(0, content.height * Math.abs(content.scaleY) - window.height) : 0,
    };
  }

  /** Called when the content or its window has changed size. */
  protected abstract resized(): void;

  protected scrolls(axis: Axis): boolean {
    return axis === "x" ? this.horizontal : this.vertical;
  }

  /** The window's length along the axis. */
  protected length(axis: Axis): number {
    return Math.max(1, (axis === "x" ? this.window?.width : this.window?.height) ?? 0);
  }

  protected put(offset: Point): void {
    const changed = offset.x !== this.at.x || offset.y !== this.at.y;
    this.at = offset;
    this.reach = this.maxOffset;
    this.place();
    if (changed) this.node.emit("scrolling", this);
  }

  /** The nearest possible offset; directions that are left out stay. */
  protected inside(offset: Partial<Point>): Point {
    const end = this.maxOffset;
    return {
      x: clamp(offset.x ?? this.at.x, 0, end.x),
      y: clamp(offset.y ?? this.at.y, 0, end.y),
    };
  }

  /** The offset after a change of size: the same as before, limited to the new range plus the current overpull. */
  protected kept(pulled: boolean): Point {
    const inside = this.inside({});
    if (!pulled) return inside;
    const kept = (axis: Axis): number => {
      const before = Math.abs(this.at[axis] - clamp(this.at[axis], 0, this.reach[axis]));
      return inside[axis] + clamp(this.at[axis] - inside[axis], -before, before);
    };
    return { x: kept("x"), y: kept("y") };
  }

  private place(): void {
    const { content_: content, window, at } = this;
    if (!content || !window) return;
    const { box } = window;
    const left = box.x - at.x + content.anchorX * content.width * Math.abs(content.scaleX);
    const top = box.y + box.height + at.y - (1 - content.anchorY) * content.height * Math.abs(content.scaleY);
    this.placing = true;
    content.place(this.horizontal ? left : content.x, this.vertical ? top : content.y);
    this.placing = false;
  }

  /** Takes over the content's position after other code has moved it. */
  protected moved(): void {
    const { content_: content, window } = this;
    if (this.placing || !content || !window) return;
    const { box } = window;
    const left = content.x - content.anchorX * content.width * Math.abs(content.scaleX);
    const top = content.y + (1 - content.anchorY) * content.height * Math.abs(content.scaleY);
    this.at = {
      x: this.horizontal ? box.x - left : this.at.x,
      y: this.vertical ? top - box.y - box.height : this.at.y,
    };
  }

  protected watch(): void {
    const { content_: content, window } = this;
    this.watched = window;
    window?.on("resized", this.resized, this);
    content?.on("resized", this.resized, this);
    content?.on("scaled", this.resized, this);
    content?.on("moved", this.moved, this);
  }

  private unwatch(): void {
    this.content_?.targetOff(this);
    this.watched?.off("resized", this.resized, this);
  }
}

declare module "../core/eventTables" {
  interface NodeEvents {
    scrolling: [ScrollContent];
  }
}
