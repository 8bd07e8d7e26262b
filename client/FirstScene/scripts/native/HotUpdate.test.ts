/*
 * Drives the updater against a simulated native shell and a stubbed `fetch` that plays the update
 * server, and judges the result by the files the shell then serves. `version` builds and records
 * packages, `play` repeats the start until one ends without a restart, and `playing` finds the
 * recorded version that matches. Each test begins with 1.0 installed and 1.1 on offer, then
 * changes the offer, the disk or the player's answer. Shell, offer and questions are renewed
 * before each test, while the recorded versions stay.
 */
import { setImmediate as breath } from "node:timers/promises";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import "engine/testing";
import { gameEvents } from "engine";
import { SimulatedShell } from "testing/hosts/SimulatedShell";
import { androidPackage } from "tools/packages/android";
import { readDeployment } from "tools/packages/deployment";
import { LOCAL } from "tools/packages/index";
import type { Files } from "tools/packages/mini";
import { Settings } from "../Settings";
import { ECustomPopupEvent } from "../UI/events";
import { HotUpdate } from "./HotUpdate";
import { MANIFEST, parseManifest, versionCompare } from "./manifest";
import { chooseVersion } from "./startPage";

// The real package starts in e2e/nativeApp.test.ts.

const ORIGIN = "http://localhost:5173";
const SITE = Settings.native.updateUrl;
const versions = new Map<string, Files>();

/** Of five files, of which each version changes some. */
function version(clientVersion: string, changes: Record<string, string> = {}): Files {
  const names = {
    "index.html": "start",
    "game.html": "page",
    "assets/a.js": "a",
    "assets/b.js": "b",
    ...changes,
  };
  const compiled = new Map(Object.entries(names).map(([path, content]) => [path, { content }]));
  const files = androidPackage(compiled, { origin: ORIGIN, clientVersion });
  // A later package of the same number replaces the entry, so `playing` compares with the content
  // built last under that number.
  versions.set(clientVersion, files);
  return files;
}

let shell: SimulatedShell;
/** What the update server has. */
let offered: Files;
let questions: string[];
/** What the player answers; a task may come first. */
let answer: () => object;

beforeEach(() => {
  // Only the two timeout functions are faked. `setImmediate` stays real, so `play` can let other
  // work proceed between its steps.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  vi.spyOn(console, "warn").mockReturnValue();
  shell = new SimulatedShell(1);
  vi.stubGlobal("NativeShell", shell);
  vi.stubGlobal("fetch", async (url: string) => {
    const path = url.replace(SITE, "").replace(/\?.*/, "");
    const content = url.startsWith(SITE) ? offered.get(path) : shell.serve(`/${path}`);
    // The status is 200, but the body neither delivers anything nor closes, so a reader waits
    // until something else gives up.
    if (content === STALLS) return new Response(new ReadableStream());
    return new Response(content as BodyInit, { status: content === undefined ? 404 : 200 });
  });
  shell.installed = version("1.0");
  offered = version("1.1", { "assets/a.js": "a1" });
  questions = [];
  // Unless a test says otherwise, the player declines, and a failed update is not tried again in
  // that start.
  answer = () => ({ cancel: true });
  gameEvents.on(ECustomPopupEvent.SHOW, ask);
});

afterEach(() => {
  gameEvents.off(ECustomPopupEvent.SHOW, ask);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // Stands last, so that a failed expectation leaves no stubbed global or fake timer to the next
  // test.
  expect(shell.faults).toEqual([]);
});

const STALLS = "stalls";

function ask({ desc, success }: { desc: string; success?: (answer: object) => void }): void {
  questions.push(desc.split("\n")[0]!);
  success?.(answer());
}

/** Starts the app, as often as it restarts itself, and answers the version that then plays. */
async function play(): Promise<string> {
  for (let starts = 0; starts < 20; starts++) {
    const start = { isOver: false, restarts: false };
    shell.onRestart = () => void Object.assign(start, { isOver: true, restarts: true });
    // Not awaited, since a restart ends this round whether or not the run returns. `start` is a
    // new object in each round, so a run left over from an earlier one cannot end a later one.
    void run().then(() => (start.isOver = true));
    while (!start.isOver) {
      // Moves the faked timeouts on by 100 ms, then yields a real turn to work that does not
      // depend on them.
      await vi.advanceTimersByTimeAsync(100);
      await breath();
    }
    if (!start.restarts) return playing();
  }
  return "restarts without end";
}

