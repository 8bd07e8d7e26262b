/*
 * Plays the rebates against the local server, from the recharge to the claimed reward. One test
 * runs for every member of `rebates`, another covers the summer's draw, and the last checks the
 * wording of a rate.
 */
import { expect, test } from "vitest";
import { hasTabDot } from "client/activities/Activity/testing";
import { DiamondGoodsId } from "client/Scripts/Service/Constant";
import { Backpacks } from "server/economy";
import { recharge } from "server/features/activities/testing";
import { play } from "testing";
import { offerText } from "./Scripts/record";
import { claimButton, rebates } from "./testing";

test.each(rebates)("$bundle: a recharge brings its bonus and a tier that pays once", async (member) => {
  const game = await play({ season: member.season });
  // Counts afresh from the server's backpack at each call, so a difference shows what was really
  // granted.
  const cards = () =>
    Object.values(game.world.part(Backpacks).of(game.uid).giftCards).reduce((sum, count) => sum + count, 0);
  const before = { cards: cards(), diamonds: game.me.diamond };
  const claim = (times = 1) => game.tap(claimButton(member, 1), { in: member.bundle, times });
  // The refused and repeated claims below raise these errors on purpose.
  game.allowError(/服务器繁忙|奖励已领取|余额不足/);
  await game.open("ActPage", { targetActId: member.id });
  expect(hasTabDot(game, member.id)).toBe(false);

  await game.tap("去充值");
  expect(game.opened.at(-1)).toEqual(["Store", { tab: "Resource" }]);
  const { BuyHandler } = await import("client/Scripts/Utils/BuyHandler");
  await game.finish(BuyHandler.tryBuy(DiamondGoodsId.Diamond1280));
  await game.tap("Store/back");
  // 1280 diamonds and a fifth more make 1536; a larger gain also passes.
  expect(game.me.diamond - before.diamonds).toBeGreaterThanOrEqual(1280 * 1.2);
  expect([game.shows("已享受优惠机会：1/20"), hasTabDot(game, member.id)]).toEqual([true, true]);

  // A member may claim by either path, so both are set to refuse once.
  for (const path of ["/act_api/recv_reward", "/act_api/recv_task_reward"] as const)
    game.faults.plan(path, { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
  // The refused claim must leave the page open and the backpack as it was.
  await claim();
  expect([game.toasts.at(-1), game.top, cards()]).toEqual(["服务器繁忙", "ActPage", before.cards]);
  // Two taps in a row must pay once: the popup's count has to equal everything the backpack
  // gained.
  await claim(2);
  await game.until("开心收下");
  expect(game.texts(`${member.bundle}RewardPopup`)).toContain(`x${cards() - before.cards}`);
  await game.tap("开心收下");
  // The summer's draws are still to be made.
  expect([game.shows("已领取"), hasTabDot(game, member.id)]).toEqual([true, member.id === 20]);
});

// 120 yuan is enough for ten draws, and each must mark exactly one more prize as drawn.
test("the summer's draw gives each of its ten prizes once", async () => {
  const game = await play({ season: "summer" });
  recharge(game.world, game.uid, 120);
  await game.open("ActPage", { targetActId: 20 });
  for (let drawn = 1; drawn <= 10; drawn++) {
    await game.tap("立即抽奖");
    expect(game.findAll("已抽取")).toHaveLength(drawn);
    await game.tap("开心收下");
  }
  // The eleventh tap is turned down with a toast, and the count of requests stays at ten.
  await game.tap("立即抽奖");
  expect([game.toasts.at(-1), game.asked("/act_api/do_lottery"), hasTabDot(game, 20)]).toEqual([
    "暂无抽奖次数",
    10,
    false,
  ]);
});

// In binary 0.28 * 100 is 28.000000000000004; rounding to "28.00" and back to a number leaves 28.
test("a rate is written without the noise of its binary fraction", () => {
  expect(offerText({ rebate_rate: 0.28, max_rebate_count: 20 })).toContain("再赠送28%钻石");
});
