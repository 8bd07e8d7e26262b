/*
 * Plays a small two-bone skeleton on the real stage under fake timers and checks what it draws,
 * tells and resolves. Each test gets a new node and skeleton, while the fixture data and the
 * `told` mock are shared. `told` listens to both animation events, so its call counts are sums of
 * ends and marks. Most expected numbers follow from "wave", which takes 0.2 seconds, turns the arm
 * to 90 degrees and passes its event half way.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BoneFollower, Node, setReporter, Skeleton, SpriteFrame, stage, Texture } from "engine";
import { SkeletonFiles } from "engine/assets/files";
import { advance } from "engine/testing";
import type { SkeletonJson } from "./format";

/**
 * "golden" has no body, so that slot must fall back to the default skin. "angry" uses the region
 * of "calm" at double width, which tells the two pictures apart by their matrix alone.
 */
const json: SkeletonJson = {
  bones: [
    { name: "root", y: 10 },
    { name: "arm", parent: "root", x: 20 },
  ],
  slots: [
    { name: "body", bone: "root", picture: "calm" },
    { name: "hand", bone: "arm", picture: "hand" },
  ],
  skins: {
    default: { body: { calm: {}, angry: { region: "calm", scaleX: 2 } }, hand: { hand: { x: 5 } } },
    golden: { hand: { hand: { region: "gold" } } },
  },
  animations: {
    wave: {
      duration: 0.2,
      bones: {
        arm: {
          turn: [
            [0, 0],
            [0.2, 90],
          ],
        },
      },
      slots: {
        body: {
          picture: [
            [0, "calm"],
            [0.1, "angry"],
          ],
          alpha: [
            [0, 1],
            [0.2, 0.5],
          ],
        },
      },
      events: [[0.1, "top", 7]],
    },
    slide: { duration: 0.1, bones: { arm: { move: [[0, [100, 0]]] } } },
  },
};
const atlas = "# a comment\ncalm = 0 0 40 30\nhand = 40 0 10 20 turned\ngold = 60 0 10 10\n";

let node: Node;
let skeleton: Skeleton;
const told = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  const sheet = SpriteFrame.whole("sheet", new Texture("sheet", null, { width: 100, height: 40 }));
  node = new Node("cat");
  stage.root.append(node);
  skeleton = node.add(Skeleton);
  skeleton.data = new SkeletonFiles("cat", json, atlas, sheet);
  node.on("animation-complete", told);
  node.on("animation-event", told);
});

afterEach(() => {
  node.destroy();
  // The mock outlives each test, so calls left in it would spoil the next test's counts.
  told.mockReset();
  vi.useRealTimers();
});

test("parts lie on their bones, and what is written to bones and slots stays under the animation", async () => {
  const follower = new Node("in the hand");
  follower.add(BoneFollower).bone = "arm";
  node.append(follower);
  expect(skeleton.animations).toEqual(["wave", "slide"]);
  // The arm stands at 20, 10 through its parent, and the hand's picture lies 5 further along it.
  expect(skeleton.pieces.map(({ matrix: { tx, ty } }) => [tx, ty])).toEqual([
    [0, 10],
    [25, 10],
  ]);
  skeleton.bone("root")!.scaleX = -1;
  skeleton.slot("hand")!.color = 0x00ff00;
  skeleton.skin = "golden";
  node.color = 0xffff00;
  skeleton.play("wave");
  await advance(200);
  const [body, hand] = skeleton.pieces;
  expect(body).toMatchObject({ alpha: 0.5, width: 40 });
  // The picture "angry" doubles the width and the root's scale of -1 mirrors it, which makes -2.
  // The piece's own width stays 40.
  expect(body!.matrix.a).toBeCloseTo(-2);
  expect(hand).toMatchObject({ color: 0x00ff00, width: 10, height: 10 });
  expect([follower.x, follower.y]).toEqual([-20, 10]);
  expect(Math.abs(follower.angle)).toBeCloseTo(90);
  // The follower's angle and stretch carry no negative x scale, so the root's mirroring comes out
  // in y.
  expect(follower.scaleY).toBeCloseTo(-1);
});

