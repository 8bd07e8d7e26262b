/*
 * Drags and scrolls real scroll views to check two helpers: one hands a drag to a list elsewhere
 * in the tree, the other holds a header in place while its page moves on. The scene's origin lies
 * at (375, 667), so touches add this point and `places` takes it off again.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Layout, Node, ScrollView, stage, touches } from "engine";
import { advance } from "engine/testing";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { standIn } from "client/standIn";
import { ScrollChaining } from "./ScrollChaining";
import { Sticky } from "./Sticky";

let scene: Node;

beforeEach(() => {
  vi.useFakeTimers();
  touches.cancelAll();
  scene = new Node("scene");
  scene.place(375, 667);
  stage.run(scene);
});

function box(parent: Node, height: number, x = 0): Node {
  const node = new Node();
  node.resize(200, height);
  node.place(x, 0);
  parent.append(node);
  return node;
}

function scroller(x: number, contentHeight: number): ScrollView {
  const node = box(scene, 400, x);
  const scroll = node.add(ScrollView);
  scroll.content = box(node, contentHeight);
  return scroll;
}

async function drag(x: number, y: number): Promise<void> {
  touches.start(1, { x: 375 + x, y: 667 });
  for (let i = 1; i <= 10; i++) {
    await advance(16);
    touches.move(1, { x: 375 + x, y: 667 + (y * i) / 10 });
  }
  // The finger rests before it lifts, so that the list stops where the drag left it; the time
  // afterwards lets any movement settle.
  await advance(200);
  touches.end(1, { x: 375 + x, y: 667 + y });
  await advance(2000);
}

test("a list at its edge leaves the drag to another one that does not surround it", async () => {
  const [inner, outer] = [scroller(-150, 600), scroller(150, 1000)];
  const chaining = inner.node.add(ScrollChaining);
  chaining.outerScrollViewNode = outer.node;
  // `onLoad` is what looks up the outer list, so it has to run after the field is set.
  chaining.onLoad();
  const offsets = () => [inner.offset.y, outer.offset.y].map(Math.round);
  await drag(-150, 110);
  expect(offsets()).toEqual([100, 0]);
  await drag(-150, 160);
  // The inner list can scroll by 600 - 400 = 200. Its edge flags change when a scroll ends, not
  // during the drag, so the outer list gets nothing until the next one.
  expect(offsets()).toEqual([200, 0]);
  await drag(-150, 110);
  expect(offsets()).toEqual([200, 100]);
  await drag(-150, -60);
  // Dragging back leads away from the edge, so only the inner list moves.
  expect(offsets()).toEqual([150, 100]);
});

test("a header sticks below its target while its page scrolls on, and leaves nothing behind", async () => {
  standIn(platform, {
    isIPadSystem: false,
    menuButton: { top: 24, height: 32, left: 278 },
  });
  const page = scroller(0, 0);
  const content = page.content!;
  Object.assign(content.add(Layout), { kind: "column", fitContent: true });
  const [above, header, below] = [box(content, 100), box(content, 50), box(content, 1000)];
  const top = box(scene, 0);
  top.y = 200;
  const sticky = header.add(Sticky);
  sticky.target = top;
  expect(sticky.stickyOffset).toBe(80);
  await advance(16);
  const places = () => [above, header, below].map((node) => Math.round(node.worldPosition.y - 667));
  expect(places()).toEqual([150, 75, -450]);

  page.scrollTo({ y: 45 });
  await advance(100);
  // Scrolled by 45, the header stands exactly at 200 - 80 = 120 and does not stick yet.
  expect([sticky.isSticky, places()]).toEqual([false, [195, 120, -405]]);
  page.scrollTo({ y: 300 });
  await advance(100);
  // Without sticking the header would be at 375. The part below moves the full 300, from -450 to
  // -150, so the header's room in the column stays.
  expect([sticky.isSticky, places()]).toEqual([true, [450, 120, -150]]);
  page.scrollTo({ y: 0 });
  await advance(100);
  expect([header.parent, places()]).toEqual([content, [150, 75, -450]]);

  page.scrollTo({ y: 300 });
  page.node.destroy();
  await advance(16);
  expect(header.valid).toBe(false);
});
