/*
 * Draws the activity's small textures with the art kit: each key is a texture's path and each
 * value its picture, while `satisfies` checks the table without widening its type.
 */
import * as kit from "tools/art/kit";

const { at, picture, stack } = kit;

export default {
  "Texture/seat": stack(kit.disc("white", 132), at(0, -2, kit.glyph("plus", 58, "#ffc2d4"))),
  "Texture/heart": kit.icon("two-hearts", 84),
  "Texture/crown": kit.icon("crown", 76),
  "Texture/step_1": kit.panel("yellow"),
  "Texture/step_2": kit.panel("blue"),
  "Texture/step_3": kit.panel("orange"),
  /** White, to be tinted. */
  "Texture/road": picture(40, 20, `<rect width="40" height="20" rx="10" fill="#fff"/>`, [10, 9, 10, 9]),
  "Texture/veil": kit.shadePlate(0.35, 80, 80, 22),
} satisfies kit.Art;
