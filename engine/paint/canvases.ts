import type { Size } from "../core/geometry";

let create: () => HTMLCanvasElement = () => {
  throw new Error("No screen has been opened");
};

/** Each screen says where canvases come from, before anything is drawn. */
export function installCanvases(source: () => HTMLCanvasElement): void {
  create = source;
}

/** Of a new canvas that is on no screen. */
export function newPen({ width, height }: Size, settings?: CanvasRenderingContext2DSettings) {
  return Object.assign(create(), { width, height }).getContext("2d", settings)!;
}

/** Fills a pen's canvas with 8-bit RGBA, rows from the top. */
export function putPixels(pen: CanvasRenderingContext2D, pixels: Uint8Array): void {
  const data = pen.createImageData(pen.canvas.width, pen.canvas.height);
  data.data.set(pixels);
  pen.putImageData(data, 0, 0);
}
