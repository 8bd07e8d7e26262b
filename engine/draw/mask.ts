import type { Point } from "../core/geometry";
import type { SpriteFrame } from "../assets/pictures";
import type { Step } from "./graphics";
import { Component } from "../core/component";
import { contains } from "../core/geometry";
import { component } from "../core/registry";
import { drawn } from "./drawn";

export type MaskShape = "rectangle" | "ellipse" | "picture";

/** Shows its node's branch, and lets it be touched, only within the node's box or a shape in it. */
@component("Mask")
export class Mask extends Component {
  static override readonly copied = ["shape", "picture", "drawing", "inverted"];

  declare shape: MaskShape;
  /** Its opaque parts let the branch through. */
  declare picture: SpriteFrame | null;
  /** A path to fill, in the node's coordinates, in place of the shape. */
  declare drawing: readonly Step[] | null;
  /** Shows what would be hidden, and hides what would be shown. */
  declare inverted: boolean;

  /** The point is in the node's coordinates. For touches, a picture or a drawing counts as the whole rectangle. */
  contains(point: Point): boolean {
    return this.covers(point) !== this.inverted;
  }

  private covers(point: Point): boolean {
    const { box } = this.node;
    if (this.shape !== "ellipse") return contains(box, point);
    const x = (point.x - box.x) / box.width - 0.5;
    const y = (point.y - box.y) / box.height - 0.5;
    return x * x + y * y <= 0.25;
  }
}

drawn(Mask, {
  shape: "rectangle",
  picture: null,
  drawing: null,
  inverted: false,
});
