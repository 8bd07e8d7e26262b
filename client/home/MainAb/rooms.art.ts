/*
 * Draws the pictures for rooms among friends. The large plates share one build: `things` gathers
 * icons on a ground of fixed size, and `plate` puts that group on a coloured plate over a scene of
 * beams, a glow and a hill.
 */
import { catHead } from "client/games/Zoz/cat.skeletons";
import * as kit from "tools/art/kit";
import { circle, path } from "tools/art/kit/shapes";

const { at, tones, turned } = kit;

/** A plate with a hill, and something bright on it `x` and `y` from its upper left corner. */
function plate(color: kit.Color, width: number, height: number, x: number, y: number, things: kit.Picture) {
  // The glow takes the light tone and the hill the dark one, so a plate stays within its own
  // colour.
  const { light, shade } = tones[color];
  // The heights are shares of the plate's, so the hill fits both plate sizes. At 236 high it
  // starts at about 160 and ends at about 142. `T` mirrors the last control point and keeps the
  // ridge smooth where the two curves meet.
  const hill = `M0 ${height * 0.68}Q${width * 0.3} ${height * 0.54} ${width * 0.55} ${height * 0.66}T${width} ${height * 0.6}V${height}H0Z`;
  const scene =
    kit.beams(x, y, width, 0.13) +
    circle(x, y, height * 0.4, light, `fill-opacity="0.6"`) +
    path(hill, shade, `fill-opacity="0.6"`);
  // `at` counts from the centre, `x` and `y` from the corner, hence the halves taken off. For 171
  // and 88 on a plate of 343 by 236 that gives -0.5 and -30.
  return kit.stack(kit.modePlate(color, width, height, scene), at(x - width / 2, y - height / 2, things));
}

/**
 * The same ground for each group, so offsets mean the same on each plate.
 */
const things = (...all: kit.Picture[]) => kit.stack(kit.room(240, 200), ...all);

/**
 * The plus comes last and so lies over the house's lower right.
 */
const home = things(
  at(0, -6, kit.icon("house-with-garden", 142)),
  at(66, 36, kit.signButton("plus", "green", 62)),
);
/**
 * The outer keys mirror each other, lower and tilted by 12 either way.
 */
const number = things(
  at(-62, 10, turned(-12, kit.icon("keycap-1", 76))),
  at(0, -12, kit.icon("keycap-2", 84)),
  at(62, 10, turned(12, kit.icon("keycap-3", 76))),
);

/** The pages around rooms among friends. */
export default {
  "Texture/FriendGame/create": plate("orange", 343, 236, 171, 88, home),
  "Texture/FriendGame/join": plate("green", 343, 236, 171, 88, number),
  "Texture/FriendGame/classic": plate(
    "purple",
    590,
    216,
    140,
    102,
    things(at(-34, 10, turned(-10, kit.icon("fox", 130))), at(52, 26, turned(12, kit.icon("bomb", 96)))),
  ),
  "Texture/FriendGame/angry": plate(
    "orange",
    590,
    216,
    140,
    102,
    things(at(-12, 6, catHead("glare", "hiss", 148)), at(68, -42, turned(12, kit.icon("anger-symbol", 58)))),
  ),
  "Texture/FriendGame/step_1": kit.icon("house-with-garden", 92),
  "Texture/FriendGame/step_2": kit.icon("input-numbers", 92),
  "Texture/FriendGame/step_3": kit.icon("bomb", 92),
  "Texture/FriendGame/refresh": kit.glyph("refresh", 44),
  "Texture/nobody": kit.stack(
    kit.room(270, 150),
    at(-66, 16, turned(-8, kit.icon("panda", 104))),
    at(66, 16, turned(8, kit.icon("cat-face", 104))),
    at(0, -8, kit.icon("fox", 124)),
  ),
} satisfies kit.Art;
