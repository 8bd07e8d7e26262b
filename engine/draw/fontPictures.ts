import type { SpriteFrame } from "../assets/pictures";
import { Asset, type Address } from "../assets/asset";
import { reportOnce } from "../core/report";

/** A typeface made of pictures, mostly for numbers: "0" to "9", "+", "-", "x". */
export class PictureFont extends Asset {
  constructor(
    address: Address,
    /** By character. */
    readonly frames: ReadonlyMap<string, SpriteFrame>,
    /** At which the pictures have their own size. */
    readonly fontSize: number,
  ) {
    super(address);
    for (const frame of frames.values()) frame.retain();
  }

  /** One picture for each character; those that the font lacks are left out. */
  framesFor(text: string): SpriteFrame[] {
    return [...text].flatMap((character) => {
      const frame = this.frames.get(character);
      if (!frame) reportOnce(new Error(`No picture for "${character}"`), `font ${this.address}`);
      return frame ?? [];
    });
  }

  protected free(): void {
    for (const frame of this.frames.values()) frame.release();
  }
}
