/*
 * Composes the pictures of the result screen from kit parts: place coins, verdicts, small marks
 * and two large scenes. In a stack later parts lie over earlier ones, so the order of arguments
 * decides what covers what.
 */
import * as kit from "tools/art/kit";
import { foxHead } from "tools/art/kit/heads";

/**
 * One colour for each place, so the length also sets how many place pictures there are: six.
 */
const PLACE_COLORS: kit.Color[] = ["yellow", "grey", "brown", "blue", "blue", "blue"];

function place(color: kit.Color, index: number): kit.Picture {
  // The index starts at 0, so 0 to 2 are the first three places, with larger coins and digits.
  const coin = kit.stack(
    kit.disc(color, index < 3 ? 62 : 52),
    kit.at(0, -3, kit.words(`${index + 1}`, index < 3 ? 38 : 30)),
  );
  // Index 0, the winner, falls through to the crowned version. Both use a room of 76 by 96, so the
  // places line up whatever their coin.
  if (index) return kit.stack(kit.room(76, 96), coin);
  return kit.stack(kit.room(76, 96), kit.at(0, -26, kit.icon("crown", 44)), kit.at(0, 12, coin));
}

/**
 * Has the same room as a place coin, so one can stand where the other does.
 */
function verdict(color: kit.Color, word: string): kit.Picture {
  return kit.stack(kit.room(76, 96), kit.disc(color, 62), kit.at(0, -3, kit.words(word, 36, "#fff", 2)));
}

function mark(color: kit.Color, text: string): kit.Picture {
  return kit.stack(kit.pill(color, 76, 32), kit.at(0, -1, kit.words(text, 23, "#fff", 1.2)));
}

/** What the results of a game are made of. */
export default {
  ...Object.fromEntries(
    PLACE_COLORS.map((color, index) => [`Texture/Results/place_${index + 1}`, place(color, index)]),
  ),
  "Texture/Results/won": verdict("orange", "胜"),
  "Texture/Results/lost": verdict("blue", "负"),
  "Texture/Results/left": mark("red", "逃跑"),
  "Texture/Results/again": mark("green", "再来"),
  "Texture/Results/own": kit.stack(kit.row(), kit.faded(0.55, kit.row("yellow"))),
  "Texture/Results/trophy": kit.stack(
    kit.room(460, 260),
    kit.at(-165, 55, kit.turned(-18, kit.icon("party-popper", 104))),
    kit.at(140, 22, kit.turned(12, kit.icon("trophy", 170))),
    kit.at(-16, -2, kit.turned(-5, kit.resized(260, foxHead(["happy", "laugh"])))),
  ),
  "Texture/Results/defeat": kit.stack(
    kit.room(460, 260),
    kit.at(150, 50, kit.turned(14, kit.icon("bomb", 104))),
    kit.at(-150, 50, kit.icon("collision", 96)),
    kit.resized(250, foxHead(["closed", "oh"])),
    kit.at(-56, 74, kit.icon("droplet", 34)),
    kit.at(56, 74, kit.icon("droplet", 34)),
    kit.at(44, -12, kit.icon("adhesive-bandage", 56)),
  ),
  "Texture/Results/slip": kit.picture(18, 26, `<rect width="18" height="26" rx="4" fill="#fff"/>`),
  "Texture/Results/spark": kit.icon("sparkles", 48, 0),
} satisfies kit.Art;
