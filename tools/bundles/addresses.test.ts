import { expect, test } from "vitest";
import { findMissing } from "./addresses";

/**
 * Null means no such bundle; otherwise the function tells whether a path exists.
 */
const known = async (bundle: string) =>
  bundle === "Common" ? (path: string) => path === "Texture/star" : null;

test("an address is missing when there is no such bundle, or nothing at its path", async () => {
  const code = [
    `frame="Common|Texture/star"`,
    `frame="Common|Texture/moon"`,
    "load(`Common|Texture/level_${level}`)",
    `type Side = "left|right";`,
    `  load('Common|音效/点击')`,
    `frame="Comon|Texture/star"`,
  ].join("\n");
  const missing = await findMissing(code, known);
  // Lines count from 1, columns from 0 at the opening quote. The address with a placeholder and
  // the "left|right" type are not reported.
  expect(missing).toEqual([
    { message: `bundle Common has nothing at "Texture/moon"`, line: 2, column: 6 },
    { message: `bundle Common has nothing at "音效/点击"`, line: 5, column: 7 },
    { message: "there is no bundle Comon", line: 6, column: 6 },
  ]);
});
