/*
 * Draws the pictures that Toast and Transition name as frames; the card names here must match the
 * CARDS list there, since frame paths are built from it.
 */
import * as kit from "tools/art/kit";

export default {
  "Texture/toast": kit.shadePlate(0.88, 88, 88, 36),
  "Texture/spinner": kit.icon("fox", 96),
  "Texture/Transition/card_bomb": kit.cardFace("yellow", "bomb"),
  "Texture/Transition/card_wand": kit.cardFace("purple", "magic-wand"),
  "Texture/Transition/card_ball": kit.cardFace("blue", "crystal-ball"),
  "Texture/Transition/card_shield": kit.cardFace("green", "shield"),
  "Texture/Transition/card_gift": kit.cardFace("pink", "wrapped-gift"),
} satisfies kit.Art;
