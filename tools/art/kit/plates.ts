/*
 * Draws a raised plate with a landscape clipped to its window, and a ring of light beams. The
 * beams are returned as bare SVG text, so a caller can join them to its own shapes, as
 * `actionCard` does.
 */
import { picture, type Picture } from "../picture";
import { ink, tones, type Color } from "./palette";
import { box, path, shaded } from "./shapes";

const line = 5;

/** A plate with a small landscape in it, for a mode of play. `scene` is drawn within it. */
export function modePlate(color: Color, width: number, height: number, scene: string): Picture {
  const { light, body, shade } = tones[color];
  const round = 40;
  const inner = round - line;
  const [across, up] = [width - line * 2, height - line * 2 - 12];
  // Made of colour and size, so plates in one document share an id only when their windows have
  // the same shape too.
  const id = `plate${color}${width}x${height}`;
  const clip = `<clipPath id="${id}">${box(line + 5, line + 5, across - 10, up - 10, inner - 5, ink)}</clipPath>`;
  const svg =
    box(0, 0, width, height, round, ink) +
    box(line, line, across, height - line * 2, inner, shade) +
    box(line, line, across, up, inner, light) +
    shaded([body, body, shade], (fill) => box(line + 5, line + 5, across - 10, up - 10, inner - 5, fill)) +
    `${clip}<g clip-path="url(#${id})">${scene}</g>`;
  return picture(width, height, svg);
}

/** Beams that come out of a point. */
export function beams(x: number, y: number, reach: number, opacity: number): string {
  const beam = `M${x} ${y}L${x - reach * 0.07} ${y - reach}H${x + reach * 0.07}Z`;
  // Twelve beams 30 degrees apart go once round the point; the extra 8 degrees keep the first one
  // off the vertical.
  return Array.from({ length: 12 }, (_, i) =>
    path(beam, "#fff", `fill-opacity="${opacity}" transform="rotate(${i * 30 + 8} ${x} ${y})"`),
  ).join("");
}
