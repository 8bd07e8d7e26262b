/*
 * Draws a chat bubble in three forms: empty, as it lies behind text; on a square showcase picture
 * with a greeting and both emoji; and as a small swaying emoji for a corner. The showcase enlarges
 * the same drawing as the worn bubble, so a change to that one shows in both.
 */
import type { Movie } from "tools/animation/movie";
import { layer, wave } from "tools/animation/timing";
import * as kit from "tools/art/kit";
import { box } from "tools/art/kit/shapes";
import type { BubbleDesign } from "../designs";

const { at, icon, stack, tones } = kit;

/** It has no tip, so it serves both sides of a chat. */
export function wornBubble({ color }: BubbleDesign, width = 72, height = 64): kit.Picture {
  const { light, body, shade } = tones[color];
  const isDark = color === "dark";
  // The corner radius shrinks by as much as the edge moves in, which keeps the nested outlines
  // concentric: at 3, the default bubble gives a box of 66 by 58 with radius 25.
  const inset = (by: number, fill: string, more = "") =>
    box(by, by, width - by * 2, height - by * 2, 28 - by, fill, more);
  const inside = isDark ? inset(7, "#33306e") : inset(7, light) + inset(7, "#fff", `fill-opacity="0.55"`);
  return kit.picture(width, height, inset(0, shade) + inset(3, isDark ? tones.yellow.body : body) + inside);
}

export function shownBubble(design: BubbleDesign): kit.Picture {
  const greeting = `<text x="80" y="44" font-size="42" text-anchor="middle" fill="${design.letters}">你好呀</text>`;
  return stack(
    kit.room(280, 280),
    at(0, 10, wornBubble(design, 236, 120)),
    at(0, 10, kit.picture(160, 60, greeting)),
    at(92, -54, icon(design.mark, 90)),
    at(-102, 62, icon(design.trim, 64)),
  );
}

export function bubbleCorner(name: string, side: number): Movie {
  // The icon is drawn at twice `side`, so a scale of 0.45 shows it at nine tenths of the side and
  // leaves room for the sway.
  const sway = (time: number) => ({ scale: 0.45 + 0.03 * wave(time, 2), angle: 9 * wave(time) });
  return { width: side, height: side, seconds: 2, layers: [layer("corner", icon(name, side * 2), sway)] };
}
