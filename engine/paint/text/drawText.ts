import type { SpriteFrame } from "../../assets/pictures";
import type { Rect } from "../../core/geometry";
import { MEASURED_SIZE } from "../../draw/font";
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
  pen.save();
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
    const { outline } = run;
    if (!outline) continue;
    atRun(pen, run, (zoom) => {
      pen.lineWidth = (outline.width * 2) / zoom;
      pen.strokeStyle = cssColor(outline.color);
      pen.strokeText(run.text, 0, 0);
    });
  }
  for (const run of runs) {
    atRun(pen, run, (zoom) => {
      if (run.outline) pen.shadowColor = "transparent";
      pen.fillStyle = patternOf(pen, block, run, zoom) ?? cssColor(run.color);
      pen.fillText(run.text, 0, 0);
      const thickness = Math.max(MEASURED_SIZE / 16, 1 / scale / zoom);
      if (run.underline) pen.fillRect(0, MEASURED_SIZE * 0.12, run.width / zoom, thickness);
    });
  }
  pen.restore();
}

/**
 * Puts the origin at the start of the run. Its letters are those that were measured, `zoom` times as large: for each
 * further font size a browser looks for typefaces and shapes words anew.
 */
function atRun(pen: Pen, { x, y, font }: TextRun, draw: (zoom: number) => void): void {
  const zoom = font.size / MEASURED_SIZE;
  pen.save();
  pen.transform(zoom, 0, 0, zoom, x, y);
  pen.font = cssFont({ ...font, size: MEASURED_SIZE });
  draw(zoom);
  pen.restore();
}

/** Cutting a picture out of its sheet is slow, so each is cut once. */
const patterns = new WeakMap<SpriteFrame, CanvasPattern | null>();

/** The block's picture over its node's box. Beyond the box it repeats, so that no tip of a letter is lost. */
function patternOf(
  pen: Pen,
  { pattern: frame, node }: TextBlock,
  { x, y }: TextRun,
  zoom: number,
): CanvasPattern | null {
  const image = frame?.texture.image;
  if (!image || !node.width || !node.height) return null;
  const { width, height } = frame.pixelBox;
  if (!patterns.has(frame)) {
    const tile = newPen({ width, height }, { willReadFrequently: true });
    drawPart(tile, image, frame.pixelBox, { x: 0, y: 0, width, height });
    patterns.set(frame, pen.createPattern(tile.canvas, "repeat"));
  }
  const pattern = patterns.get(frame) ?? null;
  // On a host whose patterns cannot be placed, the letters are plain.
  if (!pattern?.setTransform) return null;
  pattern.setTransform({
    a: node.width / width / zoom,
    d: node.height / height / zoom,
    e: -x / zoom,
    f: -y / zoom,
  });
  return pattern;
}
