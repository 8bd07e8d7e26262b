/*
 * Carries out the sending of gifts to a player or to the sender's clan. Either way the order is
 * charged first, which checks it and works out its worth in coins, diamonds and charm; that result
 * then goes into the ledgers and the progress reports. A gift to a player also changes the
 * receiver's charm and may grant him diamonds, box contents or a frame before it is announced.
 */
import { GiftSource, PropAccess, VipGoods } from "client/Scripts/Service/Constant";
import { giftRebate } from "client/Scripts/Service/giftRebate";
import type { GiftConfig } from "client/Scripts/Store/config/ConfigInfo";
import { goods, grant, pay } from "server/economy";
import { Refusal } from "server/feature";
import { catalogue } from "server/features/config/catalogue";
import type { SentGift } from "server/progress";
import type { World } from "server/world";
import { announce } from "./announcing";
import { Ledgers } from "./ledger";
import { WeeklyShop } from "./weeklyShop";

interface Order {
  giftId: number;
  num: number;
  /** Left out for a bot's gift, which costs it nothing. */
  source?: GiftSource;
}

interface UserOrder extends Order {
  to: number;
  scene?: string;
  gid?: number;
  word?: string;
  host?: string;
}

/**
 * For one order. It also bounds how many boxes are drawn in one go.
 */
const MOST_AT_ONCE = 9999;
const LONGEST_WORD = 6;
/** Of the frame that comes with a VIP's gift. */
const FRAME = { chance: 0.3, days: 7 };

export function sendGift(world: World, from: number, order: UserOrder): void {
  const { to, num, scene = "", gid = 0, word = "", host = "" } = order;
  // Checked before charging, so that a refused word costs nothing.
  if (word.length > LONGEST_WORD) throw new Refusal(500, "请输入正确长度的赠言");
  const [gift, sent] = charge(world, from, order);

  const ledgers = world.part(Ledgers);
  const entry = { giftId: gift.id, num, charm: sent.charm, seconds: world.calendar.seconds };
  // New entries go to the front, since the ledgers are read as newest first.
  ledgers.of(from).sent.unshift({ ...entry, other: to });
  ledgers.of(to).received.unshift({ ...entry, other: from });
  const receiver = world.players.get(to);
  // The total stops at 0: an egg of -2 sent to someone with 1 charm leaves 0, while the ledger
  // entry keeps the full -2.
  receiver.charm = Math.max(receiver.charm + sent.charm, 0);

  const rebate = giftRebate(gift, num);
  if (rebate) grant(world, to, goods.diamonds(rebate));
  if (gift.rand_reward) openBoxes(world, to, gift.rand_reward, num);
  // Only gifts with a row in the VIP table can bring a frame. The chance is drawn once per order,
  // however many gifts it holds.
  const frame = vipRowOf(gift)?.relateAvatarBoxId;
  if (frame && world.chance.happens(FRAME.chance)) grant(world, to, goods.avatarBox(frame, FRAME.days));

  announce(world, { from, to, gift, num, scene, word, host });
  world.report(from, "sentGift", { ...sent, to, scene, gid, rebate, word });
  world.report(to, "receivedGift", { ...sent, from });
}

/**
 * Leaves a trace only in the sender's ledger: no player's charm changes, and there is no rebate,
 * box or frame.
 */
export function sendClanGift(world: World, from: number, order: Order): void {
  const clan = world.players.seen(from, from).team_info;
  // Without a clan nothing is charged.
  if (!clan) throw new Refusal(500, "你还没有加入战队");
  const [, sent] = charge(world, from, order);
  const { giftId, num, charm } = sent;
  const entry = { other: clan.tid, clan: { name: clan.name, icon: clan.icon }, giftId, num, charm };
  world
    .part(Ledgers)
    .of(from)
    .sent.unshift({ ...entry, seconds: world.calendar.seconds });
  world.report(from, "sentClanGift", { ...sent, tid: clan.tid });
}

/** Each box holds one of the contents. Their weights are equal where none is given. */
function openBoxes(world: World, uid: number, contents: GiftConfig["rand_reward"] & {}, boxes: number): void {
  // Every box is drawn separately, so three boxes may hold three different rewards.
  const draw = () => world.chance.weighted(contents, ({ weight = 1 }) => weight).reward;
  grant(world, uid, ...Array.from({ length: boxes }, draw));
}

/** Takes the cards or the price, and tells what the gifts are worth. */
function charge(world: World, uid: number, { giftId, num, source }: Order): [GiftConfig, SentGift] {
  const gift = catalogue.gift[giftId];
  if (!gift) throw new Refusal(500, "礼物不存在");
  if (num < 1 || num > MOST_AT_ONCE) throw new Refusal(400, "数量错误");
  // A gift has one access, so at most one of the two sums is above zero. Three gifts at 66
  // diamonds give 198 diamonds and 0 coins.
  const worthIn = (currency: PropAccess) => (gift.access === currency ? gift.price * num : 0);
  const [coins, diamonds] = [worthIn(PropAccess.Coin), worthIn(PropAccess.Diamond)];
  // A card replaces the price and skips the sale and VIP checks, so prizes and past offers can
  // still be sent from the backpack.
  if (source === GiftSource.Backpack) pay(world, uid, goods.giftCard(giftId, num));
  else if (source) {
    checkOnSale(world, uid, gift);
    // Both sums are passed, and the one in the other currency is 0.
    pay(world, uid, goods.coins(coins), goods.diamonds(diamonds));
    if (gift.shop_gift) world.part(WeeklyShop).bought(uid, giftId, num);
  }
  return [gift, { giftId, num, coins, diamonds, charm: (gift.charm ?? 0) * num }];
}

function checkOnSale(world: World, uid: number, gift: GiftConfig): void {
  const isPriced = gift.access === PropAccess.Coin || gift.access === PropAccess.Diamond;
  // A weekly gift can be bought only while it is among this week's offer.
  if (!isPriced || (gift.shop_gift && !world.part(WeeklyShop).offer.includes(gift.id)))
    throw new Refusal(500, "该礼物暂不出售");
  // Gifts outside the VIP table need level 0.
  const level = vipRowOf(gift)?.vipLevel ?? 0;
  if (world.players.get(uid).vip_level < level) throw new Refusal(500, `达到V${level}才能赠送该礼物`);
}

function vipRowOf({ id }: GiftConfig) {
  return VipGoods.VIP_GIFT_CONIFG.find(({ giftId }) => giftId === id);
}
