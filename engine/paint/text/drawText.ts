import type { Rect } from "../../core/geometry";
import type { Shadow, TextBlock, TextRun } from "../../draw/textBlock";
import { newPen } from "../canvases";
import { drawPart } from "../drawPart";
import { cssColor, cssFont } from "./fonts";

/** All that the text may cover, from the upper left of its node's box. */
export function inkBox(runs: readonly TextRun[], shadow: Shadow | null): Rect {
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const { x, y, width, font, outline } of runs) {
    const edge = (outline?.width ?? 0) + 1;
    const lean = font.italic ? font.size * 0.25 : 0;
    left = Math.min(left, x - edge);
    right = Math.max(right, x + width + lean + edge);
    top = Math.min(top, y - font.size - edge);
    bottom = Math.max(bottom, y + font.size * 0.3 + edge);
  }
  if (shadow) {
    left = Math.min(left, left + shadow.x - shadow.blur);
    right = Math.max(right, right + shadow.x + shadow.blur);
    top = Math.min(top, top - shadow.y - shadow.blur);
    bottom = Math.max(bottom, bottom - shadow.y + shadow.blur);
  }
  return { x: left, y: top, width: right - left, height: bottom - top };
}

type Pen = CanvasRenderingContext2D;

/** Draws in units of the node; `scale` is that of the canvas. */
export function drawText(pen: Pen, block: TextBlock, scale: number): void {
  const { runs } = block.content;
  const shadow = block.shade;
  const pattern = patternOf(pen, block, scale);
  pen.lineJoin = "round";
  if (shadow) {
    // Shadows ignore the canvas's scale.
    pen.shadowColor = cssColor(shadow.color);
    pen.shadowOffsetX = shadow.x * scale;
    pen.shadowOffsetY = -shadow.y * scale;
    pen.shadowBlur = shadow.blur * scale;
  }
  // All outlines lie below all letters: a thick one would cover its neighbour.
  for (const run of runs) {
    if (!run.outline) continue;
    pen.font = cssFont(run.font);
    pen.lineWidth = run.outline.width * 2;
    pen.strokeStyle = cssColor(run.outline.color);
    pen.strokeText(run.text, run.x, run.y);
  }
  for (const run of runs) {
    if (run.outline) pen.shadowColor = "transparent";
    else if (shadow) pen.shadowColor = cssColor(shadow.color);
    pen.font = cssFont(run.font);
    pen.fillStyle = pattern ?? cssColor(run.color);
    pen.fillText(run.text, run.x, run.y);
    const { size } = run.font;
    if (run.underline) pen.fillRect(run.x, run.y + size * 0.12, run.width, Math.max(size / 16, 1 / scale));
  }
  pen.shadowColor = "transparent";
}

/** The block's picture over its node's box. Beyond the box it repeats, so that no tip of a letter is lost. */
function patternOf(pen: Pen, { pattern: frame, node }: TextBlock, scale: number): CanvasPattern | null {
  const image = frame?.texture.image;
  const [width, height] = [Math.ceil(node.width * scale), Math.ceil(node.height * scale)];
  if (!image || !width || !height) return null;
  const tile = newPen({ width, height });
  drawPart(tile, image, frame.pixelBox, { x: 0, y: 0, width, height });
  const pattern = pen.createPattern(tile.canvas, "repeat");
  pattern?.setTransform({ a: 1 / scale, d: 1 / scale });
  return pattern;
}
