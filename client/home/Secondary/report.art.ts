/*
 * Draws the report page's add, next and video signs.
 */
import * as kit from "tools/art/kit";

const FAINT = "#846751";

export default {
  "Texture/Report/add": kit.stack(kit.well("white", 148, 148), kit.glyph("plus", 64, FAINT, 0)),
  "Texture/Report/next": kit.glyph("next", 32, FAINT, 0),
  "Texture/Report/video": kit.signButton("play", "dark", 60),
} satisfies kit.Art;
