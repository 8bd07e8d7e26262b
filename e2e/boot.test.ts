import { writeSync } from "node:fs";
import { afterEach, expect, test, vi } from "vitest";
import type { GamePage } from "./gamePage";
import { game, openPage } from "./harness";

const UID = 10_000_001;
const POPUP = "popups/CustomPopup";

afterEach(() => {
  vi.restoreAllMocks();
});

/** The home scene stands, and nothing covers it any more. */
async function atHome(page: GamePage): Promise<void> {
  await page.appears("Canvas/BaseLayer");
  await page.disappears("Transition");
}

interface Report {
  duration: number;
  steps: Record<string, { duration: number }>;
}

/** How long each step of the start that is under way takes, as the client itself reports it. */
async function timeline({ page }: GamePage): Promise<Report> {
  const line = await page.waitForEvent("console", (one) => one.text().startsWith("<登录流程上报>"));
  return (await line.args()[2]!.jsonValue()) as Report;
}

/** Milliseconds from the page's first byte to a home page that answers to the finger. */
function timeToHome({ page }: GamePage): Promise<number> {
  return page.evaluate(async () => {
    const game = globalThis as { client?: { place(path: string): object | null } };
    const usable = () =>
      game.client?.place("Canvas/BaseLayer/TabRoot") && !game.client.place("Transition/shield");
    while (!usable()) await new Promise((resolve) => setTimeout(resolve, 10));
    return Math.round(performance.now());
  });
}

test("a start leads to the home scene, and a second one downloads nothing again", async () => {
  const handle = vi.spyOn(game, "handle");
  const downloads = () => handle.mock.calls.filter(([{ url }]) => url?.startsWith("/assets/")).length;
  const page = await openPage({ patience: 30_000 });
  const [first, cold] = await Promise.all([timeline(page), timeToHome(page)]);
  await atHome(page);
  expect(game.sockets.online(UID)).toBe(true);
  expect(downloads()).toBeGreaterThan(10);
  await page.until(async () => game.world.reports.received.length > 0, "the first report");
  handle.mockClear();
  const [second, warm] = await Promise.all([timeline(page), page.page.reload().then(() => timeToHome(page))]);
  await atHome(page);
  expect(downloads()).toBe(0);
  for (const [how, all, { steps }] of [
    ["cold", cold, first],
    ["warm", warm, second],
  ] as const) {
    const parts = Object.entries(steps).map(([name, step]) => `${name} ${step.duration}`);
    // Figures are for people: they come out although the test passes.
    writeSync(1, `  page load to home, ${how}: ${all} ms (${parts.join(", ")})\n`);
  }
});

test("when a part of the game does not load, the repair starts it anew", async () => {
  const { handle } = game;
  const broken = vi.spyOn(game, "handle").mockImplementation(async (request, response) => {
    if (!request.url?.startsWith("/assets/LoadScene-")) return handle.call(game, request, response);
    response.writeHead(503).end();
    return true;
  });
  const page = await openPage({ patience: 40_000 });
  await page.appears(POPUP);
  broken.mockRestore();
  await Promise.all([page.page.waitForEvent("load"), page.tap(`${POPUP}/question/panel/confirm`)]);
  await atHome(page);
  page.expectErrors("503");
});

test("the page also works below a path", async () => {
  const { handle } = game;
  vi.spyOn(game, "handle").mockImplementation(async (request, response) => {
    if (request.url!.startsWith("/assets/")) return false;
    request.url = request.url!.replace("/games/fox", "");
    return handle.call(game, request, response);
  });
  await atHome(await openPage({ path: "/games/fox/", patience: 30_000 }));
});
