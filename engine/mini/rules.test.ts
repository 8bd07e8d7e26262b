/*
 * Checks the engine's host layer against a simulated host that refuses, falls silent, answers late
 * or says things twice. Each test passes the operations it wants to misbehave to inHost, which
 * puts the host's objects on the global names and builds the engine's side on top. Time is fake,
 * so nothing is answered late or given up until a test advances it. After each test the host must
 * have noted no faults.
 */
import "./polyfills";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { later, sync } from "testing/hosts/operations";
import { SimulatedHost, type Operations } from "testing/hosts/SimulatedHost";
import type { MiniHost } from "tools/packages/deployment";
import { EditBox, gameEvents, Node, RequestTimeout, stage, type TouchEvent } from "../index";
import { advance } from "../testing";
import { miniHost } from "./host";
import { listenToKeyboard } from "./input";
import { requests } from "./lanes";
import { runtime } from "./runtime";
import { listenToInterruptions } from "./sound";
import { fitCanvas, followWindow, windowOf } from "./window";

// What hosts allow, and what they do at their worst.

let host: SimulatedHost;

beforeEach(() => void vi.useFakeTimers());
afterEach(async () => {
  // What still closes would take its place from the next test.
  await advance(5000);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // Looks at the host that inHost made last, so every test has to call inHost.
  expect(host.faults).toEqual([]);
});

