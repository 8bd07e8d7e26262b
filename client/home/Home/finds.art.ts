/*
 * Draws the cards of the Find page, and the picture for an empty Friend page. The function card
 * paints a scene of beams, glow and hill in the tones of one colour and puts the figures over it;
 * group gathers several figures in a common room first. The export gives each card its colour,
 * size, offset and figures, so a change in card shows on all of them.
 */
import * as kit from "tools/art/kit";
import { box, circle, outlined, path } from "tools/art/kit/shapes";

const { at, icon, stack, tones, turned } = kit;

/** An entry's card. Its figures stand in a glow, `at` that offset from the card's middle. */
function card(
  color: kit.Color,
  [width, height]: [number, number],
  [x, y]: [number, number],
  things: kit.Picture,
): kit.Picture {
  const { light, shade } = tones[color];
  // The glow needs its centre counted from the top left corner, but the figures are shifted from
  // the middle. Both come from the same offset and so stay together: a 702 by 238 card with [166,
  // -6] has its glow at (517, 113).
  const [left, top] = [width / 2 + x, height / 2 + y];
  // The hill is given in shares of the card, so it fits every format: it starts at 82% of the
  // height on the left and ends at 74% on the right.
  const hill = `M0 ${height * 0.82}Q${width * 0.3} ${height * 0.68} ${width * 0.6} ${height * 0.8}T${width} ${height * 0.74}V${height}H0Z`;
  const scene =
    kit.beams(left, top, width, 0.12) +
    circle(left, top, height * 0.38, light, `fill-opacity="0.55"`) +
    path(hill, shade, `fill-opacity="0.6"`);
  return stack(kit.modePlate(color, width, height, scene), at(x, y, things));
}

/** An open treasure chest. */
const chest = (() => {
  const { light, body, shade } = tones.brown;
  const gold = tones.yellow;
  // Every second coin is raised by 8. The coins are 24 apart with a radius of 15, so neighbours
  // overlap and look like a heap.
  const coins = [22, 46, 70, 94, 118].map((x, i) => circle(x, 58 - (i % 2) * 8, 15, gold.body)).join("");
  const lid = path("M8 46C8 14 30 4 70 4C110 4 132 14 132 46L120 52H20Z", shade);
  const front =
    box(8, 58, 124, 58, 10, body) +
    box(8, 58, 124, 12, 6, light) +
    box(24, 58, 14, 58, 0, gold.shade) +
    box(102, 58, 14, 58, 0, gold.shade) +
    box(56, 62, 28, 30, 8, gold.body) +
    circle(70, 75, 5, kit.ink);
  // The order makes the depth: the coins cover the lower edge of the lid, and the front, which
  // starts at 58, covers the lower part of the coins.
  return kit.picture(140, 124, outlined(lid, 4) + outlined(coins, 3.5) + outlined(front, 4));
})();

const group = (...things: kit.Picture[]) => stack(kit.room(300, 200), ...things);

/**
 * The crown comes last, so it lies over the shirt and the bag. The store's card and the dress card
 * share these figures; the store adds a coin and a diamond on top.
 */
const clothes = [
  at(-84, 24, turned(-10, icon("t-shirt", 104))),
  at(82, 26, turned(10, icon("handbag", 96))),
  at(0, -14, icon("crown", 138)),
];

export default {
  /** The store's card; a second one shows only dress, for hosts where nothing may be sold. */
  "Texture/Tab/Find/store": card(
    "purple",
    [702, 238],
    [166, -6],
    group(...clothes, at(-116, -48, turned(-14, kit.coin(58))), at(108, -56, turned(12, kit.diamond(60)))),
  ),
  "Texture/Tab/Find/dress": card("purple", [702, 238], [166, -6], group(...clothes)),
  "Texture/Tab/Find/flip_card": card(
    "red",
    [344, 236],
    [0, -30],
    group(
      at(-46, 2, turned(-12, kit.resized(92, kit.cardBack()))),
      at(40, -2, turned(10, kit.resized(92, kit.cardFace("yellow", "wrapped-gift")))),
    ),
  ),
  "Texture/Tab/Find/treasure": card(
    "blue",
    [344, 236],
    [0, -30],
    group(at(-8, 4, chest), at(74, -22, turned(16, icon("key", 66)))),
  ),
  "Texture/Tab/Find/check_in": card("green", [224, 224], [0, -28], icon("calendar", 112)),
  "Texture/Tab/Find/bounty": card("orange", [224, 224], [0, -28], icon("money-bag", 118)),
  "Texture/Tab/Find/level": card(
    "pink",
    [224, 224],
    [0, -28],
    group(icon("wrapped-gift", 112), at(42, 32, kit.signButton("up", "green", 56))),
  ),
  "Texture/Tab/Find/invite": card(
    "blue",
    [344, 168],
    [92, -6],
    group(at(-26, -4, icon("rabbit-face", 92)), at(34, 18, turned(10, icon("love-letter", 76)))),
  ),
  "Texture/Tab/Find/vip": card("purple", [344, 168], [98, -6], kit.medal("yellow", 112)),
  "Texture/Tab/Find/setting": icon("gear", 60),
  "Texture/Tab/Find/new": stack(kit.pill("red", 76, 40), at(0, 0, kit.words("新", 26, "#fff", 2.5))),

  "Texture/Tab/Friend/empty": icon("sleeping-face", 140),
} satisfies kit.Art;
