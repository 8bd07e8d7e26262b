/*
 * Draws the repeat button's face and the halo behind it.
 */
import * as kit from "tools/art/kit";

export default {
  "Texture/again": kit.stack(kit.disc("pink", 108), kit.at(0, -3, kit.words("连送", 34))),
  "Texture/halo": kit.shadePlate(0.5, 140, 140),
} satisfies kit.Art;
