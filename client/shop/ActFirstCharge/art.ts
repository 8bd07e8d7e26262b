/*
 * Draws the pack's textures: both headlines share one look and differ only in their words, above a
 * matching red frame.
 */
import { crestedTitle } from "tools/art/crestedTitle";
import * as kit from "tools/art/kit";

const look = {
  color: "red",
  hero: kit.chest("red", "yellow", kit.heap(kit.coin, 6)),
  ornaments: ["rose", "ice"],
} as const;

export default {
  "Texture/offer": crestedTitle({ ...look, title: "首充礼包", slogan: "仅此一次 四重好礼" }),
  "Texture/receipt": crestedTitle({ ...look, title: "恭喜获得", slogan: "首充好礼已到账" }),
  "Texture/frame": kit.framed("red"),
};
