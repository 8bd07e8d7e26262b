/*
 * Plays fingers at world coordinates through `touches` and compares what the nodes under them
 * heard, in order. Nodes built by `square` write their events into the shared `heard`, and `tap`
 * reduces a whole touch to the nodes that heard it start.
 */
import { beforeEach, expect, test } from "vitest";
import {
  BlockInput,
  Component,
  letTouchesThrough,
  Mask,
  Node,
  stage,
  touches,
  type TouchEvent,
} from "engine";
import { isStray } from "./doubleTap";

let scene: Node;
let heard: string[];

beforeEach(() => {
  // `touches` is shared by the tests: a finger left down would keep one with another id from
  // starting while a single touch is allowed.
  touches.cancelAll();
  stage.multiTouch = false;
  scene = new Node("scene");
  heard = [];
  stage.run(scene);
});

/** A square of 100 units around a place, which writes down what it hears. */
function square(name: string, x: number, y: number, parent = scene): Node {
  const node = new Node(name);
  node.resize(100, 100);
  node.place(x, y);
  parent.append(node);
  for (const phase of ["start", "move", "end", "cancel"] as const) {
    node.on(`touch-${phase}`, () => heard.push(`${name} ${phase}`));
  }
  return node;
}

function tap(x: number, y: number): string[] {
  heard = [];
  touches.start(1, { x, y });
  touches.end(1, { x, y });
  return heard.filter((line) => line.endsWith("start")).map((line) => line.replace(" start", ""));
}

test("the topmost listener in drawing order takes the touch, and its ancestors hear of it", () => {
  const low = square("low", 100, 100);
  const high = square("high", 120, 100);
  // Centred at 180 in the world, it spans 130 to 230: 125 misses it, and 215 hits it though `high`
  // ends at 170.
  square("child", 60, 0, high);
  expect(tap(125, 100)).toEqual(["high"]);
  // Beyond its parent's box, and still its parent's child.
  expect(tap(215, 100)).toEqual(["child", "high"]);
  low.zIndex = 1;
  expect(tap(125, 100)).toEqual(["low"]);
  low.opacity = 0;
  expect(tap(125, 100)).toEqual(["low"]);
  low.active = false;
  expect(tap(125, 100)).toEqual(["high"]);
  const above = square("above", 125, 100);
  stage.persist(above);
  expect(tap(125, 100)).toEqual(["above"]);
  above.destroy();
});

test("a turned and stretched node is touched where it is seen, and only within its masks", () => {
  const window = square("window", 300, 300);
  const node = square("node", 0, 0, window);
  // Stretched and turned, it covers x 275 to 325 and y 200 to 400. So 390 lies on it but beyond
  // the window, which ends at 350, and 340 lies on the window alone.
  node.stretch(2, 0.5);
  node.angle = 90;
  expect(tap(300, 390)).toEqual(["node", "window"]);
  expect(tap(340, 300)).toEqual(["window"]);
  window.add(Mask);
  expect(tap(300, 390)).toEqual([]);
});

test("a touch ends for a node only if the finger leaves the screen on it", () => {
  square("node", 100, 100);
  for (const [x, last] of [
    [140, "node end"],
    [160, "node cancel"],
  ] as const) {
    heard = [];
    touches.start(1, { x: 100, y: 100 });
    touches.end(1, { x, y: 100 });
    // `end` first moves the finger, hence "node move" in both cases. The node reaches to 150, so
    // 140 is on it and 160 is not.
    expect(heard).toEqual(["node start", "node move", last]);
  }
});

test("a node that goes away under the finger leaves the touch to its parent", () => {
  const parent = square("parent", 100, 100);
  for (const [leave, told] of [
    [(node: Node) => (node.active = false), ["node cancel"]],
    [(node: Node) => node.detach(), ["node cancel"]],
    [(node: Node) => node.destroy(), []],
  ] as const) {
    const node = square("node", 0, 0, parent);
    touches.start(1, { x: 100, y: 100 });
    heard = [];
    leave(node);
    // The frame's end settles the touch: the node is told directly, so the parent hears no cancel,
    // and a destroyed node is told nothing.
    stage.frame(0.016);
    // One unit away, because a move to the same place is dropped and "parent move" would be
    // missing.
    touches.end(1, { x: 101, y: 100 });
    expect(heard).toEqual([...told, "parent move", "parent end"]);
  }
});

test("blockers, captors and open nodes decide who else gets a touch", () => {
  const page = square("page", 100, 100);
  const button = square("button", 0, 0, page);
  const cover = square("cover", 100, 100);
  letTouchesThrough(cover);
  expect(tap(100, 100)).toEqual(["cover", "button", "page"]);
  cover.on("touch-start", (event: TouchEvent) => event.stop());
  expect(tap(100, 100)).toEqual(["cover"]);
  cover.destroy();
  button.add(BlockInput);
  expect(tap(100, 100)).toEqual(["button"]);
  page.capture("touch-start", (event: TouchEvent) => event.stop());
  expect(tap(100, 100)).toEqual([]);
});

test("a second finger counts only while several are allowed", () => {
  const node = square("node", 100, 100);
  const child = square("child", 0, 0, node);
  child.resize(10, 10);
  const counts: number[] = [];
  node.on("touch-move", (event: TouchEvent) => counts.push(event.fingers.length));
  for (const several of [false, true]) {
    stage.multiTouch = several;
    touches.start(1, { x: 100, y: 100 });
    touches.start(2, { x: 130, y: 100 });
    touches.move(1, { x: 101, y: 100 });
    touches.move(2, { x: 131, y: 100 });
    touches.cancelAll();
  }
  // With one touch allowed finger 2 never goes down, so only finger 1's move counts. Then both
  // moves reach `node`, and each sees two fingers, one of them held by the child.
  expect(counts).toEqual([1, 2, 2]);
});

test("the second half of a double tap does not reach what the first half has brought up", () => {
  square("button", 100, 100);
  const second = (time: number, x: number) => isStray(time, { x, y: 100 });
  expect([second(1000, 100), second(1150, 102)]).toEqual([false, false]);
  square("page", 100, 100).resize(400, 400);
  // The first comes 150 ms and 2 units after the last press, and is not remembered. The next is 98
  // units from that same press, so it passes and makes the page the latest target, as it is for
  // the other two.
  expect([second(1300, 100), second(1310, 200), second(1320, 200), second(2000, 100)]).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test("a finger lifted outside the node is told from a touch that was taken away", () => {
  const card = square("card", 100, 100);
  const released: boolean[] = [];
  card.on("touch-cancel", (event: TouchEvent) => released.push(event.released));
  const lift = () => touches.end(1, { x: 100, y: 400 });
  const hideAndLift = () => {
    card.active = false;
    lift();
  };
  // Hiding stands last, as the card stays hidden. It loses the touch before the lift is told, so
  // its cancel lacks `released`.
  for (const finish of [lift, () => touches.cancel(1), hideAndLift]) {
    touches.start(1, { x: 100, y: 100 });
    touches.move(1, { x: 100, y: 400 });
    finish();
  }
  expect(released).toEqual([true, false, false]);
});

test("what is touched before its first frame has started", () => {
  class Late extends Component {
    override start() {
      heard.push("begins");
    }
  }
  square("new", 100, 100).add(Late);
  touches.start(1, { x: 100, y: 100 });
  // `touches.start` has already started the component, and this frame does not start it again.
  stage.frame(0);
  expect(heard).toEqual(["begins", "new start"]);
});
