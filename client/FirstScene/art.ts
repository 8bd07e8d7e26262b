import * as kit from "tools/art/kit";

/** All that is there before any other bundle has arrived. */
export default {
  "Texture/background": kit.sky(),
  "Texture/logo": kit.words("闪电狐", 150, "#ffd23e", 20),
  "Texture/popup": kit.framed("orange"),
  "Texture/ribbon": kit.ribbon(),
  "Texture/mask": kit.curtain(),
  "Texture/button_orange": kit.button("orange"),
  "Texture/button_grey": kit.button("grey"),
  "Texture/pill": kit.pill("blue", 80, 52),
  "Texture/bar": kit.barGroove(80, 44),
  "Texture/bar_fill": kit.barFill("orange", 600, 32),
  "Texture/spark": kit.icon("high-voltage", 72),
  "Texture/fox": kit.icon("fox", 280),
} satisfies kit.Art;
