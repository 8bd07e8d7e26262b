/*
 * Runs the method decorators on a small `Shop` class under fake timers, so that pauses of seconds
 * pass at once. The decorated methods mostly note their calls in `calls`, and the tests compare
 * that list after each step of time. Guards such as that of `noRepeat` belong to the class, so
 * they outlast a single `Shop`.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Component, Node, stage } from "engine";
import { advance } from "engine/testing";
import {
  afterOnLoad,
  clickInterval,
  debounce,
  noRepeat,
  retry,
  runOnce,
  throttleByFrame,
} from "./decorators";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

class Shop {
  calls: unknown[] = [];
  failures = 0;

  @noRepeat(5000)
  async buy(ms: number) {
    this.calls.push(ms);
    await new Promise((resolve) => setTimeout(resolve, ms));
    return ms;
  }

  @clickInterval(200)
  async tap() {
    this.calls.push(Date.now());
  }

  @retry()
  async fetch() {
    // Fails twice and succeeds at the third attempt, the last that `retry` allows by default.
    if (++this.failures < 3) throw new Error("offline");
    return this.failures;
  }

  @debounce(200)
  slide(value: number) {
    this.calls.push(value);
  }

  @runOnce()
  open() {
    this.calls.push("open");
  }

  @throttleByFrame(2)
  async draw(row: number) {
    this.calls.push(row);
  }
}

test("noRepeat is one guard for all instances, until its time is up", async () => {
  const [one, other] = [new Shop(), new Shop()];
  one.buy(9000);
  expect(await other.buy(1)).toBeUndefined();
  await advance(5000);
  other.buy(1);
  expect([one.calls, other.calls]).toEqual([[9000], [1]]);
  // Lets the long call end, which frees the guard that all shops share.
  await advance(9000);
});

test("clickInterval counts from the last accepted call", async () => {
  const shop = new Shop();
  const from = Date.now();
  shop.tap();
  await advance(150);
  shop.tap();
  await advance(50);
  shop.tap();
  // The call at 150 ms was refused and did not start the interval anew, or the one at 200 ms would
  // have been refused too.
  expect(shop.calls).toEqual([from, from + 200]);
  vi.setSystemTime(from - 3_600_000);
  await advance(200);
  shop.tap();
  expect(shop.calls, "the device's clock was set back").toHaveLength(3);
});

test("retry, debounce, runOnce and throttleByFrame", async () => {
  const shop = new Shop();
  expect(await shop.fetch()).toBe(3);
  for (const value of [1, 2, 3]) shop.slide(value);
  shop.open();
  shop.open();
  await advance(199);
  expect(shop.calls).toEqual(["open"]);
  await advance(2);
  expect(shop.calls).toEqual(["open", 3]);
  for (const row of [1, 2, 3]) shop.draw(row);
  await advance(1);
  // Two rows run after the first frame and the third has to wait for the next.
  expect(shop.calls.slice(2)).toEqual([1, 2]);
  await advance(1);
  expect(shop.calls.slice(2)).toEqual([1, 2, 3]);
});

test("afterOnLoad defers calls until the component has loaded", () => {
  class View extends Component {
    shown: string[] = [];
    override onLoad() {
      this.shown.push("load");
    }
    @afterOnLoad()
    show(text: string) {
      this.shown.push(text);
    }
  }
  const node = new Node();
  const view = node.add(View);
  // The node is not on the stage yet, so `onLoad` has not run and the call waits.
  view.show("early");
  stage.root.append(node);
  view.show("late");
  expect(view.shown).toEqual(["load", "early", "late"]);
});
