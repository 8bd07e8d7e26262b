/*
 * Plays fingers and wheel notches against scroll views in a running scene and checks the offsets
 * and events that follow. Each test gets a new scene; the helpers build a window with content in
 * it and send a finger through the shared `touches`, with time passing before each move so that
 * the drag has a speed. World y points up, so a finger going up raises the offset. The first 10
 * units of a drag only start it: 110 units of finger scroll 100.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button, Node, PageView, ScrollView, stage, touches } from "engine";
import { advance } from "engine/testing";

let scene: Node;

beforeEach(() => {
  vi.useFakeTimers();
  // `touches` is shared by the tests, so a finger left down in one would still count in the next.
  touches.cancelAll();
  scene = new Node("scene");
  stage.run(scene);
});

function box(parent: Node, width: number, height: number): Node {
  const node = new Node();
  node.resize(width, height);
  parent.append(node);
  return node;
}

/** A window of 200 by 400 in the middle of (300, 300), and the names of what it tells. */
function scroller(contentHeight: number, parent = scene) {
  const node = box(parent, 200, 400);
  if (parent === scene) node.place(300, 300);
  const scroll = node.add(ScrollView);
  scroll.content = box(node, 200, contentHeight);
  const heard: string[] = [];
  for (const name of ["scroll-began", "scroll-ended", "bounce-top", "bounce-bottom"] as const) {
    node.on(name, () => heard.push(name));
  }
  return { node, scroll, heard, content: scroll.content };
}

/** Moves a finger from the middle of the windows, a step each frame, and lifts it unless told otherwise. */
async function swipe(x: number, y: number, steps: number, lift = true): Promise<void> {
  const at = { x: 300, y: 300 };
  touches.start(1, at);
  for (let i = 1; i <= steps; i++) {
    await advance(16);
    touches.move(1, { x: at.x + (x * i) / steps, y: at.y + (y * i) / steps });
  }
  if (lift) touches.end(1, { x: at.x + x, y: at.y + y });
}

test("the content follows the finger, glides on when it is let go, and springs back from the end", async () => {
  const { scroll, heard, content } = scroller(1000);
  expect(content.y).toBe(-300);
  await swipe(0, 110, 10, false);
  expect(scroll.offset.y).toBeCloseTo(100);
  touches.end(1, { x: 300, y: 410 });
  await advance(100);
  expect(scroll.offset.y).toBeGreaterThan(130);
  await advance(3000);
  // 11 units in 16 ms are about 690 a second; a glide covers half its speed, so it ends near 100 +
  // 340 = 440, short of the end at 1000 - 400 = 600.
  expect(scroll.offset.y).toBeLessThan(600);
  expect(heard).toEqual(["scroll-began", "scroll-ended"]);

  heard.length = 0;
  // From about 440 this drag asks for some 618, beyond the end, so only 0.3 of the finger's speed
  // is kept for the overshoot.
  await swipe(0, 190, 3);
  let furthest = 0;
  for (let i = 0; i < 120; i++) {
    await advance(16);
    furthest = Math.max(furthest, scroll.offset.y);
  }
  expect(furthest).toBeGreaterThan(610);
  expect(furthest).toBeLessThan(750);
  expect(scroll.offset.y).toBe(600);
  expect(heard).toEqual(["scroll-began", "bounce-bottom", "scroll-ended"]);
});

test("a drag cancels the button under it, a shaky tap does not, and a touch that stops a glide is no tap", async () => {
  const { scroll, content } = scroller(2000);
  const button = box(content, 200, 2000).add(Button);
  let clicks = 0;
  button.node.on("click", () => clicks++);
  await swipe(0, 9, 3);
  expect([clicks, scroll.offset.y]).toEqual([1, 0]);
  await swipe(0, 150, 5);
  // The content still glides at this touch, so the view claims the finger at once and the button
  // gets no click.
  await swipe(0, 0, 1);
  expect(clicks).toBe(1);
  const stopped = scroll.offset.y;
  await advance(500);
  expect(scroll.offset.y).toBe(stopped);
  await swipe(0, 0, 1);
  expect(clicks).toBe(2);
});

