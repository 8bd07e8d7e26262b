/*
 * Draws the tabs and signs of the top list. The keys of `marks` become file names, so `Charm`
 * gives `Texture/TopList/Charm`; the gold tab stands apart because it shows a coin.
 */
import * as kit from "tools/art/kit";

const marks = { Charm: "sparkling-heart", MMR: "crown", Battle: "crossed-swords", Team: "shield" };

export default {
  ...Object.fromEntries(
    Object.entries(marks).map(([tab, mark]) => [`Texture/TopList/${tab}`, kit.icon(mark, 60)]),
  ),
  "Texture/TopList/Gold": kit.coin(56),
  "Texture/TopList/chosen": kit.pill("orange", 80, 52),
  "Texture/TopList/arrow": kit.glyph("down", 28),
  "Texture/TopList/nobody": kit.faded(0.7, kit.icon("trophy", 140)),
  "Texture/TopList/reward": kit.icon("wrapped-gift", 64),
} satisfies kit.Art;
