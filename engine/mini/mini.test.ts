/*
 * Runs the mini-game host and its keyboard against a `SimulatedHost`. `inHost` puts a new one into
 * the shared `host`, through which a test then emits events, scripts answers and reads the calls
 * made; `decoded` does the same for a video. Either must therefore come before any use of `host`,
 * and a later call replaces it.
 */
import "./polyfills";
import { afterEach, expect, test, vi } from "vitest";
import { later, sync } from "testing/hosts/operations";
import { SimulatedHost, type Operations } from "testing/hosts/SimulatedHost";
import { EditBox, installHost, Node, RequestTimeout, SharedView, Sprite, stage } from "../index";
import { installCanvases } from "../paint/canvases";
import { advance } from "../testing";
import { miniHost } from "./host";
import { listenToKeyboard } from "./input";
import { runtime } from "./runtime";

// Pictures, touches, sockets and subpackages are walked in e2e/miniGames.test.ts.

let host: SimulatedHost;

function inHost(device: Operations = {}) {
  host = new SimulatedHost("wechat", () => device);
  // Stubbed before `runtime()` is called, so that it finds this host.
  vi.stubGlobal("wx", host.globals.wx);
  return miniHost(runtime());
}

afterEach(() => {
  // Comes first, since a failing expectation would skip what follows it.
  vi.unstubAllGlobals();
  expect(host.faults).toEqual([]);
});

test("an edit box is filled by the host's keyboard, which goes when the box is done", () => {
  inHost();
  listenToKeyboard(runtime());
  const node = new Node();
  const box = Object.assign(node.add(EditBox), { text: "狐", maxLength: 3 });
  const returned = vi.fn(() => box.text);
  node.on("editing-return", returned);
  stage.root.append(node);
  box.focus();
  host.emit("KeyboardInput", { value: "闪电" });
  expect([host.asked("showKeyboard"), box.text]).toMatchObject([
    [{ defaultValue: "狐", maxLength: 3 }],
    "闪电",
  ]);
  // Four letters for a box of three: the text is cut to "闪电狐" before the listener of
  // `editing-return` reads it.
  host.emit("KeyboardConfirm", { value: "闪电狐狸" });
  // The keyboard has not told its end yet, but no box is wanted any more, so `edited` finds none
  // and the late text is dropped.
  host.emit("KeyboardInput", { value: "晚了" });
  expect(returned).toHaveReturnedWith("闪电狐");
  expect([box.text, box.editing, host.asked("hideKeyboard").length]).toEqual(["闪电狐", false, 1]);
});

test("the shared canvas has the size of its view, and its script learns where that is, and when it has gone", async () => {
  vi.useFakeTimers();
  // Starts without a size, so the width and height found on it below were written by the view.
  const canvas = {};
  const postMessage = vi.fn();
  installHost(inHost({ getOpenDataContext: sync([], () => ({ canvas, postMessage })) }));
  stage.fit({ width: 375, height: 667 }, { width: 750, height: 1334 }, true, false);
  const node = new Node();
  node.resize(600, 400);
  node.add(SharedView);
  stage.root.append(node);
  node.worldPosition = { x: 400, y: 1000 };
  await advance(100);
  expect(node.need(Sprite).frame!.texture.image!.source).toBe(canvas);
  node.resize(600, 200);
  await advance(100);
  node.active = false;
  expect([canvas, node.need(Sprite).frame]).toEqual([{ width: 600, height: 200 }, null]);
  // The stage has two units to each unit of the screen, and y is turned to count from the top. The
  // first view spans 100 to 700 across and has its top at 1200: x is 100 / 2 = 50, y is (1334 -
  // 1200) / 2 = 67. At half the height its top is at 1100, hence 117. A null goes out before the
  // new place and again when the node is switched off.
  expect(postMessage.mock.calls.map(([{ data }]) => data)).toEqual([
    { x: 50, y: 67, width: 300, height: 200 },
    null,
    { x: 50, y: 117, width: 300, height: 100 },
    null,
  ]);
  vi.useRealTimers();
});

test("a request that takes too long is told from one that fails", async () => {
  const mini = inHost({ request: later("object") });
  // Used up in order: the first request meets "timeout", the second "offline". Only the message
  // tells them apart.
  host.script("request", ...["timeout", "offline"].map((why) => () => Promise.reject(new Error(why))));
  await expect(mini.request("https://game")).rejects.toBeInstanceOf(RequestTimeout);
  await expect(mini.request("https://game")).rejects.not.toBeInstanceOf(RequestTimeout);
});

