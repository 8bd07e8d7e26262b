/*
 * Describes the poster of the national carnival, with a party popper above a city.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "国庆狂欢",
  slogan: "假期天天有好礼",
  sky: ["#f0483a", "#ffd98a"],
  ground: "#a92b2b",
  color: "orange",
  horizon: "city",
  air: "confetti",
  hero: "party-popper",
  ornaments: ["balloon", "confetti-ball"],
});
