import type { Browser } from "playwright-core";
import { afterAll, afterEach, beforeAll, expect, inject } from "vitest";
import { GameServer } from "server/index";
import { launchBrowser } from "tools/dev/browser";
import { GamePage, type PageOptions } from "./gamePage";
import { makeTablesPatient } from "./patientTables";

/** The server behind all pages of this test file: seed its `world`, plan its `faults`, cut its `sockets`. */
export const game = new GameServer(inject("page"));

makeTablesPatient();

/** On a simulated graphics card, the browser's own drawing costs seconds at each start. */
const PLAIN_COMPOSING = [
  "--disable-gpu-compositing",
  "--disable-gpu-rasterization",
  "--disable-accelerated-2d-canvas",
];

let address = "";
let browser: Browser;
const open: GamePage[] = [];

beforeAll(async () => {
  [address, browser] = await Promise.all([game.listen(), launchBrowser(PLAIN_COMPOSING)]);
});

afterEach(async () => {
  game.faults.clear();
  const pages = open.splice(0);
  const errors = pages.flatMap((page) => page.errors);
  await Promise.all(pages.map(({ page }) => page.close()));
  expect(errors, "errors that the page logged").toEqual([]);
});

afterAll(async () => {
  await browser.close();
  game.close();
});

/**
 * Opens the game, with parts of its address where wanted: `openPage({ query: { uid: 10000002 } })`. It stays blank:
 * a test that reads pixels asks for `isBlank: false`.
 */
export async function openPage(
  options: PageOptions & { path?: string; query?: Record<string, string | number> } = {},
): Promise<GamePage> {
  const { path = "/", query = {}, ...rest } = options;
  const search = new URLSearchParams(Object.entries(query).map(([name, value]) => [name, String(value)]));
  const page = await GamePage.open(browser, `${address}${path}?${search}`, { isBlank: true, ...rest });
  open.push(page);
  return page;
}
