import * as kit from "tools/art/kit";
import { circle, glowing } from "tools/art/kit/shapes";

const { ink, tones } = kit;

/** The round middle of the table, where the cards will lie. */
const desk = (() => {
  const size = 480;
  const middle = size / 2;
  const board =
    circle(middle, middle + 12, 226, "#123c2c", `opacity="0.3"`) +
    circle(middle, middle, 222, ink) +
    circle(middle, middle, 215, tones.brown.shade) +
    circle(middle, middle - 7, 213, tones.brown.light) +
    circle(middle, middle - 2, 196, tones.brown.shade) +
    circle(middle, middle, 190, "#3f9a6c") +
    glowing("#c8f5b8", 0.75, (fill) => circle(middle, middle, 186, fill));
  const pile = [-14, -7, 0].map((shift) => kit.at(shift - 74, shift, kit.resized(116, kit.cardBack())));
  const bomb = kit.at(80, 0, kit.turned(8, kit.resized(116, kit.cardFace("yellow", "bomb"))));
  return kit.stack(kit.picture(size, size, board), ...pile, bomb);
})();

export default { "Texture/desk": desk } satisfies kit.Art;
