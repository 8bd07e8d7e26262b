/*
 * Draws the scenery of posters as plain strings of SVG markup. A horizon takes its foot, fill and
 * seed from the caller, so calls with other seeds give layers that differ, while an air takes
 * nothing and comes out the same on each call. Horizons of repeated things space them with
 * `across`, which starts a step early so that the left edge is covered, and close gaps at the foot
 * with `hedge`. The airs scatter their shapes with `strewn`. No state is kept and nothing is
 * random.
 */
import { box, circle, glowing, path, starPath } from "./shapes";

// What stands on a poster's horizon and what fills its air, as markup for a picture 750 wide. Only fills are
// see-through: the renderer dies of a see-through shape or group beyond the picture's edge.

const across = (step: number, from = 0) =>
  Array.from({ length: Math.ceil(750 / step) + 2 }, (_, i) => from + (i - 1) * step);

/** Bushes along the foot of whatever stands apart, so that no straight edge shows between. */
const hedge = (y: number, fill: string, seed: number) =>
  across(58, seed * 29)
    .map((x, i) => circle(x, y + 18, 34 + ((i * 7 + seed) % 3) * 7, fill))
    .join("") + box(0, y + 16, 750, 400, 0, fill);

/** Each draws one layer whose foot is at `y`; `seed` makes the layers differ. */
export const horizons = {
  // The seed swaps the slopes: with 0 the left control point is high (y - 190) and the right one
  // low (y), with 1 they are y - 40 and y - 150, so two layers don't rise in the same place.
  hills: (y, fill, seed) =>
    path(
      `M0 ${y - 70 - seed * 30}C200 ${y - 190 + seed * 150} 480 ${y - seed * 150} 750 ${y - 130 + seed * 50}V900H0Z`,
      fill,
    ),
  clouds: (y, fill, seed) =>
    across(96, seed * 48)
      .map((x, i) => circle(x, y - 10 - Math.abs(x - 375) * 0.2, 62 + ((i * 7) % 3) * 12, fill))
      .join("") + box(0, y - 60, 750, 400, 0, fill),
  // The control points lie below the ends, so each piece sags between sharp crests at y - 80. The
  // outline begins at -150, left of the first piece for seeds from 0 up.
  waves: (y, fill, seed) =>
    path(
      `M-150 900V${y - 70}${across(125, seed * 60)
        .map((x) => `Q${x + 62} ${y - 30} ${x + 125} ${y - 80}`)
        .join("")}V900Z`,
      fill,
    ),
  pines: (y, fill, seed) =>
    across(84, seed * 42)
      .map((x, i) =>
        [0, 1, 2]
          .map((tier) =>
            path(
              `M${x} ${y - 110 - Math.abs(x - 375) * 0.26 - ((i * 5) % 3) * 16 + tier * 42}l${30 + tier * 14} ${72 + tier * 16}h${-60 - tier * 28}Z`,
              fill,
            ),
          )
          .join(""),
      )
      .join("") + hedge(y - 84, fill, seed),
  city: (y, fill, seed) =>
    across(74, seed * 37)
      .map((x, i) => {
        // Buildings grow towards both sides and leave a valley in the middle. The valley is at 340
        // and not 375 because x is a left edge: half the width of 66 brings the centre to 373.
        const top = y - 70 - Math.abs(x - 340) * 0.24 - ((i * 7 + seed) % 4) * 20;
        const windows = [0, 1, 2, 3].map((n) => {
          // `n >> 1` is the row and `n % 2` the column, so four windows make two by two. With seed
          // 0 the building at x = 370 has its top at y - 117.2 and its sills at y - 83.2 and y -
          // 55.2: only the upper row is drawn.
          const sill = top + 34 + (n >> 1) * 28;
          const opacity = `fill-opacity="${(i + n) % 3 ? 0.75 : 0.15}"`;
          // The hedge would cut one that lies lower.
          return sill < y - 68 ? box(x + 14 + (n % 2) * 24, sill - 16, 12, 16, 3, "#ffe9a0", opacity) : "";
        });
        return box(x, top, 66, 500, 6, fill) + windows.join("");
      })
      .join("") + hedge(y - 40, fill, seed),
  roofs: (y, fill, seed) =>
    across(190, seed * 95)
      .map((x) => {
        // Each wall starts a little above the lower edge of the roof over it, 8 for the upper and
        // 6 for the lower one, so no gap opens between them.
        const top = y - 100 - Math.abs(x - 375) * 0.22;
        const roof = (at: number, half: number) =>
          path(
            `M${x} ${at}Q${x + half * 0.4} ${at + 44} ${x + half} ${at + 30}Q${x + half - 8} ${at + 56} ${x + half * 0.6} ${at + 58}H${x - half * 0.6}Q${x - half + 8} ${at + 56} ${x - half} ${at + 30}Q${x - half * 0.4} ${at + 44} ${x} ${at}Z`,
            fill,
          );
        return (
          roof(top, 70) +
          roof(top + 58, 98) +
          box(x - 36, top + 50, 72, 400, 0, fill) +
          box(x - 58, top + 110, 116, 400, 0, fill)
        );
      })
      .join("") + hedge(y - 30, fill, seed),
  spires: (y, fill, seed) =>
    across(118, seed * 59)
      .map((x, i) => {
        const top = y - 60 - Math.abs(x - 375) * 0.26 - ((i * 5) % 3) * 18;
        return (
          path(`M${x - 24} 900V${top}h-12L${x + 4} ${top - 78}L${x + 36} ${top}h-12V900Z`, fill) +
          box(x - 7, top + 16, 14, 24, 7, "#ffcf5c")
        );
      })
      .join("") + hedge(y - 50, fill, seed),
} satisfies Record<string, (y: number, fill: string, seed: number) => string>;

