/*
 * Checks generated pictures by their pixels. A spy on the host's imageFromPixels records what is
 * drawn, and opacity reads from the last call, so a test must draw before it reads; a frame that
 * is already in memory is not drawn again.
 */
import { afterEach, expect, test, vi } from "vitest";
import { host } from "engine";
import "engine/testing";
import { TextureGenerator } from "./TextureGenerator";

const draw = vi.spyOn(host(), "imageFromPixels");
afterEach(() => void draw.mockClear());

/** Opacity at places of the picture drawn last, 0 to 255. */
function opacity(...places: [x: number, y: number][]): number[] {
  const [pixels, { width }] = draw.mock.lastCall!;
  return places.map(([x, y]) => pixels[4 * (y * width + x) + 3]!);
}

test("a disc is round, smooth at its edge only when asked, and stretches from its middle", () => {
  const smooth = TextureGenerator.createCircle(10, 0xff8800)!;
  expect([smooth.size, smooth.border]).toEqual([{ width: 22, height: 22 }, [11, 11, 11, 11]]);
  // The pixel at (21, 11) has its centre 10.51 from the middle, 0.51 beyond the radius: 255 *
  // 0.488 gives 124.
  expect(opacity([11, 11], [0, 0], [21, 11])).toEqual([255, 0, 124]);
  expect([...draw.mock.lastCall![0].slice(0, 3)]).toEqual([255, 136, 0]);
  expect(TextureGenerator.createCircle(10, 0xff8800)).toBe(smooth);
  expect(TextureGenerator.createCircle(10, 0xff8800, false)!.size).toEqual({ width: 20, height: 20 });
  expect(TextureGenerator.createCircle(0)).toBeNull();
});

test("a rounded rectangle has four equal corners, at most half its shorter side", () => {
  // The width is rounded up to 40 and the radius cut to 10, half the height.
  TextureGenerator.createCircleRect(50, 0xffffff, { width: 39.2, height: 20 });
  const corners = opacity([0, 0], [39, 0], [0, 19], [39, 19]);
  expect(corners).toEqual([0, 0, 0, 0]);
  expect(opacity([20, 0], [20, 19], [0, 10], [39, 9], [4, 4])).toEqual([255, 255, 255, 255, 255]);
  // Opposite corners mirror each other: 39 - 2 is 37 and 19 - 3 is 16.
  expect(opacity([2, 3])).toEqual(opacity([37, 16]));
});

test("a dash is followed by its gap", () => {
  const dash = TextureGenerator.createDashedTexture(0, 3, 1, 2)!;
  expect(dash.size).toEqual({ width: 5, height: 1 });
  expect(opacity([0, 0], [2, 0], [3, 0], [4, 0])).toEqual([255, 255, 0, 0]);
});
