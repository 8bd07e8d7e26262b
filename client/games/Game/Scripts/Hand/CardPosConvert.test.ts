/*
 * Checks the hand's layout arithmetic on both sides of the card counts where the spacing formula
 * or the scale changes.
 */
import { expect, test } from "vitest";
import { getInitCardPanelParam, getSelectedCardPanelParam } from "./CardPosConvert";

// Nine cards step by 0.9 × 750 / 9 − 1 = 74, so the ends lie 4 × 74 = 296 from the middle.
test.each([
  [1, 0, 0, 1],
  [6, -240, 240, 1],
  [9, -296, 296, 1],
  [12, -280, 424, 1],
  [13, -350, 418, 0.8],
  [25, -350, 418, 0.8],
])("%i cards lie from %i to %i at scale %f", (count, first, last, scale) => {
  const ends = [0, count - 1].map((index) => getInitCardPanelParam(index, 192, count));
  expect(ends).toEqual([first, last].map((xPos) => ({ xPos, scale })));
});

test("the neighbours of a raised card make room", () => {
  const row = [0, 1, 2, 3, 4].map((index) => getSelectedCardPanelParam(index, 192, 5, 2, 30).xPos);
  expect(row).toEqual([-222, -126, 0, 126, 222]);
});
