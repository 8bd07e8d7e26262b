/*
 * Checks how parseMatrix splits known transforms; each row names only the parts that differ from
 * `plain`.
 */
import { expect, test } from "vitest";
import { parseMatrix } from "./parseMatrix";

const plain = { translateX: 0, translateY: 0, rotate: 0, skew: 0, scaleX: 1, scaleY: 1 };

// In the fourth row the skew is atan2(1, 1), 45 degrees.
test.each([
  [[2, 0, 0, 3, 10, 20], { translateX: 10, translateY: 20, scaleX: 2, scaleY: 3 }],
  [[0, 1, -1, 0, 0, 0], { rotate: 90 }],
  [[-1, 0, 0, 1, 0, 0], { scaleX: -1 }],
  [[0.3333, 0, 1, 1, 0, 0], { scaleX: 0.33, skew: 45 }],
  [[0, 0, 0, 0, 0, 0], { scaleX: 0, scaleY: 0 }],
] as const)("the transform %j is %j", (matrix, parts) => {
  expect(parseMatrix(matrix)).toEqual({ ...plain, ...parts });
});
