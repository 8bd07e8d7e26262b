/*
 * Plays the carnivals through their pages against the local server. One scenario runs for every
 * member: a refused claim, free claims, a preview of the paid side, the purchase and a paid claim.
 * The other tests cover the price of shared goods and the summer pass, whose track rises by tasks.
 */
import { expect, test, vi } from "vitest";
import { hasTabDot } from "client/activities/Activity/testing";
import { GoodsId2Diamond, HOST_UNITS_PER_YUAN } from "client/Scripts/Service/Constant";
import { winGames } from "server/features/activities/testing";
import { Customers } from "server/features/orders/account";
import { play } from "testing";
import { packs } from "./Scripts/packs";
import { carnivals, reachRowTwo, summerPass } from "./testing";

test.each(carnivals)(
  "$bundle: free cells pay once, and paid ones only after the pack, which costs what its label says",
  async (member) => {
    const game = await play({ season: member.season });
    const here = { in: member.bundle };
    // Copied, so that the starting balance stays at hand for the comparisons below.
    const before = { ...game.me };
    reachRowTwo(member, game);
    await game.open("ActPage", { targetActId: member.id });

    game.allowError(/服务器繁忙|余额不足/);
    // Refuses one claim only, so the same cell can be claimed by the next taps.
    game.faults.plan("/act_api/recv_task_reward", { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
    await game.tap("itemLeft", here);
    expect([game.toasts.at(-1), game.top, game.me.coin]).toEqual(["服务器繁忙", "ActPage", before.coin]);

    // Two taps on one cell must send no claim that the server refuses, so the list of toasts stays
    // as it was.
    await game.tap("itemLeft", { ...here, times: 2 });
    expect(game.toasts, "a second tap is not refused").toEqual(["服务器繁忙"]);
    await game.tap("开心收下");
    // The second row's free cell, as `nth` counts from 0.
    await game.tap("itemLeft", { ...here, nth: 1 });
    await game.tap("开心收下");
    expect(game.me.coin - before.coin).toBe(250);
    // The pass still has its task for signing in.
    expect(hasTabDot(game, member.id)).toBe(member === summerPass);

    // This cell is finished but the pack is not bought, so `onTouchItem` opens the preview instead
    // of claiming.
    await game.tap("itemRight", here);
    expect(game.texts()).toContain("奖励预览");
    await game.tap("我知道了");

    const payment = vi.spyOn(game.services.platform, "requestPayment");
    // Takes the price from the label the player sees. A label with 8元 must lead to a payment of 80
    // units and 8 yuan on the customer's account.
    const labelled = Number(/(\d+)元/.exec(game.texts("btnBuy").join())![1]);
    await game.tap("btnBuy", here);
    await game.until(() => game.toasts.includes("购买成功"));
    await game.settle();
    const { yuanPaid } = game.world.part(Customers).of(game.uid);
    expect([payment.mock.lastCall![0].buyQuantity, yuanPaid]).toEqual([labelled * 10, labelled]);
    // The purchase hides the button and brings the dot back, as the paid cells of the reached rows
    // can now be claimed.
    expect([game.shows("btnBuy"), hasTabDot(game, member.id)]).toEqual([false, true]);
    await game.tap("itemRight", here);
    await game.tap("开心收下");
    expect(game.me.diamond - before.diamond).toBe(30);
    await game.tap("back", here);
    expect(game.texts("CurrencyBar")).toEqual([String(game.me.coin), String(game.me.diamond)]);
  },
);

test("of the festivals that share their goods, the last asks what these cost", () => {
  // Four festivals sell this id, at 6, 8, 8 and 12 yuan, but the table has one amount for it. That
  // amount has to match the 12.
  const { goodsId, yuan } = packs.lunarYear;
  expect(yuan * HOST_UNITS_PER_YUAN).toBe(GoodsId2Diamond[goodsId]);
});

test("the summer pass rises by its tasks", async () => {
  const game = await play({ season: "summer" });
  await game.open("ActPage", { targetActId: summerPass.id });
  await game.tap("夏日任务");
  // The button belongs to the track's tab and is hidden on the tasks' one.
  expect(game.shows("btnBuy")).toBe(false);
  await game.tap("btn_receive");
  expect([game.toasts.at(-1), game.shows("积分：20/100"), hasTabDot(game, summerPass.id)]).toEqual([
    "领取成功",
    true,
    false,
  ]);

  await game.tap("btn_goto", { nth: 1 });
  // The games are won on the server's side while the page is left, and the task can be claimed on
  // return.
  winGames(game.world, game.uid, 30);
  await game.tap("Mode/back");
  await game.tap("btn_receive", { nth: 1 });
  expect(game.texts("panel2")).toEqual(expect.arrayContaining(["Lv.4", "积分：20/100"]));
  await game.tap("toggle1");
  // Back on the track, the levels gained have left rewards to claim, hence the dot.
  expect([game.shows("toggle1/dot"), game.shows("1级"), game.shows("btnBuy")]).toEqual([true, true, true]);
});
