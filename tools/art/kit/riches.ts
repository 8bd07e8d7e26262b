/*
 * Composes prizes from smaller pictures and a few shapes. The order in `stack` does the work: what
 * is passed later covers what came before, so a chest or a sack puts its content between a back
 * and a front that hides its lower part. The heap calls its `thing` once for each piece, at a size
 * that depends on the count.
 */
import { at, picture, room, stack, turned, type Picture } from "../picture";
import { ink, tones, type Color } from "./palette";
import { box, circle, outlined, path, starPath } from "./shapes";

/** Where the pieces of a heap lie, as they are added: x, y, turn. */
const places = [
  [0, 26, 0],
  [-36, 22, -16],
  [37, 23, 14],
  [-17, -8, -8],
  [20, -9, 10],
  [0, -38, 0],
  [-46, -14, -22],
  [48, -13, 20],
] as const;

/** Up to eight of a thing on each other, 160 × 160. */
export function heap(thing: (size: number) => Picture, count: number): Picture {
  // Pieces shrink as the heap grows, down to 62: one is 109 wide, three are 83, and from five on
  // the size stays the same.
  const size = Math.max(62, 122 - count * 13);
  // The first three places all lie low, so a small heap is raised to sit near the middle. With all
  // eight, 6 down makes the heights run evenly from -32 to 32.
  const lift = count > 3 ? 6 : -20;
  // Two pieces would lie at 0 and -36; the shift of 18 makes that 18 and -18. A count above eight
  // adds no more pieces, as `slice` stops at the end of the list.
  const pieces = places
    .slice(0, count)
    .map(([x, y, turn]) => at(x + (count === 2 ? 18 : 0), y + lift, turned(turn, thing(size))));
  return stack(room(160, 160), ...pieces.toReversed());
}

/** A four-pointed glint of light. */
export function twinkle(size = 28, color = "#fffdf0"): Picture {
  const middle = size / 2;
  return picture(size, size, path(starPath(middle, middle, middle, size * 0.14, 4), color));
}

/** A chest, 200 × 180. With `content` it is open and shows that content. */
export function chest(color: Color, fittings: Color = "yellow", content?: Picture): Picture {
  const [wood, metal] = [tones[color], tones[fittings]];
  const bands = (y: number, height: number) =>
    [38, 144].map((x) => box(x, y, 18, height, 0, metal.body)).join("");
  // Open, this is the inside of the lid, a metal edge around dark wood; closed, it is the outside
  // with its bands. Both end behind the metal rim of the front, which covers 92 to 108.
  const lid = content
    ? path("M26 96L16 44Q18 18 50 16H150Q182 18 184 44L174 96Z", metal.shade) +
      path("M36 96L28 46Q30 28 54 27H146Q170 28 172 46L164 96Z", wood.shade)
    : path("M16 98V76Q16 34 60 34H140Q184 34 184 76V98Z", wood.body) +
      box(60, 43, 80, 9, 4, wood.light) +
      bands(38, 60);
  // The body is 12 shorter than the shade beneath it, which leaves a darker strip along the
  // bottom.
  const front =
    box(20, 98, 160, 72, 12, wood.shade) +
    box(20, 98, 160, 60, 12, wood.body) +
    bands(98, 72) +
    box(14, 92, 172, 16, 7, metal.body) +
    box(20, 95, 160, 4, 2, metal.light);
  const lock =
    outlined(box(83, 92, 34, 40, 11, metal.light), 3) +
    circle(100, 108, 6, ink) +
    box(97, 108, 6, 14, 3, ink);
  const layer = (svg: string) => picture(200, 180, svg);
  return stack(
    layer(outlined(lid, 4.5)),
    ...(content ? [at(0, -32, content)] : []),
    layer(outlined(front, 4.5) + lock),
  );
}

/** An open bag that `content` looks out of, 200 × 180. */
export function sack(color: Color, content: Picture, mark: Picture): Picture {
  const { light, body, shade } = tones[color];
  const cloth =
    path("M56 84Q22 122 32 150Q40 172 100 172Q160 172 168 150Q178 122 144 84Z", body) +
    path("M32 150Q40 172 100 172Q160 172 168 150Q140 162 100 162Q60 162 32 150Z", shade);
  const rim = outlined(box(42, 72, 116, 22, 11, light), 4);
  return stack(
    room(200, 180),
    at(0, -40, content),
    picture(200, 180, outlined(cloth, 4.5) + rim),
    at(0, 40, mark),
  );
}
