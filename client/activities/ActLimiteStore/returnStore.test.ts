/*
 * Checks the draws, the automatic binding of the coins and the guarantee against the server's own
 * features. The first test walks through the page by taps, the second opens it for a player who
 * already has the frames, and the third uses the server's part without opening a page.
 */
import { expect, test } from "vitest";
import { goods, grant } from "server/economy";
import { Programme } from "server/features/activities/programme";
import { Returns } from "server/features/returnStore/activities";
import { play } from "testing";
import { LOTTERY_AVATAR } from "./Scripts/record";

/**
 * Keeps a lookup inside the page, where an open popup could hold a node of the same name.
 */
const here = { in: "ActLimiteStore" };

test("draws need a choice, show their prizes without a backpack, and pay coins for the shop", async () => {
  const game = await play({
    season: "winter",
    prepare: (world, { uid }) => (world.players.get(uid).diamond = 500),
  });
  await game.open("ActPage", { targetActId: 41 });
  await game.tap("抽1次");
  expect(game.toasts.at(-1)).toBe("请先选择核心奖励");

  await game.tap("btn_add");
  // The coin option stays hidden, since this player does not own the frames.
  expect(game.shows("x10000")).toBe(false);
  await game.tap("3053");
  await game.tap("确认");
  await game.until("btn_change");

  // Refuses one request for the backpack, the one that follows the draw, to show that the reward
  // popup opens all the same.
  game.faults.plan("/prop/get_package", { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
  // The second tap meets the lock, which is why the count further down is 10 and not 20.
  await game.tap("抽10次", { times: 2 });
  await game.until("开心收下");
  await game.settle();
  // The wheel turned in full sight.
  const [wheel, footer] = [game.find("wheel").worldBox, game.find("footerGround", here).worldBox];
  // The lower edge of the wheel must lie above the upper edge of the footer, with y growing
  // upwards.
  expect(wheel.y).toBeGreaterThan(footer.y + footer.height);
  // Ten prizes and one entry for the coins.
  expect(game.findAll("reward", { in: "ActLimiteStoreRewardPopup" })).toHaveLength(11);
  await game.tap("开心收下");
  await game.until("累计抽奖: 10次");

  await game.tap("milestone", here);
  await game.tap("开心收下");
  await game.tap("milestone", here);
  expect(game.toasts.at(-1)).toBe("您已领取奖励");
  await game.tap("goods/buy", here);
  await game.tap("开心收下");
  await game.tap("btn_coin_log");
  // Ten draws pay 10 coins each.
  expect(game.texts()).toContain("当前拥有：100返场币");
});

// A term of -1 days means for good, so the page binds the coins by itself. Frames for 7 days do
// not count as owned, and the button for choosing stays.
test.each([
  { days: -1, isBound: true },
  { days: 7, isBound: false },
])("with both frames for $days days, the coins are bound: $isBound", async ({ days, isBound }) => {
  const game = await play({
    season: "winter",
    prepare: (world, { uid }) => grant(world, uid, ...LOTTERY_AVATAR.map((id) => goods.avatarBox(id, days))),
  });
  await game.open("ActPage", { targetActId: 41 });
  expect([game.shows("x10000", here), game.shows("btn_add")]).toEqual([isBound, !isBound]);
});

test("the bound frame comes no later than the page promises, and cannot be bound again", async () => {
  const { world, uid } = await play({ season: "winter" });
  const returns = world.part(Programme).find(uid, Returns)!;
  world.players.get(uid).diamond = 10000;
  // Rules out every lucky draw, so the frame can come only from the guarantee.
  world.chance.happens = () => false;
  returns.bind(1);
  // Draws exactly as often as the page says is needed, in one call.
  const { reward_array } = returns.doLottery({ count: returns.record().special_act.remain_get_avatar_count });
  // The index counts from 0, so the frame is the 301st prize.
  expect(reward_array.findIndex(({ id }) => id === LOTTERY_AVATAR[0])).toBe(300);
  expect(() => returns.bind(1)).toThrow("你已拥有该头像框");
});
