/*
 * Opens the engine's gallery scene in a browser page, and tests how it answers to touches and how
 * it looks. For the touches, the state of a component in the scene is read from the page and
 * compared with what was tapped and dragged. For the looks, a screenshot is decoded and single
 * points of it are compared by colour, with and without web workers.
 */
import { expect, test } from "vitest";
import { openPage } from "./harness";

interface Demo {
  taps: number;
  heard: string;
  count: { text: string };
}

/** The scene's demonstration component, as it stands in the page. */
const demo = (): Demo => {
  // The component is recognised by its field `taps`. Only plain values are copied out of it, since
  // the live object cannot be passed from the page to the test.
  const { client } = globalThis as unknown as { client: { stage: { scene: { components: object[] } } } };
  const { taps, heard, count } = client.stage.scene.components.find((one) => "taps" in one) as Demo;
  return { taps, heard, count: { text: count.text } };
};

test("a scene answers to taps, drags and flings", async () => {
  const game = await openPage({ query: { shot: "Gallery|Engine" } });
  await game.ready();

  await game.tap("Canvas/panel/tap");
  expect((await game.page.evaluate(demo)).count.text).toBe("点了1次");
  await game.until(async () => (await game.page.evaluate(demo)).heard === "played", "the sound to end");

  const before = await game.appears("Canvas/ball");
  await game.drag("Canvas/ball", { x: -60, y: 25 });
  const after = await game.appears("Canvas/ball");
  // The ball has to follow the finger exactly; rounding only takes away fractions of a pixel.
  expect([after.x - before.x, after.y - before.y].map(Math.round)).toEqual([-60, 25]);

  const row = "Canvas/list/view/content/阿狸";
  const start = await game.appears(row);
  await game.drag("Canvas/list/view", { x: 0, y: -80 });
  // Of the 80 pixels dragged, up to 10 may be lost on the way.
  expect((await game.appears(row)).y).toBeLessThan(start.y - 70);
  // Still the one tap from the beginning, so neither drag was taken for another.
  expect((await game.page.evaluate(demo)).taps).toBe(1);
});

test.each([
  { workers: "allowed", count: 1 },
  { workers: "forbidden", count: 0 },
])("what is masked, tinted and stretched looks as it should, with workers $workers", async ({ count }) => {
  const game = await openPage({ query: { shot: "Gallery|Engine" }, isBlank: false });
  await game.ready();
  if (!count) {
    // Runs before the page's own scripts, but only from the next load on. After it each attempt to
    // make a worker throws.
    await game.page.addInitScript("Worker = function () { throw new Error('Forbidden'); }");
    await game.page.reload();
    await game.ready();
  }
  expect(game.page.workers()).toHaveLength(count);
  const shot = await game.screenshot();
  // The picture travels as base64 text, because arguments must be serialisable, and the browser
  // does the decoding.
  const colours = await game.page.evaluate(async (png) => {
    const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${png}`)).blob());
    const canvas = new OffscreenCanvas(picture.width, picture.height);
    const pen = canvas.getContext("2d")!;
    pen.drawImage(picture, 0, 0);
    const at = (x: number, y: number) => [...pen.getImageData(x, y, 1, 1).data.slice(0, 3)];
    return { panel: at(187, 60), edge: at(16, 150), insideHole: at(290, 512), besideHole: at(256, 507) };
  }, shot.toString("base64"));
  // Each channel may be off by less than 24: for a wanted 255, a 232 still passes and a 231 does
  // not.
  const near = (colour: number[], wanted: number[]) =>
    colour.every((channel, index) => Math.abs(channel - wanted[index]!) < 24);
  expect(near(colours.panel, [255, 243, 219])).toBe(true);
  expect(near(colours.edge, [74, 42, 28])).toBe(true);
  // The two points must differ by 24 or more in at least one channel, or the mask would have cut
  // no hole.
  expect(near(colours.insideHole, colours.besideHole)).toBe(false);
});
