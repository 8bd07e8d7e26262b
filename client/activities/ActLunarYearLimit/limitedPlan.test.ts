/*
 * Plays the limited-days activity through a simulated game. The tests cover the doubling of charm
 * and its limit, the way from a task to its game, claiming a reward, the page after the last day,
 * and the title bar on a long screen.
 */
import { expect, test } from "vitest";
import { BOTS } from "server/bots";
import { comeBack } from "server/features/activities/testing";
import { sendGift } from "server/features/gifts/sending";
import { play } from "testing";

test("today's task leads to its game; a listed gift's charm counts double up to the limit", async () => {
  const game = await play({
    season: "lunarYear",
    // Level 4 is the last one with the limit of 10000; level 5 would have 20000.
    prepare: (world, { uid }) => (world.players.get(uid).vip_level = 4),
  });
  const { charm } = game.me;
  sendGift(game.world, BOTS[0]!, { giftId: 2006, num: 10, to: game.uid });
  sendGift(game.world, BOTS[0]!, { giftId: 2004, num: 1, to: game.uid });
  await game.open("ActPage", { targetActId: 52 });
  // The ten listed gifts bring 10400 charm, but just 10000 of it counts again. Gift 2004 is not
  // listed and adds its plain 20.
  expect([game.me.charm - charm, game.shows("2倍魅力值：10000/10000")]).toEqual([10400 + 10000 + 20, true]);

  await game.tap("task/state", { in: "ActLunarYearLimit" });
  expect(game.toasts.at(-1)).toBe("您还未完成任务");
  await game.tap("去完成");
  expect(game.opened.at(-1)).toEqual(["VEzevMatch", { roomType: 3 }]);
});

test("a day's reward is claimed on that day, and after the last one there is no task", async () => {
  const game = await play({ season: "lunarYear", date: "2026-02-15T12:00" });
  await game.open("ActPage", { targetActId: 52 });
  await game.tap("task/state", { in: "ActLunarYearLimit" });
  await game.until("马上有福称号");
  // Five days after February 15 is the 20th, one day past the last entry in `LIMIT_DAYS`.
  comeBack(game.world, game.uid, 5);
  await game.tap("开心收下");
  expect([game.shows("限定企划将在限定日期开启"), game.shows("jump")]).toEqual([true, false]);
});

test("on a long phone, where the page hardly scrolls, its title does not come to lie behind the back button", async () => {
  const game = await play({ season: "lunarYear", date: "2026-02-15T12:00", screen: [390, 844] });
  await game.open("ActPage", { targetActId: 52 });
  const isCovered = game.shows("titleBar");
  await game.drag("ActLunarYearLimit/scroll", { by: { y: 700 } });
  // The scrolling must come to rest before the title bar is looked at again.
  await game.settle();
  expect([isCovered, game.shows("titleBar")]).toEqual([false, true]);
});
