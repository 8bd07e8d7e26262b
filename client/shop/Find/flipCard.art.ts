/*
 * Draws a card's face and its two backs, the video one stacked from the bottom up: card, disc,
 * icon.
 */
import * as kit from "tools/art/kit";

export default {
  "Texture/FlipCard/face": kit.cardFace("yellow", kit.glow(150)),
  "Texture/FlipCard/back": kit.cardBack("purple"),
  "Texture/FlipCard/back_video": kit.stack(
    kit.cardBack("blue"),
    kit.disc("white", 108),
    kit.icon("clapper-board", 70),
  ),
} satisfies kit.Art;
