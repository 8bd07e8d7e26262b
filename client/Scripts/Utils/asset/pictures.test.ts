/*
 * Checks how sprites get their pictures, with the host's image loading replaced by a spy. The spy
 * is shared: an implementation set in one test stays for the following ones, so their order
 * matters.
 */
import { expect, test, vi } from "vitest";
import { host, installBundles, Node, Sprite } from "engine";
import "engine/testing";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { AssetUtil } from "../AssetUtil";

const square = {
  density: 1,
  x: 0,
  y: 0,
  width: 64,
  height: 32,
  rawWidth: 64,
  rawHeight: 32,
  trimX: 0,
  trimY: 0,
};
const frames = { "Texture/avatar_default": { sheet: 0, ...square } };
const manifest = async () => ({ name: "Common", sheets: ["sheet.png"], frames, sounds: {}, files: {} });
installBundles({ Common: { manifest, prefabs: {} } });

const image = { source: null, width: 64, height: 32 };
const load = vi.spyOn(host(), "loadImage").mockResolvedValue(image);

function makeSprite(): Sprite {
  const node = new Node();
  // Fractions on purpose: 100.4 and 99.6 both round to 100, the w_100 and h_100 expected further
  // down.
  node.resize(100.4, 99.6);
  return node.add(Sprite);
}

test("a sprite shows the picture asked for last, whichever arrives last", async () => {
  const sprite = makeSprite();
  let arrive: (loaded: typeof image) => void;
  // Only the first request hangs until arrive is called; the second gets the image at once.
  load.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  const slow = AssetUtil.setRemoteSpriteFrame(sprite, "https://x/a.png");
  await AssetUtil.setSpriteFrameByUrl(sprite, "https://x/b.png");
  // The first picture comes when the second is already shown, so the sprite's guard answers GONE
  // and the frame stays.
  arrive!(image);
  await slow;
  expect(sprite.frame?.address).toBe("https://x/b.png");
});

test("a picture that does not come leaves the sprite as it is, or with the fallback", async () => {
  vi.useFakeTimers();
  const sprite = makeSprite();
  load.mockImplementation(async (url) => {
    if (url.includes("broken")) throw new Error("offline");
    return image;
  });
  await AssetUtil.setRemoteSpriteFrame(sprite, "https://x/c.png");
  const show = async (fallback?: string) => {
    const shown = AssetUtil.setRemoteSpriteFrame(sprite, "https://x/broken.png", { fallback });
    // Lets pending timers run out without real waiting, so that the failed request can settle.
    await vi.runAllTimersAsync();
    await shown;
    return sprite.frame?.address;
  };
  expect(await show()).toBe("https://x/c.png");
  // Without "http" in front, the fallback is split at the bar into bundle and path and comes from
  // the installed Common bundle.
  expect(await show("Common|Texture/avatar_default")).toBe("Common|Texture/avatar_default");
  vi.useRealTimers();
});

test.each([
  ["cover", "?x-oss-process=image/resize,m_mfit,w_100,h_100"],
  ["fit-width", "?x-oss-process=image/resize,w_100"],
  ["none", "?"],
] as const)("uploaded pictures are asked for in the size of their place: %s", async (objectFit, query) => {
  // Forgets the earlier calls but keeps the implementation that delivers the image.
  load.mockClear();
  await AssetUtil.setRemoteSpriteFrame(makeSprite(), `${Enviroment.uploadDomain}/a.png`, { objectFit });
  await AssetUtil.setRemoteSpriteFrame(makeSprite(), `https://x/${objectFit}.png`, { objectFit });
  const asked = load.mock.calls.map(([url]) => url);
  // Only the address under the upload domain gets a query; the foreign one is asked for unchanged.
  // With "none" a bare question mark remains.
  expect(asked).toEqual([`${Enviroment.uploadDomain}/a.png${query}`, `https://x/${objectFit}.png`]);
});

test("borders of a stretched picture are parts of its size or pixels", async () => {
  const frame = await AssetUtil.createScale9SpriteFrame("https://x/bubble.png", { top: 10 }, new Node());
  // The order is left, top, right, bottom. The sides left out count as 0.5: 0.5 * 64 = 32 on the
  // left and right, 0.5 * 32 = 16 at the bottom. The 10 is above 1 and is taken as pixels.
  expect(frame.border).toEqual([32, 10, 32, 16]);
});
