/*
 * Draws the front and the back of a playing card as layered SVG. Both sides lay a dark outline, a
 * cream margin and a coloured field with the same insets and corners, so they match when one takes
 * the other's place. The front then sets figure and name on that base by offsets from the card's
 * centre.
 */
import { at, picture, resized, stack, type Picture } from "../picture";
import { icon } from "./icon";
import { ink, tones, type Color } from "./palette";
import { box, circle, path, paw } from "./shapes";
import { words } from "./words";

export const cardSize = { width: 180, height: 252 };

/** A playing card: its picture in the middle, its name below, large enough for a hand on a small screen. */
export function cardFace(color: Color, mark: string | Picture, name = ""): Picture {
  const { width, height } = cardSize;
  const { light, body, shade } = tones[color];
  const figure = typeof mark === "string" ? icon(mark, 112) : resized(112, mark);
  const svg =
    box(0, 0, width, height, 24, ink) +
    box(5, 5, width - 10, height - 10, 20, "#fffaf0") +
    box(13, 13, width - 26, height - 26, 14, body) +
    path(
      `M13 ${height * 0.62}Q${width / 2} ${height * 0.5} ${width - 13} ${height * 0.62}V${height - 27}a14 14 0 0 1 -14 14H27a14 14 0 0 1 -14 -14Z`,
      shade,
    ) +
    circle(width / 2, height * 0.41, 62, light, `fill-opacity="0.75"`);
  const base = picture(width, height, svg);
  // Four characters split two and two, five split two and three. The second line needs room, so
  // the figure shrinks from 112 to 100 and rises by 50 instead of 22.
  if (name.length > 3) {
    const lines = [name.slice(0, 2), name.slice(2)];
    const text = lines.map((line, index) => at(0, 46 + 45 * index, words(line, 44)));
    return stack(base, at(0, -50, resized(100, figure)), ...text);
  }
  const whole = stack(base, at(0, -22, figure));
  return name ? stack(whole, at(0, height * 0.32, words(name, 46))) : whole;
}

export function cardBack(color: Color = "red"): Picture {
  const { width, height } = cardSize;
  const { light, body, shade } = tones[color];
  const marks = [];
  // Odd rows start 20 further in, so rows hold four paws (x from 30 to 150) and three (50 to 130)
  // by turns. The discs are drawn after them and cover those in the middle.
  for (let line = 0; line < 7; line++) {
    for (let x = line % 2 === 0 ? 30 : 50; x < width - 20; x += 40)
      marks.push(paw(x, 30 + line * 32, 22, shade));
  }
  const svg =
    box(0, 0, width, height, 24, ink) +
    box(5, 5, width - 10, height - 10, 20, "#fffaf0") +
    box(13, 13, width - 26, height - 26, 14, body) +
    marks.join("") +
    circle(width / 2, height / 2, 52, ink) +
    circle(width / 2, height / 2, 47, light);
  return stack(picture(width, height, svg), icon("cat-face", 76));
}
