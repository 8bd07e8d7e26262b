import { once } from "node:events";
import { writeFile } from "node:fs/promises";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import { text } from "node:stream/consumers";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { stageClassic } from "server/features/classic/testing";
import { typeOf } from "server/files";
import { SimulatedShell } from "testing/hosts/SimulatedShell";
import { androidPackage } from "tools/packages/android";
import { compile, type Compiled } from "tools/packages/compile";
import { writeFolder } from "tools/packages/index";
import { GamePage } from "./gamePage";
import { atHome, hostRig, scriptOf, tracesOfPreview } from "./hosts/rig";

const UID = 10_000_001;

const rig = hostRig();
const shell = new SimulatedShell(UID);
let compiled: Compiled;
let site: Server;

/** The web view's own site, and the line by which the page's `NativeShell` reaches the simulated one. */
beforeAll(async () => {
  compiled = await compile("android");
  site = createServer(async (request, response) => {
    const path = request.url!.split("?")[0]!;
    if (request.method === "POST") {
      const answer: unknown = Reflect.get(shell, path.slice(1)).apply(shell, JSON.parse(await text(request)));
      return void response.end(JSON.stringify(answer ?? null));
    }
    const content = shell.serve(path);
    response
      .writeHead(content ? 200 : 404, { "Content-Type": typeOf(path === "/" ? "index.html" : path) })
      .end(content);
  });
  await once(site.listen(0, "127.0.0.1"), "listening");
});

afterAll(() => void site.close().closeAllConnections());

async function launch(): Promise<GamePage> {
  const game = await GamePage.open(rig.browser, "about:blank", { isBlank: true });
  const { page } = game;
  const open = () => page.goto(`http://localhost:${(site.address() as AddressInfo).port}/`);
  const note = ({ message }: Error) => game.errors.push(message);
  await page.addInitScript(await scriptOf("webView"));
  shell.deliver = (name, ...texts) => void page.evaluate(`${name}(...${JSON.stringify(texts)})`).catch(note);
  shell.onRestart = () => void open().catch(note);
  await open();
  return game;
}

test("an old package refuses a damaged update, fetches only what has changed, and plays on as the new version", async () => {
  const { origin, server } = rig;
  const updates = join(server.releases, "android");
  const newer = new Map(compiled).set("assets/news.txt", { content: "春节快乐" });
  shell.installed = androidPackage(compiled, { origin, clientVersion: "2.3.9" });
  await writeFolder(updates, androidPackage(newer, { origin, clientVersion: "2.3.10" }));
  await writeFile(join(updates, "assets/news.txt"), "damaged");
  const handle = vi.spyOn(server, "handle");
  const fetched = () => handle.mock.calls.flatMap(([{ url }]) => /android\/(.*)\?md5/.exec(url!)?.[1] ?? []);

  const game = await launch();
  const forms: string[] = [];
  game.page.on("request", (request) => forms.push(request.postData() ?? ""));
  await game.until(async () => shell.restarts === 2, "two restarts");
  await game.page.waitForLoadState();
  await vi.waitFor(() => game.appears("popups/CustomPopup"), { timeout: 180_000 });
  expect(shell.searchPaths).toEqual([]);

  await writeFile(join(updates, "assets/news.txt"), "春节快乐");
  await Promise.all([game.page.waitForEvent("load"), game.tap("popups/CustomPopup/question/panel/confirm")]);
  await atHome(game);
  expect(shell.restarts).toBe(3);
  expect(fetched().toSorted()).toEqual([...Array<string>(4).fill("assets/news.txt"), "settings.js"]);
  expect(String(Buffer.from(shell.serve("/assets/news.txt")!))).toBe("春节快乐");

  stageClassic(server.world, [UID], { first: 0, puppets: true });
  await game.appears("Canvas/HandCardArea/CardPrefab");
  expect(new Set(forms.join().match(/app_platform=\w+&app_version=[\d.]+/g))).toEqual(
    new Set(["app_platform=android&app_version=2.3.10"]),
  );
  expect([shell.faults, game.errors, tracesOfPreview(compiled)]).toEqual([[], [], []]);
});
