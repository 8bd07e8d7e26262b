/*
 * Checks the geometry of the tabs and the hours of the contests against tables of samples. Taps
 * are tried at full and at half scale, and the centres from tabCentres must fall on the tabs that
 * tabAt finds.
 */
import { expect, test } from "vitest";
import { contestWindows } from "client/Scripts/Service/contestRules";
import { tabAt, tabCentres, TabName } from "./tabs";

const { Find, Main, Friend } = TabName;

// With Main open the widths are 231, 288 and 231, so its right border is at 519: 518 is still
// Main, 520 is Friend.
test.each([
  // From the left edge, on a 750-unit-wide screen.
  [Main, { 100: Find, 300: Main, 518: Main, 520: Friend }],
  [Find, { 200: Find, 287: Find, 400: Main, 600: Friend }],
  [Friend, { 200: Find, 300: Main, 470: Friend }],
])("with tab %i open, a finger meets the tabs as they are drawn", (current, taps) => {
  for (const [x, tab] of Object.entries(taps)) {
    expect(tabAt(Number(x), current, 750), x).toBe(tab);
    expect(tabAt(Number(x) / 2, current, 375), `${x} on a narrow screen`).toBe(tab);
  }
  // Centres count from the middle of the screen and taps from its left edge, hence the 375.
  for (const [tab, x] of tabCentres(current, 750).entries()) expect(tabAt(x + 375, current, 750)).toBe(tab);
});

test.each([
  ["Monday 19:30", "2026-03-02T19:30", false, false],
  ["Monday 20:00", "2026-03-02T20:00", true, false],
  ["Saturday 19:30", "2026-03-07T19:30", false, true],
  ["Saturday 22:30", "2026-03-07T22:30", true, false],
  ["Sunday 23:00", "2026-03-08T23:00", false, false],
])("contests are held: %s", (_, time, isContestTime, isClanTime) => {
  expect(contestWindows(new Date(time))).toEqual({ isContestTime, isClanTime });
});
