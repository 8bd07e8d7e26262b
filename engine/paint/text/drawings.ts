import type { Rect, Size } from "../../core/geometry";
import { fontEvents } from "../../draw/font";
import type { TextBlock } from "../../draw/textBlock";
import { pixelsOf } from "../canvases";
import { drawText } from "./drawText";

/** 8-bit RGBA, rows from the top. */
export interface Drawing extends Size {
  pixels: Uint8Array;
}

const MOST_BYTES = 8_000_000;

/** Drawings, keyed by all that decides their look; the most recently used comes last. */
const recent = new Map<string, Drawing>();
let bytes = 0;

/**
 * The part `ink` of a block's letters, at `scale` pixels a unit. Rows, buttons and clocks show the same few texts
 * again and again, and drawing letters is the slowest thing that a frame does: so recent drawings are kept.
 */
export function drawingOf(block: TextBlock, ink: Rect, scale: number): Drawing {
  const { content, shade, pattern, node } = block;
  const fill = pattern?.texture.image && [pattern.address, node.width, node.height];
  const runs = content.runs.map((run) => ({ ...run, x: run.x - ink.x, y: run.y - ink.y }));
  const key = JSON.stringify([runs, shade, scale, fill && [fill, ink]]);
  const drawing = recent.get(key) ?? draw(block, ink, scale);
  forget(key);
  recent.set(key, drawing);
  bytes += drawing.pixels.length;
  while (bytes > MOST_BYTES) forget(recent.keys().next().value!);
  return drawing;
}

function draw(block: TextBlock, ink: Rect, scale: number): Drawing {
  const size = { width: Math.ceil(ink.width * scale), height: Math.ceil(ink.height * scale) };
  const pixels = pixelsOf(size, (pen) => {
    pen.setTransform(scale, 0, 0, scale, -ink.x * scale, -ink.y * scale);
    drawText(pen, block, scale);
  });
  return { ...size, pixels };
}

function forget(key: string): void {
  bytes -= recent.get(key)?.pixels.length ?? 0;
  recent.delete(key);
}

fontEvents.on("glyphs", (_family, letters) => {
  for (const key of recent.keys()) if (letters?.some((letter) => key.includes(letter)) ?? true) forget(key);
});
