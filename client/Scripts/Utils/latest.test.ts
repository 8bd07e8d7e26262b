/*
 * Checks that `Latest` passes on only the newest answer, and none once its owner is invalid.
 */
import { expect, test } from "vitest";
import { GONE, Latest } from "./latest";

test("only the newest answer of a living owner counts", async () => {
  const owner = { valid: true };
  const place = new Latest(owner);
  const slow = place.of(new Promise((resolve) => setTimeout(resolve, 5, "old")));
  // Superseded before its rejection is handled, so it gives `GONE` instead of throwing.
  const failing = place.of(Promise.reject(new Error("late failure")));
  expect(await place.of(Promise.resolve("new"))).toBe("new");
  expect([await slow, await failing]).toEqual([GONE, GONE]);
  const orphan = place.of(Promise.resolve("x"));
  owner.valid = false;
  expect(await orphan).toBe(GONE);
});
