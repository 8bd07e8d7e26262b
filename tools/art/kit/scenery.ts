/*
 * Paints full-screen backgrounds from back to front, each returned as one picture. Places are
 * fractions of the width and height, so another format keeps the composition, but clouds and paw
 * prints have fixed sizes and don't grow with it. The colour tables also define which kinds can be
 * asked for, since the parameter types are taken from their keys.
 */
import { picture, type Picture } from "../picture";
import { box, circle, glowing, path, paw, shaded } from "./shapes";

const skies = {
  day: {
    air: ["#7fd0f7", "#c4ecfb", "#fdf6df"],
    far: "#b9e3b4",
    near: "#93d38a",
    front: "#6fbe6c",
    cloud: "#ffffff",
  },
  night: {
    air: ["#2c2f6b", "#52509c", "#a78bc9"],
    far: "#51508f",
    near: "#3d3f78",
    front: "#2d2f60",
    cloud: "#8684c4",
  },
  candy: {
    air: ["#ffb3cf", "#ffd6e0", "#fff6e5"],
    far: "#ffd0b5",
    near: "#ffb9a0",
    front: "#f79a90",
    cloud: "#ffffff",
  },
};

/** A whole screen of sky with soft clouds over hills; taller than the design size, for long phones. */
export function sky(kind: keyof typeof skies = "day", width = 750, height = 1624): Picture {
  const { air, far, near, front, cloud } = skies[kind];
  // x and y as parts of the picture, then a scale. The first, on the default size, lies at 127.5,
  // 178.6 and has a size of 66.
  const clouds = [
    [0.17, 0.11, 1.1],
    [0.83, 0.2, 1.4],
    [0.3, 0.37, 0.8],
    [0.93, 0.48, 0.9],
    [0.05, 0.57, 1],
  ] as const;
  // The order is the depth: sky, sunlight, clouds, then hills from far to front, each lower than
  // the one before so that a strip of the earlier one stays visible.
  const svg =
    shaded(air, (fill) => box(0, 0, width, height, 0, fill)) +
    glowing("#fff8d8", 0.9, (fill) => circle(width * 0.72, height * 0.07, width * 0.5, fill)) +
    clouds.map(([x, y, scale]) => puff(x * width, y * height, scale * 60, cloud)).join("") +
    hill(width, height, 0.74, 0.05, far) +
    hill(width, height, 0.82, -0.06, near) +
    hill(width, height, 0.91, 0.035, front);
  return picture(width, height, svg);
}

/**
 * The opacity is on the group and not on the shapes, or their overlaps would show as denser
 * patches. The box reaches 0.68 of the size below y, just further than the lowest ball at 0.67,
 * which gives the cloud a flat base.
 */
function puff(x: number, y: number, size: number, color: string): string {
  const balls = [
    [-1.3, 0.12, 0.55],
    [-0.55, -0.25, 0.85],
    [0.4, -0.1, 0.75],
    [1.2, 0.15, 0.5],
  ] as const;
  const body = balls.map(([bx, by, radius]) => circle(x + bx * size, y + by * size, radius * size, color));
  return `<g opacity="0.75">${body.join("")}${box(x - size * 1.8, y, size * 3.5, size * 0.68, size * 0.34, color)}</g>`;
}

/**
 * The two control points pull in opposite directions. A positive swing rises first and ends above
 * its level, a negative one does the reverse, so neighbouring hills don't run parallel.
 */
function hill(width: number, height: number, level: number, swing: number, color: string): string {
  const [y, rise] = [level * height, swing * height];
  return path(
    `M0 ${y}C${width * 0.3} ${y - rise * 2} ${width * 0.6} ${y + rise * 2} ${width} ${y - rise}V${height}H0Z`,
    color,
  );
}

const cloths = {
  green: ["#8fcf9a", "#5fae7c", "#3f8a66"],
  blue: ["#8cc6e6", "#5a9fcb", "#3b78a8"],
  purple: ["#b9a4e3", "#8d77c4", "#6853a0"],
  red: ["#ef9d8b", "#cf6f66", "#a54a4d"],
  wood: ["#f2cf9b", "#d9a66c", "#b67c48"],
} as const;

/** A table to play on, seen from above, with paw prints in the cloth. */
export function table(color: keyof typeof cloths = "green", width = 750, height = 1624): Picture {
  const [light, body, shade] = cloths[color];
  const prints = [];
  for (let line = 0; line * 130 < height; line++) {
    // Odd lines start 75 further right, half the distance of 150 between prints, so the prints are
    // staggered like bricks.
    for (let x = line % 2 === 0 ? 60 : 135; x < width; x += 150) {
      prints.push(paw(x, 60 + line * 130, 54, light, `opacity="0.28"`));
    }
  }
  const lamp = (across: number, down: number, color: string, strength: number) =>
    glowing(color, strength, (fill) => {
      const size = `rx="${width * across}" ry="${height * down}"`;
      return `<ellipse cx="${width / 2}" cy="${height * 0.45}" ${size} fill="${fill}"/>`;
    });
  // The wide light turns the dark cloth into its body colour around the middle. The prints lie
  // over it and under the second light, which softens those near the centre.
  const svg =
    box(0, 0, width, height, 0, shade) +
    lamp(1.1, 0.75, body, 1) +
    prints.join("") +
    lamp(0.8, 0.4, light, 0.7);
  return picture(width, height, svg);
}
