import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import { getLevelUpNeedXp, standingAfter } from "client/Scripts/Store/account/levels";
import { Refusal } from "../feature";
import type { World } from "../world";
import { Backpacks } from "./backpack";
import { dressKind, isDress, Wardrobes } from "./wardrobe";

/** Takes the whole price or, with a refusal such as "金币不足", none of it. */
export function pay(world: World, uid: number, ...price: ActReward[]): void {
  const lacking = shortOf(world, uid, price);
  if (lacking) throw new Refusal(500, `${lacking.name}不足`);
  for (const part of price) payable(world, uid, part).add(-countOf(part));
  for (const part of price) {
    const amount = countOf(part);
    if (amount && part.type === RewardType.Coin) world.report(uid, "spentCoins", { amount });
    if (amount && part.type === RewardType.Diamond) world.report(uid, "spentDiamonds", { amount });
  }
}

export function canPay(world: World, uid: number, ...price: ActReward[]): boolean {
  return !shortOf(world, uid, price);
}

/** A loss at the table: it takes no more than is there, and answers how much that was. */
export function forfeit(world: World, uid: number, loss: ActReward): number {
  const account = payable(world, uid, loss);
  const taken = Math.min(account.count, countOf(loss));
  account.add(-taken);
  return taken;
}

/** Puts each reward where it belongs, and answers them for the reply. */
export function grant(world: World, uid: number, ...rewards: ActReward[]): ActReward[] {
  for (const reward of rewards) {
    const { type, id, days } = reward;
    if (isDress(type)) {
      if (dressKind(id) !== type) throw new Error(`${id} is no ${RewardType[type]}`);
      world.part(Wardrobes).of(uid).add(id, days);
    } else accountOf(world, uid, reward)?.add(countOf(reward));
    world.report(uid, "granted", { reward });
  }
  return rewards;
}

/** How many the player has of something that is counted. */
export function balance(world: World, uid: number, type: RewardType, id = 0): number {
  return payable(world, uid, { type, id }).count;
}

/** A loss, where negative, can cost a level. */
export function gainXp(world: World, uid: number, change: number): void {
  const player = world.players.get(uid);
  const before = player.level;
  Object.assign(player, standingAfter(change, player));
  while (player.xp >= player.next_level_xp || player.xp < 0) Object.assign(player, standingAfter(0, player));
  player.next_level_xp = getLevelUpNeedXp(player.level);
  for (let level = before + 1; level <= player.level; level++) world.report(uid, "leveledUp", { level });
}

interface Account {
  /** The name used in a refusal, as in "金币不足". */
  name: string;
  count: number;
  add(change: number): void;
}

function accountOf(world: World, uid: number, { type, id }: ActReward): Account | undefined {
  const [player, backpack] = [world.players.get(uid), world.part(Backpacks).of(uid)];
  switch (type) {
    case RewardType.Coin:
      return account("金币", player, "coin");
    case RewardType.Diamond:
      return account("钻石", player, "diamond");
    case RewardType.TreasureBoxKey:
      return account("钥匙", backpack, "keys");
    case RewardType.Strength:
      return account("体力", backpack, "strength");
    case RewardType.Prop:
      return account("道具", backpack.propCards, id);
    case RewardType.GiftCard:
      return account("礼物卡", backpack.giftCards, id);
    case RewardType.Ring:
      return account("戒指", backpack.rings, id);
    default:
      return undefined;
  }
}

function account<Key extends PropertyKey>(name: string, book: { [_ in Key]?: number }, key: Key): Account {
  const count = book[key] ?? 0;
  return { name, count, add: (change) => void (book[key] = count + change) };
}

function payable(world: World, uid: number, part: ActReward): Account {
  const found = accountOf(world, uid, part);
  if (!found) throw new Error(`Nobody can pay with ${RewardType[part.type]}`);
  return found;
}

function shortOf(world: World, uid: number, price: ActReward[]): Account | undefined {
  const due = new Map<string, number>();
  for (const part of price) {
    const key = `${part.type} ${part.id}`;
    const sum = (due.get(key) ?? 0) + countOf(part);
    due.set(key, sum);
    const found = payable(world, uid, part);
    if (found.count < sum) return found;
  }
  return undefined;
}

/** Counts come from requests too, and a negative price would be a gift. */
function countOf({ num = 1 }: ActReward): number {
  if (!Number.isSafeInteger(num) || num < 0) throw new Refusal(400, "数量错误");
  return num;
}
