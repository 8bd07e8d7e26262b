/*
 * Runs the Android package in a browser page as in an app's web view, and checks how it updates
 * itself. The simulated shell holds the installed files and answers the page's calls, both through
 * a small site, while the rig's server offers releases and runs the game. A test usually publishes
 * a version, launches the app and then checks which version signs in and how often the shell
 * restarted. The compiled files are shared, but each test gets a new shell and player.
 */
import { once } from "node:events";
import { writeFile } from "node:fs/promises";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import { text } from "node:stream/consumers";
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { stageClassic } from "server/features/classic/testing";
import { typeOf } from "server/files";
import { SimulatedShell } from "testing/hosts/SimulatedShell";
import { androidPackage } from "tools/packages/android";
import { compile, type Compiled } from "tools/packages/compile";
import { writeFolder } from "tools/packages/index";
import { GamePage } from "./gamePage";
import { atHome, hostRig, tracesOfPreview } from "./hosts/rig";
import { scriptOf } from "./hosts/scriptOf";

const rig = hostRig();
let shell: SimulatedShell;
/** Each test has a player of its own, who is not in the game of another. */
let uid = 10_000_000;
let compiled: Compiled;
let site: Server;
let game: GamePage | undefined;

/** The web view's own site, and the line by which the page's `NativeShell` reaches the simulated one. */
beforeAll(async () => {
  compiled = await compile("android");
  // The variable `shell` is read at each request, so one site serves the shell of whichever test
  // is running.
  site = createServer(async (request, response) => {
    const path = request.url!.split("?")[0]!;
    if (request.method === "POST") {
      // The path is the method's name and the body its list of arguments, as `callShell` in the
      // web view's script sends them.
      const answer: unknown = Reflect.get(shell, path.slice(1)).apply(shell, JSON.parse(await text(request)));
      // A method without a result answers null, because the page parses the reply as JSON and an
      // empty one would throw.
      return void response.end(JSON.stringify(answer ?? null));
    }
    const content = shell.serve(path);
    response
      .writeHead(content ? 200 : 404, {
        "Content-Type": typeOf(path === "/" ? "index.html" : path),
        "Cache-Control": shell.habits.isCached ? "max-age=3600" : "no-store",
      })
      .end(content);
  });
  // Port 0 lets the system choose a free one, which `launch` reads from the site's address.
  await once(site.listen(0, "127.0.0.1"), "listening");
});

// A browser may keep connections open, and `close` alone would wait for them.
afterAll(() => void site.close().closeAllConnections());

beforeEach(() => {
  shell = new SimulatedShell(++uid);
  // As text, 2.3.10 sorts before 2.3.9, so an update to it would be missed by comparing versions
  // as text.
  shell.installed = androidPackage(compiled, { origin: rig.origin, clientVersion: "2.3.9" });
});

afterEach(() => game?.page.close());

/** Starts the app, also once more. */
async function launch(): Promise<GamePage> {
  // A second launch closes the page but keeps the shell, so installed updates and the count of
  // restarts carry over.
  await game?.page.close();
  // The page starts blank, so that the scripts and the shell's callbacks are in place before the
  // app loads.
  game = await GamePage.open(rig.browser, "about:blank", { isBlank: true });
  const { page, errors } = game;
  const open = () => page.goto(`http://localhost:${(site.address() as AddressInfo).port}/`);
  const note = ({ message }: Error) => errors.push(message);
  // An init script runs at every navigation, so it is there again after a restart, ahead of the
  // page's own scripts.
  await page.addInitScript(await scriptOf("webView"));
  // The habit is read here, so a test has to set it before it launches.
  if (!shell.habits.hasStorage)
    await page.addInitScript(() => Object.defineProperty(window, "localStorage", { value: null }));
  // The shell calls a global function of the page by name: `f` with the texts a and b becomes
  // `f(...["a","b"])`. Nobody waits for it, so a failure is noted among the page's errors.
  shell.deliver = (name, ...texts) => void page.evaluate(`${name}(...${JSON.stringify(texts)})`).catch(note);
  // A restart loads the same address again in the same page.
  shell.onRestart = () => void open().catch(note);
  await open();
  return game;
}

const updates = () => join(rig.server.releases!, "android");

/**
 * No hook empties the folder between tests, so an earlier release may still be offered. A test
 * that depends on the version therefore publishes before it launches.
 */
function publish(
  clientVersion: string,
  changes: Record<string, string> = {},
  { origin }: { origin: string } = rig,
): Promise<void> {
  // A copy, since the compiled files serve the other tests too.
  const files = new Map(compiled);
  for (const [path, content] of Object.entries(changes)) files.set(path, { content });
  return writeFolder(updates(), androidPackage(files, { origin, clientVersion }));
}

/** The version that signs in at the server after a start. */
async function playedVersion(): Promise<string> {
  const { page } = await launch();
  const forms: string[] = [];
  page.on("request", (request) => forms.push(request.postData() ?? ""));
  // The page may begin anew meanwhile.
  await game!.until(() => game!.place("Canvas/BaseLayer/TabRoot").catch(() => null), "the home page");
  // The last form counts, since a version that was undone may have signed in before: 2.3.10
  // followed by 2.3.9 gives 2.3.9.
  return /app_version=([\d.]+)/.exec(forms.findLast((form) => form.includes("app_version="))!)![1]!;
}

