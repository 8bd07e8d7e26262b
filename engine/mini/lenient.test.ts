/*
 * Tries `lenient`, alone and through `ask`, on small hand-made hosts whose members are absent,
 * throw or work. A failure must stay quiet, except where the operation is a needed one or its
 * caller waits for an answer.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { lenient } from "./lenient";
import { ask } from "./runtime";

const broken = (): never => {
  throw new Error("system error");
};

// `void` matters: a function returned here would be run as clean-up, and a spy is a function.
beforeEach(() => void vi.spyOn(console, "warn").mockReturnValue());

interface Ad {
  volume: number;
  load(): Promise<void>;
  offError(): void;
}

interface Host {
  version: string;
  createAd(): Ad;
  createCanvas(): object;
  getInfo(): { width: number; height?: number };
  vibrate(): void;
  login(options: { success?(answer: { code?: string }): void; fail?(failure: unknown): void }): void;
}

/** As hosts make theirs: sealed, and with objects of classes. */
function hostWith(members: Partial<Host>) {
  return lenient(Object.freeze({ version: "1", ...members }) as Host);
}

test("what a host lacks or fails at does nothing; what is there works as ever", async () => {
  const canvas = { width: 1 };
  const host = hostWith({ vibrate: broken, createCanvas: () => canvas, getInfo: () => ({ width: 5 }) });
  expect([host.vibrate(), host.createAd(), host.version]).toEqual([undefined, undefined, "1"]);
  expect(["vibrate" in host, "createAd" in host]).toEqual([true, false]);
  expect(host.createCanvas()).toBe(canvas);
  // A plain record comes back unwrapped. Through a proxy, the absent `height` would read as a
  // callable operation.
  expect(host.getInfo()?.height).toBeUndefined();
  await expect(ask(host, "login", {})).rejects.toThrow("login is not supported");
  await expect(ask(hostWith({ login: broken }), "login", {})).rejects.toThrow("system error");
  expect(await ask(hostWith({ login: ({ success }) => success?.(undefined!) }), "login", {})).toEqual({});
  expect(() => hostWith({ createCanvas: broken }).createCanvas()).toThrow("system error");
});

test("the same holds for the objects that it hands out, and whoever waits hears of a failure", async () => {
  class HostAd {
    volume = 1;
    load = broken;
  }
  // The class instance has a prototype of its own, so it is wrapped. Its `load` throws at once,
  // yet the caller gets a rejected promise.
  const ad = hostWith({ createAd: () => new HostAd() as unknown as Ad }).createAd()!;
  ad.volume = 0.5;
  ad.offError();
  expect(ad.volume).toBe(0.5);
  await expect(ad.load()).rejects.toThrow("system error");
});
