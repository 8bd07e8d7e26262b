/*
 * Runs the world's calendar, timers and chance, and one request to the backend, on a faked clock
 * that starts each test at the same noon. Time stands still until a test moves it with
 * `advanceTimersByTime`. The tests share no state, since each makes its own world, server or dice.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Backend } from "./backend";
import { Chance } from "./chance";
import { answerForm } from "./http";
import { PerPlayer } from "./perPlayer";
import { World } from "./world";

/**
 * Months count from 0, so this is 7 June 2025. The calendar test needs a start two day ends before
 * the week's end.
 */
const SATURDAY_NOON = new Date(2025, 5, 7, 12);

beforeEach(() => void vi.useFakeTimers({ now: SATURDAY_NOON }));
afterEach(() => void vi.useRealTimers());

/**
 * A record that starts at 0, so reading 0 after a day's end shows that it was made anew.
 */
class Daily extends PerPlayer<{ count: number }> {
  protected override readonly lasts = "today";

  protected create() {
    return { count: 0 };
  }
}

test("days and weeks end once each, by the clock or by a test; a set date ends none", () => {
  const ended: string[] = [];
  const world = new World([
    { listeners: { dayEnded: () => ended.push("day"), weekEnded: () => ended.push("week") } },
  ]);
  const { calendar } = world;
  world.part(Daily).of(1).count++;

  calendar.endDay();
  // `splice(0)` empties the list, so each check sees only what ended since the one before. Weekday
  // 6 is the last of the week, which is why the next day's end brings "week" too.
  expect([ended.splice(0), calendar.weekday, world.part(Daily).of(1).count]).toEqual([["day"], 6, 0]);
  vi.advanceTimersByTime(86_400_000);
  calendar.catchUp();
  calendar.catchUp();
  expect(ended.splice(0)).toEqual(["day", "week"]);
  calendar.endWeek();
  expect(ended.splice(0)).toEqual([...Array<string>(7).fill("day"), "week"]);

  calendar.setDate(new Date(2026, 1, 14));
  calendar.catchUp();
  expect([ended, new Date(calendar.now).getDate()]).toEqual([[], 14]);
});

test("a request is answered only after the days that have passed have ended", async () => {
  const server = new Backend();
  const catchUp = vi.spyOn(server.world.calendar, "catchUp");
  server.faults.answer("/user/get_home_status", { today_check: false });
  const reply = await answerForm(server, "/user/get_home_status", async () => "", {});
  expect(JSON.parse(reply)).toEqual({ code: 200, data: { today_check: false } });
  expect(catchUp).toHaveBeenCalledOnce();
});

test("timers end when cancelled, also from within, and when the server closes", () => {
  const { timers } = new World();
  const ticks: string[] = [];
  // `push` returns the new length, so the second tick cancels. `every` has already set the third
  // timer by then, and that is the one cleared.
  const cancel = timers.every(100, () => ticks.push("every") === 2 && cancel());
  timers.after(1000, () => ticks.push("late"));
  vi.advanceTimersByTime(500);
  timers.close();
  vi.advanceTimersByTime(1000);
  expect(ticks).toEqual(["every", "every"]);
});

test("a seed repeats its draws, which reach both ends", () => {
  // With 60 fair draws a face would be missing about once in ten thousand seeds, and a fixed seed
  // gives the same result in every run.
  const dice = (chance: Chance) => Array.from({ length: 60 }, () => chance.between(1, 6));
  expect(dice(new Chance(7))).toEqual(dice(new Chance(7)));
  expect(dice(new Chance(7))).not.toEqual(dice(new Chance(8)));
  expect(new Set(dice(new Chance(7)))).toEqual(new Set([1, 2, 3, 4, 5, 6]));
});
