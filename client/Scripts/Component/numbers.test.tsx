/*
 * Checks what changes with time on screen: a rolling number, a countdown and a burst of flying
 * items. Every test runs in a new scene on fake timers and looks at chosen moments, so the
 * milliseconds it advances belong to the durations it passes in.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Label, Node, prefab, stage } from "engine";
import { noteSleep } from "engine/portable";
import { advance } from "engine/testing";
import { AEUtils } from "client/Scripts/Utils/AEUtils";
import { AENumberChange } from "./AENumberChange";
import { CountDowmHelper } from "./CountDowmHelper";

const DAY = 86_400_000;

beforeEach(() => {
  vi.useFakeTimers();
  stage.run(new Node("scene"));
});

test("a number rolls to its end digit by digit, and hides the digits it no longer needs", async () => {
  const number = stage.scene!.add(AENumberChange);
  number.numPrefab = prefab(Label, {}, <node />);
  number.numParent = stage.scene!;
  // The lowest digit is the first child, so the active ones are reversed to read as a number.
  const shown = () =>
    number.numParent.children
      .filter(({ active }) => active)
      .map((node) => node.need(Label).text)
      .toReversed()
      .join("");
  number.setNum(100);
  const done = vi.fn();
  number.changeTo(1.2, 500, done);
  await advance(600);
  // After 600 of 1200 ms the number is about halfway from 100 to 500, hence near 300.
  expect(Math.abs(Number(shown()) - 300)).toBeLessThan(20);
  expect(done).not.toHaveBeenCalled();
  await advance(700);
  expect([shown(), done.mock.calls.length]).toEqual(["500", 1]);
  // With no duration the end value and the callback come at once, before any time passes.
  number.changeTo(0, 12_345, done);
  expect([shown(), done.mock.calls.length]).toEqual(["12345", 2]);
  number.setNum(7);
  // The five digits of 12345 stay as children; four are only inactive.
  expect([shown(), number.numParent.children.length]).toEqual(["7", 5]);
});

test("a number that comes when its panel is gone is not drawn", () => {
  const number = stage.scene!.add(AENumberChange);
  number.numPrefab = prefab(Label, {}, <node />);
  number.numParent = new Node("panel");
  number.numParent.destroy();
  number.setNum(100);
  expect(number.numParent.children).toEqual([]);
});

// Parts of a second are cut off: a day less 1 ms starts at 23:59:59, and 2100 ms later 86,397,899
// ms are left, shown as 23:59:57. Once the time is over, only the prefix remains.
test.each([
  [DAY, "剩1天0小时", "剩1天0小时"],
  [DAY - 1, "剩23:59:59", "剩23:59:57"],
  [1500, "剩00:00:01", "剩"],
  [0, "剩", "剩"],
])("a countdown from %i ms shows %s, then %s", async (ms, first, later) => {
  const countdown = stage.scene!.add(CountDowmHelper);
  countdown.labTime = stage.scene!.add(Label);
  countdown.setData(ms, "剩");
  expect(countdown.labTime.text).toBe(first);
  await advance(2100);
  expect(countdown.labTime.text).toBe(later);
});

test("a countdown is right again after the phone has slept", async () => {
  const countdown = stage.scene!.add(CountDowmHelper);
  countdown.labTime = stage.scene!.add(Label);
  countdown.setData(600_000);
  noteSleep(300_000);
  await advance(1000);
  // Of 600 s, 300 passed in sleep and 1 on the timer, which leaves 299 s, or 4:59.
  expect(countdown.labTime.text).toBe("00:04:59");
});

test("items burst out, fly to their goal and are gone", async () => {
  // A fixed random value makes the burst the same on every run.
  vi.spyOn(Math, "random").mockReturnValue(0);
  const callback = vi.fn();
  const itemsParent = stage.scene!;
  const ways = { startP: { x: 0, y: 0 }, endP: { x: 300, y: 0 }, r: 80, t1: 0.2, t2: 0.3 };
  AEUtils.playItemsMoveEffect({ ...ways, itemsParent, itemsTemplate: new Node(), count: 7, callback });
  // Just before the burst of 0.2 s ends, all seven items must be well away from the start.
  await advance(190);
  const rings = itemsParent.children.map(({ x, y }) => Math.hypot(x, y));
  expect([rings.length, Math.min(...rings) > 20]).toEqual([7, true]);
  expect(callback).not.toHaveBeenCalled();
  // At 640 ms both phases, 0.5 s together, are over.
  await advance(450);
  expect([itemsParent.children.length, callback.mock.calls.length]).toEqual([0, 1]);
});
