/*
 * Sells keys for diamonds and opens treasure boxes, paid for with keys or with team coins. Both
 * lotteries take the same path: `chosen` checks the box and the count, the price of all draws is
 * taken at once, and `draw` then picks and hands over one prize at a time. The key routes also
 * return the keys left, so that the client can update its display.
 */
import { KeyPacks } from "client/Scripts/Service/Constant";
import type { TreasureReward } from "client/Scripts/Service/routes/treasure";
import { Backpacks, goods, grant, pay, Wardrobes } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { dressOrRing } from "server/features/dress/lookUp";
import type { World } from "server/world";
import { boxPicture, chancesOf, describe, keyBoxes, teamBoxes, type Box } from "./boxes";

const keysOf = (world: World, uid: number) => world.part(Backpacks).of(uid).keys;

export const routes: Routes = {
  "/treasure/get_state": ({ world, uid }) => {
    const { calendar } = world;
    // A weekly box ends at a day's start: with `weekday` 3 that is the one four days ahead. The
    // others send 0, for no end.
    const treasure_box = keyBoxes.map((box) => ({
      ...{ id: box.id, name: box.name, desc: box.desc, payment_platform: true, ad_platform: true },
      image: boxPicture(box, "open"),
      end_time: box.isWeekly ? calendar.startOf(calendar.today + 7 - calendar.weekday) : 0,
      box_key_num: box.price,
      show: chancesOf(box),
    }));
    return { treasure_box, box_key_num: keysOf(world, uid) };
  },

  "/treasure/exchange": ({ world, uid, fields }) => {
    // Only the sizes listed in `KeyPacks` are sold, and the price comes from there, not from the
    // request.
    const pack = KeyPacks.find(({ keys }) => keys === fields.whole("num"));
    if (!pack) throw new Refusal(400, "数量错误");
    pay(world, uid, goods.diamonds(pack.price));
    grant(world, uid, goods.keys(pack.keys));
    return { box_key_num: keysOf(world, uid), diamond: world.players.get(uid).diamond };
  },

  "/treasure/lottery": ({ world, uid, fields }) => {
    const count = fields.whole("num");
    const box = chosen(keyBoxes, fields.whole("box_id"), count);
    pay(world, uid, goods.keys(box.price * count));
    const reward = Array.from({ length: count }, () => draw(world, uid, box));
    return { reward, box_key_num: keysOf(world, uid) };
  },

  "/team/shop/treasure_lottery": ({ world, uid, fields }) => {
    const count = fields.whole("count");
    const box = chosen(teamBoxes, fields.whole("box_type"), count);
    const player = world.players.get(uid);
    // The coins are compared before anything is taken, so the balance cannot fall below zero: ten
    // draws at 20 need 200.
    if (player.team_coin < box.price * count) throw new Refusal(500, "战队币不足");
    player.team_coin -= box.price * count;
    return Array.from({ length: count }, () => draw(world, uid, box));
  },
};

/**
 * Both lotteries call this before charging. As only 1 or 10 gets through, the price can be neither
 * zero nor negative, and the number of draws stays bounded.
 */
function chosen(boxes: Box[], id: number, count: number): Box {
  const box = boxes.find((one) => one.id === id);
  if (!box) throw new Refusal(400, "宝箱不存在");
  if (count !== 1 && count !== 10) throw new Refusal(400, "数量错误");
  return box;
}

function draw(world: World, uid: number, box: Box): TreasureReward {
  const { reward, isFragment } = world.chance.weighted(box.prizes, ({ chance }) => chance);
  // The client needs some number to show: without `num` it is the days, so 7 for a week's frame,
  // and 1 when there are none either.
  const { type, id, num = reward.days ?? 1 } = reward;
  // Pieces go in with the item's own `fragment` data, so an item offered in pieces must have it in
  // its design.
  if (isFragment) world.part(Wardrobes).of(uid).addFragments(id, num, dressOrRing(id)!.fragment!);
  else grant(world, uid, reward);
  return { ...describe(reward), type: Number(type), id, num, is_fragment: isFragment };
}
