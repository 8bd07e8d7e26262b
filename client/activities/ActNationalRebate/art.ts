/*
 * Describes the poster of the national rebate, with a rabbit under an autumn moon.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "金秋豪礼",
  slogan: "充值加赠 月兔送礼来",
  sky: ["#f08a2c", "#fff0b8"],
  ground: "#b8561c",
  color: "red",
  horizon: "hills",
  air: "petals",
  light: "moon",
  hero: "rabbit",
  ornaments: ["maple-leaf", "moon-cake"],
});
