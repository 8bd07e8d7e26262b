/*
 * Supplies the summer poster set, and the dark plate that the page stretches over a drawn prize.
 */
import * as kit from "tools/art/kit";

export default {
  ...kit.poster({
    title: "清凉充值季",
    slogan: "充值抽好礼 钻石加量送",
    sky: ["#19c2b0", "#fff6c2"],
    ground: "#0f9488",
    color: "green",
    horizon: "waves",
    air: "bubbles",
    hero: "shaved-ice",
    ornaments: ["palm-tree", "spiral-shell"],
  }),
  "Texture/drawn": kit.shadePlate(0.6, 60, 60, 22),
} satisfies kit.Art;
