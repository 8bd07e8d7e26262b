/*
 * Runs the loaders against a host that logs each fetch and can be told to fail a number of times.
 * Time is faked, so the pauses between tries cost nothing. The `Sky` bundle holds pictures and a
 * text, and `Home` holds prefabs that name those pictures, so loads cross from one bundle to the
 * other. The tests then compare what was fetched, what is still valid and how many images were
 * freed.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import {
  bundles,
  Component,
  hold,
  installBundles,
  installHost,
  loaded,
  loadRemote,
  loadScene,
  Node,
  prefab,
  PrefabAsset,
  runScene,
  SpriteFrame,
  stage,
  Texture,
  TextAsset,
  type BundleManifest,
  type Host,
} from "engine";
import { plainHost } from "engine/plainHost";
import { advance } from "engine/testing";

const square = {
  density: 1,
  x: 0,
  y: 0,
  width: 10,
  height: 10,
  rawWidth: 10,
  rawHeight: 10,
  trimX: 0,
  trimY: 0,
};

function manifest(name: string, more: Partial<BundleManifest> = {}): BundleManifest {
  return { name, sheets: [], frames: {}, sounds: {}, files: {}, ...more };
}

class Page extends Component {
  star: SpriteFrame | null = null;
  moon: SpriteFrame | null = null;
}

/**
 * Both prefabs name the star but only the second names the moon, so the tests can tell a shared
 * part from one with a single user.
 */
const StarPage = prefab(Page, { star: "Sky|star" }, <node />);
const MoonPage = prefab(Page, { star: "Sky|star", moon: "Sky|moon" }, <node />);

/** Fetches that fail, by address, as many times as it says. */
let failures: Record<string, number> = {};
/**
 * Holds failed tries too, because the address is logged before the error is thrown.
 */
let fetched: string[] = [];
let freed = 0;

function fetchFrom(url: string): void {
  fetched.push(url);
  // Each failure uses up one of the count, so a count of 2 lets the third try succeed.
  if (failures[url]) {
    failures[url]--;
    throw new Error("offline");
  }
}

const unsteady: Host = {
  ...plainHost,
  async loadImage(url) {
    fetchFrom(url);
    return { source: url, width: 20, height: 10 };
  },
  // The content of a file is its own address, which lets a test see what was read.
  async loadBytes(url) {
    fetchFrom(url);
    return new TextEncoder().encode(url).buffer;
  },
  // Counts images, not frames: star and sun lie on one sheet and make up one image.
  freeImage: () => void freed++,
};

beforeEach(() => {
  vi.useFakeTimers();
  failures = {};
  fetched = [];
  freed = 0;
  installHost(unsteady);
  // Sky's manifest does not go through `fetchFrom`, so loading that bundle leaves no trace in
  // `fetched`.
  const sky = manifest("Sky", {
    sheets: ["a.png", "b.png"],
    frames: { star: { ...square, sheet: 0 }, sun: { ...square, sheet: 0 }, moon: { ...square, sheet: 1 } },
    files: { "text/hello": { url: "hello.txt", type: "text" } },
  });
  installBundles({
    Sky: { manifest: async () => sky, prefabs: {} },
    Home: {
      manifest: async () => {
        fetchFrom("Home");
        return manifest("Home");
      },
      prefabs: {
        Home: async () => ({ default: MoonPage }),
        "Prefab/Star": async () => ({ default: StarPage }),
      },
    },
  });
});

afterEach(() => {
  // `loaded` outlives a single test, so leftovers would be found in memory by the next one.
  for (const asset of [...loaded.values()]) asset.destroy();
  vi.useRealTimers();
});

/** For loads that pause before they try again. */
async function inTime<T>(work: Promise<T>): Promise<T> {
  // The work may reject while time is still being advanced, before the test awaits it. This
  // handler keeps that from counting as unhandled; the caller still gets the rejection.
  work.catch(() => {});
  // Longer than all pauses of a bundle load with its 6 retries: 200 + 400 + 800 + 1600 + 2000 +
  // 2000 = 7000 ms.
  await advance(20_000);
  return work;
}

test("all who ask at once share one bundle, one sheet and one picture; a short failure is no failure", async () => {
  failures = { Home: 2, "a.png": 1 };
  const [home, again, sky] = await inTime(
    Promise.all([bundles.load("Home"), bundles.load("Home"), bundles.load("Sky")]),
  );
  expect(again).toBe(home);
  const frames = await inTime(
    Promise.all([
      sky.load("star", SpriteFrame),
      sky.load("/star", SpriteFrame),
      sky.load("sun", SpriteFrame),
    ]),
  );
  expect(frames[1]).toBe(frames[0]);
  expect(frames[2]!.texture).toBe(frames[0]!.texture);
  expect(fetched).toEqual(["Home", "Home", "Home", "a.png", "a.png"]);
});

