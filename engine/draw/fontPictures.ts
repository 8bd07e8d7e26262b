import { Asset, type Address } from "../assets/asset";
import { SpriteFrame } from "../assets/pictures";
import { reportOnce } from "../core/report";

/** Where the characters stand on one picture: x, y, width and height, from the upper left. */
export interface GlyphTable {
  fontSize: number;
  glyphs: Record<string, [x: number, y: number, width: number, height: number]>;
}

/** A typeface made of pictures, mostly for numbers: "0" to "9", "+", "-", "x". */
export class PictureFont extends Asset {
  constructor(
    address: Address,
    /** By character. */
    readonly frames: ReadonlyMap<string, SpriteFrame>,
    /** The font size at which the pictures are drawn unscaled. */
    readonly fontSize: number,
  ) {
    super(address);
    for (const frame of frames.values()) frame.retain();
  }

  /** Cuts the characters out of one picture. */
  static fromSheet(address: Address, sheet: SpriteFrame, { fontSize, glyphs }: GlyphTable): PictureFont {
    const frames = Object.entries(glyphs).map(
      ([character, place]) => [character, cut(`${address}/${character}`, sheet, place)] as const,
    );
    return new PictureFont(address, new Map(frames), fontSize);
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

/** Cuts a glyph out of a sheet, allowing for the sheet's trimmed margins. */
function cut(address: Address, { texture, data }: SpriteFrame, place: number[]): SpriteFrame {
  const [x = 0, y = 0, rawWidth = 0, rawHeight = 0] = place;
  const [left, top] = [Math.max(x, data.trimX), Math.max(y, data.trimY)];
  const right = Math.min(x + rawWidth, data.trimX + data.width);
  const bottom = Math.min(y + rawHeight, data.trimY + data.height);
  return new SpriteFrame(address, texture, {
    sheet: data.sheet,
    density: data.density,
    x: data.x + left - data.trimX,
    y: data.y + top - data.trimY,
    width: Math.max(0, right - left),
    height: Math.max(0, bottom - top),
    rawWidth,
    rawHeight,
    trimX: left - x,
    trimY: top - y,
  });
}