/**
 * Confetti counts through these with `% 5` and fireworks take the first four, both with `!`, so a
 * shorter list would put "undefined" into the markup.
 */
const FESTIVE = ["#ffe36e", "#ff8fb1", "#8fe0ff", "#b9ec5e", "#ffffff"];

/**
 * Hands `draw` a point in the upper 440 of the picture, a size from 0.5 to just under 1, and the
 * index. A place depends on the index alone: a larger count adds shapes without moving the earlier
 * ones. Index 1 lands near 566, 251 with size 0.809.
 */
function strewn(count: number, draw: (x: number, y: number, size: number, index: number) => string): string {
  // Steps of irrational length spread evenly and never line up.
  return Array.from({ length: count }, (_, i) =>
    draw(((i * 0.7549) % 1) * 750, ((i * 0.5698) % 1) * 440, 0.5 + ((i * 0.618) % 1) / 2, i),
  ).join("");
}

/**
 * Each spark is drawn straight up from the centre and then turned around it by its share of 360
 * degrees. The glow comes first so that it lies under the sparks.
 */
function burst(x: number, y: number, size: number, color: string): string {
  const sparks = Array.from(
    { length: 14 },
    (_, i) =>
      `<g transform="rotate(${(i * 360) / 14} ${x} ${y})">${box(x - 2.5, y - size, 5, size * 0.45, 2.5, color)}${circle(x, y - size * 1.16, 3.5, "#fff")}</g>`,
  );
  return glowing(color, 0.5, (fill) => circle(x, y, size * 1.3, fill)) + sparks.join("");
}

const stars = () =>
  strewn(46, (x, y, size, i) =>
    i % 3
      ? circle(x, y, size * 3, "#fff", `fill-opacity="0.8"`)
      : path(starPath(x, y, size * 15, size * 4, 4), "#fff6c8"),
  );

export const airs = {
  stars,
  // Size sets both radius and opacity, so small flakes are also fainter and seem further off.
  // Squaring it widens the range of radii to 2.25 up to 9.
  snow: () => strewn(70, (x, y, size) => circle(x, y, size * size * 9, "#fff", `fill-opacity="${size}"`)),
  // The petal is drawn around 0 0 because SVG applies the last transform first: it is scaled, then
  // turned in place, then moved to its point.
  petals: () =>
    strewn(34, (x, y, size, i) =>
      path(
        "M0 -12C10 -8 10 8 0 12C-8 6 -8 -6 0 -12Z",
        i % 2 ? "#ffe3ec" : "#fff",
        `fill-opacity="0.85" transform="translate(${x} ${y}) rotate(${i * 47}) scale(${size * 1.2})"`,
      ),
    ),
  confetti: () =>
    strewn(44, (x, y, size, i) =>
      box(x, y, size * 20, size * 10, 3, FESTIVE[i % 5]!, `transform="rotate(${i * 53} ${x} ${y})"`),
    ),
  bubbles: () =>
    strewn(22, (x, y, size) =>
      circle(
        x,
        y,
        size * size * 24,
        "#fff",
        `fill-opacity="0.16" stroke="#fff" stroke-opacity="0.6" stroke-width="2.5"`,
      ),
    ),
  // A glow reaches 1.3 times the burst's size, and these four stay inside the picture: the third
  // ends at 660 + 78 = 738 of 750. Keep that when moving or enlarging one.
  fireworks: () =>
    [
      [90, 170, 56],
      [215, 70, 40],
      [660, 190, 60],
      [560, 80, 36],
    ]
      .map(([x, y, size], i) => burst(x!, y!, size!, FESTIVE[i]!))
      .join("") + stars(),
};
