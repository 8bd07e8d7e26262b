/*
 * Keeps fixed answers and features from overlapping by requiring `outdated` to be empty.
 */
import { expect, test } from "vitest";
import { outdated } from "server/features";

test("a fixed answer goes when a feature serves its path", () => {
  expect(outdated).toEqual([]);
});
