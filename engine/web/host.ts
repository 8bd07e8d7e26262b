/*
 * Gives the engine its browser side as one object: pictures, sound, text widths, video, pages,
 * sockets and storage. Pictures and sound files get absolute addresses here and are fetched by the
 * worker, unless the page already had the picture on its way. A loaded picture becomes a source
 * with its size, which `freeImage` later gives up.
 */
import type { Size } from "../core/geometry";
import type { Host, HostImage, HostSocket } from "../host";
import { fetchRequest } from "../fetchRequest";
import { installCanvases, newPen, putPixels } from "../paint/canvases";
import { drawPart } from "../paint/drawPart";
import { freeTexture, uploadSoon } from "../paint/textures";
import { openPage } from "./page";
import { pictureAhead } from "./picturesAhead";
import { decodeSound, playSound } from "./sound";
import { textWidth } from "./text/fonts";
import { openVideo } from "./video";
import { inWorker } from "./worker";

installCanvases(() => document.createElement("canvas"));

/** The browser. Pictures are what the graphics card takes: bitmaps, images and canvases. */
export const webHost: Host = {
  async loadImage(url) {
    const address = absolute(url);
    // Null covers both a picture that was not fetched ahead and one that failed, so a failure
    // there gets a second try in the worker.
    const fetched = (await pictureAhead(address)) ?? (await inWorker("fetchPicture", address));
    const source = fetched instanceof Blob ? await paintedImage(fetched) : fetched;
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
    // A closed bitmap has size 0 and cannot be drawn again, so nothing may use the image after
    // this.
    if (image.source instanceof ImageBitmap) image.source.close();
  },

  loadBytes,
  objectUrl: (content, type) => inWorker("objectUrl", content, type),

  textWidth,

  async loadSound(url, seconds) {
    return decodeSound(await loadBytes(url), seconds);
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
    // As a getter it throws at whoever reads it; a plain field would throw while the module loads.
    return localStorage;
  },
};

async function loadBytes(url: string): Promise<ArrayBuffer> {
  return inWorker("fetchBytes", absolute(url));
}

function absolute(url: string): string {
  return new URL(url, document.baseURI).href;
}

async function paintedImage(blob: Blob): Promise<HTMLImageElement> {
  const image = new Image();
  const address = URL.createObjectURL(blob);
  try {
    image.src = address;
    // The blob's address must live until this settles; it also rejects for a broken picture, hence
    // the `finally`.
    await image.decode();
    return image;
  } finally {
    URL.revokeObjectURL(address);
  }
}
