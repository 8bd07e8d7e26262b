/*
 * Checks that a card accepts angles outside 0 to 359, leaves its node's scale alone and stops
 * turning once its helper is removed.
 */
import { expect, test } from "vitest";
import { Node, Sprite } from "engine";
import "engine/testing";
import { TextureGenerator } from "client/Scripts/Utils/TextureGenerator";
import { CardFlipHelper } from "./CardFlipHelper";

test("a card turns by any angle at its own scale, and is a plain back afterwards", () => {
  const [sprFront, sprBack] = [TextureGenerator.createRect(0xffffff, 2), TextureGenerator.createRect(0, 2)];
  const node = new Node();
  node.scale = 0.8;
  const flip = CardFlipHelper.of(node).init({ sprFront, sprBack });
  const sprite = node.need(Sprite);
  const turnAt = (degrees: number) => (flip.setAngle(degrees), sprite.turn);
  // The sign is dropped before the remainder is taken: -90 gives 90, 360 gives 0 and 540 gives
  // 180.
  expect([-90, 360, 540].map(turnAt)).toEqual([90, 0, 180]);
  expect([sprite.face === sprFront, node.scale]).toEqual([true, 0.8]);

  flip.remove();
  flip.setAngle(180);
  expect([sprite.frame === sprBack, sprite.turn, node.get(CardFlipHelper)]).toEqual([true, 0, null]);
});
