import "engine/testing";
import { expect, test, vi } from "vitest";
import { BalanceTimers } from "./BalanceTimers";

const MINUTE = 60_000;

test("a left game is followed for ten minutes, also over a restart; after that only midnight fetches", () => {
  vi.useFakeTimers({ now: new Date(2030, 0, 1, 23) });
  const fetchBalances = vi.fn();
  const fetchesIn = (ms: number) => {
    fetchBalances.mockClear();
    vi.advanceTimersByTime(ms);
    return fetchBalances.mock.calls.length;
  };
  const timers = new BalanceTimers(fetchBalances);
  timers.soon();
  timers.soon();
  expect(fetchesIn(MINUTE)).toBe(1);
  timers.follow();
  timers.follow();
  expect(fetchesIn(4 * MINUTE)).toBe(11);

  const restart = Date.now();
  vi.clearAllTimers().setSystemTime(restart);
  new BalanceTimers(fetchBalances).start();
  expect(fetchesIn(7 * MINUTE)).toBe(18);
  expect(fetchesIn(47 * MINUTE)).toBe(0);
  expect(fetchesIn(25 * 60 * MINUTE)).toBe(2);
});

test("while the server does not answer it is asked ever more seldom, but soon after a new change", () => {
  vi.useFakeTimers();
  const asked: number[] = [];
  const timers = new BalanceTimers(() => {
    asked.push(Math.round(performance.now() / 1000));
    timers.answered(false);
  });
  timers.soon();
  vi.advanceTimersByTime(60_000);
  expect(asked).toEqual([3, 9, 21, 45]);
  timers.soon();
  vi.advanceTimersByTime(4000);
  expect(asked.at(-1)).toBe(63);
});
