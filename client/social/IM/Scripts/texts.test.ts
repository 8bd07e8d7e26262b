/*
 * Pins the wording of relative times, the unread count in previews and the cutting of long texts,
 * with a fixed `now` in place of the server's clock.
 */
import { expect, test } from "vitest";
import { clipText, previewOf, relativeTime } from "./texts";

/**
 * Months count from zero, so this is 10 March, 15:00.
 */
const now = new Date(2026, 2, 10, 15, 0);

// 14:56:01 is 3 minutes 59 seconds ago, which floors to 3 and still reads as just now. 15:30 lies
// ahead and gives -30, which takes the same branch.
test.each<[Date | number, string]>([
  [0, ""],
  [Number.MAX_SAFE_INTEGER, ""],
  [new Date(2026, 2, 10, 15, 30), "刚刚"],
  [new Date(2026, 2, 10, 14, 56, 1), "刚刚"],
  [new Date(2026, 2, 10, 14, 15), "45分钟前"],
  [new Date(2026, 2, 10, 9, 5), "09:05"],
  [new Date(2026, 2, 9, 23, 10), "昨天23:10"],
  [new Date(2026, 2, 5, 12, 0), "03月05日"],
])("%s reads as %j", (time, text) => expect(relativeTime(Number(time), Number(now))).toBe(text));

test("a muted conversation counts in its text, from two on", () => {
  const preview = (unReadNum: number) =>
    previewOf({ content: "早", sendNick: "阿布", silent: true, unReadNum });
  expect([1, 2, 150].map(preview)).toEqual(["阿布: 早", "[2条] 阿布: 早", "[99+条] 阿布: 早"]);
});

test("a long text is cut by its estimated width, never inside a character", () => {
  expect(clipText("一二三四", 88, 20)).toBe("一二三四");
  // Five characters of 22 make 110, over the limit. Characters are kept until the width reaches
  // 100 - 2 * 20 = 60: 22, 44, 66, so three stay.
  expect(clipText("一二三四五", 100, 20)).toBe("一二三...");
  expect(clipText("😀".repeat(9), 100, 20)).toBe(`${"😀".repeat(5)}...`);
});
