/*
 * Draws the pictures that the festivals' tracks share, some from the kit and some from SVG shapes
 * written here.
 */
import * as kit from "tools/art/kit";

const { picture, stack } = kit;

/**
 * A piece of the track's line. The ink runs down both sides but not across the top or bottom, so
 * pieces set end to end look like one line.
 */
const upright = (color: string) =>
  picture(
    22,
    16,
    `<path d="M0 0H22V16H0Z" fill="${kit.ink}"/><path d="M4 0H18V16H4Z" fill="${color}"/>`,
    [6, 4, 6, 4],
  );

/**
 * Four rounded squares, each 4 further in, fake a soft edge. The opacities add up inwards, from
 * 0.4 at the rim to 1 - 0.6⁴, about 0.87, in the middle.
 */
const halo = [0, 4, 8, 12].map(
  (inset) =>
    `<rect x="${inset}" y="${inset}" width="${120 - inset * 2}" height="${120 - inset * 2}" rx="${52 - inset}" fill="#fff7b0" opacity="0.4"/>`,
);

export default {
  /** These two are white, and take each member's colours. */
  "Texture/row": kit.panel("white"),
  "Texture/cursor": kit.glyph("back", 56),
  "Texture/groove": upright("#8a6a58"),
  "Texture/line": upright("#ffe45c"),
  "Texture/mark": kit.disc("cream", 116),
  "Texture/cell_gold": kit.panel("yellow"),
  "Texture/pill_gold": kit.pill("orange"),
  "Texture/crown": kit.icon("crown", 52),
  "Texture/glow": picture(120, 120, halo.join(""), [54, 54, 54, 54]),
  "Texture/veil": picture(
    80,
    80,
    `<rect x="5" y="5" width="70" height="70" rx="27" fill="#fff" fill-opacity="0.3"/>`,
    [34, 34, 34, 34],
  ),
  "Texture/rim": picture(
    80,
    80,
    `<rect x="7" y="7" width="66" height="66" rx="25" fill="none" stroke="#e0392c" stroke-width="6"/>`,
    [34, 34, 34, 34],
  ),
  "Texture/claim": stack(kit.pill("green", 120, 44), kit.words("可领取", 25)),
} satisfies kit.Art;