test("a list that loads more while it is pulled keeps to the finger", async () => {
  const { node, scroll, content } = scroller(1000);
  await swipe(0, -200, 10, false);
  // The finger asks for -190, but the resistance leaves about -83.
  expect(scroll.offset.y).toBeLessThan(-50);
  expect(scroll.offset.y).toBeGreaterThan(-190);
  content.height = 3000;
  scroll.scrollTo({ y: 2000 });
  // The jump does not end the drag: the next 10 units down count from 2000.
  touches.move(1, { x: 300, y: 90 });
  expect(scroll.offset.y).toBeCloseTo(1990);
  touches.cancelAll();
  await advance(3000);
  content.height = 500;
  expect(scroll.offset.y).toBe(100);
  expect(content.worldBox.y).toBe(node.worldBox.y);
});

test("scrolling to the bottom finds it even if the content grows in the same frame", async () => {
  const { scroll, content } = scroller(1000);
  scroll.scrollToBottom();
  expect(scroll.offset.y).toBe(600);
  // A scroll without duration stays pending into the next frames, so a resize applies it again:
  // 1500 - 400 = 1100.
  content.height = 1500;
  expect(scroll.offset.y).toBe(1100);
  await advance(100);
  scroll.scrollToFraction({ y: 0.5 }, 0.5);
  await advance(200);
  expect(scroll.offset.y).toBeLessThan(1100);
  // The destination is worked out anew in each frame: half of 1400 - 400 is 500.
  content.height = 1400;
  await advance(500);
  expect(scroll.offset.y).toBe(500);
});

test("an inner list leaves the drag to the outer one at its edge and in the other direction", async () => {
  const outer = scroller(1000);
  const inner = scroller(600, outer.content);
  inner.node.place(0, 300);
  const offsets = () => [outer.scroll.offset.y, inner.scroll.offset.y].map(Math.round);
  const drag = async (y: number) => {
    await swipe(0, y, 10, false);
    // Resting longer than the 100 ms that the track remembers brings the speed to 0, so nothing
    // glides and the offsets come out exact.
    await advance(200);
    touches.end(1, { x: 300, y: 300 + y });
    await advance(2000);
  };
  await drag(110);
  expect(offsets()).toEqual([0, 100]);
  await drag(150);
  expect(offsets()).toEqual([0, 200]);
  // The inner list is at its end, 600 - 400 = 200, and the outer one has room, so the outer one
  // takes this drag.
  await drag(110);
  expect(offsets()).toEqual([100, 200]);
  await drag(-60);
  expect(offsets()).toEqual([100, 150]);

  inner.scroll.horizontal = true;
  inner.scroll.vertical = false;
  await drag(60);
  expect(offsets()).toEqual([150, 150]);
});

test("the wheel scrolls, and pushes once against the edge", async () => {
  const { scroll, heard } = scroller(1000);
  touches.wheel({ x: 300, y: 300 }, -1);
  // The second notch adds to the destination of the first, not to the offset reached so far: 120 +
  // 120 = 240.
  touches.wheel({ x: 300, y: 300 }, -1);
  await advance(500);
  expect(scroll.offset.y).toBe(240);
  // These notches come less than 250 ms apart, so they count as one roll and do not push when they
  // reach the edge; the one after the pause does.
  for (let i = 0; i < 5; i++) {
    touches.wheel({ x: 300, y: 300 }, 1);
    await advance(100);
  }
  await advance(1000);
  touches.wheel({ x: 300, y: 300 }, 1);
  await advance(1000);
  expect(scroll.offset.y).toBe(0);
  expect(heard.filter((name) => name.startsWith("bounce"))).toEqual(["bounce-top"]);
});

test("a page turns on a long way or a quick flick, else comes back", async () => {
  const node = box(scene, 200, 400);
  node.place(300, 300);
  const view = node.add(PageView);
  view.content = box(node, 0, 0);
  for (let i = 0; i < 3; i++) box(view.content, 200, 400);
  const turned: number[] = [];
  node.on("page-turned", () => turned.push(view.page));
  // Finger's way, number of 16 ms steps, page expected. 60 units turn the page in 3 steps but not
  // in 60; the second -110 finds no page after the last.
  for (const [x, steps, page] of [
    [-60, 60, 0],
    [-60, 3, 1],
    [-110, 60, 2],
    [-110, 60, 2],
    [60, 3, 1],
  ] as const) {
    await swipe(x, 0, steps);
    await advance(1000);
    expect([view.page, view.offset.x]).toEqual([page, page * 200]);
  }
  // Coming back to the same page tells nothing, so five swipes give three events.
  expect(turned).toEqual([1, 2, 1]);
});
