import type { Size } from "../core/geometry";

let create: () => HTMLCanvasElement = () => {
  throw new Error("No screen has been opened");
};

/** Each screen says where canvases come from, before anything is drawn. */
export function installCanvases(source: () => HTMLCanvasElement): void {
  create = source;
}

/** The 2D context of a new off-screen canvas. */
export function newPen({ width, height }: Size, settings?: CanvasRenderingContext2DSettings) {
  return Object.assign(create(), { width, height }).getContext("2d", settings)!;
}

/** The shared canvas's size in pixels: enough for nearly every text. */
const SCRATCH = { width: 2048, height: 256 };
let scratch: CanvasRenderingContext2D | null = null;

/**
 * A drawing as 8-bit RGBA, rows from the top. All drawings share one canvas, since a new one costs more than most
 * of them; and the graphics card takes bytes without making the frame wait, which it does not promise for a canvas.
 */
export function pixelsOf({ width, height }: Size, draw: (pen: CanvasRenderingContext2D) => void): Uint8Array {
  const settings = { willReadFrequently: true };
  const fits = width <= SCRATCH.width && height <= SCRATCH.height;
  const pen = fits ? (scratch ??= newPen(SCRATCH, settings)) : newPen({ width, height }, settings);
  // Older hosts have no `resetTransform`.
  pen.setTransform(1, 0, 0, 1, 0, 0);
  pen.clearRect(0, 0, width, height);
  draw(pen);
  return new Uint8Array(pen.getImageData(0, 0, width, height).data.buffer);
}

/** Fills a pen's canvas with 8-bit RGBA, rows from the top. */
export function putPixels(pen: CanvasRenderingContext2D, pixels: Uint8Array): void {
  const data = pen.createImageData(pen.canvas.width, pen.canvas.height);
  data.data.set(pixels);
  pen.putImageData(data, 0, 0);
}
