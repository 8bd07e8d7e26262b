/*
 * Checks that `storage` keeps working when the host's store throws.
 */
import { afterEach, expect, test } from "vitest";
import { installHost, setReporter, storage } from "engine";
import { plainHost } from "engine/plainHost";
import "engine/testing";

afterEach(() => installHost(plainHost));

test("what a full or forbidden store does not take is logged, and lasts as long as the page", () => {
  storage.set("a", "1");
  expect(storage.get("a")).toBe("1");
  const told: string[] = [];
  const before = setReporter((error) => told.push(String(error)));
  installHost({
    ...plainHost,
    get storage(): never {
      throw new Error("forbidden");
    },
  });
  storage.set("a", "2");
  expect([storage.get("a"), storage.get("b")]).toEqual(["2", null]);
  // One from `set`, one from `get("b")`: `get("a")` finds the text that `set` kept in memory and
  // does not ask the host.
  expect(told).toEqual(["Error: forbidden", "Error: forbidden"]);
  setReporter(before);
});
