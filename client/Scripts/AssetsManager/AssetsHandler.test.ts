/*
 * Checks who owns an asset that AssetsHandler loads, and when it is freed: with one node, with
 * several, with a node that is gone too early, and with none. The tests destroy the holders, run a
 * frame of the stage where needed, and then look at the asset's use count or validity. The spy on
 * the logger shows which failures were reported.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { bundles, host, installBundles, loaded, Node, stage, TextAsset } from "engine";
import "engine/testing";
import { aliLogger } from "client/FirstScene/scripts/AliLogger";
import { AssetsHandler } from "./AssetsHandler";

const URL = "https://pictures/fox.png";
const reports = vi.spyOn(aliLogger, "log").mockReturnValue();

beforeEach(() => {
  // The spy serves all the tests, so calls left by one would satisfy the next.
  reports.mockClear();
  const files = { note: { url: "data:text/plain,hello", type: "text" as const } };
  const manifest = { name: "MainAb", sheets: [], frames: {}, sounds: {}, files };
  installBundles({ MainAb: { manifest: async () => manifest, prefabs: {} } });
});

test("what a bundle has comes once for a node, what it has not comes as null with a report", async () => {
  const holder = new Node();
  // The bundle is installed as "MainAb"; bundleName turns "Main" into that.
  const load = (path: string) => AssetsHandler.loadAssets("Main", path, TextAsset, holder);
  const note = await load("note");
  expect([note?.content, note?.useCount]).toEqual(["hello", 1]);
  // The node's AssetsHub answers the second request, so the count stays 1 instead of rising to 2.
  expect([await load("note"), note?.useCount]).toEqual([note, 1]);
  expect(await load("other")).toBeNull();
  expect(JSON.stringify(reports.mock.calls)).toContain("MainAb|other not found!");
  // A bundle that cannot be had rejects, while a missing path gives null.
  await expect(AssetsHandler.loadAssets("Nowhere", "note", TextAsset)).rejects.toThrow("Nowhere");
  holder.destroy();
  stage.frame(0);
  expect(bundles.get("MainAb")!.get("note", TextAsset)).toBeNull();
});

test("a remote picture is shared, and freed with the last node that holds it", async () => {
  const [first, second] = [new Node(), new Node()];
  const frame = await AssetsHandler.loadRemoteSpriteFrame(URL, first);
  expect(await AssetsHandler.loadRemoteSpriteFrame(URL, second)).toBe(frame);
  first.destroy();
  stage.frame(0);
  expect(frame.valid).toBe(true);
  second.destroy();
  stage.frame(0);
  expect([frame.valid, frame.texture.valid, loaded.has(URL)]).toEqual([false, false, false]);
});

test("a picture that comes too late for its node is freed, but not for the others who asked", async () => {
  const [gone, alive] = [new Node(), new Node()];
  const late = AssetsHandler.loadRemoteSpriteFrame(URL, gone);
  const wanted = AssetsHandler.loadRemoteSpriteFrame(URL, alive);
  // The load is still on its way, so held finds the hub invalid when it ends. If this request is
  // served first, it destroys the picture at use count 0, and held loads it again for the other
  // node.
  gone.destroy();
  await late;
  const frame = await wanted;
  expect([frame.valid, frame.useCount]).toEqual([true, 1]);
  alive.destroy();
  stage.frame(0);
  expect(loaded.has(URL)).toBe(false);
  const orphan = new Node();
  const last = AssetsHandler.loadRemoteSpriteFrame(URL, orphan);
  orphan.destroy();
  // Nobody else asked, so discard destroys the picture before the promise resolves, without a
  // frame of the stage.
  expect((await last).valid).toBe(false);
});

test("a caller without a node owns its picture; a failing one is reported", async () => {
  // The caller's own use makes the count 1. The holder raises it to 2, its end brings it back to
  // 1, and release frees the picture.
  const frame = await AssetsHandler.loadRemoteSpriteFrame(URL);
  const holder = new Node();
  await AssetsHandler.loadRemoteSpriteFrame(URL, holder);
  holder.destroy();
  stage.frame(0);
  expect(frame.valid).toBe(true);
  frame.release();
  expect(frame.valid).toBe(false);

  vi.useFakeTimers();
  const offline = vi.spyOn(host(), "loadImage").mockRejectedValue(new Error("offline"));
  // The expectation is attached before the timers run, so that the rejection is never unhandled.
  const failing = expect(AssetsHandler.loadRemoteSpriteFrame(URL)).rejects.toThrow("offline");
  await vi.runAllTimersAsync();
  await failing;
  expect(JSON.stringify(reports.mock.calls)).toContain("远程图片加载失败");
  offline.mockRestore();
  vi.useRealTimers();
});
