import type { Rect, Size } from "../core/geometry";
import type { FrameData } from "./manifest";
import { host, type HostImage } from "../host";
import { Asset } from "./asset";

/** A decoded picture in memory: a sheet of a bundle, a remote picture, or one made from pixels. */
export class Texture extends Asset {
  constructor(
    address: string,
    /** Null where there is no screen. */
    public image: HostImage | null,
    readonly size: Size,
  ) {
    super(address);
  }

  protected free(): void {
    if (this.image) host().freeImage(this.image);
    this.image = null;
  }
}

/** One picture to draw: a part of a texture, with its size in design units. */
export class SpriteFrame extends Asset {
  /** Left, top, right, bottom of a sliced picture; may be changed. */
  border: [number, number, number, number];

  constructor(
    address: string,
    readonly texture: Texture,
    readonly data: FrameData,
  ) {
    super(address);
    this.border = [...(data.border ?? [0, 0, 0, 0])];
    texture.retain();
  }

  /** The whole of a texture, one pixel a unit. */
  static whole(address: string, texture: Texture): SpriteFrame {
    const { width, height } = texture.size;
    const place = { x: 0, y: 0, width, height, rawWidth: width, rawHeight: height, trimX: 0, trimY: 0 };
    return new SpriteFrame(address, texture, { sheet: 0, density: 1, ...place });
  }

  /** From 8-bit RGBA, rows from the top. */
  static fromPixels(address: string, pixels: Uint8Array, size: Size): SpriteFrame {
    return SpriteFrame.whole(address, new Texture(address, host().imageFromPixels(pixels, size), size));
  }

  /** The picture's size before its transparent margins were trimmed. */
  get size(): Size {
    return { width: this.data.rawWidth, height: this.data.rawHeight };
  }

  /** Where it lies on its texture, in pixels from the upper left. */
  get pixelBox(): Rect {
    const { x, y, width, height, density } = this.data;
    return { x: x * density, y: y * density, width: width * density, height: height * density };
  }

  protected free(): void {
    this.texture.release();
  }
}
