import type { Rect, Size } from "../core/geometry";
import type { Node } from "../core/node";
import type { SpriteFrame } from "./pictures";
import { host } from "../host";

/**
 * A part of a picture as the bytes of a PNG file of `size` pixels. `area` is in the picture's own units, from its
 * upper left; what lies beside the picture stays transparent.
 */
export async function cropPicture(
  frame: SpriteFrame,
  area: Rect,
  size: Size,
): Promise<Uint8Array<ArrayBuffer>> {
  const { image } = frame.texture;
  const pixels = { width: Math.round(size.width), height: Math.round(size.height) };
  if (!image) throw new Error(`Cropped after it was released: ${frame.address}`);
  if (!(Math.min(area.width, area.height, pixels.width, pixels.height) > 0)) {
    throw new Error(`Nothing to crop out of ${frame.address}`);
  }
  const { trimX, trimY, width, height } = frame.data;
  const [across, down] = [pixels.width / area.width, pixels.height / area.height];
  const place = {
    x: (trimX - area.x) * across,
    y: (trimY - area.y) * down,
    width: width * across,
    height: height * down,
  };
  return host().exportImage(image, frame.pixelBox, place, pixels);
}

/** The `area` of `frame` that lies under `window`, while the frame fills the upright node `picture`. */
export function areaUnder(window: Node, picture: Node, frame: SpriteFrame): Rect {
  const [inner, outer] = [window.worldBox, picture.worldBox];
  const [across, down] = [frame.size.width / outer.width, frame.size.height / outer.height];
  return {
    x: (inner.x - outer.x) * across,
    y: (outer.y + outer.height - inner.y - inner.height) * down,
    width: inner.width * across,
    height: inner.height * down,
  };
}
