/*
 * Draws two pictures for each key and team box as the module loads, closed at 320 and open at 400.
 * The names have to match the paths that `boxPicture` gives out after `/files/`.
 */
import type { ServedPictures } from "server/content/drawings";
import * as kit from "tools/art/kit";
import { keyBoxes, teamBoxes } from "./boxes";

const { at, chest, icon, resized, room, stack } = kit;

export const pictures: ServedPictures = {};

for (const { id, look } of [...keyBoxes, ...teamBoxes]) {
  const [wood, fittings, mark] = look;
  const riches = stack(
    room(200, 120),
    at(-46, 22, kit.coin(52)),
    at(48, 22, kit.diamond(54)),
    at(0, -6, icon(mark, 84)),
  );
  const closed = stack(room(200, 200), chest(wood, fittings), at(62, -52, icon(mark, 64)));
  pictures[`treasure/${id}-closed.png`] = resized(320, closed);
  pictures[`treasure/${id}-open.png`] = resized(400, stack(room(200, 200), chest(wood, fittings, riches)));
}
