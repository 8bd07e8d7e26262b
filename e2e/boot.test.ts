/*
 * Starts the game in a browser page and checks that it comes to its home scene, also after a
 * reload, after a failed download and below a path. The tests steer what the page receives by
 * spying on `game.handle`: a replacement answers a request itself or passes it on to the real one.
 * Where a download is made to fail, the real handler is put back before the page tries again, and
 * the expected error is named at the end.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { GamePage } from "./gamePage";
import { game, openPage } from "./harness";

const UID = 10_000_001;
const POPUP = "popups/CustomPopup";

afterEach(() => {
  // `game` is one object for all tests here, so a replacement left on it would answer the next
  // test's requests as well.
  vi.restoreAllMocks();
});

/** The home scene stands, and nothing covers it any more. */
async function atHome(page: GamePage): Promise<void> {
  // The layer has to come first: before it stands, a missing transition would prove nothing.
  await page.appears("Canvas/BaseLayer");
  await page.disappears("Transition");
}

test("a start leads to the home scene, and a second one downloads nothing again", async () => {
  // Without an implementation of its own the spy calls through, so it only records the requests.
  const handle = vi.spyOn(game, "handle");
  const downloads = () =>
    handle.mock.calls.map(([{ url }]) => url!).filter((url) => url.startsWith("/assets/"));
  const page = await openPage();
  await atHome(page);
  expect(game.sockets.online(UID)).toBe(true);
  const first = downloads();
  // Guards the last check, which an empty list would pass whatever the reload fetched.
  expect(first.length).toBeGreaterThan(10);
  await page.until(async () => game.world.reports.received.length > 0, "the first report");
  // Some frames, in which those files arrive.
  await atHome(page);
  // Forgets the calls so far but goes on recording, so `downloads` then lists the second start
  // alone.
  handle.mockClear();
  await page.page.reload();
  await atHome(page);
  // What the home page loads ahead may come for the first time.
  expect(downloads().filter((url) => first.includes(url))).toEqual([]);
});

test("when a part of the game does not load, the repair starts it anew", async () => {
  // Taken before the spy is set. Calling `game.handle` inside the replacement would end up in the
  // replacement again.
  const { handle } = game;
  const broken = vi.spyOn(game, "handle").mockImplementation(async (request, response) => {
    if (!request.url?.startsWith("/assets/LoadScene-")) return handle.call(game, request, response);
    response.writeHead(503).end();
    return true;
  });
  const page = await openPage();
  await page.appears(POPUP);
  broken.mockRestore();
  // The wait for the load begins together with the tap; begun after it, a quick reload could be
  // missed.
  await Promise.all([page.page.waitForEvent("load"), page.tap(`${POPUP}/question/panel/confirm`)]);
  await atHome(page);
  page.expectErrors("503");
});

test.each(["the first picture", "a script of the first scene"])(
  "without %s the page offers another try",
  async (lost) => {
    const { handle } = game;
    const start = lost === "the first picture" ? "/assets/FirstScene-" : "/assets/engine-";
    const broken = vi.spyOn(game, "handle").mockImplementation(async (request, response) => {
      if (!request.url?.startsWith(start)) return handle.call(game, request, response);
      response.writeHead(503).end();
      return true;
    });
    const page = await openPage();
    const retry = page.page.getByRole("button", { name: "重试" });
    await retry.waitFor();
    broken.mockRestore();
    await retry.click();
    await atHome(page);
    page.expectErrors("503");
  },
);

test("the page also works below a path", async () => {
  const { handle } = game;
  vi.spyOn(game, "handle").mockImplementation(async (request, response) => {
    if (request.url!.startsWith("/assets/")) return false;
    // A request for `/games/fox/assets/a.js` goes on as `/assets/a.js`. One that asks for
    // `/assets/a.js` directly has left the path, and is turned down above.
    request.url = request.url!.replace("/games/fox", "");
    return handle.call(game, request, response);
  });
  await atHome(await openPage({ path: "/games/fox/" }));
});

test("a browser without WebGL 2 says so", async () => {
  const page = await openPage();
  // An init script takes effect in documents opened from now on, hence the reload.
  await page.page.addInitScript(() => (HTMLCanvasElement.prototype.getContext = () => null));
  await page.page.reload();
  await page.page.getByText("它不支持 WebGL 2").waitFor();
  page.expectErrors("The browser has no WebGL 2");
});
