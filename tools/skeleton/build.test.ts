/*
 * Builds a recipe of two limbs, loads the result into an engine skeleton and checks where its one
 * picture lands, at rest and while the arm turns. The expected places depend on joint offsets,
 * trimming and animation keys together. A second test spoils the same recipe in two ways and
 * expects the build to reject it.
 */
import { expect, test } from "vitest";
import { Node, Skeleton, SpriteFrame, stage, Texture } from "engine";
import { SkeletonFiles } from "engine/assets/files";
import { picture } from "../art/picture";
import { buildSkeleton } from "./build";
import { hinged, type SkeletonRecipe } from "./recipe";

const recipe: SkeletonRecipe = {
  limbs: {
    hand: {
      on: "arm",
      at: [0, 50],
      // Its margins are cut off: what is left is 10 wide and 20 high, its middle at 25, 40 of 60 by 60.
      pictures: { hand: hinged(20, 50, picture(60, 60, `<rect x="20" y="30" width="10" height="20"/>`)) },
    },
    arm: { at: [100, 0] },
  },
  movements: {
    wave: {
      seconds: 1,
      returns: true,
      easing: "linear",
      poses: [
        [0, { arm: { turn: 0 } }],
        [0.5, { arm: { turn: 90 } }],
      ],
    },
  },
};

test("a recipe's parts turn around their joints, wherever their pictures were trimmed", async () => {
  const { json, atlas, picture: sheet } = await buildSkeleton(recipe);
  const node = new Node();
  stage.root.append(node);
  const skeleton = node.add(Skeleton);
  const whole = SpriteFrame.whole("sheet", new Texture("sheet", null, sheet));
  skeleton.data = new SkeletonFiles("figure", JSON.parse(JSON.stringify(json)), atlas, whole);
  const place = () =>
    skeleton.pieces.map(({ matrix, width, height }) => [matrix.tx, matrix.ty, width, height].map(Math.round));
  // Trimming leaves the picture's middle 5 right of the joint and 10 above it. With the hand's 50
  // and the arm's 100 that makes 105, 60.
  expect(place()).toEqual([[105, 60, 10, 20]]);
  skeleton.play("wave", { loop: true });
  stage.frame(0.5);
  // Seen from the arm's joint the middle lies at 5, 60. A quarter turn makes that -60, 5, and the
  // arm's 100 is added.
  expect(place()).toEqual([[40, 5, 10, 20]]);
  stage.frame(0.5);
  expect(place()).toEqual([[105, 60, 10, 20]]);
  node.destroy();
});

test("limbs and poses that name no limb are refused", async () => {
  // Bones are made before movements, so the hand's missing parent is what gets reported here.
  await expect(buildSkeleton({ ...recipe, limbs: { hand: recipe.limbs["hand"]! } })).rejects.toThrow('"arm"');
  const movements = { wave: { seconds: 1, poses: [[0, { leg: { turn: 1 } }]] as const } };
  await expect(buildSkeleton({ ...recipe, movements })).rejects.toThrow('"leg"');
});
