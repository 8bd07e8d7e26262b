/*
 * Gives the poster generator the carnival's wording, colours, horizon, air and figures.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "夏日狂欢",
  slogan: "做任务升等级 30级好礼拿不停",
  sky: ["#27b0f5", "#dcf8ff"],
  ground: "#1690c4",
  color: "blue",
  horizon: "waves",
  air: "bubbles",
  hero: "beach-with-umbrella",
  ornaments: ["watermelon", "tropical-drink"],
});
