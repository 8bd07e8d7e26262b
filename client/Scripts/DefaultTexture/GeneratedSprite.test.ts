/*
 * Checks through the sprites' frames how generated pictures are shared, replaced and released, and
 * how dash measures are rounded.
 */
import { beforeEach, expect, test } from "vitest";
import { Node, Sprite, stage } from "engine";
import "engine/testing";
import { SpriteCircle } from "./SpriteCircle";
import { SpriteDashedTexture } from "./SpriteDashedTexture";

beforeEach(() => stage.run(new Node("scene")));

test("a disc's picture is shared, replaced with its radius, and goes with the last who shows it", () => {
  const discs = [1, 2].map(() => {
    const disc = new Node().add(SpriteCircle);
    disc.radius = 10;
    stage.scene!.append(disc.node);
    return disc;
  });
  const [first, second] = discs.map((disc) => disc.node.need(Sprite));
  const frame = first!.frame!;
  expect(frame.size).toEqual({ width: 22, height: 22 });
  expect(second!.frame).toBe(frame);
  // Setting the same radius redraws and may get the same cached frame, so it must survive its own
  // replacement.
  discs[0]!.radius = 10;
  discs[0]!.antialias = false;
  expect(first!.frame!.size).toEqual({ width: 20, height: 20 });
  // The second disc still holds the old frame, though the first has moved on to another.
  expect(frame.valid).toBe(true);
  discs[1]!.radius = 0;
  expect(second!.frame).toBeNull();
  expect(frame.valid).toBe(false);
});

test("dashes are whole pixels", () => {
  const dashes = new Node().add(SpriteDashedTexture);
  // The setters turn these into 7, 1 and 0, so one period of the pattern is 7 + 0 pixels wide.
  Object.assign(dashes, { segmentLength: 7.8, segmentHeight: 0, gap: -3 });
  stage.scene!.append(dashes.node);
  expect(dashes.node.need(Sprite).frame!.size).toEqual({ width: 7, height: 1 });
});
