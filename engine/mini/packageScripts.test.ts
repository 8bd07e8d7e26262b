/*
 * Plays a host that loads subpackages against the package loader, and checks when a load resolves,
 * is repeated or fails. The first import puts the loader on the global object, from where the
 * tests take it as they load. A fake wx decides when success is called and when the script hands
 * over its module, and fake timers move the waits along.
 */
import "./packageScripts";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { advance } from "../testing";
import { loadSubpackage } from "./files";

// A host runs the script of a subpackage when it likes, or not at all.

const scripts = globalThis.packageScripts!;
const wx = { loadSubpackage: vi.fn() };

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal("wx", wx);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // The loader is one object for all tests and remembers what has arrived. Only start is taken
  // back here, so each case needs a subpackage name of its own.
  delete scripts.start;
});

const run = (name: string) => scripts.add(name, { [name]: (exports) => Object.assign(exports, { name }) });
const refuse = () => {
  throw new Error("module is not defined");
};

interface Ways {
  /** Milliseconds between the word that a subpackage is loaded and its script. */
  runs?: number[];
  start?(name: string): void;
}

test.each<[string, Ways]>([
  ["before it says so", { runs: [-1], start: refuse }],
  ["later", { runs: [300] }],
  ["later, and lets no other script do it", { runs: [300], start: refuse }],
  ["twice", { runs: [-1, 300] }],
  ["never, but the main package may", { start: run }],
])("a subpackage is there when its script has run: %s", async (name, { runs = [], start }) => {
  if (start) scripts.start = start;
  wx.loadSubpackage.mockImplementation(({ success }: { success(): void }) => {
    for (const ms of runs) if (ms < 0) run(name);
    success();
    for (const ms of runs) if (ms > 0) setTimeout(() => run(name), ms);
  });
  // Running a module that was not added throws, so a load that resolves too early fails the case.
  const found = loadSubpackage(name).then(() => scripts.run(name));
  await advance(1000);
  expect(await found).toEqual({ name });
});

test("a subpackage whose script never runs is asked for again, and then fails with the host's reason", async () => {
  scripts.start = refuse;
  wx.loadSubpackage.mockReset().mockImplementation(({ success }: { success(): void }) => success());
  const outcome = expect(loadSubpackage("mute")).rejects.toThrow("module is not defined");
  await advance(30_000);
  await outcome;
  expect(wx.loadSubpackage).toHaveBeenCalledTimes(3);
});

test("a host that never answers for a subpackage is asked again, but not while it tells of progress", async () => {
  const onProgressUpdate = (told: () => void) => {
    for (const ms of [10_000, 20_000]) setTimeout(told, ms);
  };
  wx.loadSubpackage
    .mockReset()
    .mockReturnValueOnce({ onProgressUpdate })
    .mockImplementation(({ success }: { success(): void }) => {
      run("slow");
      success();
    });
  const found = loadSubpackage("slow").then(() => scripts.run("slow"));
  await advance(34_000);
  // The last progress comes at 20 seconds. Nothing more may be asked by 34, and the second call
  // has to come by 36, which is 14 to 16 seconds after that last sign of life.
  expect(wx.loadSubpackage).toHaveBeenCalledOnce();
  await advance(2000);
  expect(await found).toEqual({ name: "slow" });
});
