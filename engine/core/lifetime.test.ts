/*
 * Checks that subscriptions and timers end with the span of the component's life in which they
 * were started. `Reader` listens once for its whole life and once for each enabled span. The bus
 * outlives the components, so `bus.has` reveals a subscription left behind.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { advance } from "../testing";
import { Component } from "./component";
import { Events } from "./events";
import { Node } from "./node";
import { stage } from "./stage";

const bus = new Events<{ news: [text: string] }>();

class Reader extends Component {
  heard: string[] = [];

  override onLoad(): void {
    this.listen(bus, "news", this.always);
  }

  override onEnable(): void {
    // The arrow function is new at each enabling, so it does not count as the same handler; the
    // end of the enabled span is what keeps these from piling up.
    this.whileEnabled.listen(bus, "news", (text) => this.heard.push(`enabled ${text}`));
  }

  always(text: string): void {
    this.heard.push(text);
  }
}

let reader: Reader;

beforeEach(() => {
  vi.useFakeTimers();
  stage.run(new Node("scene"));
  reader = new Node().add(Reader);
  stage.scene!.append(reader.node);
});

test("a subscription lasts to the component's destruction, or to its next disabling", async () => {
  // Repeats the subscription made in `onLoad`, so "a" is still heard once.
  reader.listen(bus, "news", reader.always);
  bus.emit("news", "a");
  reader.node.active = false;
  bus.emit("news", "b");
  reader.node.active = true;
  bus.emit("news", "c");
  reader.node.destroy();
  // The subscriptions still exist here, but `valid` is already false and their handlers are not
  // called.
  bus.emit("news", "before the frame's end");
  await advance(50);
  expect(reader.heard).toEqual(["a", "enabled a", "b", "c", "enabled c"]);
  expect(bus.has("news")).toBe(false);
});

test("nothing is left of a component that never was in a scene, or that subscribes after its end", async () => {
  const detached = new Node().add(Reader);
  detached.listen(bus, "news", detached.always);
  detached.node.destroy();
  reader.destroy();
  await advance(50);
  // On a destroyed component the subscription is made and ended within this call.
  reader.listen(bus, "news", reader.always);
  expect(bus.has("news")).toBe(false);
});

test("plain timers go on in a hidden component and die with it, as does a wait", async () => {
  const { heard } = reader;
  reader.timeout(150, () => heard.push("once"));
  reader.timeout(400, () => heard.push("too late"));
  reader.interval(100, () => heard.push("tick"));
  reader.whileEnabled.interval(100, () => heard.push("hidden"));
  reader.wait(0.1).then(() => heard.push("waited"));
  reader.node.active = false;
  // Ticks fall at 100 and 200 with "once" at 150 between them; the interval of `whileEnabled` was
  // stopped before its first tick.
  await advance(250);
  reader.node.destroy();
  await advance(500);
  expect(heard).toEqual(["tick", "once", "tick"]);
});

test("a wait that is longer than a timer can hold is held all the same", async () => {
  const [day, { heard }] = [86_400_000, reader];
  // 5,184,000,000 ms exceeds the limit of 2,147,483,647, so `timeout` chains three timers: two
  // full ones and a last of 889,032,706 ms.
  reader.timeout(60 * day, () => heard.push("two months"));
  vi.advanceTimersByTime(59 * day);
  expect(heard).toEqual([]);
  vi.advanceTimersByTime(day);
  expect(heard).toEqual(["two months"]);
});
