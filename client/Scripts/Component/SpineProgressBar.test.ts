/*
 * Tests the ring without remote files. The first test reads the mask's outline as rounded corner
 * points, the second answers the skeleton requests by hand to fix the order in which they arrive.
 */
import { expect, test, vi } from "vitest";
import { Mask, Node, Skeleton, SkeletonFiles, SpriteFrame, stage, type Step } from "engine";
import "engine/testing";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { SpineProgressBar } from "./SpineProgressBar";

function bar(): SpineProgressBar {
  const node = new Node("ring");
  node.add(Mask);
  const ring = node.add(SpineProgressBar);
  ring.spineNode = node.add(Skeleton);
  const scene = new Node("scene");
  scene.append(node);
  stage.run(scene);
  return ring;
}

test("the mask covers the used part of the circle, clockwise from the top", () => {
  const ring = bar();
  const corners = (progress: number) => {
    ring.updateProgress(progress);
    const steps = ring.node.need(Mask).drawing as Extract<Step, { x: number }>[];
    // The last step closes the path and has no coordinates.
    const points = steps.slice(0, -1).map(({ x, y }) => `${Math.round(x) || 0},${Math.round(y) || 0}`);
    return points.join(" ");
  };
  expect(corners(0.75)).toBe("0,200 200,0 0,0");
  // 0.6 is used up, which is 216 degrees: the quarter points at 0.25 and 0.5 come first, then the
  // rim at -118,-162. At 0.75 the used 0.25 is itself the end point, so no quarter point is added.
  expect(corners(0.4)).toBe("0,200 200,0 0,-200 -118,-162 0,0");
  expect(corners(-1)).toBe("0,200 200,0 0,-200 -200,0 0,200 0,0");
});

test("of several skeletons on their way the last one asked for is shown, and a failure changes nothing", async () => {
  const ring = bar();
  const picture = SpriteFrame.fromPixels("ring", new Uint8Array(4), { width: 1, height: 1 });
  // The only animation bears the name of the files, so the animation that plays tells which files
  // were taken.
  const files = (name: string) =>
    new SkeletonFiles(name, { bones: [], slots: [], skins: {}, animations: { [name]: {} } }, "", picture);
  const answers = new Map<string, (files: SkeletonFiles) => void>();
  // A request stays open until the test calls its entry in `answers`; "broken" fails at once and
  // leaves none.
  vi.spyOn(AssetsHandler, "loadRemoteSpine").mockImplementation(({ json }) =>
    json === "broken" ? Promise.reject(new Error("404")) : new Promise((done) => answers.set(json, done)),
  );
  vi.spyOn(console, "error").mockImplementation(() => {});
  const ask = (name: string, atlas = "atlas") =>
    ring.updateSpineDatas({ spine_image_url: "png", spine_skeleton_url: name, spine_atlas_url: atlas });
  const asked = [ask("first"), ask("second"), ask("third", "")];
  answers.get("second")!(files("second"));
  // The older request is answered last and must not replace the newer one.
  answers.get("first")!(files("first"));
  await Promise.all(asked);
  await ask("broken");
  expect(ring.spineNode!.animation).toBe("second");
  expect(answers.size).toBe(2);
});
