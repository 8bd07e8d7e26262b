/*
 * Describes the carnival's poster, with the kit supplying the drawing.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "甜蜜七夕",
  slogan: "每日登录 领取甜蜜好礼",
  sky: ["#ff7fae", "#ffe6d6"],
  ground: "#e2598b",
  color: "pink",
  horizon: "clouds",
  air: "petals",
  hero: "love-letter",
  ornaments: ["dove", "rose"],
});
