/*
 * Draws the parts of an interface: buttons, plates, bars, switches and the signs on them. Shapes
 * are laid from back to front, the dark outline first, then shade, then body, and the side on
 * which the body leaves the shade bare makes a part look raised or sunk. Plates and bars also hand
 * `picture` four margins. `signButton`, `checkbox` and `toggle` are put together from the other
 * pieces.
 */
import { picture, stack, type Picture } from "../picture";
import { ink, tones, type Color } from "./palette";
import { box, circle } from "./shapes";
import { line } from "./surfaces";

/** A raised plate to press. */
export function button(color: Color = "orange", width = 130, height = 88): Picture {
  const { light, body, shade } = tones[color];
  const round = Math.min(32, height / 2);
  const inner = round - line;
  // The body ends `lip` above the shade, 8 at the default height of 88, and the strip left bare
  // reads as the plate's thick lower edge.
  const [across, lip] = [width - line * 2, Math.round(height / 11)];
  const svg =
    box(0, 0, width, height, round, ink) +
    box(line, line, across, height - line * 2, inner, shade) +
    box(line, line, across, height - line * 2 - lip, inner, body) +
    box(line + 5, line + 4, across - 10, height * 0.28, inner - 5, light, `fill-opacity="0.9"`) +
    box(line + 14, line + 7, 16, 6, 3, "#fff", `fill-opacity="0.85"`);
  // Takes in the rounded corner and 6 more, but stops short of half the width so that at least 2
  // remain between the sides. A height of 88 gives 39 and 40, which leaves 9 between them.
  const side = Math.min(round + 6, width / 2 - 1);
  return picture(width, height, svg, [side, Math.floor(height * 0.45), side, Math.ceil(height * 0.45)]);
}

/** A round button, or the ground of an icon. */
export function disc(color: Color = "orange", size = 84): Picture {
  const { light, body, shade } = tones[color];
  const [middle, lip] = [size / 2, size / 14];
  // Below a size of 60 the outline thins in proportion, so small discs keep their colour. The
  // body's ellipse is shorter by half the lip and moved up as much: its top meets the shade's, its
  // bottom ends a whole lip higher.
  const radius = middle - line * Math.min(1, size / 60);
  const svg =
    circle(middle, middle, middle, ink) +
    circle(middle, middle, radius, shade) +
    `<ellipse cx="${middle}" cy="${middle - lip / 2}" rx="${radius}" ry="${radius - lip / 2}" fill="${body}"/>` +
    `<ellipse cx="${middle}" cy="${size * 0.29}" rx="${radius * 0.72}" ry="${radius * 0.36}" fill="${light}" fill-opacity="0.9"/>`;
  return picture(size, size, svg);
}

/** A small plate with round ends: an amount, a state, a level. */
export function pill(color: Color = "dark", width = 80, height = 44): Picture {
  const { body, shade } = tones[color];
  const round = height / 2;
  // The body starts 3 below the shade and ends level with it, so the shadow falls at the top and
  // the plate looks sunk, the reverse of `button`.
  const svg =
    box(0, 0, width, height, round, ink) +
    box(4, 4, width - 8, height - 8, round - 4, shade) +
    box(4, 7, width - 8, height - 11, round - 4, body);
  const [side, end] = [Math.min(round + 1, width / 2 - 1), round - 1];
  return picture(width, height, svg, [side, end, side, end]);
}

/** The groove of a progress bar or slider; fill it with `barFill` of the same height, inset by 5. */
export function barGroove(width = 80, height = 34): Picture {
  const round = height / 2;
  const svg =
    box(0, 0, width, height, round, ink) +
    box(line, line, width - line * 2, height - line * 2, round, "#7d5a47");
  return picture(width, height, svg, [round, round - 1, round, round - 1]);
}

/**
 * The default height of 24 is the groove's 34 less 5 above and below. The side margins are half
 * the height each and have no cap, so the bar must be wider than it is high; the light streak
 * needs a width above 16.
 */
export function barFill(color: Color = "green", width = 60, height = 24): Picture {
  const { light, body, shade } = tones[color];
  const round = height / 2;
  const svg =
    box(0, 0, width, height, round, shade) +
    box(0, 0, width, height - 4, round, body) +
    box(8, 4, width - 16, 5, 2.5, light);
  return picture(width, height, svg, [round, round - 1, round, round - 1]);
}

