/*
 * Paints the poster from the shared kit, with no further pictures of its own.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "新年心愿礼",
  slogan: "充值加赠 拆开圣诞魔法",
  sky: ["#c92f45", "#ffc9a8"],
  ground: "#1c6b52",
  color: "green",
  horizon: "pines",
  air: "snow",
  hero: "wrapped-gift",
  ornaments: ["bell", "christmas-tree"],
});
