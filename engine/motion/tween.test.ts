/*
 * Checks tweens from the outside, by moving fake time forward in milliseconds and reading the
 * target's values, while the tweens themselves count in seconds. Each test gets a fresh node on
 * the stage, because a tween on a node only runs while that node is live. The node is destroyed
 * afterwards, which also ends tweens left on it. Easing curves are tested directly, without a
 * clock.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { isTweening, Node, setReporter, stage, stopTweens, tween } from "engine";
import { advance } from "engine/testing";
import { easeInOut, easingOf, type EasingName } from "./easing";

let node: Node;

beforeEach(() => {
  vi.useFakeTimers();
  node = new Node("moving");
  stage.root.append(node);
});

afterEach(() => {
  node.destroy();
  vi.useRealTimers();
});

test("steps follow each other on time, and what one leaves over goes to the next", async () => {
  const heard: string[] = [];
  tween(node)
    .to(0.1, { x: 100, color: 0x00ff80 })
    .call(() => heard.push(`at ${node.x}`))
    .delay(0.1)
    .set({ active: true, opacity: 10 })
    .by(0.1, { x: -40 }, { easing: "backOut" })
    .parallel(tween(node).to(0.1, { y: 5 }), tween(node).delay(0.2).to(0.1, { angle: 90 }))
    .call(() => heard.push("done"))
    .start();
  await advance(50);
  expect(node.x).toBeCloseTo(50);
  // Halfway from white: red falls from 255 to 128, blue from 255 to 192, and green stays.
  expect(node.color).toBe(0x80ffc0);
  await advance(50);
  expect([node.x, heard]).toEqual([100, ["at 100"]]);
  await advance(200);
  expect([node.x, node.opacity]).toEqual([60, 10]);
  // At 599 ms `y` has long ended, at 400, but the turn runs from 500 to 600, so the parallel step
  // still holds back the second call.
  await advance(299);
  expect([node.y, heard.length, isTweening(node)]).toEqual([5, 1, true]);
  await advance(1);
  expect([node.angle, heard.length, isTweening(node)]).toEqual([90, 2, false]);
});

test("a tween pauses with its node, keeps its way through another parent, and dies with the node", async () => {
  const done = vi.fn();
  const other = new Node("other");
  stage.root.append(other);
  tween(node).to(0.2, { x: 100 }).call(done).start();
  await advance(100);
  node.active = false;
  await advance(500);
  node.active = true;
  other.append(node);
  node.detach();
  // Neither the inactive nor the detached time counts: `x` stays at the half reached after 100 ms.
  await advance(500);
  expect(node.x).toBeCloseTo(50);
  other.append(node);
  await advance(100);
  expect([node.x, done.mock.calls.length]).toEqual([100, 1]);
  const end = tween(node).to(0.2, { x: 0 }).call(done).promise();
  node.destroy();
  await advance(300);
  // Stopping resolves the promise although the call before it was never reached; otherwise the
  // test would hang here.
  await end;
  expect([node.x, done.mock.calls.length]).toEqual([100, 1]);
  other.destroy();
});

test("no time at all completes on the next frame, rounds are counted, an endless one cannot hang a frame", async () => {
  const calls = { none: 0, thrice: 0, endless: 0 };
  tween({ value: 0 })
    .to(0, { value: 1 })
    .call((target) => (calls.none = target.value))
    .start();
  tween(calls)
    .delay(0.01)
    .call(() => calls.thrice++)
    .repeat(3)
    .start();
  tween(node)
    .call(() => calls.endless++)
    .forever()
    .start();
  await advance(1000 / 60);
  // One frame is about 16.7 ms: the first delay of 10 ms ends, and the 6.7 ms left over are too
  // short for a second round.
  expect(calls).toEqual({ none: 1, thrice: 1, endless: 1 });
  await advance(100);
  expect(calls.thrice).toBe(3);
  // One call in the first frame and six in the next 100 ms, as a round without duration runs once
  // a frame.
  expect(calls.endless).toBe(7);
});

test("stopping ends a target's tweens by tag or all, also from inside one of them", async () => {
  const done = vi.fn();
  const target = { a: 0, b: 0 };
  tween(target, "a").to(0.1, { a: 1 }).call(done).start();
  tween(target, "b").to(0.1, { b: 1 }).start();
  stopTweens(target, "a");
  await advance(100);
  expect(target).toEqual({ a: 0, b: 1 });
  // Stopping from inside a step makes `halted` true, so the sequence breaks off before it reaches
  // `done`.
  tween(target)
    .call(() => stopTweens(target))
    .call(done)
    .start();
  await advance(100);
  expect([done.mock.calls.length, isTweening(target)]).toEqual([0, false]);
});

test("a callback that throws is reported and holds up nobody", async () => {
  const said: string[] = [];
  const before = setReporter((error) => said.push((error as Error).message));
  const fail = () => {
    throw new Error("oh");
  };
  const done = vi.fn();
  tween(node).call(fail).to(0, { x: 1 }).onStep(fail).call(done).start();
  tween({}).call(done).start();
  await advance(20);
  // Put back before the expectations, so that a failing one does not leave this reporter in place.
  setReporter(before);
  expect(said).toEqual(["oh", "oh"]);
  expect(done).toHaveBeenCalledTimes(2);
});

test("every easing leads from 0 to 1 and gains speed on the side its name says", () => {
  const curves = ["sine", "quad", "cubic", "quart", "quint", "expo", "back", "bounce", "elastic"] as const;
  for (const curve of curves) {
    for (const side of ["In", "Out", "InOut"] as const) {
      const ease = easingOf(`${curve}${side}` satisfies EasingName);
      expect(ease(0)).toBeCloseTo(0);
      expect(ease(1)).toBeCloseTo(1);
      // Within 0.05 close to the ends, which catches a jump that the exact values at 0 and 1 would
      // hide.
      expect(ease(0.0001), curve + side).toBeCloseTo(0, 1);
      expect(ease(0.9999), curve + side).toBeCloseTo(1, 1);
      if (side === "InOut") expect(ease(0.5)).toBeCloseTo(0.5);
      else expect(ease(0.5) < 0.5, curve + side).toBe(side === "In");
    }
  }
  expect(easingOf(easeInOut(2))(0.25)).toBeCloseTo(0.125);
});

// The end keeps whole turns: from 720 to 90 the way is -630, two turns are added back, and +90
// leads to 810, not 90.
test.each([
  [350, 10, 360, 370],
  [10, 350, 0, -10],
  [720, 90, 765, 810],
])("a turn from %d to %d degrees goes the short way", async (from, to, halfway, end) => {
  node.angle = from;
  tween(node).turn(0.2, to).start();
  await advance(100);
  expect(node.angle).toBeCloseTo(halfway);
  await advance(100);
  expect(node.angle).toBeCloseTo(end);
});

// Hiding the node halts the tween, but after the last step of the last round this is ignored.
// Otherwise it would wait forever for a node that stays inactive.
test("a tween ends although its last step hides its node", async () => {
  tween(node).to(0.1, { opacity: 0 }).set({ active: false }).start();
  await advance(200);
  expect([node.active, isTweening(node)]).toEqual([false, false]);
});
