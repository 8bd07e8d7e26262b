/*
 * Composes the reward pictures from the kit's icons, coins, frames and words. The two larger
 * compositions, a pile of coins and a crown between two stars, are built first as constants, and
 * the exported table puts them under their texture keys beside the simpler ones.
 */
import * as kit from "tools/art/kit";

const { at, turned } = kit;

/**
 * Half of it is 120 by 105. The outer coins reach 62 + 48 = 110 sideways before they are turned,
 * so larger offsets would soon leave the room.
 */
const room = kit.room(240, 210);

/** Coins that lie on and beside each other, the nearest one last. */
const coins = kit.stack(
  room,
  at(-62, -18, turned(-16, kit.coin(96))),
  at(62, -18, turned(16, kit.coin(96))),
  at(-44, 46, kit.coin(88)),
  at(48, 48, kit.coin(88)),
  at(0, 8, kit.coin(138)),
);

/** Behind the title: laurels and a crown for money. */
const ornament = kit.stack(
  kit.room(420, 120),
  at(-150, 22, turned(-24, kit.icon("star", 66))),
  at(150, 22, turned(24, kit.icon("star", 66))),
  at(0, -4, kit.icon("crown", 110)),
);

/**
 * Both cards use a frame of the same size, so one can stand in for the other. The supreme one
 * moves its calendar down by 6 and stacks the crown last, over the calendar's upper part.
 */
export default {
  "Texture/Reward/coin": coins,
  "Texture/Reward/strength": kit.icon("high-voltage", 190),
  "Texture/Reward/diamond": kit.stack(kit.room(220, 192), kit.diamond(186)),
  "Texture/Reward/key": kit.icon("old-key", 180),
  "Texture/Reward/point": kit.icon("glowing-star", 190),
  "Texture/Reward/avatar_frame": kit.stack(kit.ring("yellow", 96), kit.icon("cat-face", 58)),
  "Texture/Reward/ornament": ornament,
  "Texture/Reward/fragment": kit.stack(kit.pill("purple", 76, 38), kit.words("碎片", 21, "#fff", 2)),
  "Texture/Reward/card_normal": kit.stack(kit.framed("blue", 300, 200), kit.icon("calendar", 112)),
  "Texture/Reward/card_supreme": kit.stack(
    kit.framed("orange", 300, 200),
    at(0, 6, kit.icon("calendar", 112)),
    at(0, -62, kit.icon("crown", 74)),
  ),
} satisfies kit.Art;
