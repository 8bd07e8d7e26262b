/*
 * Supplies the winter rebate's poster set, a gem under a night-blue and green sky.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "极光好礼",
  slogan: "充值加赠 霜雪与你同心",
  sky: ["#1b2566", "#55d6c2"],
  ground: "#24407f",
  color: "purple",
  horizon: "hills",
  air: "snow",
  hero: "gem-stone",
  ornaments: ["snowflake", "penguin"],
});
