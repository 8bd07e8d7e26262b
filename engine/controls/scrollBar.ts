import type { Node } from "../core/node";
import { Component } from "../core/component";
import { clamp } from "../core/geometry";
import { component } from "../core/registry";
import { ScrollView } from "./scrollView";

const SHORTEST = 30;
/** Seconds that the handle stays after the last movement, and that it takes to fade. */
const STAY = 0.8;
const FADE = 0.3;

/** Shows how much of a scroll view's content is in view, and where, on a track as long as its node. */
@component("ScrollBar")
export class ScrollBar extends Component {
  static override readonly copied = ["scroll", "handle", "vertical", "fades"];

  /** The one around the bar, if none is given. */
  scroll: ScrollView | null = null;
  /** A child of the bar's node. */
  handle: Node | null = null;
  vertical = true;
  /** Out of sight while nothing moves. */
  fades = true;

  override onEnable(): void {
    this.scroll ??= this.node.enclosing(ScrollView);
    this.scroll?.node.on("scrolling", this.moved, this);
    this.scroll?.content?.on("resized", this.show, this);
    this.show();
    if (this.handle && this.fades) this.handle.opacity = 0;
  }

  override onDisable(): void {
    this.scroll?.node.targetOff(this);
    this.scroll?.content?.targetOff(this);
  }

  private moved(): void {
    this.show();
    if (!this.handle || !this.fades) return;
    this.handle.opacity = 255;
    this.stopTimer(this.fade);
    this.after(STAY, this.startFading);
  }

  private startFading(): void {
    this.every(0, this.fade);
  }

  private fade(dt: number): void {
    if (!this.handle) return;
    this.handle.opacity = Math.max(0, this.handle.opacity - (255 / FADE) * dt);
    if (!this.handle.opacity) this.stopTimer(this.fade);
  }

  private show(): void {
    const { scroll, handle, vertical } = this;
    if (!scroll?.window || !handle) return;
    const axis = vertical ? "y" : "x";
    const side = vertical ? "height" : "width";
    const end = scroll.maxOffset[axis];
    const track = this.node[side];
    const seen = scroll.window[side];
    const at = scroll.offset[axis];
    const beyond = Math.abs(at - clamp(at, 0, end));
    const length = Math.max(SHORTEST, (track * (seen - beyond)) / (seen + end));
    const from = end ? (clamp(at, 0, end) / end) * (track - length) : 0;
    handle.active = end > 0;
    handle[side] = length;
    const { box } = this.node;
    if (vertical) handle.y = box.y + box.height - from - length * (1 - handle.anchorY);
    else handle.x = box.x + from + length * handle.anchorX;
  }
}