test("a package whose first picture does not load offers another try", async () => {
  const path = [...shell.installed.keys()].find((name) => name.startsWith("assets/FirstScene-art"))!;
  const picture = shell.installed.get(path)!;
  // The site now answers 404 for this picture. It is put back before the tap on the button, so
  // that the second try can succeed.
  shell.installed.delete(path);
  const { page } = await launch();
  const retry = page.getByRole("button", { name: "重试" });
  await retry.waitFor();
  shell.installed.set(path, picture);
  await retry.click();
  await atHome(game!);
});

test("an old package refuses a damaged update, fetches only what has changed, and plays on as the new version", async () => {
  const { server } = rig;
  await publish("2.3.10", { "assets/news.txt": "春节快乐" });
  // Overwritten after publishing, so the file no longer fits the sum that was made from the right
  // text.
  await writeFile(join(updates(), "assets/news.txt"), "damaged");
  const handle = vi.spyOn(server, "handle");
  // Keeps only requests for files of the release: a URL with `android/assets/news.txt?md5` gives
  // `assets/news.txt`, and others give nothing.
  const fetched = () => handle.mock.calls.flatMap(([{ url }]) => /android\/(.*)\?md5/.exec(url!)?.[1] ?? []);

  const game = await launch();
  const forms: string[] = [];
  game.page.on("request", (request) => forms.push(request.postData() ?? ""));
  await game.until(async () => shell.restarts === 2, "two restarts");
  await game.page.waitForLoadState();
  await vi.waitFor(() => game.appears("popups/CustomPopup"), { timeout: 180_000 });
  // Nothing of the damaged release may have come into use.
  expect(shell.searchPaths).toEqual([]);

  await writeFile(join(updates(), "assets/news.txt"), "春节快乐");
  // The wait for the load begins before the tap, or a quick restart could be missed.
  await Promise.all([game.page.waitForEvent("load"), game.tap("popups/CustomPopup/question/panel/confirm")]);
  await atHome(game);
  expect(shell.restarts).toBe(3);
  // The last of the four fetches of the news gets the repaired text. `settings.js` arrived intact
  // the first time, so it must not be fetched again.
  expect(fetched().toSorted()).toEqual([...Array<string>(4).fill("assets/news.txt"), "settings.js"]);
  expect(String(Buffer.from(shell.serve("/assets/news.txt")!))).toBe("春节快乐");

  stageClassic(server.world, [uid], { first: 0, puppets: true });
  await game.appears("Canvas/HandCardArea/CardPrefab");
  // The set keeps one entry for each distinct version, so a recorded form that named 2.3.9 would
  // show up as a second.
  expect(new Set(forms.join().match(/app_platform=\w+&app_version=[\d.]+/g))).toEqual(
    new Set(["app_platform=android&app_version=2.3.10"]),
  );
  expect([shell.faults, game.errors, tracesOfPreview(compiled)]).toEqual([[], [], []]);
});

test("a release with a script that fails is undone at once and not fetched again, and the next one is taken", async () => {
  // Index 0 publishes 2.3.10 with a broken `first`, and index 1 publishes 2.3.11 with a broken
  // `Home`. The shell stays the same, so the restarts add up to 1 and then 2.
  for (const [index, name] of ["first", "Home"].entries()) {
    await publish(`2.3.1${index}`, { [`assets/${name}.js`]: "throw new Error('faulty')" });
    expect([await playedVersion(), shell.restarts, shell.searchPaths]).toEqual(["2.3.9", index + 1, []]);
  }
  // Nothing new was published, so the count has to stay at 2: the release that failed is not tried
  // again.
  expect([await playedVersion(), shell.restarts]).toEqual(["2.3.9", 2]);
  await publish("2.3.20");
  expect([await playedVersion(), shell.restarts]).toEqual(["2.3.20", 3]);
});

test("a right update follows one with a wrong address, although that one reaches no server", async () => {
  // Only the origin inside the release is wrong; its files still lie on the rig's server, so the
  // app can take it.
  await publish("2.3.10", {}, { origin: "http://localhost:1" });
  const game = await launch();
  // The restart shows that the wrong version is in use before the right one is published.
  await game.until(async () => shell.restarts === 1, "the wrong version");
  await publish("2.3.11");
  expect([await playedVersion(), shell.restarts]).toEqual(["2.3.11", 2]);
});

test("a web view that keeps what it was served and stores nothing restarts once for each update", async () => {
  // Cached answers stay valid for an hour, so an old file could come back after an update. The
  // counts of 1 and 2 rule out further restarts caused by that.
  Object.assign(shell.habits, { isCached: true, hasStorage: false });
  await publish("2.3.10");
  expect([await playedVersion(), shell.restarts]).toEqual(["2.3.10", 1]);
  await publish("2.3.11");
  expect([await playedVersion(), shell.restarts]).toEqual(["2.3.11", 2]);
});
