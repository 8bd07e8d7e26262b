/*
 * Supplies the sign-in poster set, built around a calendar with gift and tulip ornaments.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "签到礼包",
  slogan: "连签七天 天天有好礼",
  sky: ["#8f8bff", "#ffe9c9"],
  ground: "#6660d8",
  color: "orange",
  horizon: "hills",
  air: "confetti",
  hero: "spiral-calendar",
  ornaments: ["wrapped-gift", "tulip"],
});
