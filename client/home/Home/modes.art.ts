/*
 * Draws the pictures for the game's modes as SVG and files them under texture keys. Card pictures
 * start as figures gathered around a common centre by `team` or `game`; `card` then lays them over
 * a plate with beams, a glow and a hill. Tickets are drawn from plain shapes, and coin heaps are
 * stacked from places. The exported table is checked against `kit.Art`, so a value of the wrong
 * kind fails at compile time.
 */
import { catHead } from "client/games/Zoz/cat.skeletons";
import * as kit from "tools/art/kit";
import { box, circle, path } from "tools/art/kit/shapes";

const { at, ink, tones, turned } = kit;

/** The ground of a card for one way to play. Its figures stand `y` below its upper edge, on the left unless told. */
function card(
  color: kit.Color,
  height: number,
  y: number,
  figures: kit.Picture,
  x = figures.width / 2 + 24,
): kit.Picture {
  const { light, shade } = tones[color];
  // `T` mirrors the last control point, so the hill rises first and then dips. At height 300 it
  // runs from 180 through 174 at x 360 to 150 at the right edge.
  const hill = `M0 ${height * 0.6}Q180 ${height * 0.45} 360 ${height * 0.58}T702 ${height * 0.5}V${height}H0Z`;
  // SVG paints in order: the hill covers the foot of the glow, and the glow covers the beams.
  const scene =
    kit.beams(x, y, 700, 0.12) +
    circle(x, y, figures.height * 0.62, light, `fill-opacity="0.55"`) +
    path(hill, shade, `fill-opacity="0.55"`);
  // `x` and `y` count from the upper left corner, but `at` counts from the middle, hence 351, half
  // of 702. Figures 210 wide get x = 105 + 24 = 129, so they shift by -222 and keep 24 free on
  // their left.
  return kit.stack(kit.modePlate(color, 702, height, scene), at(x - 351, y - height / 2, figures));
}

const face = (name: string, size: number, angle = 0) => turned(angle, kit.icon(name, size));
const team = (...faces: kit.Picture[]) => kit.stack(kit.room(210, 150), ...faces);
const game = (...things: kit.Picture[]) => kit.stack(kit.room(260, 220), ...things);

/** A ticket for a table: its name stands in the coloured part, its price below. */
function ticket(color: kit.Color): kit.Picture {
  // The ink box shows as an outline of 5, so inner corners have radius 31 - 5 = 26. The light
  // cream ends at 126 and the shaded one at 135, which leaves a rim of 9 at the foot.
  const { light, body } = tones[color];
  const [width, height, head] = [120, 140, 58];
  const band = `M5 ${head}V31a26 26 0 0 1 26 -26H${width - 31}a26 26 0 0 1 26 26V${head}Z`;
  const svg =
    box(0, 0, width, height, 31, ink) +
    box(5, 5, width - 10, height - 10, 26, tones.cream.shade) +
    box(5, 5, width - 10, height - 19, 26, tones.cream.light) +
    path(band, body) +
    box(30, 10, width - 60, 7, 3.5, light) +
    box(5, head, width - 10, 4, 0, ink);
  // These margins follow the drawing: 34 clears the corner radius of 31, and 58 + 6 = 64 clears
  // the ink line that ends at 62. Change them together with the shapes.
  return kit.picture(width, height, svg, [34, head + 6, 34, 40]);
}

/** A heap of coins, one for each place. */
function heap(...places: [x: number, y: number, size: number][]): kit.Picture {
  // Later places cover earlier ones, so list the nearest coin last.
  return kit.stack(kit.room(72, 60), ...places.map(([x, y, size]) => at(x, y, kit.coin(size))));
}

/**
 * Shared by the mode card and the lobby card, so a change here shows in both.
 */
const rodUro = game(at(-30, -8, face("bomb", 172, -10)), at(66, 40, face("scissors", 122, 14)));
const diziVive = game(at(42, -26, face("castle", 164)), at(-42, 34, face("game-die", 124, -12)));

/**
 * The lobby cards pass x = 351, which puts their figures in the middle. Both heights keep the
 * figures 8 above centre: 142 - 150 and 122 - 130.
 */
export default {
  "Texture/Mode/single": card(
    "purple",
    326,
    86,
    team(
      at(-50, 16, face("rabbit-face", 84, -8)),
      at(50, 16, face("bear", 84, 8)),
      at(0, -8, face("fox", 112)),
    ),
  ),
  "Texture/Mode/pairs": card(
    "blue",
    326,
    86,
    team(at(-38, -4, face("cat-face", 106, -8)), at(40, 10, face("panda", 106, 8))),
  ),
  "Texture/Mode/threes": card(
    "pink",
    326,
    86,
    team(
      at(-52, -10, face("tiger-face", 86)),
      at(52, -10, face("koala", 86)),
      at(0, 20, face("penguin", 96)),
    ),
  ),
  "Texture/Mode/stake_1": ticket("green"),
  "Texture/Mode/stake_2": ticket("blue"),
  "Texture/Mode/stake_3": ticket("purple"),
  "Texture/Mode/stake_4": ticket("red"),
  "Texture/Mode/coins_1": heap([0, 0, 52]),
  "Texture/Mode/coins_2": heap([-12, -4, 46], [12, 6, 46]),
  "Texture/Mode/coins_3": heap([0, -10, 42], [-16, 8, 42], [16, 8, 42]),
  "Texture/Mode/coins_4": heap([-10, -12, 38], [14, -12, 38], [-18, 10, 38], [4, 12, 38], [20, 8, 34]),

  "Texture/Mode/rod_uro": card("purple", 300, 142, rodUro),
  "Texture/Mode/dizi_vive": card("green", 300, 142, diziVive),
  "Texture/Mode/lobby_rod_uro": card("purple", 260, 122, rodUro, 351),
  "Texture/Mode/lobby_dizi_vive": card("green", 260, 122, diziVive, 351),
  "Texture/Mode/angry": card(
    "orange",
    300,
    142,
    game(at(-8, 4, catHead("glare", "hiss", 210)), at(92, -64, face("anger-symbol", 70, 12))),
  ),
  "Texture/Mode/nobody": kit.stack(
    kit.room(300, 170),
    at(-72, 18, face("panda", 118, -8)),
    at(72, 18, face("cat-face", 118, 8)),
    at(0, -8, face("fox", 140)),
  ),
  "Texture/Mode/refresh": kit.glyph("refresh", 56),
} satisfies kit.Art;
