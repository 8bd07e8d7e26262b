/*
 * Makes the pictures of the chip activity: the shared poster set, the cats, the wheel and its two
 * draw buttons.
 */
import * as kit from "tools/art/kit";
import { circle, outlined, paw } from "tools/art/kit/shapes";

const { ink, picture, stack, tones, words } = kit;

/**
 * Both button states come from here and differ only in colour.
 */
const draw = (color: kit.Color) => stack(kit.disc(color, 190), words("抽奖", 58));

function wheel(): kit.Picture {
  // Twenty bulbs stand 18 degrees apart. Index 0 lies at (330, 641) and index 5 at (641, 330). The
  // even number lets the two colours alternate all the way round.
  const bulbs = Array.from({ length: 20 }, (_, index) => {
    const angle = (index * Math.PI) / 10;
    return circle(
      330 + Math.sin(angle) * 311,
      330 + Math.cos(angle) * 311,
      8,
      index % 2 ? "#fffdf4" : tones.yellow.body,
    );
  });
  // Ordered from large to small, since each circle covers the middle of the one before. The red
  // ring left between 297 and 325 has its centre line at 311, where the bulbs sit.
  const discs =
    circle(330, 330, 330, ink) +
    circle(330, 330, 325, tones.red.shade) +
    circle(330, 330, 297, tones.orange.light);
  return stack(picture(660, 660, discs + bulbs.join("")), kit.rays(590, "#fffdf4"));
}

export default {
  ...kit.poster({
    title: "招财纳福",
    slogan: "集齐九只招财猫 合体抽大奖",
    sky: ["#e8452f", "#ffd98a"],
    ground: "#b82c2a",
    color: "yellow",
    horizon: "clouds",
    air: "confetti",
    hero: kit.luckyCat("white", "red", "福"),
    ornaments: ["money-bag", "red-envelope"],
  }),
  "Texture/lucky_cat": kit.resized(300, kit.luckyCat("yellow", "red", "福")),
  "Texture/some_cat": kit.resized(92, kit.luckyCat("white", "red", "?")),
  "Texture/wheel": wheel(),
  "Texture/highlight": kit.panel("red", 172, 172, 40),
  "Texture/claw": picture(96, 96, outlined(circle(48, 48, 43, "#fff"), 4) + paw(48, 48, 66, tones.pink.body)),
  "Texture/draw_off": draw("grey"),
  "Texture/draw_on": draw("red"),
} satisfies kit.Art;
