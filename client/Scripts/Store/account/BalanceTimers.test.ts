/*
 * Runs `BalanceTimers` on a fake clock. The callback stands in for the fetch: it notes the second
 * and at once reports the outcome to `answered`, which plans the next one.
 */
import "engine/testing";
import { beforeEach, expect, test, vi } from "vitest";
import { gameEvents } from "engine";
import { noteSleep } from "engine/portable";
import { BalanceTimers } from "./BalanceTimers";

beforeEach(() => {
  vi.useFakeTimers();
  // Pauses have their average length.
  vi.spyOn(Math, "random").mockReturnValue(0.5);
});

test("what the server pays untold is noticed within minutes, also after the app was hidden", () => {
  const asked: number[] = [];
  const timers = new BalanceTimers(() => {
    asked.push(Math.round(performance.now() / 1000));
    timers.answered(true);
  });
  timers.start();
  vi.advanceTimersByTime(450_000);
  timers.soon();
  timers.soon();
  vi.advanceTimersByTime(5000);
  expect(asked).toEqual([200, 400, 453]);
  gameEvents.emit("hide");
  // The fetch due at 653 s finds the app hidden, so the timer only retries every 3 s.
  vi.advanceTimersByTime(600_000);
  expect(asked).toHaveLength(3);
  gameEvents.emit("show");
  vi.advanceTimersByTime(3000);
  expect(asked).toHaveLength(4);
  // If the clock counted this hour, the pending fetch would seem overdue and `soon` would return
  // early.
  noteSleep(3_600_000);
  timers.soon();
  vi.advanceTimersByTime(3000);
  expect(asked).toHaveLength(5);
});

test("while the server does not answer it is asked ever more seldom, but soon after a new change", () => {
  const asked: number[] = [];
  const timers = new BalanceTimers(() => {
    asked.push(Math.round(performance.now() / 1000));
    timers.answered(false);
  });
  timers.soon();
  vi.advanceTimersByTime(60_000);
  expect(asked).toEqual([3, 9, 21, 45]);
  // After pauses of 6, 12 and 24 s the next is due at 93 s; this brings it forward to 63.
  timers.soon();
  vi.advanceTimersByTime(4000);
  expect(asked.at(-1)).toBe(63);
});
