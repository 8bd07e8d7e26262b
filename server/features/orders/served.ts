/*
 * Draws the store's pictures from the art kit, with the diamond and the key stacked on rooms of
 * equal size.
 */
import type { ServedPictures } from "server/content/drawings";
import * as kit from "tools/art/kit";

const { at, room, stack, twinkle } = kit;

export const pictures: ServedPictures = {
  "store/diamond.png": stack(room(160, 160), kit.diamond(132), at(52, -50, twinkle(36, "#ffd93b"))),
  "store/coins.png": kit.heap(kit.coin, 6),
  "store/key.png": stack(room(160, 160), kit.icon("key", 132)),
};
