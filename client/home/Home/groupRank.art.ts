/*
 * Draws the rank arrows: green for up, red for down.
 */
import * as kit from "tools/art/kit";

export default {
  "Texture/GroupRank/arrow_1": kit.glyph("up", 40, kit.tones.green.body),
  "Texture/GroupRank/arrow_2": kit.glyph("down", 40, kit.tones.red.body),
} satisfies kit.Art;
