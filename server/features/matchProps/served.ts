/*
 * Composes the card pictures from one shared design in which only colour and mark differ, so a
 * change to card alters all five. The two recorders share the abacus and are told apart by colour
 * alone.
 */
import type { ServedPictures } from "server/content/drawings";
import * as kit from "tools/art/kit";

const { at, icon, room, stack, turned } = kit;

/** A prop is a tilted card with its mark on it. */
function card(color: kit.Color, mark: string): kit.Picture {
  const face = stack(kit.panel(color, 136, 172, 24), at(0, -3, icon(mark, 104)));
  return stack(room(200, 200), turned(-8, face), at(70, -72, kit.twinkle(44, "#ffd93b")));
}

export const pictures: ServedPictures = {
  "prop/1.png": card("blue", "star"),
  "prop/1202.png": card("red", "money-bag"),
  "prop/1203.png": card("yellow", "shield"),
  "prop/1204.png": card("green", "abacus"),
  "prop/1205.png": card("purple", "abacus"),
};
