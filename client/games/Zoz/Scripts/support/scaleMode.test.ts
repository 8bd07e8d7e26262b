/*
 * Runs every scale mode on a picture of 400 by 100 and one of 100 by 400, and compares the
 * resulting sizes.
 */
import { expect, test } from "vitest";
import { fittedSize, ScaleMode } from "./scaleMode";

test.each([
  ["None", [400, 100], [100, 400]],
  ["Fill", [200, 100], [200, 100]],
  ["ShowAll", [200, 50], [25, 100]],
  ["Cover", [400, 100], [200, 800]],
  ["FixedWidth", [200, 50], [200, 800]],
  ["FixedHeight", [400, 100], [25, 100]],
] as const)("%s fits a wide and a tall picture to a box of 200 by 100", (mode, wide, tall) => {
  // Turns a size into a pair; `width` is the first key, so the expected values read width, then
  // height.
  const fit = (width: number, height: number) =>
    Object.values(fittedSize(ScaleMode[mode], { width, height }, { width: 200, height: 100 }));
  expect([fit(400, 100), fit(100, 400)]).toEqual([wide, tall]);
});
