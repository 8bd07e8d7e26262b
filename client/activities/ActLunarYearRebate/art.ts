/*
 * Describes the poster of the lunar year rebate, with a red sack holding a heap of six coins as
 * its hero.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "招财进宝",
  slogan: "充值加赠 鎏金贺新岁",
  sky: ["#f59a1f", "#fff0b0"],
  ground: "#7d1a2e",
  color: "yellow",
  horizon: "clouds",
  air: "confetti",
  hero: kit.stack(
    kit.room(200, 210),
    kit.at(0, 15, kit.sack("red", kit.heap(kit.coin, 6), kit.words("福", 56, "#ffe36e"))),
  ),
  ornaments: ["tangerine", "red-paper-lantern"],
});
