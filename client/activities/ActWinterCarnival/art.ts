/*
 * Supplies the winter carnival's poster set, built around a snowman among snowy pines.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "暖冬狂欢",
  slogan: "天天登录 温暖整个冬天",
  sky: ["#62aef0", "#eef9ff"],
  ground: "#4381c9",
  color: "blue",
  horizon: "pines",
  air: "snow",
  hero: "snowman-without-snow",
  ornaments: ["gloves", "hot-beverage"],
});
