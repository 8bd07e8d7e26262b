import type { SpriteFrame } from "../assets/pictures";
import type { Matrix } from "../core/geometry";
import { Component } from "../core/component";
import { Mark } from "../core/marks";

/** One small picture of a drawing, centred on the origin of its matrix, in the node's coordinates. */
export interface Piece {
  frame: SpriteFrame;
  matrix: Matrix;
  width: number;
  height: number;
  color: number;
  /** 0 to 1 */
  alpha: number;
  additive?: boolean;
}

/** Draws many small pictures on one node: skeletons, particles, trails. */
export abstract class Pieces extends Component {
  /** In drawing order, lowest first. */
  abstract readonly pieces: readonly Piece[];

  protected redraw(): void {
    this.node.mark(Mark.content);
  }
}