function inHost(device: Operations = {}, kind: MiniHost = "wechat") {
  host = new SimulatedHost(kind, () => device);
  // The names have to be in place before runtime() looks for them in the next statement.
  for (const [name, api] of Object.entries(host.globals)) vi.stubGlobal(name, api);
  return miniHost(runtime());
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const hello = () => wait(100).then(() => ({ statusCode: 200, data: "hello" }));
const answered = { status: 200, text: "hello" };

test.each(["wechat", "oppo"] as const)(
  "on %s any number of requests get their answers, and those of a hidden game when it is back",
  async (kind) => {
    const mini = inHost({ request: later("object", hello) }, kind);
    const all = Promise.all(Array.from({ length: 25 }, () => mini.request("https://game")));
    // 25 answers of 100 ms each have to fit into 400 ms, that is into four rounds, so at least 7
    // requests must run side by side.
    await advance(400);
    expect(await all).toEqual(Array.from({ length: 25 }, () => answered));
    host.emit("Hide");
    requests.close();
    // Made while the lane is closed, this one has to wait there. Once the lane opens, the 100 ms
    // of a normal answer must be enough.
    const request = mini.request("https://game");
    await advance(20_000);
    host.emit("Show");
    requests.open();
    await advance(100);
    expect(await request).toEqual(answered);
  },
);

test.each(["wechat", "oppo"] as const)("a request ends in time though %s ignores its limit", async (kind) => {
  const mini = inHost({ request: later("object", () => wait(1e9)) }, kind);
  const request = expect(mini.request("https://game", { timeoutMs: 5000 })).rejects.toBeInstanceOf(
    RequestTimeout,
  );
  // The request's own 5000 ms, and the 5000 ms of patience that are added for a host that ignores
  // the limit.
  await advance(10_000);
  await request;
});

test("a picture of which the host never tells fails in time", async () => {
  // The image is a bare record that never calls onload or onerror, so only a limit on the engine's
  // side can end the wait.
  const mini = inHost({ createImage: sync([], () => ({})) });
  const picture = expect(mini.loadImage("main/fox.png")).rejects.toThrow("main/fox.png does not load");
  await advance(5000);
  await picture;
});

test("a server of logs that hangs holds up nothing", async () => {
  const answer = ({ url }: { url: string }) => (url.includes("log") ? wait(1e9) : hello());
  const mini = inHost({ request: later("object", answer) });
  // With keepalive these go into the lane for reports. They may fill that one up, while the
  // request below goes through the other.
  for (let reports = 0; reports < 30; reports++)
    mini.request("https://log", { keepalive: true }).catch(() => undefined);
  const request = mini.request("https://game");
  await advance(100);
  expect(await request).toEqual(answered);
});

test("a host without storage of its own keeps texts all the same", () => {
  const { storage } = inHost({}, "oppo");
  storage.setItem("name", "狐");
  expect([storage.getItem("name"), storage.getItem("other"), storage.length]).toEqual(["狐", null, 1]);
});

test("a socket that the host refuses is told as closed, and one that was closed too early is closed when it opens", async () => {
  // Listeners land in the host's own lists under names such as socketOpen, which is how host.emit
  // reaches them further down.
  const events = (name: string) => [
    `on${name}`,
    sync(["function"], (one) => void host.listenersOf(`socket${name}`).add(one)),
  ];
  const close = vi.fn();
  const line = Object.fromEntries(["Open", "Message", "Error", "Close"].map(events)) as Operations;
  const connectSocket = sync(["object"], () => host.strict({ ...line, close: sync(["object"], close) }));
  const mini = inHost({ connectSocket });
  host.script("connectSocket", () => {
    throw new Error("exceed max socket count");
  });
  const onclose = vi.fn();
  // The handler is set only after openSocket has returned. It still hears of the refusal, because
  // a failure to connect is told from a timer and not at once.
  Object.assign(mini.openSocket("wss://game"), { onclose });
  await advance(10);
  expect(onclose).toHaveBeenCalledOnce();

  const socket = Object.assign(mini.openSocket("wss://game"), { onopen: vi.fn() });
  socket.close(1000, "");
  host.emit("socketOpen");
  // The first close comes from the caller, before the socket is open. The second follows when the
  // host tells of the opening, because the socket is no longer wanted; onopen stays silent.
  expect([close.mock.calls.length, socket.onopen.mock.calls.length]).toEqual([2, 0]);
});

test.each(["wechat", "oppo"] as const)(
  "however often a dead connection is renewed, %s never has too many sockets",
  async (kind) => {
    const opened = vi.fn();
    const connectSocket = sync(["object"], ({ url }) => {
      // Notes only what reaches the host. A socket that is closed while it still waits for its
      // place never gets here.
      opened(url);
      const closed: (() => void)[] = [];
      // The far end is silent, so the host itself ends it after a while.
      const close = sync(["object"], () => void setTimeout(() => closed.forEach((tell) => tell()), 2500));
      const deaf = sync(["function"]);
      const onClose = sync(["function"], (tell) => void closed.push(tell));
      return host.strict({ onOpen: deaf, onMessage: deaf, onError: deaf, onClose, close });
    });
    const mini = inHost({ connectSocket }, kind);
    // Closing takes the host 2500 ms. If all connected at once, the sixth would start at 6300 ms
    // while the second to fifth were still ending, at 8500 to 8800 ms, which makes five live
    // sockets.
    for (const ms of [3000, 3000, 100, 100, 100, 3000]) {
      const socket = mini.openSocket("wss://game");
      await advance(ms);
      socket.close(1000, "");
    }
    const last = mini.openSocket("wss://last");
    await advance(3000);
    expect(opened).toHaveBeenLastCalledWith("wss://last");
    last.close(1000, "");
  },
);

/** Each keyboard tells its last text and its end so many milliseconds after it was hidden. */
test.each([0, 300])(
  "the next box has the keyboard for itself, %i ms after the first one's late words",
  async (ms) => {
    inHost();
    listenToKeyboard(runtime());
    const [first, second] = ["一", "二"].map((text) => {
      const node = new Node();
      stage.root.append(node);
      return Object.assign(node.add(EditBox), { text });
    }) as [EditBox, EditBox];
    // Moving the focus hides the first keyboard, whose last words then arrive when the second box
    // is already meant to have the focus.
    host.script("hideKeyboard", () => {
      setTimeout(() => {
        host.emit("KeyboardInput", { value: "一晚" });
        // Some hosts tell it twice.
        for (let times = 0; times < 2; times++) host.emit("KeyboardComplete", { value: "一晚" });
      }, ms);
    });
    first.focus();
    host.emit("KeyboardInput", { value: "一早" });
    second.focus();
    await advance(1000);
    // The late text reaches neither box: the first keeps what was typed while it had the focus,
    // and the second is still being edited despite two late endings.
    expect([first.text, second.text, second.editing]).toEqual(["一早", "二", true]);
    expect(host.asked("showKeyboard")).toMatchObject([{ defaultValue: "一" }, { defaultValue: "二" }]);
    host.emit("KeyboardInput", { value: "二好" });
    host.emit("KeyboardComplete", { value: "二好" });
    expect([second.text, second.editing]).toEqual(["二好", false]);
  },
);

test("a keyboard that went without a word comes back at a tap, and a hidden game has none", async () => {
  inHost();
  listenToKeyboard(runtime());
  const node = new Node();
  stage.root.append(node);
  const box = node.add(EditBox);
  const tap = () => node.emit("touch-end", {} as TouchEvent);
  tap();
  host.emit("KeyboardInput", { value: "狐" });
  // The box still counts as being edited, yet the tap must ask for the keyboard again, now with
  // the text typed so far.
  tap();
  expect([host.asked("showKeyboard"), box.editing]).toMatchObject([
    [{ defaultValue: "" }, { defaultValue: "狐" }],
    true,
  ]);
  gameEvents.emit("hide");
  expect([box.editing, box.text]).toEqual([false, "狐"]);
});

test("of more sounds than a host plays the oldest effect gives way, and only music goes on after a call", () => {
  const alive = new Set<object>();
  const plays = vi.fn();
  const createInnerAudioContext = sync([], () => {
    const audio = {
      src: "",
      // Notes the source at the moment of playing, so it has to be set before play is called.
      play: () => plays(audio.src),
      destroy: () => alive.delete(audio),
      onEnded() {},
      onError() {},
    };
    alive.add(audio);
    return audio;
  });
  const mini = inHost({ createInnerAudioContext });
  listenToInterruptions();
  const ended: string[] = [];
  const play = (source: string, loop = false) =>
    mini.playSound({ seconds: 1, source }, { loop, volume: 1, onEnd: () => ended.push(source) });
  play("music", true);
  for (let effect = 1; effect <= 11; effect++) play(`${effect}`);
  // Music and 11 effects make 12 sounds, and 10 may live. Effects 1 and 2 give way and are told as
  // ended, while the music is spared although it is the oldest.
  expect([alive.size, ended]).toEqual([10, ["1", "2"]]);
  plays.mockClear();
  host.emit("AudioInterruptionEnd");
  // Playing again is asked of the music alone. The nine effects that were left are destroyed, not
  // resumed.
  expect([plays.mock.calls, alive.size]).toEqual([[["music"]], 1]);
});

test("the picture follows a window that is measured too early, resized or unfolded", async () => {
  // The host hands out this same record each time, so changing it below changes what the next
  // measurement finds.
  const info = { screenWidth: 800, screenHeight: 400, pixelRatio: 2, platform: "android", system: "" };
  const canvas = { width: 0, height: 0 };
  const repaint = vi.fn();
  inHost({ getSystemInfoSync: sync([], () => info) });
  fitCanvas(canvas, windowOf(runtime()));
  stage.fit(windowOf(runtime()), { width: 750, height: 1334 }, true, false);
  followWindow(runtime(), canvas, repaint);
  const sizes = () => [canvas.width, canvas.height, stage.host.width, stage.host.height];
  expect(sizes()).toEqual([1600, 800, 800, 400]);
  // No event tells of this change. It has to be found by measuring again within 600 ms.
  Object.assign(info, { screenWidth: 400, screenHeight: 800 });
  await advance(600);
  expect(sizes()).toEqual([800, 1600, 400, 800]);
  // The window's size now goes before the screen's: 300 by 500 at a pixel ratio of 2 gives a
  // canvas of 600 by 1000.
  Object.assign(info, { windowWidth: 300, windowHeight: 500 });
  host.emit("WindowResize");
  expect(sizes()).toEqual([600, 1000, 300, 500]);
  Object.assign(info, { windowWidth: 700 });
  host.emit("Show");
  host.emit("Show");
  // Three new sizes since the start and three repaints, although Show was told twice.
  expect([sizes(), repaint.mock.calls.length]).toEqual([[1400, 1000, 700, 500], 3]);
});

test("where the host has only a clock that can be set, the game's never goes back, and ahead by a minute at most", async () => {
  inHost();
  vi.stubGlobal("performance", {});
  // The polyfills have run once already, at the top. Only a fresh copy of the module sees the
  // empty performance object and gives it a clock.
  vi.resetModules();
  await import("./polyfills");
  const { elapsedMs } = await import("../portable");
  const began = elapsedMs();
  vi.advanceTimersByTime(5000);
  expect(elapsedMs() - began).toBe(5000);
  vi.setSystemTime(Date.now() - 7_200_000);
  // The step back counts as 0, so the 5000 ms from before stand.
  expect(elapsedMs() - began).toBe(5000);
  vi.setSystemTime(Date.now() + 7_200_000);
  // Two hours ahead count as the longest step, 60,000 ms, on top of the 5000.
  expect(elapsedMs() - began).toBe(65_000);
});
