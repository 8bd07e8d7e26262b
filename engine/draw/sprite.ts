import type { Address } from "../assets/asset";
import type { Point, Size } from "../core/geometry";
import { loaded } from "../assets/asset";
import { SpriteFrame } from "../assets/pictures";
import { Component } from "../core/component";
import { Mark } from "../core/marks";
import { component } from "../core/registry";
import { reportOnce } from "../core/report";
import { noBand, type Band } from "./band";
import { drawn } from "./drawn";

/**
 * "sliced": the frame's borders keep their size, its middle stretches. "tiled": the picture repeats.
 * "filled": only the part that `fill`, `fillStart` and `fillRange` name is there. "round": the ellipse in the
 * node's box, with a soft edge; cheaper than a mask.
 */
export type SpriteKind = "simple" | "sliced" | "tiled" | "filled" | "round";
export type Fill = "horizontal" | "vertical" | "radial";
/**
 * "fixed": the node's own size, or the frame's for a node that has none. "trimmed", "raw": each frame gives the
 * node its size, without or with its transparent margins.
 */
export type SizeMode = "fixed" | "trimmed" | "raw";

/** One picture, tinted by its node's colour. */
@component("Sprite")
export class Sprite extends Component implements Band {
  static override readonly copied = [
    ..."frame kind sizeMode fill fillStart fillRange fillCenter".split(" "),
    ..."topColor bottomColor topOpacity bottomOpacity face turn taper bandAt bandWidth bandColor".split(" "),
  ];

  /** The address that was asked for and is not in memory. */
  missing: Address | null = null;

  private frame_: SpriteFrame | null = null;
  private sizeMode_: SizeMode = "fixed";

  declare kind: SpriteKind;

  declare fill: Fill;
  /** Where the filled part begins: 0 to 1 from the left, from below, or round from the right. */
  declare fillStart: number;
  /** How much is filled, 0 to 1; below 0 to the other side. A radial fill grows counter-clockwise. */
  declare fillRange: number;
  /** Of a radial fill, 0 to 1 from the lower left. */
  declare fillCenter: Point;

  /** Tints that run into each other from top to bottom. */
  declare topColor: number;
  declare bottomColor: number;
  /** Opacities, 0 to 255, that run into each other in the same way. */
  declare topOpacity: number;
  declare bottomOpacity: number;

  /** The other side of a card, to be seen when `turn` has passed a quarter. */
  declare face: SpriteFrame | null;
  /** Degrees about the upright axis: 0 shows the frame, 180 the face. */
  declare turn: number;

  /** Makes it a trapezoid: the right edge is shorter by this share of the height; below 0, the left edge. */
  declare taper: number;

  declare bandAt: number;
  declare bandWidth: number;
  declare bandColor: number;

  get frame(): SpriteFrame | null {
    return this.frame_;
  }
  set frame(value: SpriteFrame | Address | null) {
    const frame = typeof value === "string" ? loaded.get(value) : value;
    const found = frame instanceof SpriteFrame ? frame : null;
    this.missing = typeof value === "string" && !found ? value : null;
    if (this.missing) reportOnce(new Error(`No picture ${this.missing} in memory`), "Sprite");
    this.frame_ = found;
    this.takeSize();
    this.redraw();
  }

  get sizeMode(): SizeMode {
    return this.sizeMode_;
  }
  set sizeMode(value: SizeMode) {
    this.sizeMode_ = value;
    this.takeSize();
    this.redraw();
  }

  /** Call after changing a frame's borders. */
  redraw(): void {
    this.node.mark(Mark.content);
  }

  private takeSize(): void {
    const { frame_: frame, node } = this;
    if (!frame || (this.sizeMode_ === "fixed" && (node.width || node.height))) return;
    const { width, height }: Size = this.sizeMode_ === "trimmed" ? frame.data : frame.size;
    node.resize(width, height);
  }
}

drawn(Sprite, {
  kind: "simple",
  fill: "horizontal",
  fillStart: 0,
  fillRange: 1,
  fillCenter: { x: 0.5, y: 0.5 },
  topColor: 0xffffff,
  bottomColor: 0xffffff,
  topOpacity: 255,
  bottomOpacity: 255,
  face: null,
  turn: 0,
  taper: 0,
  ...noBand,
});
