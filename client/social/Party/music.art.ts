/*
 * Draws the textures of the party's music player. The signs are paths on a grid of 24, drawn
 * either as strokes with `penSign` or filled with `solid`, and most of those that are tapped go
 * through `key`, which gives them a common ground of 76 by 76. Plates and the sheet carry border
 * widths beside their shape, so the rounding and the borders have to be changed together.
 */
import * as kit from "tools/art/kit";
import { box, circle, path, shaded } from "tools/art/kit/shapes";

const { penSign, picture, stack, voiceStrokes } = kit;

const GREEN = "#30d395";
/**
 * Used twice, as an outline for `love` and filled for `love_active`, so both states have the same
 * shape.
 */
const HEART = "M12 20C5 15 3 12 3 8.8a4.6 4.6 0 0 1 9-1.5a4.6 4.6 0 0 1 9 1.5C21 12 19 15 12 20Z";
/**
 * Shared by the sort and the loop-one keys; the latter sets a small 1 inside the arrows.
 */
const LOOP = "M4 12V10a3 3 0 0 1 3-3h12M16.5 4l3 3l-3 3M20 12v2a3 3 0 0 1-3 3H5M7.5 14l-3 3l3 3";
const MUTED = "M4 9.5h3L11.5 5.5v13L7 14.5H4ZM15.5 9.5l5 5M20.5 9.5l-5 5";

/** A filled shape in a box of 24. */
function solid(d: string, size: number, color = "#fff"): kit.Picture {
  // The stroke has the colour of the fill, so it rounds the corners and makes the shape one unit
  // larger on each side. At size 48 the scale is 2, and that unit becomes 2 pixels.
  const pen = `stroke="${color}" stroke-width="2" stroke-linejoin="round"`;
  return picture(size, size, `<g transform="scale(${size / 24})">${path(d, color, pen)}</g>`);
}

/** On a clear ground that is large enough for a finger. */
function key(sign: kit.Picture): kit.Picture {
  return stack(kit.room(76, 76), sign);
}

function playKey(d: string): kit.Picture {
  // The disc fills its picture from edge to edge, and the sign of 48 leaves a green rim of at
  // least 20 around it.
  return stack(picture(88, 88, circle(44, 44, 44, GREEN)), solid(d, 48));
}

function plate(size: number, round: number, fill: string, more = ""): kit.Picture {
  // The radius serves as the border on all four sides too. It must stay under half the size: 60
  // with a radius of 28 leaves 4 in the middle.
  return picture(size, size, box(0, 0, size, size, round, fill, more), [round, round, round, round]);
}

/** A vinyl record, with two glints that make its turning visible. */
function record(): kit.Picture {
  const grooves = [30, 36, 42].map((r) => circle(48, 48, r, "none", `stroke="#fff" stroke-opacity="0.14"`));
  const glint = `stroke="#fff" stroke-opacity="0.6" stroke-width="4" stroke-linecap="round"`;
  const vinyl =
    circle(48, 48, 46, "#17122b", `stroke="#b9a6ff" stroke-width="3"`) +
    grooves.join("") +
    path("M14 36A36 36 0 0 1 36 14M82 60A36 36 0 0 1 60 82", "none", glint) +
    circle(48, 48, 22, GREEN);
  return stack(picture(96, 96, vinyl), note(30));
}

function note(size: number): kit.Picture {
  // Each head is an arc that ends 0.1 above its start. SVG leaves out an arc whose ends coincide,
  // so the small gap is what makes a nearly full circle appear.
  return penSign("M9 17V6l10-2v11M9 17a2.5 2.5 0 1 1 0-.1M19 15a2.5 2.5 0 1 1 0-.1", size);
}

/**
 * The box is 200 high but the picture takes 150 of it. The lower corners start to round at 160,
 * beyond the cut, so the sheet is round at the top and straight at the bottom.
 */
const sheet = shaded(["#35256b", "#1f1546"], (fill) => box(0, 0, 120, 200, 40, fill));

export default {
  "Texture/PartyMusic/sheet": picture(120, 150, sheet, [44, 44, 44, 8]),
  "Texture/PartyMusic/plate": plate(60, 28, "#fff"),
  "Texture/PartyMusic/bar": picture(686, 8, box(0, 0, 686, 8, 4, "#fff")),
  "Texture/PartyMusic/knob": picture(36, 36, circle(18, 18, 18, "#fff")),
  "Texture/PartyMusic/record": record(),
  "Texture/PartyMusic/playing": penSign("M5 19V11M10 19V5M15 19V9M20 19V14", 44, GREEN),
  "Texture/PartyMusic/search": penSign("M16 16l4 4M17 11a6 6 0 1 1 0-.1", 36, "#bbbbc3"),
  "Texture/PartyMusic/love": key(penSign(HEART, 46)),
  "Texture/PartyMusic/love_active": key(solid(HEART, 46)),
  "Texture/PartyMusic/top": key(penSign("M5 4h14M12 20V9M7 13.5L12 8.5l5 5", 44)),
  "Texture/PartyMusic/delete": key(penSign("M4.5 7h15M9.5 4h5M6.5 7l1 13h9l1-13M10.3 11v5M13.7 11v5", 44)),
  "Texture/PartyMusic/back": key(kit.glyph("back", 44, "#fff", 0)),
  "Texture/PartyMusic/close": key(penSign("M5 9l7 7l7-7", 52)),

  // These two are named after the state, and show what a tap does.
  "Texture/icon/icon_play": playKey("M7 6h2.5v12H7ZM14.5 6H17v12h-2.5Z"),
  "Texture/icon/icon_paused": playKey("M8.5 5.5L19 12L8.5 18.5Z"),
  "Texture/icon/icon_next": key(solid("M5 6l9 6l-9 6ZM18 6h.5v12H18Z", 46)),
  "Texture/icon/icon_sort": key(penSign(LOOP, 48)),
  "Texture/icon/icon_loop_one": key(stack(penSign(LOOP, 48), penSign("M9.5 9L13 6v12", 22))),
  "Texture/icon/icon_random": key(
    penSign("M3 7h3c5 0 6 10 11 10h4M3 17h3c5 0 6-10 11-10h4M18 4l3 3l-3 3M18 14l3 3l-3 3", 48),
  ),
  "Texture/icon/icon_sound_on": key(penSign(voiceStrokes.ear, 48)),
  "Texture/icon/icon_sound_off": key(penSign(MUTED, 48)),
  "Texture/icon/volume_on": penSign(voiceStrokes.ear, 36),
  "Texture/icon/volume_off": penSign(MUTED, 36),
} satisfies kit.Art;
