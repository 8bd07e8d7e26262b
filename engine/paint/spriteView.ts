/*
 * Shows a sprite as one picture, with a second one for the band of light when that falls on it.
 * Each update picks the front or the other side, shapes the picture, then colours and fades its
 * corners, and finally lets the light work on the result. The order matters, because colours and
 * opacities are computed from the corners that the shaping left behind.
 */
import type { View } from "./registry";
import { Sprite } from "../draw/sprite";
import { Light } from "./light";
import { Picture } from "./picture";
import { paints } from "./registry";
import { gradient, round, showsFace, tapered, turned } from "./spriteEffects";
import { boxOf, meshOf } from "./spriteMesh";

const none: readonly Picture[] = [];

class SpriteView implements View {
  pictures = none;
  private readonly picture = new Picture();
  private readonly light = new Light();
  private readonly alone = [this.picture];
  private readonly lit = [this.picture, this.light];

  constructor(private readonly sprite: Sprite) {}

  update(): void {
    const { sprite, picture } = this;
    const { node, turn, topColor, bottomColor, topOpacity, bottomOpacity } = sprite;
    const frame = (showsFace(turn) && sprite.face) || sprite.frame;
    this.pictures = none;
    if (!frame?.texture.image) {
      if (frame || sprite.missing) this.pictures = [placeholder(sprite)];
      return;
    }
    picture.show(frame);
    picture.tint = node.color;
    // The picture is reused, and the fade below multiplies what it finds here: old values would
    // darken it further on each update.
    picture.alphas = null;
    // A turn wins over a taper, and both win over the sprite's kind. Full turns count as flat.
    if (turn % 360) picture.take(turned(picture.uvs, boxOf(sprite, frame), turn));
    else if (sprite.taper) picture.take(tapered(picture.uvs, boxOf(sprite, frame), sprite.taper));
    else if (sprite.kind === "simple") picture.fill(boxOf(sprite, frame));
    else if (sprite.kind === "round") {
      const disc = round(picture.uvs, boxOf(sprite, frame));
      picture.take(disc).alphas = disc.alphas;
    } else picture.take(meshOf(sprite, frame, picture.uvs));
    const plain = topColor === 0xffffff && bottomColor === 0xffffff;
    picture.colors = plain ? null : gradient(picture.positions, node.box, topColor, bottomColor);
    if (topOpacity < 255 || bottomOpacity < 255) {
      // An opacity is blended like the lowest byte of a colour.
      const fade = gradient(picture.positions, node.box, topOpacity, bottomOpacity);
      // Multiplied so that a round picture keeps its soft edge. Halfway between 255 and 0 the
      // blend gives 128, so a corner there gets about 0.5.
      picture.alphas = fade.map((opacity, at) => (opacity / 255) * (picture.alphas?.[at] ?? 1));
    }
    this.pictures = this.light.shineOn(picture, node.box, sprite) ? this.lit : this.alone;
  }
}

/** A plain stand-in for a missing picture, so that the screen can still be used. */
function placeholder({ node }: Sprite): Picture {
  // A node without an area still gets a visible square around its anchor.
  const picture = new Picture().fill(
    node.width && node.height ? node.box : { x: -20, y: -20, width: 40, height: 40 },
  );
  picture.tint = 0x9a8f86;
  picture.alpha = 0.5;
  return picture;
}

paints(Sprite, (sprite) => new SpriteView(sprite));
