import type { Rect } from "../core/geometry";
import { component } from "../core/registry";
import { Sprite } from "./sprite";

/**
 * Shows a picture that carries its opacity beside its colours, as grey, so that videos can be transparent. Both parts are
 * given from 0 to 1, counted from the upper left.
 */
@component("SplitSprite")
export class SplitSprite extends Sprite {
  static override readonly copied = [...Sprite.copied, "colorPart", "opacityPart"];

  colorPart: Rect = { x: 0, y: 0, width: 0.5, height: 1 };
  opacityPart: Rect = { x: 0.5, y: 0, width: 0.5, height: 1 };
}
