import type { Rect } from "../../core/geometry";
import type { Shadow, TextRun } from "../../draw/textBlock";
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
export function drawText(pen: Pen, runs: readonly TextRun[], shadow: Shadow | null, scale: number): void {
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
    pen.fillStyle = cssColor(run.color);
    pen.fillText(run.text, run.x, run.y);
    const { size } = run.font;
    if (run.underline) pen.fillRect(run.x, run.y + size * 0.12, run.width, Math.max(size / 16, 1 / scale));
  }
  pen.shadowColor = "transparent";
}
