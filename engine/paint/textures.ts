import type { SpriteFrame } from "../assets/pictures";
import type { Size } from "../core/geometry";
import type { HostImage } from "../host";
import { BufferImageSource, ImageSource, Texture } from "pixi.js";
import { reportOnce } from "../core/report";
import { stage } from "../core/stage";
import { newPen } from "./canvases";

/** The longest side of a texture, in pixels. Every graphics card supports this size. */
export const LARGEST = 4096;

const textures = new WeakMap<HostImage, Texture>();

/** Pictures that have arrived and not been drawn yet. */
const fresh = new Set<HostImage>();
/** The frame in which the last of them came. */
let lastArrival = 0;
const QUIET_FRAMES = 6;

/** The picture will be wanted soon: the painter takes one a frame, so that the first view of it does not stutter. */
export function uploadSoon(image: HostImage): void {
  fresh.add(image);
  lastArrival = stage.frames;
}

/** While pictures keep arriving something is being loaded, and uploads that can wait would slow it down. */
export function isArriving(): boolean {
  return stage.frames - lastArrival < QUIET_FRAMES;
}

export function nextUpload(): Texture | null {
  for (const image of fresh) {
    fresh.delete(image);
    return textureFor(image);
  }
  return null;
}

/** The picture's sheet on the graphics card. */
export function textureOf(frame: SpriteFrame): Texture {
  const { image } = frame.texture;
  if (image) return textureFor(image);
  reportOnce(new Error(`Drawn after it was released: ${frame.address}`), "painter");
  return Texture.WHITE;
}

function textureFor(image: HostImage): Texture {
  let texture = textures.get(image);
  if (!texture) {
    texture = new Texture({ source: new ImageSource({ resource: fitting(image) }) });
    textures.set(image, texture);
  }
  return texture;
}

/** After the pixels of a canvas or a video have changed. */
export function refreshTexture(image: HostImage): void {
  textures.get(image)?.source.update();
}

export function freeTexture(image: HostImage): void {
  fresh.delete(image);
  textures.get(image)?.destroy(true);
  textures.delete(image);
}

/** A texture from 8-bit RGBA, rows from the top. Call `texture.destroy(true)` at the end. */
export function bytesTexture(resource: Uint8Array, size: Size): Texture {
  return new Texture({ source: new BufferImageSource({ resource, ...size, format: "rgba8unorm" }) });
}

/** The graphics card takes bitmaps, image elements, canvases and videos alike; what is too large is drawn smaller. */
function fitting({ source, width, height }: HostImage): ImageBitmap {
  const resource = source as ImageBitmap;
  const scale = LARGEST / Math.max(width, height);
  if (scale >= 1) return resource;
  const pen = newPen({ width: Math.ceil(width * scale), height: Math.ceil(height * scale) });
  pen.drawImage(resource, 0, 0, pen.canvas.width, pen.canvas.height);
  return pen.canvas as unknown as ImageBitmap;
}
