/*
 * Makes the party's pictures: the shared poster set and the parts of the task rows.
 */
import * as kit from "tools/art/kit";

const { icon } = kit;

/**
 * The icon names become mark_0 to mark_4 by position, and the page asks for them by row, so bat
 * marks the second task.
 */
export default {
  ...kit.poster({
    title: "万圣捣蛋派对",
    slogan: "完成任务 糖果装满口袋",
    sky: ["#14123a", "#3f9a72"],
    ground: "#251c4a",
    color: "purple",
    horizon: "spires",
    air: "stars",
    light: "moon",
    hero: "ghost",
    ornaments: ["jack-o-lantern", "candy"],
  }),
  "Texture/row": kit.nightPlate("#45307f", kit.tones.purple.body),
  "Texture/tag": kit.pill("orange", 132, 46),
  "Texture/star": icon("star", 76),
  ...Object.fromEntries(
    ["jack-o-lantern", "bat", "skull", "candle", "spider-web"].map((name, row) => [
      `Texture/mark_${row}`,
      icon(name, 92),
    ]),
  ),
} satisfies kit.Art;
