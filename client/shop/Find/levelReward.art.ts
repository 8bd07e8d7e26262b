/*
 * Draws the trophy and the two claim buttons, equal in size so that one can replace the other.
 */
import * as kit from "tools/art/kit";

export default {
  "Texture/LevelReward/trophy": kit.icon("trophy", 200),
  "Texture/LevelReward/claim": kit.stack(kit.button("orange", 140, 68), kit.at(0, -3, kit.words("领取", 30))),
  "Texture/LevelReward/claimed": kit.stack(
    kit.button("grey", 140, 68),
    kit.at(0, -3, kit.words("已领取", 28)),
  ),
} satisfies kit.Art;
