/*
 * Draws the small round and shining things of the game, such as coins, badges, rays and the frames
 * for players' pictures. Depth comes from stacking flat shapes in the shade, body and light tones
 * of one colour, slightly shifted or shrunk against each other. Most measures are parts of `size`;
 * where one is a fixed number, as in the badge and the ring, it keeps its thickness at every size.
 */
import { at, picture, stack, type Picture } from "../picture";
import { icon } from "./icon";
import { ink, tones, type Color } from "./palette";
import { box, circle, glowing, outlined, path, paw, starPath } from "./shapes";

/**
 * At 64 the edge is 4. The body is 2 smaller than the shade and raised by 2, so both meet at the
 * top and a lip of 4 shows below. In the middle the light disc is lowered instead, which leaves a
 * shadow at the top, as in a hollow.
 */
export function coin(size = 64, color: Color = "yellow"): Picture {
  const { light, body, shade } = tones[color];
  const middle = size / 2;
  const edge = size / 16;
  const svg =
    circle(middle, middle, middle, ink) +
    circle(middle, middle, middle - edge, shade) +
    circle(middle, middle - edge / 2, middle - edge * 1.5, body) +
    circle(middle, middle, middle * 0.64, shade) +
    circle(middle, middle + edge / 2, middle * 0.62, light) +
    paw(middle, middle + size * 0.03, size * 0.46, shade);
  return picture(size, size, svg);
}

export function diamond(size = 64): Picture {
  // The first path is the whole outline. It lies under the other facets, so thin seams between
  // them show blue and not the background.
  const facets = [
    ["M6 4H26L31 12L16 29L1 12Z", "#58c9ff"],
    ["M6 4L1 12H10Z", "#8fe0ff"],
    ["M6 4H16L10 12Z", "#d6f5ff"],
    ["M16 4H26L22 12Z", "#8fe0ff"],
    ["M26 4L31 12H22Z", "#4fb4f0"],
    ["M16 4L22 12H10Z", "#b5ecff"],
    ["M1 12H10L16 29Z", "#48b6f5"],
    ["M22 12H31L16 29Z", "#2d8fdc"],
  ] as const;
  const shape = facets.map(([d, fill]) => path(d, fill)).join("");
  // The facets use a grid of 36 units, and the shift of size / 18 is two of them. That leaves 3
  // units free at the left and right, enough for the outline of 1.9.
  const scale = size / 36;
  return picture(
    size,
    size,
    `<g transform="translate(${size / 18} ${size / 18}) scale(${scale})">${outlined(shape, 1.9)}</g>`,
  );
}

/** The red dot for news; put a label on the wider one. */
export function badge(width = 36, height = 36): Picture {
  const { light, body } = tones.red;
  const round = height / 2;
  const svg =
    box(0, 0, width, height, round, "#fff") +
    box(4, 4, width - 8, height - 8, round, body) +
    box(round * 0.7, 7, width - round * 1.4, height * 0.16, 4, light);
  // The borders must leave something to stretch. At 36 by 36 the left one is 18, so the right one
  // is cut to 17 and one column remains; a badge 60 wide keeps 18 on both sides.
  return picture(width, height, svg, [round, round - 1, Math.min(round, width - round - 1), round - 1]);
}

/** A star-shaped plate for ranks and prizes. */
export function medal(color: Color = "yellow", size = 96, mark = "star"): Picture {
  const { light, body, shade } = tones[color];
  const middle = size / 2;
  // The points reach 0.88 of the half size to leave room for the outline: at 96 that is 42.24 +
  // 4.8 = 47.04 of 48.
  const svg =
    outlined(path(starPath(middle, middle, middle * 0.88, middle * 0.74, 12), shade), size / 20) +
    circle(middle, middle, middle * 0.62, light) +
    circle(middle, middle + 1.5, middle * 0.58, body);
  return stack(picture(size, size, svg), icon(mark, size * 0.56));
}

/** Light rays that turn behind a prize. */
export function rays(size = 480, color = "#fff2b0"): Picture {
  const middle = size / 2;
  const beams = Array.from({ length: 12 }, (_, i) => {
    // A beam spans about 15 of the 30 degrees between two beams, so light and gap are nearly
    // equally wide.
    const d = `M${middle} ${middle}L${middle - size * 0.065} 0H${middle + size * 0.065}Z`;
    return path(d, color, `transform="rotate(${i * 30} ${middle} ${middle})"`);
  });
  // A mask lets through what is bright and opaque, so the white glow shows the beams fully in the
  // centre and fades them out at the rim. The id holds only the size: two pictures of rays in one
  // size share it, but their masks are identical, whatever the colour.
  const fade = glowing(
    "#fff",
    1,
    (fill) => `<mask id="rays${size}">${circle(middle, middle, middle, fill)}</mask>`,
  );
  return picture(size, size, `${fade}<g mask="url(#rays${size})" opacity="0.9">${beams.join("")}</g>`);
}

/** A soft light, or with a dark colour a soft shadow. */
export function glow(size = 240, color = "#fff6c8", strength = 0.95): Picture {
  // The light falls to nothing exactly at the circle's edge, so no rim shows.
  return picture(
    size,
    size,
    glowing(color, strength, (fill) => circle(size / 2, size / 2, size / 2, fill)),
  );
}

/** A player's picture until a real one has arrived; `ring` of the same size goes around it. */
export function avatar(face: string, color: Color = "blue", size = 128): Picture {
  const { light, body } = tones[color];
  const middle = size / 2;
  const ground =
    circle(middle, middle, middle, body) + circle(middle, middle, middle * 0.8, light, `fill-opacity="0.6"`);
  return stack(picture(size, size, ground), at(0, size * 0.05, icon(face, size * 0.68)));
}

/** Lies under a player's picture: a white ring around it, and a faint figure until the picture has come. */
export function avatarGround(size = 160): Picture {
  const middle = size / 2;
  const [pale, figure, reach] = ["#f6ecdb", "#dccbb0", middle * 0.84];
  // These corners lie on the pale circle, since 0.7² + 0.714² is almost 1.
  const [left, right, low] = [middle - reach * 0.7, middle + reach * 0.7, middle + reach * 0.714];
  // The first arc is half an ellipse over the shoulders, the second follows the pale circle back
  // along the bottom. So the figure fills the circle down to its edge and doesn't run into the
  // white ring.
  const shoulders = `M${left} ${low}A${reach * 0.7} ${reach * 0.58} 0 0 1 ${right} ${low}A${reach} ${reach} 0 0 1 ${left} ${low}Z`;
  return picture(
    size,
    size,
    circle(middle, middle, middle, ink) +
      circle(middle, middle, middle * 0.965, "#fff") +
      circle(middle, middle, reach, pale) +
      circle(middle, middle * 0.78, reach * 0.33, figure) +
      `<path d="${shoulders}" fill="${figure}"/>`,
  );
}

/** The ring around a player's picture, which shows through. */
export function ring(color: Color = "orange", size = 128): Picture {
  const { light, body, shade } = tones[color];
  const middle = size / 2;
  // A stroke lies half inside and half outside its radius, so a band covers radius ± width / 2.
  const band = (radius: number, width: number, stroke: string) =>
    circle(middle, middle, radius, "none", `stroke="${stroke}" stroke-width="${width}"`);
  // The dark band covers the outer 16 and the others lie within it. Nothing is drawn further in,
  // which at 128 leaves a hole with a radius of 48 for the player's picture.
  const svg =
    band(middle - 8, 16, ink) +
    band(middle - 8, 9, shade) +
    band(middle - 9, 7, body) +
    band(middle - 6, 2, light);
  return picture(size, size, svg);
}