async function run(): Promise<void> {
  await chooseVersion();
  const update = new HotUpdate();
  if (await update.checkUpdate()) await update.hotUpdate();
  // Comes last, so a start that hangs before it stays unconfirmed.
  update.confirmVersion();
}

/** The version of which every single file is served. */
function playing(): string {
  const isServed = ([path, content]: [string, unknown]) =>
    path === MANIFEST || String(Buffer.from(shell.serve(`/${path}`) ?? "")) === String(content);
  // One differing file rules a version out. With 1.1 as a1 and b, and 1.2 as a1 and b2, serving a
  // beside b2 matches neither and is a mixture.
  return [...versions].findLast(([, files]) => [...files].every(isServed))?.[0] ?? "a mixture";
}

/** The folder of the version that runs. */
const running = () => shell.searchPaths[0]!;
/**
 * Needs a downloaded version in use: without a search path there is no folder to write to.
 */
const damage = (path: string) => shell.disk.write(running() + path, Buffer.from("damaged"));

test.each([
  ["1.2.9", "1.2.10", -1],
  ["1.10", "1.9", 1],
  ["1.2", "1.2.0", -1],
  ["1.2.0", "1.2", 0],
])("%s against %s is %i", (a, b, order) => expect(versionCompare(a, b)).toBe(order));

test.each([
  ["no manifest", "<html>"],
  ["half a manifest", '{"version":"2.1","assets":{"index.ht'],
  ["a path that leads upwards", '{"version":"2.1","assets":{"assets/../../prefs.xml":{"md5":""}}}'],
  ["a path from the root", '{"version":"2.1","assets":{"/etc/hosts":{"md5":""}}}'],
  ["a version that is a path", '{"version":"3/../..","assets":{}}'],
  ["a version that is a number", '{"version":3,"assets":{}}'],
  ["a file that is null", '{"version":"3","assets":{"a.js":null}}'],
])("a server that offers %s changes nothing", async (_, manifest) => {
  expect(() => parseManifest(manifest)).toThrow();
  // Nothing but the manifest is on offer, so a request for any other file gets a 404.
  offered = new Map([[MANIFEST, manifest]]);
  expect([await play(), shell.restarts]).toEqual(["1.0", 0]);
});

test("a second check is refused while the first one runs", async () => {
  const update = new HotUpdate();
  // Both calls are made before either can finish. The first finds 1.1 above 1.0 and answers true.
  const checks = Promise.all([update.checkUpdate(), update.checkUpdate()]);
  expect(await checks).toEqual([true, false]);
});

test("two updates in a row leave one folder, and a store's package ends them", async () => {
  expect([await play(), shell.restarts]).toEqual(["1.1", 1]);
  offered = version("1.2", { "assets/a.js": "a1", "assets/b.js": "b2" });
  // The shell is the same one, so its restarts add up: one for 1.1 and one for 1.2.
  expect([await play(), shell.restarts]).toEqual(["1.2", 2]);
  await play();
  expect(shell.disk.list(running().replace(/\/[^/]+\/$/, ""))).toHaveLength(2);

  // Its b.js is another one than the downloads count on.
  shell.installed = version("1.1.5", { "assets/a.js": "a1", "assets/b.js": "b1.1.5" });
  // The offer lies below the new package, so no update follows. 1.1.5 plays although the
  // downloaded 1.2 is higher, and the empty search paths show that the downloads are out of use.
  offered = versions.get("1.0")!;
  expect([await play(), shell.searchPaths]).toEqual(["1.1.5", []]);
});

/** What befalls an update, and the version that plays then and after one more start. */
const mishaps: Record<
  string,
  { befall: () => void; mend?: () => void; plays: [string, string]; told?: string }
