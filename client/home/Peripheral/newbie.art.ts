import * as kit from "tools/art/kit";

const { at, icon, stack, turned } = kit;

export default {
  /** Takes the colour of a task's state. */
  "Texture/Newbie/button": kit.button("white"),
  "Texture/Newbie/gift": kit.resized(320, kit.chest("purple", "yellow", kit.heap(kit.coin, 8))),
  "Texture/Share/stage": stack(
    kit.modePlate("purple", 600, 330, kit.beams(150, 165, 700, 0.14)),
    at(250, -116, kit.twinkle(36)),
    at(-8, 112, kit.twinkle(28)),
    at(226, 96, turned(12, icon("love-letter", 84))),
  ),
  /** White, to be coloured when it is reached. */
  "Texture/Share/mark": kit.pill("white", 110, 52),
} satisfies kit.Art;
