/*
 * Draws the two chat bubbles, which differ only in colour, and the pills for three ranks.
 */
import * as kit from "tools/art/kit";

const plate = (color: kit.Color) => kit.panel(color, 60, 60, 22);

export default {
  "Texture/Chat/left": plate("white"),
  "Texture/Chat/right": plate("green"),
  "Texture/Chat/rank_0": kit.pill("orange", 70, 32),
  "Texture/Chat/rank_1": kit.pill("blue", 70, 32),
  "Texture/Chat/rank_2": kit.pill("grey", 70, 32),
} satisfies kit.Art;
