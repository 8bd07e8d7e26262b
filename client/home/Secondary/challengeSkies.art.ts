/*
 * Draws the tall backgrounds of the challenge pages: one sky with stars and a glow, in three sets
 * of colours.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, path, shaded, starPath } from "tools/art/kit/shapes";

const [WIDTH, HEIGHT] = [750, 1624];

/** A starry sky over the edge of a world. */
function space(air: string[], ground: string): kit.Picture {
  const stars = Array.from({ length: 70 }, (_, i) => {
    // Computed from the index and not random, so each build draws the same sky. Star 1 lies at x =
    // 37 + 211 = 248, y = 157, with size 3 + 7 = 10.
    const [x, y, size] = [(i * i * 37 + i * 211) % WIDTH, (i * 157) % 1250, 3 + ((i * 7) % 9)];
    return path(starPath(x, y, size, size * 0.3, 4), "#fff8d8", `fill-opacity="${0.35 + (i % 4) * 0.18}"`);
  });
  // Later shapes cover earlier ones. The ground comes last and hides stars below its edge, which
  // rises to 1210 in the middle while stars reach down to 1249.
  const svg =
    shaded(air, (fill) => box(0, 0, WIDTH, HEIGHT, 0, fill)) +
    glowing("#fff2c4", 0.45, (fill) => circle(500, 430, 380, fill)) +
    stars.join("") +
    path(`M0 1290Q375 1130 750 1290V${HEIGHT}H0Z`, ground);
  return kit.picture(WIDTH, HEIGHT, svg);
}

export default {
  "Texture/Challenge/BG/bg": space(["#2a2466", "#5b43a8", "#b483d6"], "#3a2f7d"),
  "Texture/Challenge/BG/bg3v3": space(["#14305f", "#2465a8", "#6fc0e0"], "#1b4680"),
  "Texture/Challenge/BG/bgclan3v3": space(["#4a1a45", "#a13a54", "#f59a6b"], "#63234a"),
} satisfies kit.Art;
