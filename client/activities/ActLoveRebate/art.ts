/*
 * Describes the rebate's poster, a night scene with a moon, drawn by the kit.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "七夕献礼",
  slogan: "充值加赠 许下永恒誓言",
  sky: ["#4a36a8", "#f7a8d8"],
  ground: "#6a42b5",
  color: "pink",
  horizon: "clouds",
  air: "stars",
  light: "moon",
  hero: "ring",
  ornaments: ["bouquet", "heart-with-ribbon"],
});
