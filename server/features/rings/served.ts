/*
 * Draws every ring design as a still picture and a three-second movie, and exports both as tables
 * keyed by name. A design's look names a metal, a stone colour, a cut and optional side stones;
 * ring turns it into one 320 by 320 picture, and liveRing reuses that picture between a glow and
 * some glints. The pictures are drawn once while the module loads, but a movie is put together
 * only when its function is called.
 */
import type { ServedPictures } from "server/content/drawings";
import type { ServedMovies } from "server/content/movies";
import type { Movie } from "tools/animation/movie";
import { glints, layer, wave } from "tools/animation/timing";
import * as kit from "tools/art/kit";
import { circle, outlined, path, shaded, starPath } from "tools/art/kit/shapes";
import { rings, type RingDesign } from "./designs";

const { tones } = kit;

/** Around the origin, about 120 wide. */
const cuts = {
  round: "M-48 0A48 48 0 1 1 48 0A48 48 0 1 1 -48 0Z",
  heart: "M0 56C-92 -4 -48 -78 0 -32C48 -78 92 -4 0 56Z",
  square: "M-34 -48H34L54 -28V28L34 48H-34L-54 28V-28Z",
  star: starPath(0, 2, 70, 38),
  drop: "M0 -70C22 -38 48 -18 48 10A48 44 0 0 1 -48 10C-48 -18 -22 -38 0 -70Z",
  flower: `M0 -40${"38 -12,24 32,-24 32,-38 -12,0 -40"
    .split(",")
    .map((point) => `A26 26 0 1 1 ${point}`)
    .join("")}Z`,
};

/**
 * The inner facet is the same cut shrunk to 0.6 about the origin, so a cut that is not centred
 * there would get a facet that is off centre. The facet's stroke shrinks too, from 5 to 3.
 */
function stone(cut: keyof typeof cuts, color: kit.Color, place: string): string {
  const { light, body, shade } = tones[color];
  const whole = shaded([body, shade], (fill) => path(cuts[cut], fill));
  const table = shaded([light, body], (fill) =>
    path(
      cuts[cut],
      fill,
      `transform="scale(0.6)" stroke="#fff" stroke-opacity="0.7" stroke-width="5" stroke-linejoin="round"`,
    ),
  );
  return `<g transform="${place}">${outlined(path(cuts[cut], shade), 7)}${whole}${table}${path(starPath(-18, -18, 18, 4, 4), "#fff")}</g>`;
}

function ring({ look: [metal, color, cut, sideStones] }: RingDesign): kit.Picture {
  const { light, body, shade } = tones[metal];
  const band = (radius: number, width: number, stroke: string, more = "") =>
    circle(160, 202, radius, "none", `stroke="${stroke}" stroke-width="${width}" ${more}`);
  // Later circles cover earlier ones. The ink spans radius 65 to 107 and the shade 72 to 100,
  // which leaves an ink rim of 7 on both sides, the same 7 that outlined gets elsewhere.
  const hoop =
    band(86, 42, kit.ink) +
    band(86, 28, shade) +
    band(90, 20, body) +
    band(92, 7, light, `stroke-dasharray="70 22 16 170" stroke-linecap="round"`);
  // Goes into the picture after the side stones and before the main stone, so it covers the inner
  // edges of the former and the latter sits on top.
  const setting = outlined(path("M116 104H204L188 146H132Z", body), 7);
  const sides = sideStones
    ? [
        [78, 158, 0.3],
        [242, 158, 0.3],
        [102, 130, 0.42],
        [218, 130, 0.42],
      ].map(([x, y, size]) => stone("round", sideStones, `translate(${x} ${y}) scale(${size})`))
    : [];
  return kit.picture(320, 320, hoop + sides.join("") + setting + stone(cut, color, "translate(160 86)"));
}

/** The ring itself takes the middle 160 of the canvas. */
function liveRing(design: RingDesign): Movie {
  return {
    width: 600,
    height: 600,
    seconds: 3,
    layers: [
      layer("glow", kit.glow(200, "#fff"), (time) => ({ alpha: 0.7 + 0.2 * wave(time) })),
      layer("ring", ring(design), (time) => ({
        y: 3 * wave(time),
        angle: 4 * wave(time, 1, 0.25),
        scale: 0.48,
      })),
      ...glints(
        kit.twinkle(64),
        [
          [26, -58],
          [-52, 30],
          [58, 10],
          [-34, -46],
        ],
        0.5,
      ),
    ],
  };
}

/**
 * Ids must be unique, because Object.fromEntries keeps only the last of two equal keys.
 */
export const pictures: ServedPictures = Object.fromEntries(
  rings.map((design) => [`ring/${design.id}.png`, ring(design)]),
);

export const movies: ServedMovies = Object.fromEntries(
  rings.map((design) => [`ring/${design.id}-alive`, () => liveRing(design)]),
);