test("an animation tells its events and end; a loop ends in every round; the queued one follows", async () => {
  const first = skeleton.play("wave");
  const second = skeleton.queue("wave", { loop: true });
  await advance(100);
  expect(told.mock.calls).toEqual([["top", 7, "wave"]]);
  await advance(100);
  expect(await first).toBe(true);
  await advance(400);
  expect(await second).toBe(true);
  // Three rounds of "wave", one played and two looped, each tell one event and one end.
  expect(told).toHaveBeenCalledTimes(6);
  expect(told).toHaveBeenLastCalledWith("wave", 0);
  node.active = false;
  await advance(400);
  expect(told).toHaveBeenCalledTimes(6);
});

test("a negative speed plays from the end to the beginning", async () => {
  skeleton.speed = -2;
  const played = skeleton.play("wave");
  await advance(50);
  // At speed -2, 50 ms lead from 0.2 back to 0.1, where the arm is turned by 45 degrees.
  expect(skeleton.bone("arm")!.matrix.b).toBeCloseTo(Math.SQRT1_2);
  expect(told).toHaveBeenCalledWith("top", 7, "wave");
  await advance(50);
  expect(await played).toBe(true);
  expect(skeleton.bone("arm")!.matrix.b).toBeCloseTo(0);
});

test("one animation fades into another, tracks lie over each other, and clearing leads to rest", async () => {
  const arm = skeleton.bone("arm")!;
  const waved = skeleton.play("wave", { loop: true });
  await advance(100);
  skeleton.play("slide", { mix: 0.1 });
  expect(await waved).toBe(false);
  await advance(50);
  // Half of the 0.1 second fade is over, so half of the slide's 100 is added to the arm's own 20.
  // The turn of "wave" is still fading out.
  expect(arm.matrix.tx).toBeCloseTo(20 + 50);
  expect(arm.matrix.b).toBeGreaterThan(0.2);
  await advance(50);
  expect([arm.matrix.tx, arm.matrix.b]).toEqual([120, 0]);
  skeleton.play("wave", { track: 1 });
  await advance(200);
  // "wave" has no move keys for the arm, so the slide's position below it stays while the turn
  // comes from track 1.
  expect([arm.matrix.tx, Math.round(arm.matrix.b)]).toEqual([120, 1]);
  skeleton.clear();
  await advance(1);
  expect([arm.matrix.tx, arm.matrix.b]).toEqual([20, 0]);
});

test("a missing animation ends on the next frame, once, and is reported once", async () => {
  const said = vi.fn();
  const before = setReporter(said);
  const played = skeleton.play("none", { loop: true });
  await advance(100);
  skeleton.play("none");
  await advance(100);
  setReporter(before);
  expect(await played).toBe(true);
  // One end for each `play`: asking for a loop does not make a missing animation end again and
  // again.
  expect(told).toHaveBeenCalledTimes(2);
  expect(said).toHaveBeenCalledOnce();
});

test("files that do not fit together are reported and draw nothing; the next ones start by themselves", async () => {
  const said = vi.fn();
  const before = setReporter(said);
  const good = skeleton.data!;
  skeleton.animation = "wave";
  // This atlas lacks the region "hand" that the default skin needs.
  skeleton.data = new SkeletonFiles("broken", json, "calm = 0 0 40 30", good.picture);
  await advance(20);
  setReporter(before);
  expect([said.mock.calls.length, skeleton.pieces.length]).toEqual([1, 0]);
  // Setting other data makes `animation` due again, so "wave" starts without a call of `play`.
  skeleton.data = good;
  await advance(200);
  expect(told).toHaveBeenCalledWith("wave", 0);
});

test("it knows how long an animation takes, and can stand on its last frame without a word", async () => {
  expect([skeleton.duration("wave"), skeleton.duration("none")]).toEqual([0.2, 0]);
  const before = skeleton.play("slide", { loop: true });
  // Takes the place of the looping "slide", whose promise therefore resolves with false.
  skeleton.showEnd("wave");
  expect(skeleton.pieces[0]).toMatchObject({ alpha: 0.5 });
  await advance(300);
  expect(skeleton.pieces[0]).toMatchObject({ alpha: 0.5 });
  expect(await before).toBe(false);
  expect(told).not.toHaveBeenCalled();
});
