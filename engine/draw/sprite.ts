import type { Address } from "../assets/asset";
import type { Point, Size } from "../core/geometry";
import { loaded } from "../assets/asset";
import { SpriteFrame } from "../assets/pictures";
import { Component } from "../core/component";
import { Mark } from "../core/marks";
import { component } from "../core/registry";
import { reportOnce } from "../core/report";

/**
 * "sliced": the frame's borders keep their size, its middle stretches. "tiled": the picture repeats.
 * "filled": only the part that `fill`, `fillStart` and `fillRange` name is there.
 */
export type SpriteKind = "simple" | "sliced" | "tiled" | "filled";
export type Fill = "horizontal" | "vertical" | "radial";
/**
 * "fixed": the node's own size, or the frame's for a node that has none. "trimmed", "raw": each frame gives the
 * node its size, without or with its transparent margins.
 */
export type SizeMode = "fixed" | "trimmed" | "raw";

/** One picture, tinted by its node's colour. */
@component("Sprite")
export class Sprite extends Component {
  static override readonly copied = [
    ..."frame kind sizeMode fill fillStart fillRange fillCenter".split(" "),
    ..."topColor bottomColor face turn bandAt bandWidth bandColor".split(" "),
  ];

  /** The address that was asked for and is not in memory. */
  missing: Address | null = null;

  private frame_: SpriteFrame | null = null;
  private sizeMode_: SizeMode = "fixed";

  @drawn accessor kind: SpriteKind = "simple";

  @drawn accessor fill: Fill = "horizontal";
  /** Where the filled part begins: 0 to 1 from the left, from below, or round from the right. */
  @drawn accessor fillStart = 0;
  /** How much is filled, 0 to 1; below 0 to the other side. A radial fill grows counter-clockwise. */
  @drawn accessor fillRange = 1;
  /** Of a radial fill, 0 to 1 from the lower left. */
  @drawn accessor fillCenter: Point = { x: 0.5, y: 0.5 };

  /** Tints that run into each other from top to bottom. */
  @drawn accessor topColor = 0xffffff;
  @drawn accessor bottomColor = 0xffffff;

  /** The other side of a card, to be seen when `turn` has passed a quarter. */
  @drawn accessor face: SpriteFrame | null = null;
  /** Degrees about the upright axis: 0 shows the frame, 180 the face. */
  @drawn accessor turn = 0;

  /** The middle of a slanting band of light, 0 to 1 from the left; off the picture it is not seen. */
  @drawn accessor bandAt = -1;
  /** Of the picture's width. */
  @drawn accessor bandWidth = 0.3;
  @drawn accessor bandColor = 0xffffff;

  get frame(): SpriteFrame | null {
    return this.frame_;
  }
  set frame(value: SpriteFrame | Address | null) {
    const frame = typeof value === "string" ? loaded.get(value) : value;
    const found = frame instanceof SpriteFrame ? frame : null;
    this.missing = typeof value === "string" && !found ? value : null;
    if (this.missing) reportOnce(new Error(`No picture ${this.missing} in memory`), this.node.path);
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

  /** After a frame's borders were changed. */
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

/** A property that shows: another value draws the component's node again. */
export function drawn<T extends Component, V>(
  target: ClassAccessorDecoratorTarget<T, V>,
  _context: ClassAccessorDecoratorContext<T, V>,
): ClassAccessorDecoratorResult<T, V> {
  return {
    set(value) {
      if (target.get.call(this) === value) return;
      target.set.call(this, value);
      this.node.mark(Mark.content);
    },
  };
}
