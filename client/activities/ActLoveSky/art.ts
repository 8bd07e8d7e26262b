/*
 * Draws the pictures of the star activity as code: the poster set comes from the kit, and the sky,
 * its dust and the empty star are added under their texture names. Everything is computed from
 * fixed numbers, so each run gives the same art.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, path, shaded, starPath } from "tools/art/kit/shapes";

const { picture } = kit;

/** Small stars, none of them on the edge, so that the picture can be tiled. */
function stardust(): kit.Picture {
  // Modulo arithmetic scatters the specks without chance. Both coordinates stay within 12 to 387
  // of 400, so even a star of radius 10 keeps clear of the edge. Every seventh speck is such a
  // star, five of the 34.
  const specks = Array.from({ length: 34 }, (_, index) => {
    const [x, y] = [12 + ((index * index * 37 + index * 91) % 376), 12 + ((index * 139) % 376)];
    const light = `fill-opacity="${0.35 + (index % 4) * 0.2}"`;
    return index % 7
      ? circle(x, y, 1 + (index % 3) * 0.7, "#fff", light)
      : path(starPath(x, y, 10, 2.2, 4), "#fff6c8", light);
  });
  return picture(400, 400, specks.join(""));
}

/** Smooth enough to be stretched over the whole sky. */
function nebula(): kit.Picture {
  // The three clouds overlap but stay inside the width of 300, so none is cut off at a side.
  const cloud = (x: number, y: number, radius: number, color: string) =>
    glowing(color, 0.5, (fill) => circle(x, y, radius, fill));
  const night = shaded(["#0d1040", "#22206b", "#3a2378"], (fill) => box(0, 0, 300, 480, 0, fill));
  return picture(
    300,
    480,
    night + cloud(95, 150, 95, "#3f7fe0") + cloud(160, 250, 110, "#9a5fe0") + cloud(215, 350, 85, "#e0609f"),
  );
}

export default {
  ...kit.poster({
    title: "誓言星空",
    slogan: "为爱命名一颗星",
    sky: ["#0d1040", "#7a55c9"],
    ground: "#262168",
    color: "purple",
    horizon: "clouds",
    air: "stars",
    hero: "glowing-star",
    ornaments: ["ringed-planet", "telescope"],
  }),
  "Texture/nebula": nebula(),
  "Texture/stardust": stardust(),
  "Texture/night": kit.nightPlate("#14144d", kit.tones.purple.body),
  "Texture/no_star": picture(
    150,
    150,
    path(
      starPath(75, 80, 68, 34),
      "#fff",
      `fill-opacity="0.14" stroke="#d5b8ff" stroke-width="4" stroke-dasharray="10 9" stroke-linejoin="round"`,
    ),
  ),
} satisfies kit.Art;
