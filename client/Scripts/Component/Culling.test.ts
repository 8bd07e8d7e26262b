/*
 * Tests two ways of leaving out what can't be seen: NodeMask makes children transparent, while
 * ScrollAutoCull switches them off. The scene stands at the origin, so the children's positions
 * can be compared with the screen directly.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Node, ScrollView, stage } from "engine";
import { advance } from "engine/testing";
import { NodeMask } from "./NodeMask";
import { ScrollAutoCull } from "./ScrollAutoCull";

beforeEach(() => {
  vi.useFakeTimers();
  stage.run(new Node("scene"));
});

function box(parent: Node, x: number, y: number, size: number): Node {
  const node = new Node();
  node.resize(size, size);
  node.place(x, y);
  parent.append(node);
  return node;
}

test("children beyond the screen and its margin are transparent", () => {
  const parent = box(stage.scene!, 0, 0, 0);
  const [near, far] = [box(parent, 770, 600, 60), box(parent, 780, 600, 40)];
  const mask = parent.add(NodeMask);
  // The screen ends at 750. The near box spans 740 to 800 and still touches it, the far one begins
  // at 760. A margin of 50 moves the limit to 800.
  expect([near.opacity, far.opacity]).toEqual([255, 0]);
  mask.margin = { x: 50, y: 50 };
  parent.y = 10;
  expect([near.opacity, far.opacity]).toEqual([255, 255]);
});

test("scrolled children go off beyond the screen and come back", async () => {
  const view = box(stage.scene!, 375, 667, 1334);
  const scroll = view.add(ScrollView);
  scroll.content = box(view, 0, 0, 4000);
  const [top, bottom] = [box(scroll.content, 0, 1900, 100), box(scroll.content, 0, -1900, 100)];
  view.add(ScrollAutoCull).scrollView = scroll;
  // Called by hand once the scroll view is set, so that the first culling is done before any time
  // passes.
  view.need(ScrollAutoCull).onLoad();
  expect([top.active, bottom.active]).toEqual([true, false]);
  scroll.scrollToBottom(0.3);
  await advance(1000);
  expect([top.active, bottom.active]).toEqual([false, true]);
});
