import type { Rect } from "../core/geometry";
import type { Node } from "../core/node";
import { Component } from "../core/component";
import { component } from "../core/registry";
import { stage } from "../core/stage";

/**
 * Keeps its node at distances from the edges of the parent or another node; opposite edges stretch it. The node's
 * scale is ignored, since a scale other than 1 is mostly a passing animation.
 */
@component("Widget", { order: -1 })
export class Widget extends Component {
  static override readonly copied = [
    "left",
    "right",
    "top",
    "bottom",
    "centerX",
    "centerY",
    "target",
    "once",
  ];

  left: number | null = null;
  right: number | null = null;
  top: number | null = null;
  bottom: number | null = null;
  /** The offset of the node's centre from the target's centre. */
  centerX: number | null = null;
  centerY: number | null = null;
  /** The node to align to; null means the parent. */
  target: Node | null = null;
  /** Aligns only when enabled, and does not follow later changes. */
  once = false;

  private watched: Node | null = null;

  override onEnable(): void {
    if (!this.once) {
      this.watch();
      this.node.on("resized", this.request, this);
      this.node.on("parent-changed", this.watch, this);
    }
    this.arrange();
    this.request();
  }

  override onDisable(): void {
    this.watched?.targetOff(this);
    this.node.targetOff(this);
  }

  private watch(): void {
    this.watched?.targetOff(this);
    this.watched = this.target ?? this.node.parent;
    this.watched?.on("resized", this.request, this);
    this.target?.on("moved", this.request, this);
    this.request();
  }

  private request(): void {
    stage.requestAlign(this);
  }

  /** Aligns at once. */
  arrange(): void {
    const { node } = this;
    const frame = this.frame();
    if (!frame) return;
    const { left, right, top, bottom, centerX, centerY } = this;
    const width = left !== null && right !== null ? frame.width - left - right : node.width;
    const height = top !== null && bottom !== null ? frame.height - top - bottom : node.height;
    node.resize(width, height);

    let { x, y } = node;
    if (left !== null) x = frame.x + left + width * node.anchorX;
    else if (right !== null) x = frame.x + frame.width - right - width * (1 - node.anchorX);
    else if (centerX !== null) x = frame.x + frame.width / 2 + centerX + width * (node.anchorX - 0.5);
    if (bottom !== null) y = frame.y + bottom + height * node.anchorY;
    else if (top !== null) y = frame.y + frame.height - top - height * (1 - node.anchorY);
    else if (centerY !== null) y = frame.y + frame.height / 2 + centerY + height * (node.anchorY - 0.5);
    node.place(x, y);
  }

  /** The target's box in the coordinates that this node's position counts in. */
  private frame(): Rect | null {
    const parent = this.node.parent;
    if (!parent) return null;
    if (!this.target || this.target === parent) return parent.box;
    const world = this.target.worldBox;
    const from = parent.toLocal(world);
    const to = parent.toLocal({ x: world.x + world.width, y: world.y + world.height });
    return { ...from, width: to.x - from.x, height: to.y - from.y };
  }
}