> = {
  "a file that stalls": {
    befall: () => offered.set("assets/a.js", STALLS),
    mend: () => offered.set("assets/a.js", "a1"),
    plays: ["1.0", "1.1"],
    told: "网络连接失败",
  },
  "an update that was built without its settings": {
    // This package carries the version number of the local deployment. It is passed over without a
    // question, and 1.0 plays on.
    befall: () => (offered = version(readDeployment(LOCAL, "android").clientVersion!)),
    mend: () => (offered = versions.get("1.1")!),
    plays: ["1.0", "1.1"],
  },
  "a manifest that stalls": {
    befall: () => offered.set(MANIFEST, STALLS),
    plays: ["1.0", "1.0"],
  },
  "a newer update while the player is asked": {
    befall() {
      offered.set("assets/a.js", "damaged");
      // The offer changes before the answer is given, so the second try must read the manifest
      // anew: with the old one it could not arrive at 1.2.
      answer = () => {
        offered = version("1.2", { "assets/a.js": "a2" });
        return { confirm: true };
      };
    },
    plays: ["1.2", "1.2"],
    told: "网络连接失败",
  },
  "an update that is withdrawn while the player is asked": {
    befall() {
      offered.set("assets/a.js", "damaged");
      answer = () => {
        // The second try finds 1.0 on offer, which is no update, so the game goes on without
        // asking again.
        offered = versions.get("1.0")!;
        return { confirm: true };
      };
    },
    plays: ["1.0", "1.0"],
    told: "网络连接失败",
  },
  "a full disk": {
    befall: () => (shell.habits.room = 1),
    mend: () => (shell.habits.room = Infinity),
    plays: ["1.0", "1.1"],
    told: "存储空间不足，无法安装新版本",
  },
  "files that are cut short": {
    befall: () => (shell.habits.cutFiles = /a\.js/),
    // Matches only an empty name, so no file is cut any more.
    mend: () => (shell.habits.cutFiles = /^$/),
    plays: ["1.0", "1.1"],
    told: "存储空间不足，无法安装新版本",
  },
  "search paths that the shell forgets": {
    // The installed version never comes into use. The game must settle on 1.0 instead of
    // installing and restarting until `play` runs out of rounds.
    befall: () => vi.spyOn(shell, "setSearchPaths").mockReturnValue(undefined),
    plays: ["1.0", "1.0"],
  },
};

test.each(Object.entries(mishaps))("the game plays on after %s", async (_, { befall, mend, plays, told }) => {
  befall();
  const first = await play();
  // A copy, because the second `play` may add questions to the same array.
  const said = [...questions];
  mend?.();
  expect([first, await play(), said]).toEqual([...plays, told ? [told] : []]);
});

test.each<[string, () => void]>([
  ["a damaged script", () => damage("assets/a.js")],
  ["a damaged manifest", () => damage(MANIFEST)],
  ["a file of no update", () => damage("assets/b.js")],
  ["a missing manifest", () => shell.disk.remove(running() + MANIFEST)],
  ["a missing script", () => shell.disk.remove(running() + "assets/a.js")],
  ["a missing folder", () => shell.disk.remove(running().slice(0, -1))],
])("%s among the downloads is fetched again, and offline the app's own files play", async (_, befall) => {
  // Installs 1.1 first, so that there are downloads to harm.
  await play();
  befall();
  const online = offered;
  // An empty offer answers 404 to each request to the update server, the manifest included.
  offered = new Map();
  expect(await play()).toBe("1.0");
  offered = online;
  expect(await play()).toBe("1.1");
});

test("a version that hangs is given up at its fourth start, and what another try left never gets in", async () => {
  const update = new HotUpdate();
  await update.checkUpdate();
  void update.hotUpdate();
  await vi.waitUntil(() => shell.restarts, { timeout: 60_000 });
  // Three starts that choose a version but do not confirm it, as if the game hung each time. The
  // download is still in the search paths after them.
  for (let starts = 0; starts < 3; starts++) await chooseVersion();
  expect(shell.searchPaths).toHaveLength(1);
  // The fourth start falls back to 1.0. The count stays at 1, so 1.1 is not installed again
  // although the server still offers it.
  expect([await play(), shell.restarts]).toEqual(["1.0", 1]);

  // The same number with other content: a.js is plain a again and b.js is b1. A leftover a1 from
  // the first try would make the result a mixture.
  offered = version("1.1", { "assets/b.js": "b1" });
  expect(await play()).toBe("1.1");
});
