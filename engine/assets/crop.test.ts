/*
 * Checks the cropping sums from nodes on the stage to the pixels of the exported PNG.
 */
import { expect, test, vi } from "vitest";
import { areaUnder, cropPicture, host, Node, SpriteFrame } from "engine";
import "engine/testing";

test("what a window shows of a moved and enlarged picture fills the exported file", async () => {
  const photo = SpriteFrame.fromPixels("photo", new Uint8Array(), { width: 800, height: 400 });
  const [picture, window] = [new Node(), new Node()];
  picture.resize(200, 100);
  picture.scale = 2;
  picture.place(100, -50);
  window.resize(100, 50);
  const area = areaUnder(window, picture, photo);
  // The picture measures 400 by 200 on the stage, so each stage unit is 2 picture units: the
  // window's 100 by 50 become 200 by 100.
  expect(area).toEqual({ x: 100, y: 50, width: 200, height: 100 });

  const exported = vi.spyOn(host(), "exportImage");
  const file = new DataView((await cropPicture(photo, area, { width: 600, height: 300 })).buffer);
  // 600 pixels for 200 units is a factor of 3, so the whole picture spans 2400 by 1200 and starts
  // at -300, -150.
  expect(exported.mock.lastCall?.[2]).toEqual({ x: -300, y: -150, width: 2400, height: 1200 });
  // A PNG header holds the width at byte 16 and the height at byte 20.
  expect([file.getUint32(16), file.getUint32(20)]).toEqual([600, 300]);
  await expect(cropPicture(photo, { ...area, width: 0 }, area)).rejects.toThrow("Nothing to crop");
});
