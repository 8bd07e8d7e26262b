/*
 * Builds the painter page with vite, serves it locally, opens it in a browser and compares single
 * pixels with expected colours. `looks` holds the samples; `differences` turns them into points on
 * the page, reads them from one screenshot and answers a line for each that is off. The comparison
 * runs before and after the WebGL context is lost, so the second pass depends on what the painter
 * can build up again. Folder, server and browser are shared by the hooks and the test, made in
 * that order and given up in reverse.
 */
import type { PreviewServer } from "vite";
import type { Browser } from "playwright-core";
import type { Client } from "engine/web/debug";
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, test } from "vitest";
import { build, preview } from "vite";
import { launchBrowser } from "tools/dev/browser";
import { GamePage } from "./gamePage";

/**
 * Only tells the type checker about a global of the page; it can be called inside `evaluate` and
 * nowhere else here.
 */
declare const splitOnce: () => Promise<number>;

let folder: string;
let server: PreviewServer;
let browser: Browser;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), "painter-"));
  // The built page keeps its path below the output folder, which is why the test opens
  // `e2e/painter/index.html`.
  const options = { outDir: folder, emptyOutDir: true, rolldownOptions: { input: "e2e/painter/index.html" } };
  await build({ logLevel: "warn", build: options });
  // Port 0 lets the system pick a free port, so the address has to be read from `resolvedUrls`
  // afterwards.
  server = await preview({ build: { outDir: folder }, preview: { port: 0, host: "127.0.0.1" } });
  browser = await launchBrowser();
});

afterAll(async () => {
  // Both are still undefined if the setup failed before it reached them.
  await browser?.close();
  await server?.close();
  await rm(folder, { recursive: true });
});

const [RED, GREEN, BLUE, YELLOW] = ["e5484d", "30a46c", "3e63dd", "f5d90a"];
/**
 * What a sample shows where nothing is painted, as beside a rounded corner or in a part that is
 * cut away.
 */
const PAGE = "ffe9c4";

/** The test picture is red and green above, blue and yellow below. Shares count from the node's upper left. */
const looks: [node: string, across: number, down: number, color: string, leeway?: number][] = [
  ["simple", 0.2, 0.3, RED!],
  ["simple", 0.8, 0.8, YELLOW!],
  ["simple", 0.01, 0.01, PAGE],
  ["screenshot", 0.2, 0.3, RED!],
  ["screenshot", 0.8, 0.8, YELLOW!],
  ["sliced", 0.08, 0.25, RED!],
  ["wide", 0.1, 0.7, BLUE!],
  ["wide", 0.7, 0.7, PAGE],
  ["high", 0.2, 0.3, RED!],
  ["high", 0.2, 0.7, PAGE],
  ["round", 0.3, 0.3, PAGE],
  ["round", 0.8, 0.3, GREEN!],
  ["flip150", 0.3, 0.3, RED!],
  ["grey", 0.2, 0.3, "797979"],
  ["greyBranch", 0.1, 0.9, "4c4c4c"],
  ["faded", 0.2, 0.3, "f29989"],
  ["mirrored", 0.2, 0.3, GREEN!],
  ["turned", 0.2, 0.4, RED!],
  ["order/above", 0.2, 0.3, "73244d"],
  ["ellipse", 0.02, 0.05, PAGE],
  ["ellipse", 0.25, 0.3, RED!],
  ["unfilled", 0.5, 0.5, PAGE],
  ["hole", 0.5, 0.4, PAGE],
  ["hole", -0.3, 0.1, RED!],
  ["stencil", 0.7, 0.6, "ff9f43"],
  ["stencil", 0.8, 0.6, PAGE],
  ["nested", 0.95, 0.1, GREEN!],
  ["nested", 0.35, 0.02, PAGE],
  ["fading", 0.2, 0.15, "f7b9a0"],
  ["fading", 0.8, 0.4, "59b27e", 10],
  ["fading", 0.8, 0.8, YELLOW!],
  ["drawing", 0.6, 0.4, "ff9f43"],
  ["pieces", 0.1, 0.4, GREEN!],
  ["split", 0.6, 0.8, "8896d3"],
  ["taperRight", 0.2, 0.18, RED!],
  ["taperRight", 0.8, 0.18, PAGE],
  ["taperLeft", 0.2, 0.18, PAGE],
  ["filledText", 0.3, 0.3, RED!],
  ["filledText", 0.7, 0.75, YELLOW!],
  // The band is at its brightest along a line that is thinner than a pixel.
  ["litText", 0.5, 0.5, "ff00ff", 48],
  ["litText", 0.88, 0.5, "0000ff"],
  ["litText", 0.12, 0.5, "0000ff"],
  ["cropped", 0.4, 0.25, GREEN!],
];

test("everything looks right, also after the graphics card forgot all of it", async () => {
  const game = await GamePage.open(browser, `${server.resolvedUrls!.local[0]}e2e/painter/index.html`);
  await game.ready();
  expect(await differences(game)).toEqual([]);
  await game.page.evaluate(async () => {
    const canvas = document.querySelector("canvas")!;
    // Asking a canvas for the same kind of context again answers the existing one, so this is the
    // context the painter uses.
    const card = canvas.getContext("webgl2")!.getExtension("WEBGL_lose_context")!;
    const hears = (event: string) => new Promise((resolve) => canvas.addEventListener(event, resolve));
    // Listening has to begin before the loss is asked for, or the event could pass unheard.
    const lost = hears("webglcontextlost");
    card.loseContext();
    await lost;
    // The card can be had again when everybody has heard of its loss.
    await new Promise((resolve) => setTimeout(resolve));
    const restored = hears("webglcontextrestored");
    card.restoreContext();
    await restored;
    const { stage } = (globalThis as unknown as { client: Client }).client;
    // A restored context comes back empty, so the scene needs frames to upload and paint its
    // pictures again.
    for (let frames = 0; frames < 3; frames++) await stage.nextFrameEnd();
  });
  expect(await differences(game)).toEqual([]);
  // Whatever listens to a texture that stays is kept in memory by it.
  const watchers = () => game.page.evaluate(() => splitOnce());
  // The first call ends before the second begins. A listener left behind by each round would show
  // up as, say, 3 against 4.
  expect(await watchers()).toBe(await watchers());
  // The one picture that is missing on purpose is told once.
  expect(game.errors).toEqual([expect.stringMatching(/Home.Texture\/nothing/)]);
  await game.page.close();
});

async function differences(game: GamePage): Promise<string[]> {
  const points = await Promise.all(
    looks.map(async ([node, across, down]) => {
      const place = (await game.place(`Canvas/${node}`))!;
      // A node at x 40 with a width of 50 puts a share of 0.2 at 50. Shares below 0 reach outside
      // the node, as for "hole".
      return [place.x + across * place.width, place.y + down * place.height] as const;
    }),
  );
  const colors = await game.colorsAt(await game.screenshot(), points);
  return looks.flatMap(([node, across, down, wanted, leeway = 4], index) => {
    const color = colors[index]!;
    // Red, green and blue are compared one by one: f29989 against f59989 is off by -3 in red
    // alone, which the usual leeway of 4 lets pass.
    const off = [0, 2, 4].map(
      (at) => parseInt(color.slice(at, at + 2), 16) - parseInt(wanted.slice(at, at + 2), 16),
    );
    return off.some((part) => Math.abs(part) > leeway)
      ? `${node} ${across} ${down}: ${color}, not ${wanted}`
      : [];
  });
}
