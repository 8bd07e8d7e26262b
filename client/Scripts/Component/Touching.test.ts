/*
 * Tests the components that handle touches by sending fingers and wheel turns through the engine
 * to nodes on a fresh scene. The pinch test collects what a Gesture reports, the blocker test
 * counts the touches that reach a node below, and the toggle test records the calls its owner
 * gets.
 */
import { beforeEach, expect, test } from "vitest";
import {
  Action,
  component,
  Component,
  Node,
  Sprite,
  SpriteFrame,
  stage,
  touches,
  type NodeEvent,
} from "engine";
import "engine/testing";
import { Gesture, GestureType, type GesturePayload } from "./Gesture";
import { SpriteToggle } from "./SpriteToggle";
import { TouchBlocker } from "./TouchBlocker";

let scene: Node;

beforeEach(() => {
  touches.cancelAll();
  stage.multiTouch = true;
  scene = new Node("scene");
  stage.run(scene);
});

function square(x: number, size: number): Node {
  const node = new Node();
  node.resize(size, size);
  node.place(x, 0);
  return node;
}

test("a pinch counts from where it began, also after a finger was lifted", () => {
  const node = square(0, 1000);
  node.scale = 2;
  node.add(Gesture);
  const heard: GesturePayload[] = [];
  for (const type of Object.values(GestureType)) {
    node.on(type, ({ data }: NodeEvent) => heard.push(data as GesturePayload));
  }
  scene.append(node);
  // Empties the list as it reads, so each check covers what came since the one before. Checks on
  // `heard.at(-1)` must therefore come first.
  const told = () => heard.splice(0).map((one) => ("scale" in one ? one.scale : one.type));

  touches.start(1, { x: 0, y: 0 });
  touches.start(2, { x: 90, y: 0 });
  // The first move with two fingers sets the distance to compare with, here 100, and reports 1.
  // The next one, at 150, reports 1.5.
  touches.move(2, { x: 100, y: 0 });
  touches.move(2, { x: 150, y: 0 });
  expect(heard.at(-1)).toMatchObject({ startScale: 2, center: { x: 75, y: 0 } });
  expect(told()).toEqual([1, 1.5]);
  touches.end(2, { x: 150, y: 0 });
  touches.move(1, { x: 10, y: 5 });
  expect(heard.at(-1)).toMatchObject({ delta: { x: 10, y: 5 } });
  expect(told()).toEqual([GestureType.TOUCH_END, GestureType.PRESS_MOVE]);
  // Both fingers on one spot.
  touches.start(2, { x: 20, y: 5 });
  // A distance of 0 can't be divided by, so this move reports 1 and the next, at 50, becomes the
  // measure; 100 then gives 2.
  touches.move(2, { x: 10, y: 5 });
  touches.move(2, { x: 60, y: 5 });
  touches.move(2, { x: 110, y: 5 });
  expect(told()).toEqual([1, 1, 2]);
  touches.wheel({ x: 0, y: 0 }, -2);
  expect(told()).toEqual([0.8]);
});

test("a blocker lets through all touches, none, or those on its target", () => {
  let reached = 0;
  const below = square(0, 400);
  below.on("touch-start", () => reached++);
  const target = square(100, 50);
  const cover = square(0, 400);
  const blocker = cover.add(TouchBlocker);
  // The cover is appended last and so lies over the others.
  for (const node of [below, target, cover]) scene.append(node);
  // x 100 lies on the target, x 0 beside it.
  const passes = (x: number) => {
    reached = 0;
    touches.start(1, { x, y: 0 });
    touches.end(1, { x, y: 0 });
    return reached === 1;
  };
  expect(passes(0)).toBe(true);
  blocker.setTarget(target);
  // Before `blockAll` the blocker has no listener, so a target alone stops nothing.
  expect(passes(0)).toBe(true);
  blocker.blockAll();
  // Setting the field directly leaves `isBlockAll` on, which outweighs the target; `setTarget`
  // switches it off.
  blocker.target = target;
  expect([passes(0), passes(100)]).toEqual([false, false]);
  blocker.setTarget(target);
  expect([passes(0), passes(100)]).toEqual([false, true]);
  blocker.passAll();
  expect([passes(0), passes(100)]).toEqual([true, true]);
});

@component("ToggleOwner")
class ToggleOwner extends Component {
  heard: unknown[] = [];
  /**
   * The first two arguments come from the toggle, the last is the data given to the Action.
   */
  onToggle(isOn: boolean, _toggle: SpriteToggle, data: string) {
    this.heard.push(isOn, data);
  }
}

test("a toggle tells of taps and of changes from code, not of the state it starts with", () => {
  const node = square(0, 100);
  const owner = node.add(ToggleOwner);
  const toggle = node.add(SpriteToggle);
  const frame = (name: string) => SpriteFrame.fromPixels(name, new Uint8Array(4), { width: 1, height: 1 });
  const [on, off] = [frame("on"), frame("off")];
  // The toggle isn't loaded yet, so `isChecked` is merely stored; `onLoad` then shows the picture
  // for off without an event.
  Object.assign(toggle, { checkedSpriteFrame: on, uncheckedSpriteFrame: off, isChecked: false });
  toggle.onToggleEvent = new Action(owner, "onToggle", "music");
  scene.append(node);
  const tap = () => {
    touches.start(1, { x: 0, y: 0 });
    touches.end(1, { x: 0, y: 0 });
  };
  expect(node.need(Sprite).frame).toBe(off);
  tap();
  expect(node.need(Sprite).frame).toBe(on);
  // It is on already after the tap, so the setter returns early and calls nobody.
  toggle.isChecked = true;
  toggle.setToggle(false);
  expect(node.need(Sprite).frame).toBe(off);
  // The listener for taps lasts only while the toggle is enabled, so the next tap adds nothing to
  // `heard`.
  toggle.enabled = false;
  tap();
  expect(owner.heard).toEqual([true, "music"]);
});
