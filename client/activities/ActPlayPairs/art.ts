/*
 * Paints the poster and the activity's own pictures: the points star, the draw machine's screen
 * and bulb, and the remind button.
 */
import * as kit from "tools/art/kit";

const { at, stack, words } = kit;

/**
 * Bakes the words into the button, because the invite list takes the remind button as a single
 * texture.
 */
const action = (text: string, color: kit.Color) =>
  stack(kit.button(color, 148, 64), at(0, -2, words(text, 29)));

export default {
  ...kit.poster({
    title: "成双大作战",
    slogan: "做任务攒积分 情侣多得20%",
    sky: ["#35c8d8", "#e6ffe9"],
    ground: "#188f9c",
    color: "orange",
    horizon: "hills",
    air: "confetti",
    hero: "video-game",
    ornaments: ["cat-face", "fox"],
  }),
  "Texture/icon_integral": kit.icon("star", 160),
  "Texture/screen": kit.panel("blue"),
  "Texture/bulb": kit.disc("yellow", 26),
  "Texture/btn_remind": action("提醒他", "blue"),
} satisfies kit.Art;
