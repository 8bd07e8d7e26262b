import { picture, resized, type Art, type Picture } from "../picture";
import { ink, tones, type Tone } from "./palette";
import { box, circle } from "./shapes";

const PIPS = [[4], [0, 8], [0, 4, 8], [0, 2, 6, 8], [0, 2, 4, 6, 8], [0, 2, 3, 5, 6, 8]];
const RAINBOW = [tones.red, tones.orange, tones.green, tones.blue, tones.purple, tones.pink];

/** White, or of a colour with white pips. */
export function die(pips: number, size = 66, tone?: Tone): Picture {
  const onWhite = pips === 1 || pips === 4 ? tones.red.body : "#39406b";
  const dots = PIPS[pips - 1]!.map((cell) =>
    circle(
      18.5 + (cell % 3) * 14.5,
      17 + Math.floor(cell / 3) * 14,
      pips === 1 ? 10 : 5.8,
      tone ? "#fff" : onWhite,
    ),
  );
  const { body = "#fff", shade = "#d5d0e6" } = tone ?? {};
  const cube = box(0, 0, 66, 66, 16, ink) + box(3, 3, 60, 60, 13, shade) + box(3, 3, 60, 55, 13, body);
  return resized(size, picture(66, 66, cube + dots.join("")));
}

/** The faces of a board's two dice: the ordinary one, and the one with a colour on each side. */
export function diceFaces(ordinary?: Tone): Art {
  return Object.fromEntries(
    RAINBOW.flatMap((tone, at) => [
      [`Texture/DiceNormal/${at + 1}`, die(at + 1, 116, ordinary)],
      [`Texture/DiceAdvance/${at + 1}`, die(at + 1, 116, tone)],
    ]),
  );
}
