/*
 * Draws the party rooms' backdrops as SVG, a full picture and a small tile for each. A scenery
 * supplies colours and emoji, landscape composes them, and thumbnail cuts its tile out of the
 * finished picture. The results are keyed by the path under which each is served.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, path, shaded } from "tools/art/kit/shapes";
import type { ServedPictures } from "server/content/drawings";
import type { Backdrop } from "./backdrops";

const { at, faded, icon, picture, stack } = kit;
const [WIDTH, HEIGHT] = [750, 1624];

interface Scenery {
  /** From the top down. All are dark, since white text stands on them. */
  sky: string[];
  light: string;
  /** The far hill and the near one. */
  ground: [string, string];
  /** Emoji: those that stand on the ground, and the one that drifts in the air. */
  standing: [string, string];
  drifting: string;
}

/**
 * The Record type demands a scenery for each Backdrop, so a new one does not compile until it is
 * drawn here.
 */
const sceneries: Record<Backdrop, Scenery> = {
  stars: {
    sky: ["#0d1547", "#283593", "#5a4aa8"],
    light: "#9fb4ff",
    ground: ["#232a70", "#161b50"],
    standing: ["telescope", "tent"],
    drifting: "star",
  },
  beach: {
    sky: ["#35307d", "#9c4a86", "#e8845c"],
    light: "#ffd28a",
    ground: ["#27629c", "#1b4677"],
    standing: ["palm-tree", "dolphin"],
    drifting: "sparkles",
  },
  forest: {
    sky: ["#0b3140", "#14605c", "#2e8a68"],
    light: "#d6ff9c",
    ground: ["#145240", "#0c392f"],
    standing: ["evergreen-tree", "deciduous-tree"],
    drifting: "leaf-fluttering-in-wind",
  },
  blossom: {
    sky: ["#57236b", "#a03f7c", "#cf6a8f"],
    light: "#ffd0e4",
    ground: ["#7a3168", "#562250"],
    standing: ["tulip", "mount-fuji"],
    drifting: "cherry-blossom",
  },
};

function landscape({ sky, light, ground: [far, near], standing, drifting }: Scenery): kit.Picture {
  // Painted from back to front. The sky ends at 1200, below the far hill's edge, so no gap shows
  // between them.
  const land =
    shaded(sky, (fill) => box(0, 0, WIDTH, 1200, 0, fill)) +
    glowing(light, 0.55, (fill) => circle(375, 1090, 460, fill)) +
    path("M0 1130Q190 1060 400 1120T750 1090V1624H0Z", far) +
    path("M0 1270Q240 1330 460 1270T750 1260V1624H0Z", near);
  const air = Array.from({ length: 22 }, (_, index) => {
    // Scattered by remainders instead of chance, so each run draws the same picture. Index 1 gives
    // x = 283 - 355 = -72 and y = 419 - 700 = -281.
    const [x, y] = [((index * 283) % 710) - 355, ((index * 419) % 860) - 700];
    // Three strengths and four sizes, from 22 to 49, repeat together only after twelve icons.
    return at(x, y, faded(0.2 + (index % 3) * 0.1, icon(drifting, 22 + (index % 4) * 9, 0)));
  });
  const [left, right] = [faded(0.6, icon(standing[0], 210, 0)), faded(0.6, icon(standing[1], 190, 0))];
  return stack(picture(WIDTH, HEIGHT, land), ...air, at(-230, 250, left), at(230, 270, right));
}

/** The horizon, at twice the size of its tile. */
function thumbnail(whole: kit.Picture): kit.Picture {
  const corners = `<clipPath id="tile">${box(0, 0, 304, 336, 44, "#fff")}</clipPath>`;
  // SVG applies the shift first, then the scale of about 0.405. The tile thus shows the full width
  // and heights from 540 to about 1369, where the hills begin.
  const cut = `<g transform="scale(${304 / WIDTH}) translate(0 -540)">${whole.svg}</g>`;
  // The clip sits on the outer group, so its rounded corners are measured in the tile's own units
  // and are not scaled.
  return picture(304, 336, `${corners}<g clip-path="url(#tile)">${cut}</g>`);
}

export const pictures: ServedPictures = Object.fromEntries(
  Object.entries(sceneries).flatMap(([name, scenery]) => {
    const whole = landscape(scenery);
    return [
      [`party/${name}.png`, whole],
      [`party/${name}-small.png`, thumbnail(whole)],
    ];
  }),
);
