/*
 * Makes the rebate's poster pictures, with pines, stars and a crystal ball.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "魔法宝库",
  slogan: "充值加赠 解开暗夜封印",
  sky: ["#0f2b33", "#4fae7c"],
  ground: "#173d42",
  color: "green",
  horizon: "pines",
  air: "stars",
  hero: "crystal-ball",
  ornaments: ["bat", "magic-wand"],
});
