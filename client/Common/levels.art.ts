/*
 * Draws a medal for each tier and a heart for each charm level, and names them by number. The
 * level picks the colours and sizes, so the count given for a series must not go beyond what its
 * colour list covers.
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
export function tierMedal(tier: number): kit.Picture {
  const [color, mark] = tiers[tier]!;
  const { light, body, shade } = tones[color];
  // Grows from 42 to 57.6, so the widest wings end at x 6.4 and 121.6, still inside the picture of
  // 128.
  const tip = 42 + tier * 2.6;
  const wing = (side: number) => {
    // Measures from the middle line: at tier 0 a part of 0.5 is x 85 on the right and 43 on the
    // left.
    const x = (part: number) => 64 + side * tip * part;
    return path(
      `M64 94C${x(0.5)} 94 ${x(1)} 78 ${x(1)} ${48 - tier * 4}C${x(0.8)} ${56 - tier * 2} ${x(0.5)} 52 64 56Z`,
      light,
    );
  };
  const plate = "M64 14L100 30V66C100 88 82 102 64 112C46 102 28 88 28 66V30Z";
  // The wings come first so that the shield covers their roots.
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
  // Three levels share a colour: 4 gives (4 - 1) / 3 = 1, red. Eighteen levels use up the six
  // colours.
  const { light, body, shade } = tones[charmColors[Math.floor((level - 1) / 3)]!];
  const heart =
    "M36 62C10 46 5 32 5 22C5 10 14 5 22 5C29 5 34 9 36 14C38 9 43 5 50 5C58 5 67 10 67 22C67 32 62 46 36 62Z";
  const svg =
    outlined(path(heart, shade), 3.5) +
    shaded([light, body, shade], (fill) => path(heart, fill)) +
    circle(20, 17, 5, "#fff", `fill-opacity="0.8"`);
  // Levels 16 to 18 get a star; below that the empty text adds nothing to the drawing.
  const crown =
    level > 15
      ? path(starPath(60, 12, 10, 5), tones.yellow.body, `stroke="${kit.ink}" stroke-width="2"`)
      : "";
  return stack(picture(72, 68, svg + crown), at(0, -4, words(String(level), 36, "#fff", 3.5)));
}

const levels = (path: string, count: number, first: number, draw: (level: number) => kit.Picture) =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [
      `Texture/Level/${path}_${index + first}`,
      draw(index + first),
    ]),
  );

/** The tier medals and the charm hearts. */
export default {
  ...levels("medal", tiers.length, 0, tierMedal),
  ...levels("charm", 18, 1, charmHeart),
} satisfies kit.Art;
