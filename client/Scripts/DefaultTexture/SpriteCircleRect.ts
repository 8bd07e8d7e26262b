import { component, type SpriteFrame } from "engine";
import { TextureGenerator } from "client/Scripts/Utils/TextureGenerator";
import { GeneratedSprite } from "./GeneratedSprite";

/** A rectangle with round corners, as large as its node is when it is drawn. */
@component("SpriteCircleRect")
export class SpriteCircleRect extends GeneratedSprite {
  static override readonly copied = ["radius", "circleColor"];

  protected readonly kind = "simple";
  private _radius = 100;
  private _circleColor = 0xffffff;

  get radius(): number {
    return this._radius;
  }
  set radius(value: number) {
    this.setRadius(value, this._circleColor, true);
  }

  get circleColor(): number {
    return this._circleColor;
  }
  set circleColor(value: number) {
    this.setRadius(this._radius, value, true);
  }

  /** `force` draws again for a node of another size. */
  setRadius(radius: number, color: number, force = false): void {
    if (radius === this._radius && color === this._circleColor && !force) return;
    this._radius = radius;
    this._circleColor = color;
    this.refresh();
  }

  protected draw(): SpriteFrame | null {
    return TextureGenerator.createCircleRect(this._radius, this._circleColor, this.node.size);
  }
}
