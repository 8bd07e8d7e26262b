/*
 * Describes the activity's pictures as code: a poster made from a shared kit, plus the textures of
 * the calendar's days, the arrows, the coins and the empty winners' page.
 */
import * as kit from "tools/art/kit";
import { box, circle, paw } from "tools/art/kit/shapes";

const { icon, picture } = kit;

/**
 * The box leaves 2 pixels free on each side. The outline of today's tile is 4 wide and centred on
 * the edge, so it just fits.
 */
const tile = (fill: string, more = "") => picture(86, 86, box(2, 2, 82, 82, 20, fill, more));

export default {
  ...kit.poster({
    title: "夏日金币打卡",
    slogan: "每日打卡 抽万枚金币",
    sky: ["#27b4e8", "#fff3b8"],
    ground: "#12a5b4",
    color: "blue",
    horizon: "waves",
    air: "bubbles",
    hero: kit.chest("orange", "yellow", kit.heap(kit.coin, 6)),
    ornaments: ["palm-tree", "beach-with-umbrella"],
  }),
  "Texture/Day/ground": tile("#fff"),
  "Texture/Day/circle": picture(64, 64, circle(32, 32, 31, "#dff3ff")),
  "Texture/Day/today": tile("none", `stroke="#ffa72e" stroke-width="4"`),
  "Texture/Day/veil": tile("#7d93a6", `fill-opacity="0.25"`),
  "Texture/Day/clocked": kit.signButton("check", "green", 40),
  "Texture/Day/missed": kit.signButton("close", "grey", 32),
  "Texture/Day/paw": picture(64, 64, paw(32, 32, 66, "#e2e2e2")),
  "Texture/left": kit.signButton("back", "blue", 64),
  "Texture/right": kit.signButton("next", "blue", 64),
  "Texture/coins": kit.heap(kit.coin, 3),
  "Texture/nobody": icon("desert-island", 150),
} satisfies kit.Art;
