import type { Matrix, Point, Rect, Size } from "./geometry";
import { frameQueue } from "./frameQueue";
import { transform, transformBack, multiply } from "./geometry";
import { Mark } from "./marks";

/**
 * The place, size and look of a node. y points up, positions count from the parent's anchor point, the angle is
 * in degrees counter-clockwise.
 */
export abstract class Placed {
  abstract readonly parent: Placed | null;
  /** A text whose layout is pending. It sizes the node before the size is next read or set. */
  sizer: { fit(): void } | null = null;

  private x_ = 0;
  private y_ = 0;
  private width_ = 0;
  private height_ = 0;
  private anchorX_ = 0.5;
  private anchorY_ = 0.5;
  private scaleX_ = 1;
  private scaleY_ = 1;
  private angle_ = 0;
  private opacity_ = 255;
  private color_ = 0xffffff;

  protected abstract changed(marks: number, event?: "moved" | "resized" | "scaled"): void;

  get x(): number {
    return this.x_;
  }
  set x(value: number) {
    this.place(value, this.y_);
  }

  get y(): number {
    return this.y_;
  }
  set y(value: number) {
    this.place(this.x_, value);
  }

  place(x: number, y: number): void {
    if (x === this.x_ && y === this.y_) return;
    this.x_ = x;
    this.y_ = y;
    this.changed(Mark.place, "moved");
  }

  get width(): number {
    this.settle();
    return this.width_;
  }
  set width(value: number) {
    this.resize(value, this.height);
  }

  get height(): number {
    this.settle();
    return this.height_;
  }
  set height(value: number) {
    this.resize(this.width, value);
  }

  resize(width: number, height: number): void {
    this.settle();
    if (width === this.width_ && height === this.height_) return;
    this.width_ = width;
    this.height_ = height;
    this.changed(Mark.size, "resized");
  }

  settle(): void {
    const { sizer } = this;
    this.sizer = null;
    sizer?.fit();
  }

  get anchorX(): number {
    return this.anchorX_;
  }
  set anchorX(value: number) {
    this.anchor(value, this.anchorY_);
  }

  get anchorY(): number {
    return this.anchorY_;
  }
  set anchorY(value: number) {
    this.anchor(this.anchorX_, value);
  }

  /** 0 to 1 from the lower left. The node keeps its position: its picture moves. */
  anchor(x: number, y: number): void {
    if (x === this.anchorX_ && y === this.anchorY_) return;
    this.anchorX_ = x;
    this.anchorY_ = y;
    this.changed(Mark.size, "resized");
  }

  get scaleX(): number {
    return this.scaleX_;
  }
  set scaleX(value: number) {
    this.stretch(value, this.scaleY_);
  }

  get scaleY(): number {
    return this.scaleY_;
  }
  set scaleY(value: number) {
    this.stretch(this.scaleX_, value);
  }

  /** Both scales; reads as the horizontal one. */
  get scale(): number {
    return this.scaleX_;
  }
  set scale(value: number) {
    this.stretch(value, value);
  }

  stretch(x: number, y: number): void {
    if (x === this.scaleX_ && y === this.scaleY_) return;
    this.scaleX_ = x;
    this.scaleY_ = y;
    frameQueue.scalings++;
    this.changed(Mark.place, "scaled");
  }

  get angle(): number {
    return this.angle_;
  }
  set angle(value: number) {
    if (value === this.angle_) return;
    this.angle_ = value;
    this.changed(Mark.place);
  }

  /** 0 to 255, inherited by the children. */
  get opacity(): number {
    return this.opacity_;
  }
  set opacity(value: number) {
    if (value === this.opacity_) return;
    this.opacity_ = value;
    this.changed(Mark.look);
  }

  /** Tints this node's own picture or text, 0xRRGGBB. */
  get color(): number {
    return this.color_;
  }
  set color(value: number) {
    if (value === this.color_) return;
    this.color_ = value;
    this.changed(Mark.look);
  }

  // ---- conversions

  get matrix(): Matrix {
    const turn = (this.angle_ * Math.PI) / 180;
    const cos = this.angle_ ? Math.cos(turn) : 1;
    const sin = this.angle_ ? Math.sin(turn) : 0;
    return {
      a: cos * this.scaleX_,
      b: sin * this.scaleX_,
      c: -sin * this.scaleY_,
      d: cos * this.scaleY_,
      tx: this.x_,
      ty: this.y_,
    };
  }

  get worldMatrix(): Matrix {
    return this.parent ? multiply(this.parent.worldMatrix, this.matrix) : this.matrix;
  }

  /** From this node's coordinates, which count from its anchor point, to the world's. */
  toWorld(point: Point): Point {
    return transform(this.worldMatrix, point);
  }

  toLocal(world: Point): Point {
    return transformBack(this.worldMatrix, world);
  }

  /** This node's place on screen, whoever its parent is. */
  get worldPosition(): Point {
    return this.toWorld({ x: 0, y: 0 });
  }
  set worldPosition(world: Point) {
    const local = this.parent ? this.parent.toLocal(world) : world;
    this.place(local.x, local.y);
  }

  get size(): Size {
    return { width: this.width, height: this.height };
  }

  /** In this node's own coordinates. */
  get box(): Rect {
    return {
      x: -this.anchorX_ * this.width,
      y: -this.anchorY_ * this.height,
      width: this.width,
      height: this.height,
    };
  }

  /** The upright rectangle around this node on screen. */
  get worldBox(): Rect {
    const { x, y, width, height } = this.box;
    const matrix = this.worldMatrix;
    const corners = [
      transform(matrix, { x, y }),
      transform(matrix, { x: x + width, y }),
      transform(matrix, { x, y: y + height }),
      transform(matrix, { x: x + width, y: y + height }),
    ];
    const left = Math.min(...corners.map((corner) => corner.x));
    const bottom = Math.min(...corners.map((corner) => corner.y));
    return {
      x: left,
      y: bottom,
      width: Math.max(...corners.map((corner) => corner.x)) - left,
      height: Math.max(...corners.map((corner) => corner.y)) - bottom,
    };
  }
}
