/*
 * Draws the pictures of the challenge pages and exports them by texture path. `level` makes the
 * numbered planets of the track and `card` the wide mode cards, while the smaller signs come
 * straight from the kit. The planets' paths and numerals both follow from the order of
 * `levelColors`.
 */
import * as kit from "tools/art/kit";
import { beams } from "tools/art/kit/plates";
import { circle, outlined } from "tools/art/kit/shapes";

const { at, icon, stack, tones } = kit;

/** The planet that marks a round on the track, with the round's number. */
function level(color: kit.Color, round: number): kit.Picture {
  const { light, body, shade } = tones[color];
  const oval = (y: number, rx: number, ry: number, fill: string) =>
    `<ellipse cx="85" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
  // The lower half is filled with the shade and the oval laid over its top edge with the body
  // colour, which makes a flat-topped rock. The lighter oval is added later, outside the outline.
  const rock = outlined(
    `<path d="M8 34Q20 92 85 94Q150 92 162 34Z" fill="${shade}"/>${oval(34, 77, 28, body)}`,
    4,
  );
  // The numeral is picked by position: round 3 takes index 2, "三". The string has six numerals, so
  // rounds run from 1 to 6.
  return stack(
    kit.picture(170, 100, rock + oval(31, 62, 19, light)),
    at(0, -18, kit.words(`第${"一二三四五六"[round - 1]}轮`, 27)),
  );
}

/**
 * Shifts each figure by the same offset, so the figures sit at the same place on every card.
 * Offsets inside a figure are relative to that place.
 */
const card = (color: kit.Color, ...figures: kit.Picture[]) =>
  stack(
    kit.modePlate(color, 702, 280, beams(140, 140, 620, 0.13)),
    ...figures.map((figure) => at(-216, -6, figure)),
  );

/**
 * The position decides the round: "pink" at index 3 becomes `level_4` with the numeral for four.
 * Reordering changes which file gets which colour.
 */
const levelColors: kit.Color[] = ["green", "blue", "purple", "pink", "red", "yellow"];

export default {
  ...Object.fromEntries(
    levelColors.map((color, index) => [`Texture/Challenge/level_${index + 1}`, level(color, index + 1)]),
  ),
  "Texture/Challenge/card_single": card("purple", icon("trophy", 190)),
  "Texture/Challenge/card_3v3": card(
    "blue",
    at(-56, -42, icon("tiger-face", 116)),
    at(56, -42, icon("panda", 116)),
    at(0, 40, icon("fox", 136)),
  ),
  "Texture/Challenge/card_team": card(
    "red",
    kit.resized(200, kit.shield("yellow")),
    at(0, -4, icon("crossed-swords", 108)),
  ),
  "Texture/Challenge/free": stack(kit.pill("green", 150, 48), kit.words("限时免费", 26)),
  "Texture/Challenge/horn": icon("loudspeaker", 56),
  "Texture/Challenge/planet": icon("ringed-planet", 130),
  "Texture/Challenge/ufo": icon("flying-saucer", 110),
  "Texture/Challenge/trophy": icon("trophy", 130),
  "Texture/Challenge/step": kit.picture(14, 14, circle(7, 7, 7, "#fff6c8")),
  "Texture/Challenge/max": stack(kit.pill("red", 130, 40), kit.words("最高奖励", 22)),
} satisfies kit.Art;
