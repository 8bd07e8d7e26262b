/*
 * Plays the sign-in page through a simulated game, from free claims to buying the pack.
 */
import { expect, test } from "vitest";
import { hasTabDot } from "client/activities/Activity/testing";
import { comeBack } from "server/features/activities/testing";
import { play } from "testing";

test("a free day pays once, and a paid one is only a preview until the pack is bought", async () => {
  const game = await play({ season: "may" });
  const here = { in: "ActSignInGift" };
  const before = { ...game.me };
  // One return makes this the second day, so two free days are open to claim.
  comeBack(game.world, game.uid, 1);
  await game.open("ActPage", { targetActId: 14 });

  // The second tap must add nothing to the coins summed below.
  await game.tap("itemLeft", { ...here, times: 2 });
  await game.tap("开心收下");
  await game.tap("itemLeft", { ...here, nth: 1 });
  await game.tap("开心收下");
  expect([game.me.coin - before.coin, hasTabDot(game, 14)]).toEqual([500, false]);

  // The same tap only previews here, but pays the diamonds once the pack is bought.
  await game.tap("itemRight", here);
  expect([game.shows("奖励预览"), game.shows("恭喜获得")]).toEqual([true, false]);
  await game.tap("我知道了");

  await game.tap("购买礼包（6元）");
  await game.tap("已购买");
  expect(game.toasts.slice(-2)).toEqual(["购买成功", "已解锁"]);
  await game.tap("itemRight", here);
  await game.tap("开心收下");
  expect(game.me.diamond - before.diamond).toBe(30);
});
