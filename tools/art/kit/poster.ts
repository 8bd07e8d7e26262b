import { at, faded, picture, room, stack, turned, type Art, type Picture } from "../picture";
import { pill } from "./controls";
import { icon } from "./icon";
import { ink, tones, type Color } from "./palette";
import { airs, horizons } from "./posterScenes";
import { twinkle } from "./riches";
import { box, circle, glowing, path, shaded, starPath } from "./shapes";
import { framed, panel, ribbon } from "./surfaces";
import { words } from "./words";

/** What makes one activity's page differ from all others. Pictures are named as for `icon`. */
export interface PosterLook {
  /** Up to seven characters. */
  title: string;
  slogan: string;
  /** From the top down to the horizon. */
  sky: readonly [string, string];
  /** Of the page below the headline, and of the horizon; dark enough for white letters. */
  ground: string;
  /** Of frames and ribbons. */
  color: Color;
  horizon: keyof typeof horizons;
  air: keyof typeof airs;
  /** Behind the hero. */
  light?: "rays" | "moon";
  hero: string | Picture;
  /** To its left and right, and in the pattern of the ground. */
  ornaments: readonly [string, string];
}

const [WIDTH, HEIGHT] = [750, 560];

/** The pictures that the blocks of a poster ask of a bundle: `export default kit.poster({ … })` in its art.ts. */
export function poster(look: PosterLook): Art {
  const { color, ground, ornaments } = look;
  const [left, right] = ornaments;
  const hem = `M0 0H750V524${"a37.5 26 0 0 1 -75 0".repeat(10)}Z`;
  return {
    "Texture/Poster/scene": clipped(hem, posterScene(look), tones[color].light),
    "Texture/Poster/hero": heroOf(look, 250),
    "Texture/Poster/title": posterTitle(look),
    "Texture/Poster/ground": picture(16, 16, box(0, 0, 16, 16, 0, ground), [4, 4, 4, 4]),
    "Texture/Poster/bar": picture(
      16,
      32,
      box(0, 0, 16, 32, 0, ink) + box(0, 0, 16, 28, 0, tones[color].light) + box(0, 0, 16, 22, 0, ground),
      [4, 14, 4, 14],
    ),
    "Texture/Poster/pattern": faded(
      0.13,
      stack(
        room(250, 250),
        at(-62, -62, turned(-16, icon(left, 72, 0))),
        at(62, 62, turned(14, icon(right, 72, 0))),
      ),
    ),
    "Texture/Poster/crest": stack(
      room(440, 190),
      at(-140, 32, turned(-16, icon(left, 104))),
      at(140, 32, turned(16, icon(right, 104))),
      heroOf(look, 180),
    ),
    "Texture/Poster/frame": framed(color),
    "Texture/Poster/plate": panel(color),
    "Texture/Poster/ribbon": ribbon(color),
    "Texture/Poster/pill": pill(color),
  };
}

/** The whole headline in one picture, 750 × 560, for notices. */
export function posterHeadline(look: PosterLook): Picture {
  return stack(posterScene(look), at(0, -75, heroOf(look, 250)), at(0, 125, posterTitle(look)));
}

/** Draws only inside the outline `d`, and a coloured hem along it. */
export function clipped(d: string, inner: Picture, hem: string): Picture {
  const id = `clip${d.length}`;
  const edge = (color: string, width: number) => path(d, color, `transform="translate(0 ${width})"`);
  const svg = `${edge(ink, 10)}${edge(hem, 6)}<clipPath id="${id}">${path(d, "#000")}</clipPath><g clip-path="url(#${id})">${inner.svg}</g>`;
  return { ...inner, svg };
}

function heroOf({ hero }: PosterLook, size: number): Picture {
  if (typeof hero === "string") return icon(hero, size, size / 42);
  const scale = size / Math.max(hero.width, hero.height);
  return picture(
    Math.ceil(hero.width * scale),
    Math.ceil(hero.height * scale),
    `<g transform="scale(${scale})">${hero.svg}</g>`,
  );
}

function posterScene({
  sky,
  ground,
  horizon,
  air,
  light = "rays",
  ornaments: [left, right],
}: PosterLook): Picture {
  const [x, y] = [WIDTH / 2, 210];
  const shine =
    light === "moon"
      ? circle(x, y, 168, "#fff4c2") +
        circle(x - 105, y - 60, 24, "#f7e39b") +
        circle(x + 112, y - 34, 17, "#f7e39b")
      : path(starPath(x, y, 900, 60, 14), "#fff", `fill-opacity="0.16"`);
  const svg =
    shaded([...sky], (fill) => box(0, 0, WIDTH, HEIGHT, 0, fill)) +
    glowing("#fff6c8", 0.9, (fill) => circle(x, y, 300, fill)) +
    shine +
    airs[air]() +
    horizons[horizon](450, halfway(sky[1], ground), 1) +
    horizons[horizon](510, ground, 0);
  return stack(
    picture(WIDTH, HEIGHT, svg),
    at(-228, -10, turned(-14, icon(left, 132))),
    at(228, -4, turned(14, icon(right, 132))),
    at(-150, -130, twinkle(44)),
    at(158, -96, twinkle(32)),
  );
}

function posterTitle({ title, slogan, color }: PosterLook): Picture {
  const size = Math.min(112, 660 / title.length);
  const letters = (fill: string, stroke: string, width: number, drop = 0) =>
    `<text x="360" y="${62 + size * 0.36 + drop}" font-size="${size}" text-anchor="middle" fill="${fill}" stroke="${stroke}" stroke-width="${width}" stroke-linejoin="round" paint-order="stroke">${title}</text>`;
  const { body } = tones[color];
  const svg =
    letters(ink, ink, 34, 7) +
    letters(ink, ink, 34) +
    letters(body, body, 26) +
    letters(ink, ink, 13) +
    shaded(["#ffffff", "#fff6c8", "#ffd45c"], (fill) => letters(fill, fill, 2));
  const line = words(slogan, 29, "#fff", 3);
  return stack(
    room(720, 210),
    at(0, 8, picture(720, 210, svg)),
    at(0, 78, stack(pill(color, line.width + 56, 52), line)),
  );
}

/** Of two colours written as "#rrggbb". */
function halfway(one: string, other: string): string {
  const channel = (from: number) =>
    (Number.parseInt(one.slice(from, from + 2), 16) + Number.parseInt(other.slice(from, from + 2), 16)) >> 1;
  return `rgb(${[1, 3, 5].map(channel).join(",")})`;
}
