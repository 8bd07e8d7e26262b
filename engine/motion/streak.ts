import type { Address } from "../assets/asset";
import type { Point } from "../core/geometry";
import { SpriteFrame } from "../assets/pictures";
import { transformBack, distance } from "../core/geometry";
import { component } from "../core/registry";
import { Pieces, type Piece } from "../draw/pieces";
import { animated } from "./animated";
import { givenAsset } from "./given";

interface Spot extends Point {
  age: number;
}

/** Spots this far apart, in widths of the trail, melt into one stroke. */
const SPACING = 0.15;
const MOST_SPOTS = 300;

/** Leaves a trail where its node has been, drawn with a soft round picture, that thins out and fades. */
@component("Streak")
export class Streak extends Pieces {
  static override readonly copied = ["frame", "width", "seconds", "alpha", "additive"];

  width = 40;
  /** Seconds until a spot of the trail has faded. */
  seconds = 0.4;
  /** The opacity of the newest spots, 0 to 1. */
  alpha = 0.6;
  additive = false;
  pieces: Piece[] = [];
  private frame_: SpriteFrame | null = null;
  /** In the world, oldest first. */
  private spots: Spot[] = [];

  get frame(): SpriteFrame | null {
    return this.frame_;
  }
  set frame(value: SpriteFrame | Address | null) {
    this.frame_ = givenAsset(SpriteFrame, value);
  }

  override onEnable(): void {
    this.clear();
    animated.add(this);
  }

  override onDisable(): void {
    animated.delete(this);
  }

  /** Removes the trail; call it when the node jumps to another place. */
  clear(): void {
    this.spots = [];
    this.pieces = [];
    this.redraw();
  }

  animate(dt: number): void {
    for (const spot of this.spots) spot.age += dt;
    this.spots = this.spots.filter((spot) => spot.age < this.seconds);
    this.reach(this.node.worldPosition, dt);
    if (this.spots.length < 2 && !this.pieces.length) return;
    this.pieces = this.spots.length < 2 ? [] : this.draw();
    this.redraw();
  }

  /** Fills the way since the last frame, each spot as old as the moment when the node passed it. */
  private reach(to: Point, dt: number): void {
    const from = this.spots.at(-1);
    if (!from) {
      this.spots.push({ ...to, age: 0 });
      return;
    }
    const way = distance(from, to);
    const count = Math.min(Math.floor(way / (this.width * SPACING)), MOST_SPOTS);
    if (!count) {
      // A node at rest keeps its end of the trail fresh.
      if (way === 0) from.age = 0;
      return;
    }
    for (let step = 1; step <= count; step++) {
      const part = step / count;
      const x = from.x + (to.x - from.x) * part;
      const y = from.y + (to.y - from.y) * part;
      this.spots.push({ x, y, age: dt * (1 - part) });
    }
    this.spots.splice(0, this.spots.length - MOST_SPOTS);
  }

  private draw(): Piece[] {
    const { frame, width, seconds, alpha, additive, node } = this;
    if (!frame) return [];
    const world = node.worldMatrix;
    return this.spots.map((spot) => {
      const { x, y } = transformBack(world, spot);
      const left = 1 - spot.age / seconds;
      const matrix = { a: left, b: 0, c: 0, d: left, tx: x, ty: y };
      return { frame, matrix, width, height: width, color: node.color, alpha: alpha * left, additive };
    });
  }
}
