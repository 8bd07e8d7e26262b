/*
 * Draws the poster, the dice faces and the board textures of the new year special. The four cell
 * textures share one shape and differ only in colour, so a cell can change its state without
 * changing its size.
 */
import * as kit from "tools/art/kit";
import { box, glowing, circle, shaded } from "tools/art/kit/shapes";

const { at, icon, picture, stack, turned, words } = kit;

const cell = (color: kit.Color) => kit.panel(color, 80, 80, 22);
/**
 * The pieces are joined in drawing order: the red ground, then the dashed border, then the glow.
 * The border is inset by 10 on every side, which leaves 358 by 228 of the 378 by 248.
 */
const carpet =
  shaded(["#e4473b", "#b5222c"], (fill) => box(0, 0, 378, 248, 24, fill)) +
  box(10, 10, 358, 228, 16, "none", `stroke="#ffd15c" stroke-width="3" stroke-dasharray="14 8"`) +
  glowing("#ffd15c", 0.7, (fill) => circle(189, 96, 92, fill));

export default {
  ...kit.poster({
    title: "新春特别企划",
    slogan: "掷骰子 拆福盒 步步有礼",
    sky: ["#c0262c", "#ffc566"],
    ground: "#c9462a",
    color: "red",
    horizon: "roofs",
    air: "fireworks",
    hero: stack(
      kit.room(250, 220),
      at(-52, 26, turned(-16, kit.die(5, 124))),
      at(48, -24, turned(14, kit.die(6, 132, kit.tones.red))),
    ),
    ornaments: ["firecracker", "red-envelope"],
  }),
  ...kit.diceFaces(),
  "Texture/field": stack(
    picture(378, 248, carpet),
    at(0, -34, words("福", 104, "#ffd93b", 5)),
    at(-128, -44, icon("red-paper-lantern", 76)),
    at(128, -44, icon("red-paper-lantern", 76)),
  ),
  "Texture/piece": icon("fox", 72),
  "Texture/reward_cell": cell("white"),
  "Texture/reward_cell_active": cell("yellow"),
  "Texture/start_cell": cell("red"),
  "Texture/start_cell_active": cell("orange"),
  "Texture/box": kit.resized(210, kit.chest("red", "yellow", kit.heap(kit.coin, 5))),
} satisfies kit.Art;
