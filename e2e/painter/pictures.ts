/*
 * Paints a test picture on a canvas and wraps it as a sprite frame, optionally with a border of
 * equal width on all four sides.
 */
import { SpriteFrame, Texture } from "engine";

/** A picture drawn on the spot: 64 wide, its quarters told apart by colour, with a margin and an upward arrow. */
export function drawPicture({ border = 0, height = 64 } = {}): SpriteFrame {
  const canvas = document.createElement("canvas");
  const size = { width: 64, height };
  Object.assign(canvas, size);
  const pen = canvas.getContext("2d")!;
  // Everything below is drawn in units of 64 by 64; a height of 128 stretches it to twice as tall.
  pen.scale(1, height / 64);
  pen.beginPath();
  pen.roundRect(2, 2, 60, 60, 16);
  // The clip keeps the margin and the rounded corners transparent for all that is painted after
  // it.
  pen.clip();
  for (const [color, x, y] of [
    ["#e5484d", 0, 0],
    ["#30a46c", 32, 0],
    ["#3e63dd", 0, 32],
    ["#f5d90a", 32, 32],
  ] as const) {
    pen.fillStyle = color;
    pen.fillRect(x, y, 32, 32);
  }
  pen.fillStyle = "#fff";
  pen.beginPath();
  pen.moveTo(32, 12);
  pen.lineTo(46, 30);
  pen.lineTo(36, 30);
  pen.lineTo(36, 52);
  pen.lineTo(28, 52);
  pen.lineTo(28, 30);
  pen.lineTo(18, 30);
  pen.fill();
  const texture = new Texture("", { source: canvas, ...size }, size);
  const frame = SpriteFrame.whole("", texture);
  if (border) frame.border = [border, border, border, border];
  return frame;
}
