/*
 * Plays the first charge offer and the gift pack shop through the screens, then checks toasts,
 * balances, opened views and the number of orders asked for. For payment outside the game,
 * `onIPhone` makes the order request fail and `payOutside` delivers the goods straight into the
 * world, so the client can learn of them only from fresh data.
 */
import { expect, test } from "vitest";
import { blowUp, doomedTable } from "client/games/Game/Scripts/Ending/testing";
import { RewardType } from "client/Scripts/Service/ActReward";
import { balance, Wardrobes } from "server/economy";
import { paidGoods } from "server/features/giftPacks/paidGoods";
import { WeeklyShelves } from "server/features/giftPacks/shelf";
import { play, type Game, type PlayOptions } from "testing";
import { choose } from "./testing";

/**
 * Serves both to plan a refusal and to count how often an order was asked for.
 */
const ORDER = "/order/create_mi_pay";

/** A device on which the game hands each payment to customer service. */
const onIPhone: PlayOptions = {
  prepare(_world, { device, faults }) {
    device.userAgent = "iPhone";
    faults.plan(ORDER, { refuse: { code: 500, msg: "请联系客服" } });
  },
};

/**
 * `offer` gives a function only when the goods can be delivered. Otherwise nothing happens here,
 * and the test fails later, where it waits for the reward.
 */
function payOutside({ world, uid }: Game, goodsId: number): void {
  const delivery = paidGoods.find(({ id }) => id === goodsId)!.offer({ world, uid });
  if (typeof delivery === "function") delivery();
}

test("a first win brings the offer to the lobby, then to the home page; buying it opens the shop", async () => {
  const game = await play();
  expect(game.shows("charge_task")).toBe(false);
  await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
  await game.tap("再来一局");
  await game.until("永久免结算页广告");
  expect(game.opened).toContainEqual(["FirstChargePack", { is_auto: true }]);
  await game.tap("FirstChargePack/close");

  await game.tap("Match/back");
  // Read after the game was won and just before buying, so that the 2000 measures the purchase
  // alone.
  const coins = game.me.coin;
  await game.tap("charge_task");
  await game.tap("6元");
  await game.tap("开心收下");
  expect(game.me.coin - coins).toBe(2000);
  expect(game.world.part(Wardrobes).of(game.uid).find(14009)).toBeDefined();
  expect(game.shows("charge_task")).toBe(false);
  await game.tap("Act/swiper1");
  await game.until("30元");
  // This game is started without a season, so there are no limited packs and the tab bar stays
  // hidden.
  expect(game.shows("ActGiftPackView/tabs")).toBe(false);
});

test("a pack is filled, bought, sold out, and back the next week", async () => {
  const game = await play({ season: "qixi" });
  const roses = () => balance(game.world, game.uid, RewardType.GiftCard, 2001);
  const before = { roses: roses(), diamonds: game.me.diamond };
  // A choice that is no longer on offer counts as none.
  game.world.part(WeeklyShelves).of(game.uid)[0]!.select_rewards[1] = 999;
  await game.open("ActGiftPackView");
  await game.until("礼包上线至2026年03月17日24时");
  // With limited packs on offer the shop opens on their tab, so the weekly one has to be tapped
  // first.
  await game.tap("每周礼包");
  await game.tap("6元");
  // The zero shows that an unfilled pack is stopped before an order is asked for.
  expect([game.toasts.at(-1), game.asked(ORDER)]).toEqual(["请选择所有奖励", 0]);

  await game.tap("slots/slot/empty", { nth: 0 });
  await game.tap("确认选择");
  expect(game.toasts.at(-1)).toBe("请选择奖励");
  await game.tap("金币", { in: "options" });
  // Refused once only: the dialog must stay open with its choice, so that the next confirmation
  // succeeds without picking again.
  game.faults.plan("/gift_pack/select_reward", { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  await game.tap("确认选择");
  expect([game.toasts.at(-1), game.top]).toEqual(["稍后再试", "ActGiftPackRewardOptions"]);
  await game.tap("确认选择");
  // The coins just chosen give way to the rose card, so the preview must list roses and no coins.
  await game.tap("slot/change");
  await game.tap("玫瑰礼物卡", { in: "options" });
  await game.tap("确认选择");

  // Two quick taps must buy once: the balances below rise by a single delivery, 15 roses and 60
  // diamonds.
  await game.tap("6元", { times: 2 });
  expect(game.texts("ActGiftPackPreview/rewards")).toEqual(["x60", "钻石", "x15", "玫瑰礼物卡"]);
  await game.tap("开心收下");
  expect([roses() - before.roses, game.me.diamond - before.diamonds]).toEqual([15, 60]);

  // Leaves and opens the shop again, so that the cards are sorted from fresh data, then keeps only
  // the price and sold out texts, in card order.
  const prices = async () => {
    await game.tap("ActGiftPackView/back");
    await game.open("ActGiftPackView");
    await game.tap("每周礼包");
    return game.texts("cards").filter((text) => /元$|已购买/.test(text));
  };
  expect(await prices()).toEqual(["30元", "68元", "已购买"]);
  game.world.calendar.endWeek();
  // With the new week the pack at 6 is on sale again and returns from last place to first.
  expect(await prices()).toEqual(["6元", "30元", "68元"]);
});

test("a pack whose price has changed is shown again before it is paid", async () => {
  const game = await play();
  await game.open("ActGiftPackView");
  await choose(game, "金币");
  const pack = game.world.part(WeeklyShelves).of(game.uid)[0]!;
  // A new config object is put in place, so the one it was copied from keeps its price. The open
  // view still shows 6.
  pack.pack_config = { ...pack.pack_config, price: 8 };
  await game.tap("6元");
  expect([game.shows("8元"), game.asked(ORDER)]).toEqual([true, 0]);
});

test("on iOS, what was paid for outside the game is shown once", async () => {
  const game = await play(onIPhone);
  const comeBack = async () => {
    game.hide();
    await game.show();
    await game.settle();
  };
  await game.open("FirstChargePack");
  // Both attempts are refused, yet the single delivery afterwards must open just one preview.
  for (let attempt = 0; attempt < 2; attempt++) {
    await game.tap("6元");
    await game.advance(600);
  }
  payOutside(game, 3006);
  await comeBack();
  await game.tap("开心收下");
  // Coming back a second time must not show the same reward again.
  await comeBack();
  expect(game.top).toBe("TabRoot");
  expect(game.opened.filter(([name]) => name === "FirstChargePackPreview")).toHaveLength(1);

  await game.open("ActGiftPackView");
  await choose(game, "金币");
  await game.tap("6元");
  // The count falls after the attempt, so opening the shop again finds fewer left than before and
  // shows the reward.
  payOutside(game, 3001);
  await game.tap("ActGiftPackView/back");
  await game.open("ActGiftPackView");
  await game.tap("开心收下");
  await game.tap("ActGiftPackView/back");
  await game.open("ActGiftPackView");
  await game.until("已购买");
  expect(game.top).toBe("ActGiftPackView");
});
