/*
 * Draws the tier medals and charm hearts as SVG text and hands them out under numbered texture
 * paths. One helper runs a drawing function over a range of levels; the functions take their
 * colours from the lists by that level, so the ranges and the lists must fit together.
 */
import * as kit from "tools/art/kit";
import { circle, outlined, path, shaded, starPath } from "tools/art/kit/shapes";

const { at, icon, picture, stack, tones, words } = kit;

/** From bronze to king. */
const tiers: [color: kit.Color, mark: string][] = [
  ["brown", "paw-prints"],
  ["grey", "paw-prints"],
  ["yellow", "paw-prints"],
  ["green", "star"],
  ["blue", "gem-stone"],
  ["purple", "trophy"],
  ["red", "crown"],
];

/** A shield with wings that grow from tier to tier. */
function tierMedal(tier: number): kit.Picture {
  const [color, mark] = tiers[tier]!;
  const { light, body, shade } = tones[color];
  // Wings widen by 3 a tier, from 34 to 52, while their tips rise from y 52 to 28.
  const reach = 34 + tier * 3;
  // A side of -1 mirrors the wing about the middle line, x 64.
  const wing = (side: number) =>
    path(
      `M64 92C${64 + side * 20} 90 ${64 + side * reach * 1.5} 78 ${64 + side * reach * 1.62} ${52 - tier * 4}C${64 + side * reach} ${58 - tier * 2} ${64 + side * 34} 50 64 52Z`,
      light,
    );
  const plate = "M64 14L100 30V66C100 88 82 102 64 112C46 102 28 88 28 66V30Z";
  // Later strings cover earlier ones. The plate shrinks to 0.82 about its centre, so the darker
  // one beneath shows as a rim.
  const svg =
    outlined(wing(-1) + wing(1), 4) +
    outlined(path(plate, shade), 5) +
    shaded([light, body], (fill) =>
      path(plate, fill, `transform="translate(64 62) scale(0.82) translate(-64 -62)"`),
    );
  return stack(picture(128, 128, svg), at(0, -3, icon(mark, 52)));
}

const charmColors: kit.Color[] = ["pink", "red", "orange", "green", "blue", "purple"];

/** A heart with the level in it; every third one has another colour. */
function charmHeart(level: number): kit.Picture {
  // Levels 1 to 3 give index 0, pink; 16 to 18 give 5, purple. Level 19 would find no colour and
  // throw.
  const { light, body, shade } = tones[charmColors[Math.floor((level - 1) / 3)]!];
  const heart =
    "M36 62C10 46 5 32 5 22C5 10 14 5 22 5C29 5 34 9 36 14C38 9 43 5 50 5C58 5 67 10 67 22C67 32 62 46 36 62Z";
  const svg =
    outlined(path(heart, shade), 3.5) +
    shaded([light, body, shade], (fill) => path(heart, fill)) +
    circle(20, 17, 5, "#fff", `fill-opacity="0.8"`);
  const crown =
    level > 15
      ? path(starPath(60, 12, 10, 5), tones.yellow.body, `stroke="${kit.ink}" stroke-width="2"`)
      : "";
  return stack(picture(72, 68, svg + crown), at(0, -3, words(String(level), 27, "#fff", 3)));
}

/**
 * Medals count from 0 and hearts from 1, so the first number is passed along with the count.
 */
const levels = (path: string, count: number, first: number, draw: (level: number) => kit.Picture) =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [
      `Texture/Level/${path}_${index + first}`,
      draw(index + first),
    ]),
  );

/** How good a player is, and how much liked. */
export const levelPictures: kit.Art = {
  ...levels("medal", tiers.length, 0, tierMedal),
  ...levels("charm", 18, 1, charmHeart),
};
