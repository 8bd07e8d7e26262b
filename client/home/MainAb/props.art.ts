/*
 * Draws the slots, marks and icons of the lobby's prop cards, with one helper for the three slot
 * grounds.
 */
import * as kit from "tools/art/kit";
import { box } from "tools/art/kit/shapes";

const { ink, picture, stack, tones } = kit;

/**
 * Three boxes laid over each other, the largest first, or it would cover the others. Insets of 3
 * and 9 leave an outline 3 wide and a rim 6 wide.
 */
const slot = (rim: string, ground: string) =>
  picture(84, 84, box(0, 0, 84, 84, 22, ink) + box(3, 3, 78, 78, 19, rim) + box(9, 9, 66, 66, 14, ground));

/** The slots of the lobby's prop cards. */
export default {
  "Texture/MatchAlert/prop_select": slot(tones.green.body, tones.yellow.light),
  "Texture/MatchAlert/prop_unselect": slot(tones.cream.shade, tones.cream.light),
  "Texture/MatchAlert/prop_add": stack(
    slot(tones.cream.shade, tones.cream.body),
    kit.glyph("plus", 50, tones.orange.body),
  ),
  "Texture/MatchAlert/prop_circle": stack(kit.disc("white", 40), kit.glyph("check", 22, tones.grey.light)),
  "Texture/MatchAlert/prop_video": kit.icon("clapper-board", 42),
} satisfies kit.Art;
