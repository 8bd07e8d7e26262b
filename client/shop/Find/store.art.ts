/*
 * Draws the store's goods, plates, banners, buttons and tags, and exports them under their texture
 * paths. Small helpers build each family of pictures from the shared kit, so a change to one
 * reaches all its members. Pictures are stacked from the bottom up and placed by offsets from the
 * centre, while the light inside a plate is measured from its top left corner.
 */
import * as kit from "tools/art/kit";
import { box, circle, outlined, path, shaded } from "tools/art/kit/shapes";

const { at, chest, heap, icon, resized, room, sack, stack, tones, turned, twinkle } = kit;

/** Six packs of a thing, from a handful to a chest that runs over. */
function packs(thing: (size: number) => kit.Picture, cloth: kit.Color, wood: kit.Color): kit.Picture[] {
  // Shared by the sack and the brown chest, which are never in the same picture.
  const top = resized(132, heap(thing, 6));
  const spilt = [at(-78, 62, turned(-16, thing(56))), at(80, 64, turned(14, thing(50)))];
  // The order matters: the export pairs these six entries with the pack counts by index, smallest
  // first.
  const contents = [
    [heap(thing, 1)],
    [heap(thing, 3)],
    [resized(176, heap(thing, 6))],
    [sack(cloth, top, thing(46))],
    [resized(184, chest("brown", "grey", top))],
    [chest(wood, "yellow", resized(150, heap(thing, 8))), ...spilt],
  ];
  // The room comes first, as the backdrop, and the twinkles last, so that no goods cover them.
  return contents.map((things) =>
    stack(room(220, 200), ...things, at(78, -70, twinkle(36)), at(-86, -34, twinkle(22))),
  );
}

const diamonds = packs(kit.diamond, "pink", "blue");
const coins = packs(kit.coin, "red", "red");

/**
 * `[x, y]` is where the light sits, counted from the top left corner. The glow's radius follows
 * the shorter side: 220 × 0.36 = 79.2 for a goods plate.
 */
function plate(color: kit.Color, width: number, height: number, [x, y]: [number, number]): kit.Picture {
  const light =
    kit.beams(x, y, width, 0.14) +
    circle(x, y, Math.min(width, height) * 0.36, tones[color].light, `fill-opacity="0.6"`);
  return kit.modePlate(color, width, height, light);
}

/**
 * The light at 96, 84 lies behind the big icon: its offset of -248, -4 from the centre of 684 ×
 * 176 is the point 94, 84.
 */
function banner(color: kit.Color, name: string, line: string, mark: string): kit.Picture {
  return stack(
    plate(color, 684, 176, [96, 84]),
    at(-248, -4, turned(-8, icon(mark, 116))),
    at(-186, 36, kit.diamond(54)),
    at(-300, 40, kit.coin(48)),
    at(-10, -44, kit.words(name, 50)),
    at(-10, 10, kit.words(line, 27, tones.yellow.light)),
  );
}

/**
 * The words sit 3 above the centre of the button, as on its other uses here.
 */
const action = (color: kit.Color, text: string) =>
  stack(kit.button(color, 164, 76), at(0, -3, kit.words(text, 31)));

/**
 * Ten stripes of 72 make 720, and a margin of 5 on both sides gives the width of 730. Each stripe
 * ends in a half ellipse 22 deep, so it reaches down to 5 + 22 + 22 = 49 of 56 and leaves room for
 * the outline.
 */
const awning = (() => {
  // Even stripes are red and odd ones cream, so the row starts red and ends cream.
  const stripes = Array.from({ length: 10 }, (_, index) =>
    path(`M${5 + index * 72} 5h72v22a36 22 0 0 1 -72 0Z`, index % 2 ? "#fffdf4" : tones.red.body),
  );
  return kit.picture(730, 56, outlined(stripes.join(""), 4));
})();

/** The lit wall behind a piece of dress. */
const niche = kit.picture(
  80,
  120,
  shaded(["#e9dcff", "#fff3fa"], (fill) => box(0, 0, 80, 120, 20, fill)),
  [22, 22, 22, 22],
);

const tag = (color: kit.Color, text: string) =>
  stack(kit.pill(color, 96, 38), kit.words(text, 23, "#fff", 2.5));

/**
 * A count picks its picture by its place in the list: 300 diamonds, at index 2, get the heap of
 * six. Both lists must keep six counts in rising order; a seventh would be undefined, and the `!`
 * would hide that from the type check.
 */
export default {
  ...Object.fromEntries(
    [60, 180, 300, 1280, 3280, 6480].map((count, index) => [
      `Texture/Store/diamond_${count}`,
      diamonds[index]!,
    ]),
  ),
  ...Object.fromEntries(
    [500, 2500, 5000, 10000, 25000, 50000].map((count, index) => [
      `Texture/Store/coin_${count}`,
      coins[index]!,
    ]),
  ),
  "Texture/Store/diamond_plate": plate("purple", 220, 300, [110, 136]),
  "Texture/Store/coin_plate": plate("blue", 220, 300, [110, 136]),
  "Texture/Store/banner_recharge": banner("blue", "超值月卡", "每天领金币和钻石", "calendar"),
  "Texture/Store/banner_normal": banner("blue", "普通月卡", "每天500金币+8钻石", "calendar"),
  "Texture/Store/banner_supreme": banner("purple", "至尊月卡", "金币钻石钥匙天天领", "crown"),
  "Texture/Store/button_recharge": action("orange", "去开通"),
  "Texture/Store/button_check_in": action("orange", "签到领奖"),
  "Texture/Store/button_claimed": action("grey", "今日已领"),
  "Texture/Store/first_recharge": stack(
    kit.panel("pink", 684, 76, 30),
    at(-186, -4, icon("wrapped-gift", 60)),
    at(24, -3, kit.words("首充有礼，6元起", 36)),
  ),
  "Texture/Store/awning": awning,
  "Texture/Store/niche": niche,
  "Texture/Store/lining": kit.picture(80, 80, box(0, 0, 80, 80, 30, "#fff"), [32, 32, 32, 32]),
  "Texture/Store/extra": kit.pill("red", 80, 40),
  "Texture/Store/chip": kit.pill("orange", 80, 56),
  "Texture/Store/chip_plain": kit.pill("white", 80, 56),
  "Texture/Store/owned": tag("green", "已拥有"),
  "Texture/Store/purchased": tag("green", "已购买"),
  "Texture/Store/backpack": stack(kit.disc("white", 72), at(0, -2, icon("backpack", 48))),
} satisfies kit.Art;
