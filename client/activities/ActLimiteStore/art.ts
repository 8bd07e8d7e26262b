/*
 * Draws the pictures of this bundle: a poster set with a city and stars, the wheel, the button for
 * choosing, the coin and the golden edge. The wheel's radii must suit the ring of cells that the
 * page's prefab lays over it.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, shaded } from "tools/art/kit/shapes";

const { at, icon, ink, picture, stack, words } = kit;

/**
 * Sets 32 bulbs 11.25 degrees apart on a circle of radius 275. The even count keeps white and
 * yellow alternating where the ring closes.
 */
const bulbs = Array.from({ length: 32 }, (_, n) =>
  circle(
    290 + 275 * Math.sin((n * Math.PI) / 16),
    290 + 275 * Math.cos((n * Math.PI) / 16),
    6,
    n % 2 ? "#fff" : "#ffe45c",
  ),
);
/**
 * Later shapes cover earlier ones, so the discs run from large to small. The orange disc shows
 * between 264 and 286, and the bulbs, which reach from 269 to 281, fit into that band.
 */
const wheel =
  circle(290, 290, 290, ink) +
  circle(290, 290, 286, "#e97c14") +
  shaded(["#7c57c9", "#45308f"], (fill) => circle(290, 290, 264, fill)) +
  bulbs.join("") +
  glowing("#fff6c8", 0.9, (fill) => circle(290, 290, 200, fill)) +
  circle(290, 290, 124, "#fff3d9", `stroke="#ffd15c" stroke-width="8"`);

/**
 * The golden edge is cut 32 in from each side. Its rounded corners end at 5 + 24 = 29, so they
 * keep their shape while the 16 in the middle stretch.
 */
export default {
  ...kit.poster({
    title: "限定返场",
    slogan: "绝版头像框 限时回归",
    sky: ["#2a1658", "#c562c9"],
    ground: "#3d2178",
    color: "purple",
    horizon: "city",
    air: "stars",
    hero: "carousel-horse",
    ornaments: ["crown", "admission-tickets"],
  }),
  "Texture/wheel": picture(580, 580, wheel),
  "Texture/choose": stack(
    kit.room(220, 220),
    at(0, -26, kit.signButton("plus", "orange", 104)),
    at(0, 56, words("选择奖励", 34)),
  ),
  "Texture/icon_returnCoin2": stack(
    kit.room(160, 160),
    kit.disc("purple", 132),
    at(0, -5, icon("crown", 82)),
  ),
  "Texture/special": picture(
    80,
    80,
    box(5, 5, 70, 70, 24, "none", `stroke="#ffb300" stroke-width="9"`),
    [32, 32, 32, 32],
  ),
} satisfies kit.Art;
