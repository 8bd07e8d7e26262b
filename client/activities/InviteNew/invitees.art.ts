/*
 * Draws the buttons for acting on an invited player, and the picture for an empty list.
 */
import * as kit from "tools/art/kit";

/**
 * Size and lettering are fixed, so the buttons can take each other's place.
 */
const action = (color: kit.Color, text: string) =>
  kit.stack(kit.button(color, 152, 68), kit.at(0, -2, kit.words(text, 29)));

export default {
  "Texture/Img/remind": action("blue", "提醒"),
  "Texture/Img/reminded": action("grey", "已提醒"),
  "Texture/Img/add_friend": action("green", "加好友"),
  "Texture/Img/send_gift": action("orange", "送礼物"),
  "Texture/Img/nobody": kit.icon("love-letter", 140),
} satisfies kit.Art;
