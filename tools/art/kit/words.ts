/*
 * Turns a short text into an outlined SVG picture whose box is estimated from its characters, not
 * measured from a font.
 */
import { picture, type Picture } from "../picture";
import { ink } from "./palette";

/** Lettering for titles and stamps. Running text belongs into labels, which can change. */
export function words(text: string, size = 40, color = "#fff", edge = size / 9): Picture {
  // Characters above code 255 count as a full em, others as 0.58: "a级" at size 40 is 63.2 wide
  // before the edges.
  const wide = [...text].reduce((sum, char) => sum + (char.charCodeAt(0) > 255 ? 1 : 0.58), 0);
  const [width, height] = [Math.ceil(wide * size + edge * 2), Math.ceil(size * 1.1 + edge * 2)];
  const safe = text.replace(/[&<>]/g, (char) => `&#${char.charCodeAt(0)};`);
  const svg = `<text x="${width / 2}" y="${height / 2 + size * 0.36}" font-size="${size}" text-anchor="middle" fill="${color}" stroke="${ink}" stroke-width="${edge * 2}" stroke-linejoin="round" paint-order="stroke">${safe}</text>`;
  return picture(width, height, svg);
}
