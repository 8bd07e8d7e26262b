/*
 * Checks the text, time and reward helpers, reached through Util, at the values where their result
 * changes: a text that just fits, a unit of time just passed, a permanent reward among limited
 * ones. What depends on the present moment runs under a faked clock, which the test gives back at
 * its end.
 */
import { describe, expect, test, vi } from "vitest";
import { DateUtil } from "../DateUtil";
import { Util } from "../Util";

// Width counts in halves: 3 wide characters give room for 6, so the fourth Chinese one overflows
// and the suffix replaces the third. A limit below 2 counts as 2, hence "abc" survives a limit of
// 1.
test.each([
  ["  一二三四五六七八 ", 3, "...", "一二..."],
  ["abc", 1, "...", "abc"],
  ["一二三四五六七", 6, "...", "一二三四五..."],
  ["abcdefghijklm", 6, "...", "abcdefghijk..."],
  ["😀😀😀", 2, "", "😀😀"],
  ["&nbsp;name", 9, "...", ";name"],
  [null, 3, "...", ""],
])("%s clamped to %i is %4$s", (text, n, suffix, clamped) => {
  expect(Util.strClamp(text, n, suffix)).toBe(clamped);
});

test("lines break after the widest character that fits", () => {
  expect(Util.strBreak("字".repeat(30), 14).map((line) => line.length)).toEqual([14, 14, 2]);
  // The empty piece between the two breaks yields no line.
  expect(Util.strBreak("a\n\nb", 14)).toEqual(["a", "b"]);
});

describe("time", () => {
  const left = 25 * Util.HOUR_MS + 61_000;

  test("left", () => {
    expect(Util.formatTime(0, left, true)).toBe("1天1小时");
    expect(Util.formatTime(0, left)).toBe("25:01:01");
    expect(Util.formatTime2(0)).toBe("");
    expect(Util.diffHourOfTime(0, Util.HOUR_MS - 1000)).toBe("59:59");
    expect(Util.diffHourOfTime(0, Util.HOUR_MS)).toBe("1小时");
  });

  test("ago, with a unit taking over only once it was passed", () => {
    vi.useFakeTimers({ now: new Date(2024, 2, 5, 11, 59) });
    expect(Util.calculateTime(Date.now() + 3000)).toBe("0秒前");
    expect(Util.calculateTime(Date.now() - 60_000)).toBe("60秒前");
    expect(Util.calculateTime(Date.now() - 60_001)).toBe("1分钟前");
    expect(Util.calculateTime(Date.now() - Util.DAY_MS)).toBe("24小时前");
    expect(Util.calculateRemainingTime(Date.now() + 1)).toBe("剩1天");
    expect(Util.getDateString()).toBe("2024-3-5");
    expect(DateUtil.formatDate(Date.now() / 1000, "YYYY/MM/DD HH:mm:ss MM")).toBe("2024/03/05 11:59:00 MM");
    vi.useRealTimers();
  });
});

test("rewards of a kind add up, endless ones stay endless", () => {
  const coins = { type: 1, id: 1, num: 3, days: -1 };
  expect(Util.mergeRewards([coins, { ...coins, num: 5 }, { type: 2, id: 9, num: 0, days: -1 }])).toEqual([
    { type: 1, id: 1, num: 8, days: -1 },
    { type: 2, id: 9, num: 0, days: -1 },
  ]);
  const frame = (days: number) => ({ type: 5, id: 3001, days });
  expect(Util.mergeRewards([frame(7), frame(-1), frame(3)])).toEqual([frame(-1)]);
  // Zero coins with permanent days count as no amount, so id 9 moves ahead.
  expect(Util.sortRewards([coins, { type: 2, id: 9, num: 0, days: -1 }])[0]!.id).toBe(9);
});
