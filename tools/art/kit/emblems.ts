/*
 * Draws the signs of a clan: shield, crest, level flag and torch. The functions don't call one
 * another, so it is the caller who lays a crest on a shield. Flag and torch both pick their
 * colours by level, but count levels differently.
 */
import { at, picture, stack, type Picture } from "../picture";
import { icon } from "./icon";
import { ink, tones, type Color } from "./palette";
import { outlined, path, shaded } from "./shapes";
import { words } from "./words";

const shieldPath =
  "M64 6C84 16 102 18 118 18V62C118 94 92 112 64 124C36 112 10 94 10 62V18C26 18 44 16 64 6Z";

/** The ground of a clan's emblem; `crest` stands on it. */
export function shield(color: Color): Picture {
  const { light, body, shade } = tones[color];
  // Shrinks the outline about (64, 63) instead of the origin, so a rim of shade stays on both
  // sides: the edges move from 10 and 118 to about 19.7 and 108.3.
  const inner = `transform="translate(64 63) scale(0.82) translate(-64 -63)"`;
  const svg =
    outlined(path(shieldPath, shade), 5) +
    shaded([light, body], (fill) => path(shieldPath, fill, inner)) +
    path("M64 17C80 25 95 27 108 27V60H64Z", "#fff", `fill-opacity="0.22"`);
  return picture(128, 128, svg);
}

export function crest(name: string): Picture {
  return icon(name, 72);
}

/** A small flag with a clan's level. */
export function levelFlag(level: number): Picture {
  // Five levels share a colour: 1 to 5 green, 6 to 10 blue, 11 to 15 purple, 16 to 20 orange.
  // Outside 1 to 20 no tone is found and the destructuring throws.
  const { light, body, shade } =
    tones[(["green", "blue", "purple", "orange"] as const)[Math.ceil(level / 5) - 1]!];
  const ribbon = "M4 5H92L84 21L92 37H4L12 21Z";
  const back = outlined(
    shaded([light, body, shade], (fill) => path(ribbon, fill)),
    3,
  );
  return stack(picture(96, 42, back), at(0, -1, words(`Lv.${level}`, 24, "#fff", 2.5)));
}

/** The torch that strengthens a clan's players. */
export function torch(level: number): Picture {
  const fires: [outer: string, inner: string][] = [
    ["#b8aa9d", "#e9e4dc"],
    ["#ff8a2e", "#ffe06b"],
    ["#e14bd8", "#ffd0f6"],
  ];
  // Counts from 0, so the levels are 0 (grey), 1 (orange) and 2 (purple).
  const [outer, inner] = fires[level]!;
  const flame = path(
    "M32 4C38 14 50 20 50 33C50 44 42 50 32 50C22 50 14 44 14 33C14 26 19 23 21 16C26 18 28 12 32 4Z",
    outer,
  );
  const handle = path("M22 44H42L37 70H27Z", tones.brown.body) + path("M18 40H46V49H18Z", tones.yellow.shade);
  const heart = path(
    "M32 20C36 27 41 30 41 37C41 42 37 45 32 45C27 45 23 42 23 37C23 31 29 28 32 20Z",
    inner,
  );
  // The handle is drawn twice: first to share one outline with the flame, then on top, where its
  // collar hides the foot of both fires.
  return picture(64, 76, `${outlined(handle + flame, 4, ink)}${flame}${heart}${handle}`);
}
