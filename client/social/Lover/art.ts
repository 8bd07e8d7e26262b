/*
 * Draws the pictures of the nest's pages as SVG shapes and exports them by texture name. Small
 * helpers make hearts, strewn patterns, garden banners and the plates of the two choices, and the
 * exported table joins them with icons, buttons and panels from the kit. A single outline,
 * `HEART`, serves the coloured hearts, the patterns and the place for a ring.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, path, shaded } from "tools/art/kit/shapes";

/**
 * Spans 4 to 60 across and 6 to 56 down, so a stroke of width 4, which adds 2 on each side, still
 * fits a picture of 64 by 62.
 */
const HEART =
  "M32 56C10 41 4 31 4 21C4 12 11 6 18 6C24 6 29 9 32 15C35 9 40 6 46 6C53 6 60 12 60 21C60 31 54 41 32 56Z";

function heart(color: kit.Color, size = 64): kit.Picture {
  const { light, body } = kit.tones[color];
  const shape = shaded([light, body], (fill) =>
    path(HEART, fill, `stroke="${kit.ink}" stroke-width="4" stroke-linejoin="round"`),
  );
  // Joined after the shape, since SVG paints later elements over earlier ones.
  const gleam = path("M13 21Q14 14 20 14", "none", `stroke="#fff" stroke-width="4" stroke-linecap="round"`);
  return kit.resized(size, kit.picture(64, 62, shape + gleam));
}

/** Pale hearts, strewn evenly but not in rows. */
function strewn(count: number, height: number): string {
  // Index and height alone decide the places, so the picture comes out the same on each run.
  // Across, steps of 277 wrap at 670: the first four hearts stand at 20, 297, 574 and 181. Down,
  // they start between 20 and `height - 60`, so `height` must be above 80.
  return Array.from({ length: count }, (_, index) => {
    const [x, y] = [20 + ((index * 277) % 670), 20 + ((index * 0.618 * height) % (height - 80))];
    // Turns by -25 to 24 degrees, and cycles through the four scales 0.35, 0.51, 0.67 and 0.83.
    const move = `translate(${x} ${y}) rotate(${((index * 37) % 50) - 25}) scale(${0.35 + (index % 4) * 0.16})`;
    return path(HEART, "#fff", `fill-opacity="0.38" transform="${move}"`);
  }).join("");
}

/** A garden under its own sky; the avatars stand in the light in its middle. */
function banner(
  air: string[],
  hills: [far: string, near: string],
  home: string,
  flower: string,
): kit.Picture {
  // The order is that of depth: sky, light, hearts, far hill, near hill. The hearts get 400 of the
  // 520 in height, so they start above 340, and the hills cover what hangs down into them.
  const land =
    shaded(air, (fill) => box(0, 0, 750, 520, 0, fill)) +
    glowing("#ffffff", 0.75, (fill) => circle(375, 280, 235, fill)) +
    strewn(13, 400) +
    path("M0 420C160 360 300 440 470 410C600 388 680 372 750 390V520H0Z", hills[0]) +
    path("M0 462C200 420 420 486 750 440V520H0Z", hills[1]);
  return kit.stack(
    kit.picture(750, 520, land),
    kit.at(296, 164, kit.icon(home, 124)),
    kit.at(-318, 178, kit.icon(flower, 72)),
    kit.at(-256, 196, kit.icon(flower, 52)),
    kit.at(200, 204, kit.icon(flower, 44)),
  );
}

/**
 * The figures lie over the plate in the order given, which is why the couple's heart comes last.
 */
function choice(color: kit.Color, ...figures: kit.Picture[]): kit.Picture {
  return kit.stack(kit.modePlate(color, 650, 240, kit.beams(500, 120, 520, 0.16)), ...figures);
}

/**
 * Gives keys such as `Texture/love_pink`. The red heart has no texture of its own here; it is
 * drawn as part of the couple's plate.
 */
const hearts = Object.fromEntries(
  (["pink", "blue", "green", "yellow", "purple"] as const).map((color) => [
    `Texture/love_${color}`,
    heart(color),
  ]),
);

/**
 * `satisfies` checks the entries against `kit.Art` but lets the table keep its own exact type.
 */
export default {
  ...hearts,
  "Texture/banner_female": banner(
    ["#ffc9a8", "#ffe3cf", "#fff4e0"],
    ["#cfe8a8", "#a9d987"],
    "house-with-garden",
    "sunflower",
  ),
  "Texture/banner_male": banner(
    ["#7fb8f5", "#b9e0fb", "#eaf7ff"],
    ["#a9dcc0", "#7fc9a0"],
    "tent",
    "evergreen-tree",
  ),
  "Texture/banner_couple": banner(
    ["#c9a3f5", "#ffb3cf", "#ffe6e6"],
    ["#f7b6d2", "#ee94bb"],
    "house-with-garden",
    "tulip",
  ),
  "Texture/background": kit.picture(
    750,
    1624,
    shaded(["#cfb0f7", "#ffbcd5", "#ffe9e4"], (fill) => box(0, 0, 750, 1624, 0, fill)) + strewn(34, 1624),
  ),
  "Texture/single": choice(
    "blue",
    kit.at(176, 0, kit.icon("fox", 156)),
    kit.at(262, -58, kit.icon("sparkles", 60)),
  ),
  "Texture/couple": choice(
    "pink",
    kit.at(104, 20, kit.turned(8, kit.icon("fox", 128))),
    kit.at(228, 14, kit.turned(-8, kit.icon("rabbit-face", 128))),
    kit.at(166, -66, heart("red", 58)),
  ),
  "Texture/ring_place": kit.resized(
    184,
    kit.picture(64, 62, path(HEART, "#fff", `fill-opacity="0.7" stroke="#fff" stroke-width="2"`)),
  ),
  /** White, to take the colour of a ring's box or a button's state. */
  "Texture/box": kit.panel("white", 100, 100, 28),
  "Texture/plate": kit.button("white"),
  "Texture/chosen": kit.picture(
    100,
    100,
    box(5, 5, 90, 90, 32, "none", `stroke="${kit.tones.purple.shade}" stroke-width="9"`),
    [42, 42, 42, 42],
  ),
  "Texture/tick": kit.signButton("check", "purple", 48),
  "Texture/button": kit.button("pink"),
  "Texture/card": kit.row("pink"),
  "Texture/ribbon": kit.ribbon("pink"),
  "Texture/settings": kit.icon("gear", 60),
  "Texture/history": kit.icon("scroll", 40),
  "Texture/letter": kit.icon("love-letter", 200),
  "Texture/broken": kit.icon("broken-heart", 110),
  "Texture/no_ring": kit.faded(0.6, kit.icon("ring", 130)),
  "Texture/nobody": kit.faded(0.7, kit.icon("love-letter", 130)),
} satisfies kit.Art;
