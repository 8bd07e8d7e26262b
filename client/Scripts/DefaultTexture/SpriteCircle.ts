/*
 * Keeps the radius, colour and antialiasing of a disc and has its picture drawn from them. Each
 * property setter goes through `setRadius`, which stores the three values together and asks the
 * base class to refresh. Before loading that refresh does nothing, so properties set earlier take
 * effect in the first picture.
 */
import { component, type SpriteFrame } from "engine";
import { TextureGenerator } from "client/Scripts/Utils/TextureGenerator";
import { GeneratedSprite } from "./GeneratedSprite";

/** A disc; on a node larger than that a rectangle with round corners: `<SpriteCircle radius={20} />`. */
@component("SpriteCircle")
export class SpriteCircle extends GeneratedSprite {
  static override readonly copied = ["radius", "circleColor", "antialias"];

  protected readonly kind = "sliced";
  private _radius = 100;
  private _circleColor = 0xffffff;
  private _antialias = true;

  get radius(): number {
    return this._radius;
  }
  set radius(value: number) {
    this.setRadius(value, this._circleColor, this._antialias, true);
  }

  get circleColor(): number {
    return this._circleColor;
  }
  set circleColor(value: number) {
    this.setRadius(this._radius, value, this._antialias, true);
  }

  get antialias(): boolean {
    return this._antialias;
  }
  set antialias(value: boolean) {
    this.setRadius(this._radius, this._circleColor, value, true);
  }

  setRadius(radius: number, color: number, antialias: boolean, force = false): void {
    const same = radius === this._radius && color === this._circleColor && antialias === this._antialias;
    // A direct call with unchanged values costs no redraw. The property setters pass `force`, so
    // assigning even the same value draws again.
    if (same && !force) return;
    this._radius = radius;
    this._circleColor = color;
    this._antialias = antialias;
    this.refresh();
  }

  protected draw(): SpriteFrame | null {
    return TextureGenerator.createCircle(this._radius, this._circleColor, this._antialias);
  }
}
