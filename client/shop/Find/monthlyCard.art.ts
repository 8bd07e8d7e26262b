/*
 * Draws the monthly card views' two large cards, plan panels and diamond heap.
 */
import * as kit from "tools/art/kit";

const { at, icon, stack, turned } = kit;

/**
 * Offsets run from the centre of the 690 × 900 plate. The cream panel spans -24 to 416 vertically,
 * which leaves 34 below it and the upper part free for the icon and name.
 */
function card(color: kit.Color, name: string, mark: string): kit.Picture {
  return stack(
    kit.modePlate(color, 690, 900, kit.beams(345, 230, 700, 0.14)),
    at(-268, -392, turned(-8, icon(mark, 76))),
    at(-116, -392, kit.words(name, 52)),
    at(0, 196, kit.panel("cream", 640, 440)),
  );
}

export default {
  "Texture/MonthlyCard/normal": card("blue", "普通月卡", "calendar"),
  "Texture/MonthlyCard/supreme": card("purple", "至尊月卡", "crown"),
  "Texture/MonthlyCard/plan_selected": kit.panel("yellow", 80, 80, 24),
  "Texture/MonthlyCard/plan": kit.panel("white", 80, 80, 24),
  "Texture/MonthlyCard/diamonds": kit.heap(kit.diamond, 3),
} satisfies kit.Art;
