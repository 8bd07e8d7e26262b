import { Component } from "../core/component";
import { clamp } from "../core/geometry";
import { component } from "../core/registry";
import { Sprite } from "../draw/sprite";

/**
 * Shows a part of a whole by its bar's length, which grows away from the bar node's anchor point, or by how much
 * of the bar's picture is filled.
 */
@component("ProgressBar")
export class ProgressBar extends Component {
  static override readonly copied = ["bar", "kind", "length", "progress"];

  private bar_: Sprite | null = null;
  private kind_: "horizontal" | "vertical" | "filled" = "horizontal";
  private length_ = 0;
  private progress_ = 0;

  get bar(): Sprite | null {
    return this.bar_;
  }
  set bar(bar: Sprite | null) {
    this.bar_ = bar;
    this.show();
  }

  get kind(): "horizontal" | "vertical" | "filled" {
    return this.kind_;
  }
  set kind(kind: "horizontal" | "vertical" | "filled") {
    this.kind_ = kind;
    this.show();
  }

  /** The length of the full bar; 0 takes the size of this component's own node. */
  get length(): number {
    return this.length_;
  }
  set length(length: number) {
    this.length_ = length;
    this.show();
  }

  /** 0 to 1 */
  get progress(): number {
    return this.progress_;
  }
  set progress(part: number) {
    this.progress_ = clamp(part || 0, 0, 1);
    this.show();
  }

  override onEnable(): void {
    this.node.on("resized", this.show, this);
    this.show();
  }

  override onDisable(): void {
    this.node.off("resized", this.show, this);
  }

  private show(): void {
    const { bar_: bar, kind_: kind, progress_: part } = this;
    if (!bar) return;
    if (kind === "filled") bar.fillRange = part * (Math.sign(bar.fillRange) || 1);
    else if (kind === "horizontal") bar.node.width = part * (this.length_ || this.node.width);
    else bar.node.height = part * (this.length_ || this.node.height);
  }
}
