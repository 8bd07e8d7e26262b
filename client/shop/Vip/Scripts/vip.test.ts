/*
 * Checks the VIP page and the short id from the arithmetic up to whole visits. The first table
 * tests progressAt alone; the others play through the client against a simulated server, tapping
 * and reading texts as a player would. They change the world's records and calendar directly to
 * reach states that would otherwise take months.
 */
import { expect, test } from "vitest";
import { goods, pay } from "server/economy";
import { play } from "testing";
import { progressAt } from "./progress";

// The columns are the page's level, the player's level and his total spending. In the second row,
// V3 begins at 67000, so 97000 leaves 30000 of the 120000 for V4, a quarter.
test.each([
  [1, 0, 2000, ["消耗3000钻石后可升级到V1", "2000/5000", 0.4]],
  [3, 3, 97_000, ["消耗90000钻石后可升级到V4", "30000/120000", 0.25]],
  [2, 3, 97_000, ["已达成V2", "50000/50000", 1]],
  [6, 3, 97_000, ["请先达到V6", "0/1300000", 0]],
  [8, 3, 97_000, ["请先达到V8", "", 0]],
  [8, 8, 5_077_012, ["已达成V8", "12/当前已达最大等级", 1]],
])("page V%i for a V%i who has spent %i", (shown, vip_level, total_progress, expected) => {
  expect(progressAt(shown, { vip_level, total_progress, period_progress: 0 })).toEqual(expected);
});

test("spending raises the level; the page tells of plus privileges only on the own level", async () => {
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { diamond: 600_000 }) });
  // Exactly enough for V5, so the later 7000 diamonds appear in full as 7000/660000.
  pay(game.world, game.uid, goods.diamonds(517_000));
  await game.until("成为V5荣耀大明星! 撒花!");
  // Thirty days pass so that the large payment drops out of the period while the level stays. The
  // next 7000 then fall short of a threshold of 8000.
  for (let day = 0; day < 30; day++) game.world.calendar.endDay();
  pay(game.world, game.uid, goods.diamonds(7000));
  await game.open("Vip");
  expect(game.texts("Vip")).toEqual(
    expect.arrayContaining(["V5", "7000/660000", "可获得8", "未激活 7000/8000"]),
  );
  await game.tap("Vip/next");
  // The arrow leads to V6, which isn't the player's own level, so the status plates must be gone.
  expect([game.shows("请先达到V6"), game.shows("Vip/status")]).toEqual([true, false]);
  await game.tap("ID靓号");
  // With the privilege inactive, the preview shows the example number, no button and the shorter
  // panel.
  expect([game.shows("ID: 8888"), game.shows("去设置"), game.find("VipUidPreview").height]).toEqual([
    true,
    false,
    414,
  ]);
});

test("a short id is picked out of the current offer, for good, and lost after 90 idle days", async () => {
  const game = await play({
    prepare: (world, { uid }) => world.players.set(uid, { vip_level: 6, period_diam: 16_000 }),
  });
  await game.open("VipUidPreview");
  await game.tap("去设置");
  // The first number is turned down by the page itself because of its zero; the second gets the
  // server's reply that it is taken.
  for (const [typed, toast] of [
    ["0123", "首数字不能为0"],
    ["8888", "该号码已被使用"],
  ] as const) {
    await game.type("VipUidChoose/number", typed, { enter: true });
    await game.settle();
    expect(game.toasts.at(-1)).toBe(toast);
  }

  // A number is chosen before the refresh to prove that the choice doesn't survive a new offer:
  // confirming afterwards merely asks for a number.
  await game.tap("offer", { nth: 0 });
  await game.tap("VipUidChoose/refresh");
  await game.tap("确定", { in: "Confirm" });
  // The server's record and the client's balance must agree after the payment.
  expect([game.me.coin, game.services.account.getCoin()]).toEqual([15_000, 15_000]);
  await game.tap("VipUidChoose/confirm");
  expect(game.toasts.at(-1)).toBe("请选择你的靓号");

  const number = Number(game.texts(game.find("offer", { nth: 2 }))[0]);
  await game.tap("offer", { nth: 2 });
  await game.tap("VipUidChoose/confirm");
  await game.tap("确定", { in: "Confirm", times: 2 });
  expect([game.me.short_uid, game.toasts.at(-1)]).toEqual([number, "设置成功"]);
  await game.open("VipUidPreview");
  expect(game.texts("VipUidPreview")).toEqual(expect.arrayContaining([`ID: ${number}`, "已设置"]));

  game.me.period_diam = 0;
  // The number is still there before each of the 90 day ends and is gone after the last, which
  // pins the limit to the day.
  for (let day = 0; day < 90; day++) {
    expect(game.me.short_uid).toBe(number);
    game.world.calendar.endDay();
  }
  expect(game.me.short_uid).toBe(0);
});

test("numbers that were paid for are offered though the answer was lost", async () => {
  const game = await play({
    prepare: (world, { uid }) => world.players.set(uid, { vip_level: 6, period_diam: 16_000 }),
  });
  game.allowError(/^http\.error|cannot be reached/);
  await game.open("VipUidChoose");
  const before = game.texts("VipUidChoose/offer");
  await game.tap("VipUidChoose/refresh");
  // The network fails just before the refresh is confirmed and recovers right after. The ten
  // seconds leave the client time to find out what happened.
  game.device.network.lose("resets");
  await game.tap("确定", { in: "Confirm" });
  game.device.network.lose(null);
  await game.advance(10_000);
  // The price was taken once, and the page must show other numbers although the reply never
  // arrived.
  expect(game.me.coin).toBe(15_000);
  expect(game.texts("VipUidChoose/offer")).not.toEqual(before);
});
