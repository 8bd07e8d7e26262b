/*
 * Draws the clan challenge's pictures, keyed by texture path: one ribbon per prize group, numbered
 * from 0 in the order of `groups`, plus a button and two icons.
 */
import * as kit from "tools/art/kit";

const groups: [text: string, color: kit.Color][] = [
  ["第1名", "red"],
  ["第2-3名", "purple"],
  ["第4-10名", "blue"],
  ["参与奖", "green"],
];

export default {
  ...Object.fromEntries(
    groups.map(([text, color], index) => [
      `Texture/group_${index}`,
      kit.stack(kit.ribbon(color, 320, 72), kit.at(0, -7, kit.words(text, 34))),
    ]),
  ),
  "Texture/knob": kit.pill("orange", 220, 64),
  "Texture/reward": kit.icon("wrapped-gift", 72),
  "Texture/last_week": kit.icon("spiral-calendar", 72),
} satisfies kit.Art;
