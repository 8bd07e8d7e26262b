/*
 * Turns the outlines of a `Graphics` component into triangles for the batcher. A view passes the
 * steps of each shape to a PixiJS `GraphicsContext`, lets PixiJS build batches from them, and
 * copies each batch into a `Picture`. Mask drawings go the same way through `filled`, without a
 * view. The PixiJS objects are dropped at once; a view holds on to its pictures until the
 * component has another array of shapes.
 */
import type { View } from "./registry";
import { buildContextBatches, GpuGraphicsContext, GraphicsContext } from "pixi.js";
import { Graphics, type Shape, type Step } from "../draw/graphics";
import { Picture } from "./picture";
import { paints } from "./registry";

const RADIANS = Math.PI / 180;

class GraphicsView implements View {
  pictures: readonly Picture[] = [];
  private drawn: readonly Shape[] = [];

  constructor(private readonly graphics: Graphics) {}

  update(): void {
    const { shapes } = this.graphics;
    // Compared by identity, so a change has to come as a new array; otherwise the old triangles
    // stay.
    if (shapes === this.drawn) return;
    this.drawn = shapes;
    this.pictures = shapes.flatMap(picturesOf);
  }
}

/** A white shape without lines. */
export function filled(steps: readonly Step[]): Picture[] {
  const ink = { color: 0xffffff, alpha: 1, lineWidth: 0, lineCap: "butt", lineJoin: "miter" } as const;
  return picturesOf({ steps, fill: true, ...ink });
}

/** PixiJS turns outlines into triangles; they are drawn like any other picture. */
function picturesOf(shape: Shape): Picture[] {
  const context = new GraphicsContext();
  for (const step of shape.steps) trace(context, step);
  const { color, alpha, lineWidth: width, lineCap: cap, lineJoin } = shape;
  if (shape.fill) context.fill({ color, alpha });
  else context.stroke({ color, alpha, width, cap, join: lineJoin });
  const built = new GpuGraphicsContext();
  buildContextBatches(context, built);
  const pictures = built.batches.map(({ attributeOffset, attributeSize, indexOffset, indexSize }) => {
    const { vertices, indices } = built.geometryData;
    const picture = new Picture();
    // The batches share one list of corners, two numbers each, and their indices count from its
    // start. A batch of 3 corners at offset 4 takes the numbers 8 to 13, and its index 5 becomes
    // 1.
    picture.positions = vertices.slice(attributeOffset * 2, (attributeOffset + attributeSize) * 2);
    picture.uvs = picture.positions.map(() => 0);
    picture.indices = indices
      .slice(indexOffset, indexOffset + indexSize)
      .map((index) => index - attributeOffset);
    picture.tint = color;
    picture.alpha = alpha;
    return picture;
  });
  // The slices above are copies, so the pictures outlive both of these.
  built.destroy();
  context.destroy();
  return pictures;
}

function trace(context: GraphicsContext, step: Step): void {
  switch (step.do) {
    case "move":
      context.moveTo(step.x, step.y);
      break;
    case "line":
      context.lineTo(step.x, step.y);
      break;
    case "curve":
      context.bezierCurveTo(step.x1, step.y1, step.x2, step.y2, step.x, step.y);
      break;
    case "arc":
      context.arc(step.x, step.y, step.radius, step.from * RADIANS, step.to * RADIANS, step.clockwise);
      break;
    case "ellipse":
      context.ellipse(step.x, step.y, step.radiusX, step.radiusY);
      break;
    case "rect":
      if (step.radius) context.roundRect(step.x, step.y, step.width, step.height, step.radius);
      else context.rect(step.x, step.y, step.width, step.height);
      break;
    case "close":
      context.closePath();
      break;
  }
}

paints(Graphics, (graphics) => new GraphicsView(graphics));
