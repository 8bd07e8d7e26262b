/*
 * Tests the swiper inside a real banner, with fake timers and simulated touches. The holder
 * collects the ids of tapped entries, and `seen` uses a tap to find out which picture is in front.
 * Reading the state therefore touches the swiper and restarts its pause.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Component, component, Node, prefab, stage, touches, wire, type NodeEvent } from "engine";
import { advance } from "engine/testing";
import { Banner } from "client/Common/Blocks/banner";
import { Swiper } from "./Swiper";

@component("BannerHolder")
class BannerHolder extends Component {
  swiper!: Swiper;
}

const Holder = prefab(
  BannerHolder,
  {},
  <node x={375} y={667}>
    <Banner size={[400, 200]} swiper={wire(BannerHolder).swiper} />
  </node>,
);
const entries = [1, 2, 3].map((id) => ({ img: `https://x/${id}.png`, reddot: id === 2 ? 1 : 0, id }));

let swiper: Swiper;
const tapped = vi.fn();

beforeEach(async () => {
  vi.useFakeTimers();
  // A finger still down from an earlier test would otherwise carry over.
  touches.cancelAll();
  tapped.mockClear();
  stage.run(new Node("scene"));
  const holder = Holder.create();
  holder.on(Swiper.EventType.SwiperClicked, ({ data }: NodeEvent) => tapped((data as { id: number }).id));
  stage.scene!.append(holder);
  swiper = holder.need(BannerHolder).swiper;
});

/**
 * Moves a finger sideways by `way` and waits for the page to settle. With 0 it is a plain tap.
 */
async function swipe(way: number): Promise<void> {
  touches.start(1, { x: 375, y: 667 });
  await advance(32);
  touches.move(1, { x: 375 + way, y: 667 });
  await advance(32);
  touches.end(1, { x: 375 + way, y: 667 });
  await advance(600);
}

async function seen() {
  // A lit dot is 18 wide, the others 6. This is read before the tap; with no dot lit the result
  // becomes 0.
  const lit = swiper.indicatorList.children.findIndex((dot) => dot.width > 10);
  await swipe(0);
  const { page, offset } = swiper.pageView;
  // At rest the view must stand exactly on a page, each being 400 wide.
  expect(offset.x).toBe(page * 400);
  return [tapped.mock.calls.at(-1)?.[0], lit + 1, swiper.redDotNode.active];
}

test("it turns by itself and by hand, endlessly both ways, with its dots", async () => {
  swiper.setData(entries);
  await advance(20);
  expect(await seen()).toEqual([1, 1, false]);
  const turns = [];
  for (let turn = 0; turn < 3; turn++) {
    // `seen` returns 600 ms after its touch ended and restarted the pause of 2 s, so the next turn
    // begins 1400 ms into this wait.
    await advance(2000);
    turns.push(await seen());
  }
  expect(turns).toEqual([
    [2, 2, true],
    [3, 3, false],
    [1, 1, false],
  ]);
  // Backwards from the first picture leads to the copy of the last one, from where the swiper
  // jumps to its original.
  await swipe(260);
  expect(await seen()).toEqual([3, 3, false]);
  await swipe(-260);
  expect(await seen()).toEqual([1, 1, false]);
});

test("a finger that moved is no tap; a single picture stays where it is", async () => {
  swiper.setData(entries);
  await advance(20);
  swiper.setData(entries.slice(0, 1));
  await advance(20);
  expect([swiper.pageView.pages.length, swiper.indicatorList.active]).toEqual([1, false]);
  await swipe(12);
  expect(tapped).not.toHaveBeenCalled();
  // 12 is beyond the click threshold of 10, 8 is within it, so just this second touch is reported.
  await swipe(8);
  await advance(3000);
  expect([tapped.mock.calls, swiper.pageView.offset.x]).toEqual([[[1]], 0]);
});

test("the red dot comes with its picture", async () => {
  swiper.setData(entries.slice(1, 2));
  expect(swiper.redDotNode.active).toBe(false);
  await advance(20);
  expect(swiper.redDotNode.active).toBe(true);
});
