/*
 * Draws the pictures of the bounty page and exports them under their texture paths.
 */
import * as kit from "tools/art/kit";
import { box } from "tools/art/kit/shapes";

/**
 * The frame's stroke, 5 wide, is centred on the box edge and reaches 2.5 outwards. The margin of 4
 * therefore leaves 1.5 clear on every side of the 136 × 66 picture.
 */
function stamp(text: string, color: string): kit.Picture {
  const edge = kit.picture(
    136,
    66,
    box(4, 4, 128, 58, 12, "#fff", `fill-opacity="0.8" stroke="${color}" stroke-width="5"`),
  );
  return kit.stack(edge, kit.words(text, 34, color, 0));
}

export default {
  "Texture/Bounty/finished": stamp("已完成", kit.tones.green.shade),
  "Texture/Bounty/unfinished": stamp("未完成", kit.tones.red.shade),
  "Texture/Bounty/clock": kit.button("dark"),
  "Texture/Bounty/coins": kit.heap(kit.coin, 6),
  "Texture/Bounty/diamonds": kit.heap(kit.diamond, 5),
  "Texture/Bounty/swap_video": kit.icon("clapper-board", 52),
  "Texture/Bounty/swap": kit.glyph("refresh", 52),
  "Texture/Bounty/panel_coin": kit.panel("yellow"),
  "Texture/Bounty/panel_diamond": kit.panel("blue"),
} satisfies kit.Art;
