/*
 * Plays each grid in a test game, from the first chance to the paid finale, and checks the
 * countdown's arithmetic on its own. The expectations read toasts, texts and coins, so they cover
 * the page and the server's rules together.
 */
import { expect, test } from "vitest";
import { play } from "testing";
import { calcProgress, formatTimeDelta } from "./Scripts/countdown";
import { grids, openCells } from "./testing";

const words = [
  { chances: "翻牌机会", owned: "已有月饼", gain: 1, hasAll: "恭喜您已集齐9种月饼" },
  { chances: "拆盒机会", owned: "已有拼图", gain: 2, hasAll: "恭喜您已拆开9个礼物盒" },
];
/**
 * Paired by position, so `words` must keep the order of `grids`.
 */
const cases = grids.map((grid, at) => ({ ...grid, ...words[at]! }));

test.each(cases)("$bundle: a task gives chances, and a double tap spends one", async (grid) => {
  const game = await play({ season: grid.season });
  const here = { in: grid.bundle };
  await game.open("ActPage", { targetActId: grid.id });
  await game.tap("flip", here);
  expect(game.toasts.at(-1)).toBe(`${grid.chances}不足`);

  await game.tap("line", here);
  expect(game.toasts.at(-1)).toMatch("奖励暂未解锁");
  await game.tap("我知道了");

  await game.tap("task/state", here);
  expect(game.toasts.at(-1)).toBe(`翻牌机会+${grid.gain}`);
  const coins = game.me.coin;
  // The second tap must spend nothing: a gain of 2 leaves one chance, a gain of 1 leaves none.
  await game.tap("flip", { ...here, times: 2 });
  await game.tap("开心收下");
  expect(game.me.coin).toBeGreaterThan(coins);
  expect(game.texts()).toEqual(
    expect.arrayContaining([`${grid.chances}: ${grid.gain - 1}`, `${grid.owned}: 1`]),
  );
});

test.each(cases)("$bundle: full lines pay, and the finale shows its prizes without a video", async (grid) => {
  const game = await play({
    season: grid.season,
    date: new Date(Date.parse(grid.finale) - 60_000).toISOString(),
  });
  const here = { in: grid.bundle };
  openCells(game, 9);
  await game.open("ActPage", { targetActId: grid.id });
  const coins = game.me.coin;
  await game.tap("line", here);
  await game.tap("开心收下");
  expect([game.me.coin - coins, game.shows("enjoy", here)]).toEqual([300, false]);

  // Crosses the finale's moment with the page open, so the countdown itself has to bring up the
  // button.
  await game.advance(60_000);
  await game.tap("enjoy", here);
  // Closing the question answers false, so nothing is paid and the button stays for another try.
  await game.tap("close", { in: `${grid.bundle}Confirm` });
  expect(game.me.coin - coins).toBe(300);
  await game.tap("enjoy", here);
  expect(game.texts().join()).toContain(grid.hasAll);
  await game.tap("确认");
  await game.tap("开心收下");
  // 300 from the line, and 100 for each of the 9 open cells.
  expect([game.me.coin - coins, game.shows("enjoy", here)]).toEqual([1200, false]);
});

test("the countdown", () => {
  // 90,061 seconds are 86,400 + 3,600 + 60 + 1, one of each unit. A moment in the past counts as
  // no time left.
  expect([90_061_000, 8_640_000_000, -1].map((left) => formatTimeDelta(0, left))).toEqual([
    "01天01时01分01秒",
    "100天00时00分00秒",
    "00天00时00分00秒",
  ]);
  const on = (date: string) =>
    calcProgress(Date.parse(date), Date.parse("2025-10-06T00:00"), [28, 29, 30, 1]);
  // The 15th is not among the days and gives 0. The 30th stands at index 2 of 4, so 0.5. Past the
  // target the days no longer matter.
  expect(["2025-09-15T12:00", "2025-09-30T12:00", "2025-10-07T12:00"].map(on)).toEqual([0, 0.5, 1]);
});
