/*
 * Gives a node's display object the shape that its `Mask` component asks for. `cut` takes down the
 * earlier shape, if the map has one, and builds another through `outline`: from drawn steps, an
 * ellipse, the more opaque pixels of a frame or, failing those, the node's box.
 */
import type { PictureNode } from "./pictureNode";
import type { Mask } from "../draw/mask";
import { filled } from "./graphicsView";
import { Ink, Picture } from "./picture";
import { visibleIn } from "./spriteMesh";
import { Surface } from "./surface";

const CORNERS = 48;

const shapes = new WeakMap<PictureNode, Surface>();

/** Lets a node and all below it show only through its mask, if it has one. */
export function cut(target: PictureNode, mask: Mask | null): void {
  const before = shapes.get(target);
  if (!before && !mask) return;
  // Detached first, so that the node does not point at a destroyed shape.
  target.mask = null;
  before?.destroy();
  shapes.delete(target);
  if (!mask?.running) return;
  const shape = outline(mask);
  shapes.set(target, shape);
  target.addChild(shape);
  target.setMask({ mask: shape, inverse: mask.inverted });
}

function outline({ shape, picture: frame, drawing, node }: Mask): Surface {
  const surface = new Surface();
  if (drawing) {
    surface.pictures = filled(drawing);
    return surface;
  }
  const picture = new Picture();
  const { x, y, width, height } = node.box;
  if (shape === "ellipse") {
    const corners = Array.from({ length: CORNERS }, (_, index) => (index / CORNERS) * 2 * Math.PI);
    picture.positions = corners.flatMap((turn) => [
      x + (width / 2) * (1 + Math.cos(turn)),
      y + (height / 2) * (1 + Math.sin(turn)),
    ]);
    picture.uvs = picture.positions.map(() => 0);
    // A fan around corner 0: 48 corners give 46 triangles, from 0, 1, 2 to 0, 46, 47.
    picture.indices = corners.slice(2).flatMap((_, index) => [0, index + 1, index + 2]);
  } else if (shape === "picture" && frame) {
    picture.show(frame).fill(visibleIn(node.box, frame)).ink = Ink.cutOut;
  } else picture.fill(node.box);
  surface.pictures = [picture];
  return surface;
}
