/*
 * Draws the place badges and podium steps for the first three ranks, plus the pictures for the
 * crown, own row and vacant place.
 */
import * as kit from "tools/art/kit";

/**
 * Listed from first place to third; the index plus 1 is the rank.
 */
const metals: kit.Color[] = ["yellow", "grey", "brown"];

const place = (color: kit.Color, rank: number) =>
  kit.stack(kit.room(72, 72), kit.at(0, 2, kit.disc(color, 64)), kit.at(0, -1, kit.words(String(rank), 38)));

/**
 * A better rank stands higher: heights are 174, 152 and 130.
 */
const step = (color: kit.Color, rank: number) => kit.panel(color, 216, 196 - 22 * rank, 26);

/** The pictures that all rankings share. */
export default {
  ...Object.fromEntries(
    metals.flatMap((color, index) => [
      [`Texture/Ranking/place_${index + 1}`, place(color, index + 1)],
      [`Texture/Ranking/step_${index + 1}`, step(color, index + 1)],
    ]),
  ),
  "Texture/Ranking/crown": kit.icon("crown", 72),
  "Texture/Ranking/own": kit.stack(kit.row(), kit.faded(0.6, kit.row("yellow"))),
  "Texture/Ranking/vacant": kit.stack(kit.disc("cream", 104), kit.glyph("question", 60, "#c9a877", 0)),
} satisfies kit.Art;
