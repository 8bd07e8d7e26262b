/*
 * Checks the clip player through what its clips do to a small component and a child node, with
 * fake timers so that each value can be worked out. The setup gives every test a fresh node with
 * two clips, one that ends after 0.2 seconds and one that loops every 0.1, but leaves it outside
 * the scene, so that a test can set the player up first.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { clip, ClipPlayer, component, Component, Node, setReporter, stage } from "engine";
import { advance } from "engine/testing";

/**
 * Clips find the component by this registered name, not by the name of the class. Its fields cover
 * the three ways to mix: `level` as a number, `tintColor` by channel because its name ends in
 * "color", and `picture` by jumping.
 */
@component("ClipHearer")
class Hearer extends Component {
  heard: unknown[] = [];
  level = 0;
  tintColor = 0;
  picture = "";
  onBeat(data: unknown) {
    this.heard.push(data);
  }
}

let node: Node;
let player: ClipPlayer;
let hearer: Hearer;

beforeEach(() => {
  vi.useFakeTimers();
  node = new Node("stage");
  node.append(new Node("Title card"));
  hearer = node.add(Hearer);
  player = node.add(ClipPlayer);
  player.clips = {
    open: clip({
      duration: 0.2,
      tracks: {
        "Title card": {
          y: [
            [0, 100],
            [0.1, 0, "quadOut"],
          ],
        },
        "@ClipHearer": {
          tintColor: [
            [0, 0],
            [0.2, 0xff8000],
          ],
          picture: [
            [0, "a"],
            [0.1, "b"],
          ],
        },
      },
      events: [
        [0.2, "ClipHearer.onBeat", "end"],
        [0, "ClipHearer.onBeat", "start"],
      ],
    }),
    beat: clip({
      duration: 0.1,
      loop: true,
      tracks: {
        "@ClipHearer": {
          level: [
            [0, 0],
            [0.1, 10],
          ],
        },
      },
      events: [[0.05, "ClipHearer.onBeat", "beat"]],
    }),
  };
});

afterEach(() => {
  node.destroy();
  vi.useRealTimers();
});

test("a clip moves nodes and fields, calls methods on time, and says when it is finished", async () => {
  const finished = vi.fn();
  node.on("clip-finished", finished);
  // Read in `onLoad`, so it must be set before the node enters the scene.
  player.playOnLoad = true;
  stage.root.append(node);
  expect(node.find("Title card")!.y).toBe(100);
  await advance(50);
  // Half of the way's time with "quadOut" is 1 - 0.5² = 0.75 of the way, and 100 - 75 = 25. The
  // tint is at a quarter: 255 becomes 64 (0x40) and 128 becomes 32 (0x20).
  expect(node.find("Title card")!.y).toBeCloseTo(25);
  expect(hearer).toMatchObject({ tintColor: 0x402000, picture: "a", heard: ["start"] });
  // The second spent inactive does not count: 50 + 149 leaves the clip one millisecond short of
  // its end.
  node.active = false;
  await advance(1000);
  node.active = true;
  await advance(149);
  expect(finished).not.toHaveBeenCalled();
  await advance(1);
  expect(finished).toHaveBeenCalledWith("open");
  expect(hearer).toMatchObject({ tintColor: 0xff8000, picture: "b", heard: ["start", "end"] });
});

test("clips play beside each other, and one played alone ends the others", async () => {
  stage.root.append(node);
  const beating = player.playAlong("beat");
  const opening = player.playAlong("open");
  await advance(160);
  // After 160 ms the loop is 0.06 seconds into its second round, so the level is 6, and its beat
  // has come at 50 and 150 ms.
  expect(hearer.level).toBeCloseTo(6);
  expect(hearer.heard).toEqual(["start", "beat", "beat"]);
  const again = player.play("open");
  expect([await beating, await opening, player.isPlaying("beat")]).toEqual([false, false, false]);
  await advance(200);
  expect(await again).toBe(true);
  player.show("beat", 0.03);
  expect(hearer.level).toBeCloseTo(3);
});

test("a clip that does not exist is reported and over on the next frame", async () => {
  const said = vi.fn();
  const before = setReporter(said);
  stage.root.append(node);
  const missing = player.play("none");
  await advance(1);
  // The empty clip that takes its place has no duration, so it counts as finished, not as stopped.
  expect(await missing).toBe(true);
  expect(said).toHaveBeenCalledOnce();
  setReporter(before);
});

test("whoever waits for a clip goes on when its node dies without ever having been in a scene", async () => {
  const unseen = new Node();
  const early = unseen.add(ClipPlayer);
  early.clips = { wait: clip({ duration: 1, tracks: {} }) };
  const over = early.play();
  unseen.destroy();
  await advance(20);
  // The first was stopped by the node's end; the second is refused because the player is no longer
  // valid.
  expect([await over, await early.play()]).toEqual([false, false]);
});
