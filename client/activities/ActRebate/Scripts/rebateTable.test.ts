/*
 * Checks the fill for sums at and around the tiers, read back in sixths.
 */
import { expect, test } from "vitest";
import { barFill } from "./rebateTable";

test("the bar stands on a mark only at its exact sum", () => {
  const sums = [0, 127, 128, 327, 328, 329, 647, 648, 649, 1279, 1280, 5000];
  expect(sums.map((yuan) => Math.round(barFill(yuan) * 6))).toEqual([0, 0, 1, 1, 2, 3, 3, 4, 5, 5, 6, 6]);
});
