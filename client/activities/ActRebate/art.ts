/*
 * Supplies the activity's pictures: a poster set made by the kit, and four gift icons, each a
 * chest in its own colours. The icons follow the spread, so they would win over a poster picture
 * with the same key.
 */
import * as kit from "tools/art/kit";

export default {
  ...kit.poster({
    title: "充值大回馈",
    slogan: "钻石加量送 累充领礼包",
    sky: ["#ff9d2e", "#fff3c4"],
    ground: "#d9622b",
    color: "orange",
    horizon: "hills",
    air: "confetti",
    hero: kit.chest("red", "yellow", kit.heap(kit.diamond, 5)),
    ornaments: ["gem-stone", "wrapped-gift"],
  }),
  "Texture/icon_gift1": kit.chest("green"),
  "Texture/icon_gift2": kit.chest("blue"),
  "Texture/icon_gift3": kit.chest("purple"),
  "Texture/icon_gift4": kit.chest("red", "yellow", kit.icon("crown", 120)),
} satisfies kit.Art;
