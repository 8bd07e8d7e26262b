/*
 * Plays the summer activity through its real page against a game world, where the activity began
 * on 1 July and today is its ninth day. One test follows a day from task to draw, the other turns
 * months and days under slow and refused requests. Time is advanced by hand, so slides and answers
 * fall in a chosen order.
 */
import { expect, test } from "vitest";
import { entrantOf, Programme } from "server/features/activities/mechanics";
import { winGames } from "server/features/activities/testing";
import { SummerCalendar } from "server/features/summerCalendar/activities";
import { LuckyDraws } from "server/features/summerCalendar/luckyDraws";
import { play, type Game } from "testing";

/** What shows on a day besides its ground and number. */
function marksOf(game: Game, day: string): string[] {
  return game
    .find(day)
    .children.filter(({ active, name }) => active && !["spr_bg", "lab_day"].includes(name))
    .map(({ name }) => name);
}

test("the day's task checks in, pays once, and enters the night's draw", async () => {
  const game = await play({ season: "summer" });
  // The slow answer leaves the first claim still under way when the second tap comes.
  game.faults.plan("/act_api/recv_task_reward", { delay: 200, times: 1 });
  // Nine entries, so that today's makes ten and opens the first milestone. Day 7 is left out to be
  // shown as missed.
  for (const day of [-1, 0, 1, 2, 3, 4, 5, 6, 8]) entrantOf(game, SummerCalendar).days.add(day);
  await game.open("ActPage", { targetActId: 21 });
  expect(["day7", "day8", "day9", "day10"].map((day) => marksOf(game, `page7/${day}`))).toEqual([
    ["spr_yuan", "spr_mask", "spr_clocked"],
    ["spr_yuan", "spr_clocked"],
    ["spr_yuan", "spr_cur"],
    ["spr_yuan"],
  ]);
  await game.tap("去完成", { in: "ActCoinSummer" });
  winGames(game.world, game.uid, 1);
  game.services.uiManager.close("Mode");
  const { coin } = game.me;
  await game.tap("领取50金币", { times: 2 });
  await game.tap("milestone10/btn", { times: 2 });
  await game.tap("开心收下");
  // 50 for the task and 600 for the milestone, each paid once despite the double taps.
  expect([game.me.coin - coin, game.toasts, game.shows("已领取")]).toEqual([650, [], true]);

  game.world.calendar.endDay();
  const hasWon = game.world.part(LuckyDraws).winnersOf(9).includes(game.uid);
  // The draw adds 10,000 coins to the 650.
  expect([hasWon, game.me.coin - coin]).toEqual([true, 10_650]);
});

test("months and days are turned; the calendar holds in another year, and a late list is dropped", async () => {
  const game = await play({ season: "summer" });
  const programme = game.world.part(Programme);
  programme.firstDay -= 365;
  await game.open("ActPage", { targetActId: 21 });
  await game.tap("六月");
  expect(marksOf(game, "page6/day30")).toEqual(["icon_mao"]);
  // To the right means back, and there is no page before June. The next drag of exactly 50 is too
  // short to turn a page.
  await game.drag("calendar/pageView", { by: { x: 200 } });
  await game.drag("calendar/pageView", { by: { x: -50 } });
  expect(game.findAll("page6")).toHaveLength(1);
  await game.drag("calendar/pageView", { by: { x: -200 } });
  // Longer than the slide of 0.3 seconds.
  await game.advance(500);
  // 1 July 2024 was a Monday.
  expect([game.find("page7/day1").x, marksOf(game, "page7/day1")[0]]).toEqual([-180, "spr_yuan"]);

  await game.tap("btnLeft");
  expect([game.shows("7月8日"), game.findAll("winner").length]).toEqual([true, 20]);
  game.faults.plan("/act_api/get_lottery_result", { delay: 3000, times: 1 });
  // The days go 7, 8, 9 on two pages taking turns. The page that asked for day 7 shows day 9 by
  // the time the slow answer comes, and must not draw it.
  for (const button of ["btnLeft", "btnRight", "btnRight"]) {
    await game.tap(button, { settle: false });
    await game.advance(400);
  }
  await game.advance(3000);
  expect([game.shows("7月9日"), game.shows("暂无玩家获奖")]).toEqual([true, true]);

  await game.tap("btnLeft");
  await game.advance(400);
  // A refused request must not pass for a day without winners. The list still has to come within
  // five seconds.
  game.faults.plan("/act_api/get_lottery_result", { refuse: { code: 500, msg: "太挤了" }, times: 1 });
  await game.tap("btnLeft");
  await game.advance(400);
  expect([game.shows("7月7日"), game.shows("winner"), game.shows("暂无玩家获奖")]).toEqual([
    true,
    false,
    false,
  ]);
  await game.until("winner", { within: 5000 });
});
