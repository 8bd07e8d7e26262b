import type { Point } from "../core/geometry";
import type { Node } from "../core/node";
import { clamp } from "../core/geometry";
import { component } from "../core/registry";
import { ScrollView } from "./scrollView";

/** A finger faster than this, in units a second, turns the page however short its way was. */
const FLICK = 400;

/**
 * Shows one child of its content at a time and lays them out itself, side by side or, if it is vertical, one
 * below the other. Its node hears "page-turning" when another page sets out and "page-turned" when it is there.
 */
@component("PageView")
export class PageView extends ScrollView {
  static override readonly copied = [...ScrollView.copied, "threshold", "turnSeconds"];

  override vertical = false;
  override horizontal = true;
  /** The part of a page that the finger must have moved to turn it. */
  threshold = 0.4;
  turnSeconds = 0.3;

  private page_ = 0;
  private shown = 0;

  override onEnable(): void {
    super.onEnable();
    this.node.on("scroll-ended", this.arrived, this);
  }

  /** The current one, or the one it is on the way to. */
  get page(): number {
    return this.page_;
  }

  get pages(): readonly Node[] {
    return this.content?.children.filter((page) => page.active) ?? [];
  }

  /** With `seconds` 0 the page changes at once and no event is emitted. */
  turnTo(page: number, seconds = this.turnSeconds): void {
    const next = clamp(page, 0, Math.max(this.pages.length - 1, 0));
    const turning = next !== this.page_ && seconds > 0;
    this.page_ = next;
    if (seconds <= 0) this.shown = next;
    const axis = this.horizontal ? "x" : "y";
    this.scrollTo({ [axis]: next * this.length(axis) }, seconds);
    if (turning) this.node.emit("page-turning", this);
  }

  protected override released(speed: Point | null): void {
    const axis = this.horizontal ? "x" : "y";
    const moved = this.offset[axis] / this.length(axis) - this.page_;
    if (!moved) return;
    const flick = speed && Math.abs(speed[axis]) > FLICK ? Math.sign(speed[axis]) : 0;
    const turns = flick ? flick === Math.sign(moved) : Math.abs(moved) > this.threshold;
    this.turnTo(this.page_ + (turns ? Math.sign(moved) : 0));
  }

  protected override watch(): void {
    super.watch();
    for (const event of ["child-added", "child-removed", "child-changed"] as const) {
      this.content?.on(event, this.resized, this);
    }
  }

  protected override resized(): void {
    this.arrange();
    if (this.moving) super.resized();
    else this.turnTo(this.page_, 0);
  }

  private arrange(): void {
    const { content, window, pages, horizontal } = this;
    if (!content || !window) return;
    const { width, height } = window;
    content.resize(horizontal ? width * pages.length : width, horizontal ? height : height * pages.length);
    const { box } = content;
    for (const [index, page] of pages.entries()) {
      const left = horizontal ? box.x + width * index : box.x;
      const low = horizontal ? box.y : box.y + box.height - height * (index + 1);
      page.place(
        left + width / 2 + (page.anchorX - 0.5) * page.width,
        low + height / 2 + (page.anchorY - 0.5) * page.height,
      );
    }
  }

  private arrived(): void {
    if (this.shown === this.page_) return;
    this.shown = this.page_;
    this.node.emit("page-turned", this);
  }
}

declare module "../core/eventTables" {
  interface NodeEvents {
    "page-turning": [PageView];
    "page-turned": [PageView];
  }
}
