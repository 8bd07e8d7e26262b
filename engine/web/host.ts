import type { Size } from "../core/geometry";
import type { Host, HostImage, HostSocket } from "../host";
import { fetchRequest } from "../fetchRequest";
import { installCanvases, newPen, putPixels } from "../paint/canvases";
import { drawPart } from "../paint/drawPart";
import { freeTexture, uploadSoon } from "../paint/textures";
import { openPage } from "./page";
import { decodeSound, playSound } from "./sound";
import { textWidth } from "./text/fonts";
import { openVideo } from "./video";

installCanvases(() => document.createElement("canvas"));

/** The browser. Pictures are what the graphics card takes: bitmaps, images and canvases. */
export const webHost: Host = {
  async loadImage(url) {
    const response = await fetchFile(url);
    const blob = await response.blob();
    // Browsers make no bitmap of a drawing, only of a painted image.
    const source = blob.type.startsWith("image/svg")
      ? await paintedImage(blob)
      : await createImageBitmap(blob);
    const image = { source, width: source.width, height: source.height };
    uploadSoon(image);
    return image;
  },

  imageFromPixels(pixels, size: Size): HostImage {
    const pen = newPen(size);
    putPixels(pen, pixels);
    return { source: pen.canvas, ...size };
  },

  async exportImage(image, part, place, size) {
    const canvas = new OffscreenCanvas(size.width, size.height);
    drawPart(canvas.getContext("2d")!, image, part, place);
    return new Uint8Array(await (await canvas.convertToBlob()).arrayBuffer());
  },

  freeImage(image) {
    freeTexture(image);
    if (image.source instanceof ImageBitmap) image.source.close();
  },

  async loadBytes(url) {
    return (await fetchFile(url)).arrayBuffer();
  },

  textWidth,

  async loadSound(url, seconds) {
    return decodeSound(await (await fetchFile(url)).arrayBuffer(), seconds);
  },

  playSound,
  openVideo,
  openPage,

  request: fetchRequest,
  openSocket: (url) => Object.assign(new WebSocket(url), { binaryType: "arraybuffer" }) as HostSocket,
  userAgent: navigator.userAgent,

  restart: () => location.reload(),

  /** Reading it throws where a page may not store anything. */
  get storage() {
    return localStorage;
  },
};

async function fetchFile(url: string): Promise<Response> {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`${url} answers ${response.status}`);
  return response;
}

async function paintedImage(blob: Blob): Promise<HTMLImageElement> {
  const image = new Image();
  const address = URL.createObjectURL(blob);
  try {
    image.src = address;
    await image.decode();
    return image;
  } finally {
    URL.revokeObjectURL(address);
  }
}
