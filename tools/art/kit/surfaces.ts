import { picture, type Picture } from "../picture";
import { ink, tones, type Color } from "./palette";
import { box, outlined, path } from "./shapes";

/** Width of the dark line around surfaces and controls. */
export const line = 5;

/** A sheet to lay things on: popups, cards of a list, menus. */
export function panel(color: Color = "cream", width = 120, height = 120, round = 32): Picture {
  const { light, body, shade } = tones[color];
  const inner = round - line;
  const svg =
    box(0, 0, width, height, round, ink) +
    box(line, line, width - line * 2, height - line * 2, inner, shade) +
    box(line, line, width - line * 2, height - line * 2 - 6, inner, light) +
    box(line + 4, line + 4, width - line * 2 - 8, height - line * 2 - 14, inner - 4, body);
  return picture(width, height, svg, [round + 2, round + 2, round + 2, round + 8]);
}

/** A popup's sheet inside a broad coloured frame. */
export function framed(color: Color = "orange", width = 160, height = 160): Picture {
  const inside = panel("cream", width - 32, height - 36, 28);
  const frame = panel(color, width, height, 44);
  return {
    ...frame,
    svg: `${frame.svg}<g transform="translate(16 14)">${inside.svg}</g>`,
    border: [50, 50, 50, 56],
  };
}

/** A hollow in a sheet: text to type, a list, a picture's place. */
export function well(color: Color = "cream", width = 80, height = 64, round = 20): Picture {
  const { body, shade } = tones[color];
  const svg =
    box(0, 0, width, height, round, shade) +
    box(3, 6, width - 6, height - 9, round - 3, body) +
    box(
      1.5,
      1.5,
      width - 3,
      height - 3,
      round - 1.5,
      "none",
      `stroke="${ink}" stroke-opacity="0.55" stroke-width="3"`,
    );
  return picture(width, height, svg, [round + 2, round + 4, round + 2, round + 2]);
}

/** A soft plate without the dark line, for the rows of a list. */
export function row(color: Color = "white", width = 80, height = 80, round = 22): Picture {
  const { body, shade } = tones[color];
  const svg = box(0, 0, width, height, round, shade) + box(0, 0, width, height - 5, round, body);
  return picture(width, height, svg, [round + 2, round + 2, round + 2, round + 7]);
}

/** A dark see-through plate that white text is read on. */
export function shadePlate(opacity = 0.45, width = 48, height = 48, round = height / 2): Picture {
  // A square one needs borders too, or its edge blurs when it is stretched.
  const [side, end] = [width, height].map((length) => Math.min(Math.max(round, 2), length / 2 - 1));
  const svg = box(0, 0, width, height, round, ink, `fill-opacity="${opacity}"`);
  return picture(width, height, svg, [side!, end!, side!, end!]);
}

/** The dark layer behind a dialog. */
export function curtain(): Picture {
  return picture(48, 48, box(0, 0, 48, 48, 0, "#000"), [2, 2, 2, 2]);
}

/** What somebody says; the tip is on the left and stays whole. */
export function bubble(color: Color = "white", width = 100, height = 88): Picture {
  const { body, shade } = tones[color];
  const shape = box(18, 4, width - 22, height - 8, 20, body) + path("M22 24L6 35L22 45Z", body);
  const low = height - 12;
  const lip = `M19 ${low - 14}a20 20 0 0 0 19 14H${width - 24}a20 20 0 0 0 19 -14a20 20 0 0 1 -19 18H38a20 20 0 0 1 -19 -18Z`;
  const svg = outlined(shape, 4) + path(lip, shade);
  return picture(width, height, svg, [44, 50, 28, 28]);
}

/** The band behind a title. */
export function ribbon(color: Color = "red", width = 320, height = 84): Picture {
  const { light, body, shade } = tones[color];
  const low = height - 6;
  const tail = (x: number, turn: number) =>
    path(
      `M${x} 20h${turn * 60}v${low - 20}h${turn * -60}l${turn * 20} ${-(low - 20) / 2}Z`,
      shade,
      `stroke="${ink}" stroke-width="${line}" stroke-linejoin="round"`,
    );
  const svg =
    tail(4, 1) +
    tail(width - 4, -1) +
    box(34, 0, width - 68, height - 14, 16, ink) +
    box(34 + line, line, width - 68 - line * 2, height - 14 - line * 2, 12, shade) +
    box(34 + line, line, width - 68 - line * 2, height - 20 - line * 2, 12, body) +
    box(44 + line, line + 4, width - 88 - line * 2, 8, 4, light);
  return picture(width, height, svg, [80, 30, 80, 40]);
}

/** The upper end of a page or popup, or a tab that stands on one. */
export function tab(color: Color = "orange", width = 120, height = 76): Picture {
  const { light, body } = tones[color];
  const shape = (inset: number) => {
    const round = 28 - inset;
    const [left, right] = [inset, width - inset];
    return `M${left} ${height}V${inset + round}a${round} ${round} 0 0 1 ${round} ${-round}H${right - round}a${round} ${round} 0 0 1 ${round} ${round}V${height}Z`;
  };
  const svg = path(shape(0), ink) + path(shape(line), body) + box(24, line + 5, width - 48, 8, 4, light);
  return picture(width, height, svg, [32, 34, 32, 4]);
}

/** A gradient in that colour that fades out from its upper edge down. */
export function veil(color: Color = "cream", width = 16, height = 96): Picture {
  const { body } = tones[color];
  const stop = (offset: number, opacity: number) =>
    `<stop offset="${offset}" stop-color="${body}" stop-opacity="${opacity}"/>`;
  const id = `veil${color}`;
  const fade = `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stop(0, 1)}${stop(0.3, 0.85)}${stop(1, 0)}</linearGradient>`;
  return picture(width, height, fade + path(`M0 0H${width}V${height}H0Z`, `url(#${id})`));
}

/** A dark sheet with a bright rim, for white text and what glows. */
export function nightPlate(fill: string, rim: string): Picture {
  const svg = box(0, 0, 100, 100, 32, ink) + box(4, 4, 92, 92, 28, rim) + box(9, 9, 82, 82, 23, fill);
  return picture(100, 100, svg, [34, 34, 34, 34]);
}
