/*
 * Checks the server clock under fake timers. The offset lives in the module and carries over from
 * test to test.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { nextStrike, ServerDate, serverNow, setServerTime } from "./serverTime";

// These times name no zone, so the machine's own must match `Settings.utcOffsetMinutes` for the
// hours below to agree.
beforeAll(() => void vi.useFakeTimers({ now: new Date("2026-03-04T15:00") }));

test("an answer that was long on its way does not set the clock back", () => {
  const began = Date.now();
  setServerTime(began + 3_600_000);
  vi.advanceTimersByTime(10_000);
  // The answer took 10 s, so taken alone it gives a lead of 3,590,200 ms. The known 3,600,000 is
  // larger and within the limit of 3,600,200, so it stays.
  setServerTime(began + 3_600_000 + 200, began);
  expect(serverNow() - Date.now()).toBe(3_600_000);
  setServerTime(Date.now());
  expect(serverNow()).toBe(Date.now());
});

test("a phone that is set goes on as before, and one that has slept learns the time from the server", () => {
  const now = serverNow();
  vi.setSystemTime(now - 7_200_000);
  expect([serverNow(), setServerTime(now)]).toEqual([now, false]);
  expect([setServerTime(now + 7_200_000), serverNow()]).toEqual([true, now + 7_200_000]);
});

test.each([
  ["2026-03-04T19:59:59", "2026-03-04T20:00"],
  ["2026-03-04T20:00:00", "2026-03-04T23:00"],
  ["2026-12-31T23:00:00", "2027-01-01T20:00"],
])("of the hours 20 and 23 the first after %s is %s", (now, next) => {
  setServerTime(new Date(now).getTime());
  expect(new Date(nextStrike([20, 23]))).toEqual(new Date(next));
  expect(new ServerDate().getHours()).toBe(new Date(now).getHours());
});