/** A video of `bytes` a frame; `shown` collects the red of each frame that is drawn. */
function decoded(looped: boolean, bytes = 4) {
  const shown: number[] = [];
  const pen = {
    canvas: {},
    createImageData: () => ({ data: new Uint8Array(bytes) }),
    putImageData: ({ data }: ImageData) => shown.push(data[0]!),
  };
  installCanvases(() => ({ getContext: () => pen }) as unknown as HTMLCanvasElement);
  const decoder = {
    on: sync(["string", "function"], (event, listener) => host.listenersOf(event).add(listener)),
    start: sync([{ source: "string", mode: "number", abortAudio: "boolean" }]),
    stop: sync([]),
    remove: sync([]),
  };
  const mini = inHost({ createVideoDecoder: sync([{ type: "string" }], () => host.strict(decoder)) });
  const listener = { ready: vi.fn(), ended: vi.fn(), failed: vi.fn() };
  const video = mini.openVideo!("https://gift.mp4", listener, true, looped);
  const close = vi.fn();
  // Only the first byte of a frame is set, which is the red that `putImageData` notes.
  const deliver = (...reds: number[]) => {
    for (const red of reds)
      host.emit("frame", { width: 1, height: 1, data: new Uint8Array(bytes).fill(red, 0, 1).buffer, close });
  };
  host.emit("start", { duration: 300 });
  return { video, listener, shown, close, deliver };
}

test("a video shows the decoder's newest frame, gives each frame back, and plays again", () => {
  const { video, listener, shown, close, deliver } = decoded(false);
  deliver(1, 2, 3);
  video.play();
  video.refresh();
  video.refresh();
  // Frame 2 is overtaken by 3 before the first refresh and never drawn, but it is closed too: two
  // drawings, three closes. The second refresh finds nothing new.
  expect([shown, close.mock.calls.length, listener.ready.mock.calls.length]).toEqual([[1, 3], 3, 1]);
  host.emit("ended");
  video.play();
  video.close();
  expect(listener.ended).toHaveBeenCalledOnce();
  expect(host.calls.map(([name]) => name).slice(-4)).toEqual(["start", "start", "stop", "remove"]);
});

test("a looped video is decoded until one pass is whole, and then goes round from memory", () => {
  vi.useFakeTimers();
  const { video, shown, deliver } = decoded(true);
  deliver(1, 2);
  // Breaks off the first pass after two frames. Playing starts the decoder anew, and those two
  // must not be kept as part of the whole pass that follows.
  video.pause();
  video.play();
  deliver(1, 2, 3);
  video.refresh();
  host.emit("ended");
  video.play();
  // Three frames in 300 ms make 100 ms each, so refreshing every 50 ms meets each frame twice and
  // draws it once: 1 at 0, 2 at 100, 3 at 200 and 1 again at 300.
  for (let ms = 0; ms < 400; ms += 50) {
    video.refresh();
    vi.advanceTimersByTime(50);
  }
  expect(shown).toEqual([1, 3, 1, 2, 3, 1]);
  expect(host.calls.filter(([name]) => name === "start")).toHaveLength(2);
  vi.useRealTimers();
});

// A frame of 2 ** 25 bytes is 32 MiB, so both rows come to 96 MiB: three frames of one video, or
// one and two of a pair. What videos keep is counted together.
test.each([
  ["that would fill the memory", [], 3],
  ["that would fill it together with others", [1], 2],
])("a looped video %s is decoded anew for each pass", (_, others, frames) => {
  const open = others.map((count) => {
    const { video, deliver } = decoded(true, 2 ** 25);
    deliver(...Array.from({ length: count }, () => 1));
    host.emit("ended");
    return video;
  });
  const starts = () => host.calls.filter(([name]) => name === "start").length;
  const { video, deliver } = decoded(true, 2 ** 25);
  // Counted after the last `decoded`, which has replaced `host`, so that only this video's starts
  // are compared.
  const before = starts();
  deliver(...Array.from({ length: frames }, () => 1));
  host.emit("ended");
  video.play();
  expect(starts()).toBe(before + 1);
  // Frames of an open video count against the others, so none is left open for the next row.
  for (const one of [...open, video]) one.close();
});
