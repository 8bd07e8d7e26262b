/*
 * Plays a small animation through the loader and the player, on fake time and with a host that
 * answers from memory. A test puts content into `answers` under an address, loads it with SVGAUtil
 * and reads from `asked` which addresses reached the host. The node is new for each test, but
 * SVGAUtil is one shared instance whose cache outlives a test, so tests that count requests need
 * addresses of their own.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { installHost, Node, NodeEvent, stage } from "engine";
import { plainHost } from "engine/plainHost";
import { advance } from "engine/testing";
import { animationAt } from "server/content/animations";
import type { SVGAFile } from "./animation";
import { SVGARender, type SVGAFrameUpdate } from "./SVGARender";
import SVGAUtil from "./SVGAUtil";

const layout = { x: 0, y: 0, width: 20, height: 10 };
/** Two seconds; the layer leans and moves to the right from frame to frame. */
const file: SVGAFile = {
  frames: 30,
  FPS: 15,
  videoSize: { width: 100, height: 100 },
  sprites: [
    {
      imageKey: "VipPlayerName",
      frames: Array.from({ length: 30 }, (_, frame) =>
        frame % 2 ? {} : { alpha: 0.5, layout, transform: { a: 1, b: 0, c: 0.5, d: 1, tx: frame, ty: 0 } },
      ),
    },
    { imageKey: "unknown", frames: [{ alpha: 1, layout }] },
  ],
  // On its side: the picture's lower left corner is the upper left one of its place.
  atlasConfig: {
    meta: { image: "atlas.png" },
    vTexCoords: { VipPlayerName: [0, 0, 0, 0.2, 0.1, 0, 0.1, 0.2] },
  },
};

/**
 * Kept from test to test, unlike `asked`, which is emptied before each one.
 */
const answers = new Map<string, unknown>();
const asked: string[] = [];
let node: Node;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, "warn").mockReturnValue();
  asked.length = 0;
  installHost({
    ...plainHost,
    async loadBytes(url) {
      asked.push(url);
      if (!answers.has(url)) throw new Error("404");
      const content = answers.get(url);
      // A string goes out as it stands, so that a test can send something that is not JSON; other
      // content is serialised first.
      const text = typeof content === "string" ? content : JSON.stringify(content);
      return new TextEncoder().encode(text).buffer as ArrayBuffer;
    },
  });
  node = new Node("player");
  stage.root.append(node);
});
afterEach(() => {
  node.destroy();
  vi.useRealTimers();
});

/**
 * `preload` reports a failure in its result instead of rejecting, so the error is thrown here to
 * stop the test at its cause.
 */
async function loaded(url = "https://a/one.json") {
  answers.set(url, file);
  const [error, config] = await SVGAUtil.preload(url);
  if (error) throw error;
  return config;
}

test("layers lie where their transforms put them, whole and upright", async () => {
  const updates: SVGAFrameUpdate[] = [];
  node.on("svga-frame-update", (event: NodeEvent) => updates.push(event.data as SVGAFrameUpdate));
  node.place(1000, 0);
  const player = node.add(SVGARender);
  player.init(await loaded());
  await advance(20);
  expect(node.size).toEqual({ width: 100, height: 100 });
  // In frame 0 the layer's middle (10, 5) leans to x = 10 + 0.5 * 5 = 12.5, which is -37.5 from
  // the middle of the canvas, and y is 50 - 5 = 45. The upper left corner is then at x = -37.5 -
  // 10 - 2.5 = -50, or 950 with the node at 1000, and at y = 45 + 5 = 50.
  expect(updates).toEqual([
    {
      imageKey: "VipPlayerName",
      lt: { x: 950, y: 50 },
      rt: { x: 970, y: 50 },
      lb: { x: 955, y: 40 },
      rb: { x: 975, y: 40 },
    },
  ]);
  const [piece, ...others] = player.pieces;
  // The layer "unknown" has an alpha in frame 0 but no picture on the atlas, so it yields no
  // piece.
  expect(others).toEqual([]);
  expect([piece!.alpha, piece!.frame.size]).toEqual([0.5, { width: 10, height: 20 }]);
  // The upper right corner of the place on the atlas is the picture's upper left one.
  const { a, b, c, d, tx, ty } = piece!.matrix;
  // The turn takes (0.5, 0.5) to (-0.5, 0.5), the layer's upper left corner. Pieces are placed
  // relative to the node, hence -50 here and 950 in the update.
  expect([tx + (a + c) / 2, ty + (b + d) / 2]).toEqual([-50, 50]);
  // One frame further the layer's state is empty: without an alpha it is neither drawn nor
  // reported, and the old piece is gone.
  await advance(1000 / 15);
  expect([updates.length, player.pieces]).toEqual([1, []]);
});

// 30 frames at 15 a second make a round of two seconds, so two rounds end at frame 60, after four.
test.each([
  { loop: 1, seconds: 2 },
  { loop: 2, seconds: 4 },
])("$loop rounds end once, and the node goes if asked to", async ({ loop, seconds }) => {
  const onComplete = vi.fn();
  node.add(SVGARender).init(await loaded(), { loop, onComplete, destroyAfterStop: loop === 2 });
  await advance(seconds * 1000 - 40);
  expect(onComplete).not.toHaveBeenCalled();
  // Goes well past the end: `finish` stops the playing before it calls `onComplete`, so later
  // updates cannot call it again.
  await advance(500);
  expect(onComplete).toHaveBeenCalledTimes(1);
  expect(node.valid).toBe(loop === 1);
});

test("what cannot be played comes as an error and is asked for again", async () => {
  answers.set("https://a/text", "no json");
  answers.set("https://a/empty", { ...file, frames: 0 });
  // These fail at three different steps: the request, the parsing and the check for frames.
  for (const url of ["https://a/missing", "https://a/text", "https://a/empty"]) {
    expect((await SVGAUtil.preload(url))[0]).toBeInstanceOf(Error);
    await SVGAUtil.preload(url);
    // Two requests for each address show that a failure is not remembered. `splice` also empties
    // the list for the next address.
    expect(asked.splice(0)).toEqual([url, url]);
  }
});

test("an animation is loaded once for all who ask, and its pictures stay while it plays", async () => {
  const url = "https://a/shared.json";
  // Both calls start before the first answer is in, so the second joins the load that is under
  // way.
  const [first, second] = await Promise.all([loaded(url), loaded(url)]);
  expect([asked, second === first]).toEqual([[url], true]);
  const player = node.add(SVGARender);
  player.init(first);
  // The cache has room for 20, so twenty newer animations push the first one out. The player's own
  // hold keeps it valid until `unset` gives that up.
  for (let other = 0; other < 20; other++) await loaded(`https://a/${other}.json`);
  expect([SVGAUtil.getConfig(url), first.valid]).toEqual([null, true]);
  player.unset();
  expect(first.valid).toBe(false);
});

test("the local server's gifts are such animations", async () => {
  answers.set("https://a/gift.json", animationAt("animation/gift-rocket.json"));
  const player = node.add(SVGARender);
  player.init((await SVGAUtil.preload("https://a/gift.json"))[1]!);
  await advance(1000);
  expect(player.pieces.length).toBeGreaterThan(3);
});
