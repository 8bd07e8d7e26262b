/*
 * Checks sprites, greys and masks on detached nodes. The sizing cases share one frame whose
 * trimmed and raw sizes differ, so that each size mode shows in the node's size. The remaining
 * cases cover an absent picture, values that instances must not share, and the points within a
 * mask.
 */
import { expect, test } from "vitest";
import { copyNode, Grey, Mask, Node, setReporter, Sprite, SpriteFrame, Texture } from "engine";

const GONE = ["Home", "Texture/gone"].join("|");

function trimmedFrame(): SpriteFrame {
  const texture = new Texture("Test|sheet", null, { width: 64, height: 64 });
  const place = { x: 0, y: 0, width: 30, height: 20, rawWidth: 40, rawHeight: 50, trimX: 5, trimY: 6 };
  return new SpriteFrame("Test|frame", texture, { sheet: 0, density: 1, ...place });
}

test.each([
  ["fixed", [10, 10], [10, 10]],
  ["fixed", [0, 0], [40, 50]],
  ["trimmed", [10, 10], [30, 20]],
  ["raw", [10, 10], [40, 50]],
] as const)("a %s sprite on a node of %s is of size %s", (sizeMode, [width, height], after) => {
  const node = new Node();
  node.resize(width, height);
  const sprite = node.add(Sprite);
  sprite.frame = trimmedFrame();
  sprite.sizeMode = sizeMode;
  expect([node.width, node.height]).toEqual(after);
});

test("a picture that is not in memory is told with its bundle and path, and remembered", () => {
  const told: string[] = [];
  const before = setReporter((error) => told.push(String(error)));
  const sprite = new Node().add(Sprite);
  // Asked for twice but told once, since the setter reports through `reportOnce`.
  for (let i = 0; i < 2; i++) sprite.frame = GONE;
  setReporter(before);
  expect(told).toEqual([expect.stringContaining(GONE)]);
  expect([sprite.frame, sprite.missing]).toEqual([null, GONE]);
});

test("what shows belongs to each instance and goes along with copies", () => {
  const node = new Node();
  node.add(Sprite).fillRange = 0.3;
  node.add(Grey).subtree = false;
  const copy = copyNode(node);
  expect([copy.need(Sprite).fillRange, copy.need(Grey).subtree]).toEqual([0.3, false]);
  // A fresh sprite still has 1, so the 0.3 set above stayed with its own instance.
  expect(new Node().add(Sprite).fillRange).toBe(1);
});

// Points count from the middle of the 100 by 50 box. For the ellipse, (49/50)² + (24/25)² is about
// 1.88, beyond 1, so the point near the corner lies outside.
test.each([
  ["rectangle", { x: 49, y: 24 }, true],
  ["rectangle", { x: 51, y: 0 }, false],
  ["ellipse", { x: 49, y: 24 }, false],
  ["ellipse", { x: 49, y: 0 }, true],
] as const)("a %s mask over %o: %s", (shape, point, inside) => {
  const node = new Node();
  node.resize(100, 50);
  const mask = node.add(Mask);
  mask.shape = shape;
  expect(mask.contains(point)).toBe(inside);
  mask.inverted = true;
  expect(mask.contains(point)).toBe(!inside);
});
