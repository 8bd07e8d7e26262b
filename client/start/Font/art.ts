/*
 * Draws the ten digits and five signs in gold and in white, one texture for each character.
 */
import * as kit from "tools/art/kit";

const size = 64;

/** One picture for each character, for numbers that fly and countdowns. */
function typeface(name: string, color: string): kit.Art {
  // Signs take a word as file name: the percent sign becomes Texture/gold/percent, while a digit
  // keeps itself, as in Texture/gold/7.
  const characters = { plus: "+", minus: "-", times: "x", percent: "%", colon: ":" };
  const digits = Object.fromEntries([..."0123456789"].map((digit) => [digit, digit]));
  return Object.fromEntries(
    Object.entries({ ...digits, ...characters }).map(([file, character]) => [
      `Texture/${name}/${file}`,
      kit.words(character, size, color, 5),
    ]),
  );
}

export default {
  ...typeface("gold", "#ffd93b"),
  ...typeface("white", "#ffffff"),
} satisfies kit.Art;
