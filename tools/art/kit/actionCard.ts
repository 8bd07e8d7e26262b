import { at, picture, resized, stack, turned, type Picture } from "../picture";
import { cardSize } from "./cards";
import { ink, tones, type Tone } from "./palette";
import { beams } from "./plates";
import { box, circle, glowing, outlined, path, shaded } from "./shapes";
import { words } from "./words";

export interface ActionCard {
  name: string;
  tone: Tone;
  /** The card's emblem, a square picture. */
  emblem: Picture;
  /** The character that peeks in at the lower edge. */
  figure: Picture;
  /** The colour of the card's margin. */
  rim?: string;
}

/** The width of a card's left side that stays visible in a full hand, in design units. */
const STRIP = 58;

/** A face of the classic game. Its name and a small emblem stand in the strip that stays visible in any hand. */
export function actionCard({ name, tone, emblem, figure, rim = "#fffaf0" }: ActionCard): Picture {
  const { width, height } = cardSize;
  const inside = (fill: string) => box(10, 10, width - 20, height - 20, 15, fill);
  const middle = (STRIP + width - 10) / 2;
  const scene = stack(
    picture(width, height, shaded([tone.light, tone.body, tone.body], inside) + beams(middle, 84, 260, 0.2)),
    picture(
      width,
      height,
      glowing("#ffffff", 0.9, (fill) => circle(middle, 84, 74, fill)),
    ),
    at(middle - width / 2 + 2, 70, turned(-7, resized(128, figure))),
    at(middle - width / 2, -48, resized(104, emblem)),
    picture(width, height, box(0, 0, STRIP, height, 0, tone.shade) + box(STRIP - 2, 0, 3, height, 0, ink)),
  );
  const size = name.length > 2 ? 38 : 44;
  const letters = [...name].map((letter, index) =>
    at(34 - width / 2, 16 + size * (0.5 + index * 1.04) - height / 2, words(letter, size, "#fff", 3.5)),
  );
  const svg =
    box(0, 0, width, height, 24, ink) +
    box(4, 4, width - 8, height - 8, 20, rim) +
    `<clipPath id="actionCard">${inside(ink)}</clipPath><g clip-path="url(#actionCard)">${scene.svg}</g>` +
    circle(33, height - 36, 21, rim);
  return stack(
    picture(width, height, svg),
    ...letters,
    at(33 - width / 2, height / 2 - 36, resized(36, emblem)),
  );
}

/** An arrow that turns back on itself. */
export function turnArrow(color: string = tones.yellow.body): Picture {
  const shape = "M88 88V48C88 8 24 8 24 48V58H8L35 90L62 58H46V48C46 36 66 36 66 48V88Z";
  return picture(100, 100, outlined(path(shape, color), 4));
}

/** Two arrows that pass each other. */
export function swapArrows(upper: string = tones.yellow.body, lower: string = tones.red.body): Picture {
  const shape = "M14 21H62V7L93 30L62 53V39H14Z";
  const svg =
    outlined(path(shape, upper), 4) + outlined(path(shape, lower, `transform="rotate(180 50 50)"`), 4);
  return picture(100, 100, svg);
}
