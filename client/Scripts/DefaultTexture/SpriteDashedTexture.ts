/*
 * Keeps the colour and measures of a dash pattern and has one picture of it drawn, which a tiled
 * sprite repeats. The measures are brought to whole pixels when they are set, so drawing can use
 * the fields as they are. A change after loading redraws at once, while earlier ones wait for the
 * first picture.
 */
import { component, type SpriteFrame } from "engine";
import { TextureGenerator } from "client/Scripts/Utils/TextureGenerator";
import { GeneratedSprite } from "./GeneratedSprite";

/** A dashed line, as long as its node is wide. */
@component("SpriteDashedTexture")
export class SpriteDashedTexture extends GeneratedSprite {
  static override readonly copied = ["dashedColor", "segmentLength", "segmentHeight", "gap"];

  protected readonly kind = "tiled";
  private _dashedColor = 0xffffff;
  private _segmentLength = 20;
  private _segmentHeight = 2;
  private _gap = 4;

  get dashedColor(): number {
    return this._dashedColor;
  }
  set dashedColor(value: number) {
    this.setDashed(value, true);
  }

  get segmentLength(): number {
    return this._segmentLength;
  }
  set segmentLength(value: number) {
    // Rounds down but keeps at least one pixel: 7.8 becomes 7 and 0 becomes 1.
    this._segmentLength = Math.max(1, Math.floor(value));
    this.refresh();
  }

  get segmentHeight(): number {
    return this._segmentHeight;
  }
  set segmentHeight(value: number) {
    this._segmentHeight = Math.max(1, Math.floor(value));
    this.refresh();
  }

  get gap(): number {
    return this._gap;
  }
  set gap(value: number) {
    // Unlike the dash measures a gap may be 0, which joins the dashes into an unbroken line; -3
    // also becomes 0.
    this._gap = Math.max(0, Math.floor(value));
    this.refresh();
  }

  setDashed(color: number, force = false): void {
    if (color === this._dashedColor && !force) return;
    this._dashedColor = color;
    this.refresh();
  }

  protected draw(): SpriteFrame | null {
    const { _dashedColor, _segmentLength, _segmentHeight, _gap } = this;
    return TextureGenerator.createDashedTexture(_dashedColor, _segmentLength, _segmentHeight, _gap);
  }
}