export function checkbox(checked: boolean, size = 52): Picture {
  const { body, shade } = tones[checked ? "green" : "cream"];
  const svg =
    box(0, 0, size, size, size * 0.3, ink) +
    box(4, 4, size - 8, size - 8, size * 0.24, shade) +
    box(4, 8, size - 8, size - 12, size * 0.24, body);
  const plate = picture(size, size, svg);
  return checked ? stack(plate, glyph("check", size * 0.8)) : plate;
}

/** The track of a switch with its knob. */
export function toggle(on: boolean, width = 104): Picture {
  const height = 56;
  const knob = disc("white", 50);
  // The knob of 50 keeps 3 to the edge on each side, which is why the height is fixed at 56. At
  // width 104 its left side stands at 3 when off and at 51 when on.
  const svg = `${pill(on ? "green" : "grey", width, height).svg}<g transform="translate(${on ? width - 53 : 3} 3)">${knob.svg}</g>`;
  return picture(width, height, svg);
}

/** Strokes on a field of 24 by 24. */
const strokes = {
  back: "M15 5L8 12L15 19",
  next: "M9 5L16 12L9 19",
  up: "M5 15L12 8L19 15",
  down: "M5 9L12 16L19 9",
  close: "M6.5 6.5L17.5 17.5M17.5 6.5L6.5 17.5",
  check: "M5.5 12.5L10.5 17.5L18.5 7.5",
  plus: "M12 5V19M5 12H19",
  minus: "M5 12H19",
  menu: "M5 6.5H19M5 12H19M5 17.5H19",
  more: "M5.5 12h.01M12 12h.01M18.5 12h.01",
  search: "M15.5 15.5L19.5 19.5M10.5 17a6.5 6.5 0 1 0 0-13a6.5 6.5 0 0 0 0 13",
  refresh: "M18.5 9A7 7 0 1 0 19 13.5M19 4.5V9.5H14",
  share: "M12 15V4.5M7.5 8.5L12 4L16.5 8.5M5 13V19H19V13",
  question: "M8.5 8.5a3.5 3.5 0 1 1 5 3.2c-1 .5-1.5 1-1.5 2.3M12 18.3h.01",
  exclamation: "M12 5V13.5M12 18.3h.01",
  play: "M8.5 5.5L18 12L8.5 18.5Z",
  pause: "M8.5 6V18M15.5 6V18",
  edit: "M5 19L6 15L15.5 5.5L18.5 8.5L9 18Z",
  copy: "M9 9H19V19H9ZM5 15V5H15",
  sound: "M3.5 9.5H6.5L11 5.5V18.5L6.5 14.5H3.5ZM15 9.5a3.6 3.6 0 0 1 0 5M18.5 6.5a8 8 0 0 1 0 11",
  music:
    "M9 17V6.5L19 4.5V15M9 17a2.3 2.3 0 1 1-4.6 0a2.3 2.3 0 0 1 4.6 0M19 15a2.3 2.3 0 1 1-4.6 0a2.3 2.3 0 0 1 4.6 0",
  person: "M12 11.5a3.7 3.7 0 1 0 0-7.4a3.7 3.7 0 0 0 0 7.4M5 19.5c.8-3.6 3.4-5.3 7-5.3s6.2 1.7 7 5.3",
};

/**
 * Follows the keys of `strokes`, so a new sign needs only its path there.
 */
export type Glyph = keyof typeof strokes;

/** A plain sign in thick round strokes; `edge` is the dark line around it. */
export function glyph(name: Glyph, size = 48, color = "#fff", edge = size / 14): Picture {
  const scale = size / 24;
  // The round caps are more than a matter of looks: the dots in `more`, `question` and
  // `exclamation` are strokes 0.01 long, which the caps alone make visible.
  const draw = (stroke: string, width: number) =>
    `<path d="${strokes[name]}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
  // `edge` is measured in the finished picture, so the group's scale is divided out. At size 48
  // the scale is 2 and the edge about 3.4: the lower stroke is 3.2 + 3.4 = 6.6 wide in the field,
  // and 3.4 shows on either side. An edge of 0 leaves it out.
  const under = edge > 0 ? draw(ink, 3.2 + (edge * 2) / scale) : "";
  return picture(size, size, `<g transform="scale(${scale})">${under}${draw(color, 3.2)}</g>`);
}

/** A round button with a sign on it: close, back, plus … */
export function signButton(name: Glyph, color: Color = "orange", size = 84): Picture {
  return stack(disc(color, size), glyph(name, size * 0.66));
}
