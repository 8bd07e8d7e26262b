import type { Rect } from "../core/geometry";
import type { Band } from "../draw/band";
import { Ink, Picture } from "./picture";
import { band } from "./spriteEffects";

/** The band of light, drawn over the picture that it shines on. */
export class Light extends Picture {
  override ink = Ink.shape | Ink.light;

  /** False while the band is off or beside the picture. */
  shineOn(picture: Picture, box: Rect, style: Band): boolean {
    const lit = band(picture, box, style);
    if (!lit) return false;
    this.take(lit).texture = picture.texture;
    this.alphas = lit.alphas;
    this.tint = style.bandColor;
    return true;
  }
}