test("a load that fails for good names the asset and what it lacked, and can be tried again", async () => {
  const home = await bundles.load("Home");
  // Three failures use up the first try and both retries of a file, so the next load finds the
  // count at 0 and succeeds.
  failures = { "b.png": 3 };
  await expect(inTime(home.load("Home", PrefabAsset))).rejects.toThrow(/Home\|Home .*Sky\|moon .*offline/);
  expect(await home.load("Home", PrefabAsset)).toBeInstanceOf(PrefabAsset);
  failures = { Home: 99 };
  await expect(home.load("Nothing", PrefabAsset)).rejects.toThrow("Home|Nothing");
  await expect(bundles.load("Nowhere")).rejects.toThrow("Nowhere");
});

test("what a prefab shows is there before it and goes with its last user, except what was loaded by name", async () => {
  const progress = vi.fn();
  const scene = await loadScene("Home", progress);
  expect(progress.mock.calls).toEqual([
    [1, 2],
    [2, 2],
  ]);
  const sky = await bundles.load("Sky");
  // The star is in memory already; loading it by name marks it as kept. The moon is only looked up
  // with `get`, which leaves it unmarked.
  const star = await sky.load("star", SpriteFrame);
  const moon = sky.get("moon", SpriteFrame)!;
  const page = runScene(scene);
  expect(page.need(Page).moon).toBe(moon);

  stage.run(new Node("next"));
  // The moon goes with the scene and its sheet is the one image freed. The star stays because it
  // is kept.
  expect([scene.valid, moon.valid, star.valid, freed]).toEqual([false, false, true, 1]);
  const popup = new Node();
  hold(popup, await (await bundles.load("Home")).load("Prefab/Star", PrefabAsset));
  // The star now has two uses, the prefab's and this one. The release of this hold also clears
  // `kept`, so the last use frees it.
  hold(popup, star);
  popup.destroy();
  stage.frame(0);
  expect([star.valid, freed]).toEqual([false, 2]);
});

test("assets go with a node that never was on screen, and stay when they come too late for theirs", async () => {
  const sky = await bundles.load("Sky");
  // Frames come in manifest order, star, sun, moon, so the second one taken here is `Sky|sun`.
  const [star, moon] = await sky.loadDir("", SpriteFrame);
  const [first, second] = [new Node(), new Node()];
  hold(first, star!);
  hold(second, star!);
  first.destroy();
  stage.frame(0);
  expect(star!.valid).toBe(true);
  // This node is destroyed already, so nothing is retained and nothing will be released.
  hold(first, moon!);
  second.destroy();
  stage.frame(0);
  expect([star!.valid, moon!.valid, sky.get("star", SpriteFrame)]).toEqual([false, true, null]);
  expect(await sky.load("star", SpriteFrame)).not.toBe(star);
});

test("a bundle from elsewhere has its files beside its manifest, and goes by its name too", async () => {
  const address = "https://cdn.example/skins/7/manifest.json";
  const remote = manifest("Skin_7", { sheets: ["0.png"], frames: { "card/skip": { ...square, sheet: 0 } } });
  installHost({
    ...unsteady,
    // Answers with the manifest and logs nothing, so `fetched` holds the sheet alone.
    loadBytes: async () => new TextEncoder().encode(JSON.stringify(remote)).buffer,
  });
  const skin = await bundles.load(address);
  expect(bundles.get("Skin_7")).toBe(skin);
  expect((await skin.load("card/skip", SpriteFrame)).address).toBe("Skin_7|card/skip");
  expect(fetched).toEqual(["https://cdn.example/skins/7/0.png"]);
});

test("a remote file becomes what its ending says, or what is asked for", async () => {
  failures = { "http://x/a.png?v=2": 3 };
  await expect(inTime(loadRemote("http://x/a.png?v=2"))).rejects.toThrow("offline");
  const picture = await loadRemote("http://x/a.png?v=2");
  expect((picture as SpriteFrame).size).toEqual({ width: 20, height: 10 });
  // The type asked for wins over the ending, so the same address is read as text.
  const text = await loadRemote("http://x/a.png?v=2", TextAsset);
  expect(text.content).toBe("http://x/a.png?v=2");
  const avatar = await loadRemote("http://x.com/avatar", SpriteFrame);
  expect(avatar.texture).toBeInstanceOf(Texture);
});
