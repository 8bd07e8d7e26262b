/*
 * Checks particles, streaks and videos on nodes in the running stage, without a screen. Fake
 * timers move the frames, so positions and counts follow from the elapsed time. Each test starts
 * with the plain host and a new node; the last one puts its own video into the host to record the
 * calls that reach it.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import {
  installHost,
  Node,
  Particles,
  Sprite,
  SpriteFrame,
  stage,
  Streak,
  Texture,
  VideoPlayer,
} from "engine";
import { host, type VideoListener } from "engine/host";
import { plainHost } from "engine/plainHost";
import { advance } from "engine/testing";

const frame = SpriteFrame.whole("dot", new Texture("dot", null, { width: 10, height: 10 })).retain();
let node: Node;

beforeEach(() => {
  vi.useFakeTimers();
  // Installed anew each time, because the last test replaces the host for the whole engine.
  installHost(plainHost);
  node = new Node("effect");
  stage.root.append(node);
});

afterEach(() => {
  node.destroy();
  vi.useRealTimers();
});

test("particles come at their rate, fly, and tell when the last one has gone", async () => {
  const finished = vi.fn();
  node.on("particles-finished", finished);
  const particles = node.add(Particles);
  particles.frame = frame;
  particles.style = { burst: 5, rate: 100, seconds: 0.1, life: 0.2, direction: 90, speed: 100 };
  particles.play();
  await advance(100);
  // 5 at once and 100 a second for 0.1 seconds make 15. The first has flown straight up for 0.1
  // seconds at 100 units a second, hence 10 and 0.
  expect(particles.pieces).toHaveLength(15);
  expect(particles.pieces[0]!.matrix.ty).toBeCloseTo(10);
  expect(particles.pieces[0]!.matrix.tx).toBeCloseTo(0);
  expect(finished).not.toHaveBeenCalled();
  // The last particle is born by 100 ms and lives 200 ms, so by 320 ms all are gone.
  await advance(220);
  expect([particles.pieces.length, finished.mock.calls.length]).toEqual([0, 1]);
});

test("a streak lies where its node was, and fades when the node rests", async () => {
  const streak = node.add(Streak);
  streak.frame = frame;
  await advance(20);
  node.x = 300;
  node.scale = 2;
  await advance(20);
  const first = streak.pieces[0]!;
  const last = streak.pieces.at(-1)!;
  // Pieces are placed in the node's own space. The old place lies 300 units to the left, which at
  // scale 2 is (0 - 300) / 2 = -150, while the newest piece is at the node itself.
  expect([first.matrix.tx, last.matrix.tx]).toEqual([-150, 0]);
  expect(first.alpha).toBeLessThan(last.alpha);
  await advance(500);
  expect(streak.pieces).toHaveLength(0);
});

test("without a screen a video is ready and completes on the clock", async () => {
  const told: string[] = [];
  // Both events go into one list, so the comparisons also check their order and that neither comes
  // twice.
  for (const event of ["ready-to-play", "completed"] as const) node.on(event, () => told.push(event));
  const player = node.add(VideoPlayer);
  player.url = "https://example.org/a.mp4";
  await advance(20);
  player.play();
  await advance(900);
  expect(told).toEqual(["ready-to-play"]);
  await advance(200);
  expect(told).toEqual(["ready-to-play", "completed"]);
});

test("a video's picture shows on the sprite until the player closes it", async () => {
  const calls: string[] = [];
  let listener!: VideoListener;
  const image = { source: null, width: 40, height: 30 };
  const call = (name: string) => () => void calls.push(name);
  const openVideo = (_url: string, heard: VideoListener) => {
    // Kept so that the test itself decides when the video becomes ready.
    listener = heard;
    return { image, play: call("play"), pause: call("pause"), refresh() {}, close: call("close") };
  };
  installHost({ ...host(), openVideo, freeImage: call("free") });
  const player = node.add(VideoPlayer);
  player.url = "a.mp4";
  player.play();
  // A video that arrives while its node is hidden waits for the node.
  node.active = false;
  listener.ready();
  expect(node.need(Sprite).frame!.size).toEqual({ width: 40, height: 30 });
  node.active = true;
  node.active = false;
  node.active = true;
  node.destroy();
  stage.frame(0);
  // The early `play` does not reach the video while the node is hidden: "play" appears once for
  // each time the node becomes active again. The node's end then pauses and closes the video and
  // frees its picture.
  expect(calls).toEqual(["pause", "play", "pause", "play", "pause", "close", "free"]);
});
