/*
 * Makes the carnival's poster pictures, with a moon, spires and a jack-o'-lantern.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "万圣鬼混夜",
  slogan: "每晚来敲门 糖果装满袋",
  sky: ["#1f1747", "#9a4fa8"],
  ground: "#33215c",
  color: "purple",
  horizon: "spires",
  air: "stars",
  light: "moon",
  hero: "jack-o-lantern",
  ornaments: ["ghost", "candy"],
});
