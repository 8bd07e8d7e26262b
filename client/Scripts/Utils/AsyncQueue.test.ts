/*
 * Drives the queue by hand: the tasks only store their `next`, so the test decides when and in
 * which order they end.
 */
import { expect, test, vi } from "vitest";
import { AsyncQueue, type Next } from "./AsyncQueue";

test("runs by priority, passes results on and completes", () => {
  const queue = new AsyncQueue();
  const seen: unknown[] = [];
  const nexts: Next[] = [];
  const task = (name: string) => (next: Next, _params: unknown, previous: unknown) => {
    seen.push([name, previous]);
    nexts.push(next);
  };
  queue.push(task("a"));
  queue.push(task("urgent"), null, 5);
  queue.pushMulti(null, task("left"), task("right"));
  queue.complete = (result) => seen.push(["complete", result]);
  expect(seen).toEqual([]);
  queue.play();
  nexts[0]!("one");
  // Stale by now: `a` is running under another id, so this must not end it.
  nexts[0]!("again");
  nexts[1]!("two");
  // `right` finishes before `left`. Results stand in order of finishing and a falsy one becomes
  // null, hence `[null, "slow"]`.
  nexts[3]!(0);
  nexts[2]!("slow");
  expect(seen).toEqual([
    ["urgent", null],
    ["a", "one"],
    ["left", "two"],
    ["right", "two"],
    ["complete", [null, "slow"]],
  ]);
});

test("a cleared queue ignores the task that was running", async () => {
  vi.useFakeTimers();
  const queue = new AsyncQueue();
  const later = vi.fn();
  queue.yieldTime(100, later);
  queue.play();
  // Cancels the pause's timer. The task pushed next just waits, since `push` starts nothing.
  queue.clear();
  queue.push(later);
  await vi.advanceTimersByTimeAsync(200);
  expect(later).not.toHaveBeenCalled();
  expect(queue.isProcessing).toBe(false);
  vi.useRealTimers();
});
