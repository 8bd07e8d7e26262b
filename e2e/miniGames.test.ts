import { writeFile } from "node:fs/promises";
import { join } from "node:path";
import { beforeAll, expect, onTestFinished, test } from "vitest";
import { CardType } from "client/Scripts/Service/Constant";
import { CheckIns } from "server/features/checkIn/checkIns";
import { Teams } from "server/features/match/teams";
import { stageClassic } from "server/features/classic/testing";
import type { Trouble } from "testing/hosts/SimulatedHost";
import { compile, type Compiled } from "tools/packages/compile";
import type { MiniHost } from "tools/packages/deployment";
import { writeFolder } from "tools/packages/index";
import { LIMITS, miniPackage } from "tools/packages/mini";
import { GamePage } from "./gamePage";
import { atHome, hostRig, scriptOf, tracesOfPreview } from "./hosts/rig";
import type { Launch, Phone } from "./hosts/worker";

const { Skip, Reverse, Diru } = CardType;
const PAGE = `<!doctype html><link rel="icon" href="data:,"><body style="margin:0">
<canvas style="display:block;width:100vw;height:100vh"></canvas><script src="/phone.js"></script>`;
/** So little that most pictures and sounds come from the download domain. */
const CRAMPED = { ...LIMITS, all: 8_000_000 };

const rig = hostRig();
let compiled: Compiled;

beforeAll(async () => {
  compiled = await compile("mini");
  await writeFile(join(rig.folder, "index.html"), PAGE);
  for (const name of ["phone", "worker"])
    await writeFile(join(rig.folder, `${name}.js`), await scriptOf(name));
});

interface Device {
  oldGraphics?: boolean;
  limits?: typeof LIMITS;
  trouble?: Trouble;
}

async function launch(kind: MiniHost, { oldGraphics = false, limits = LIMITS, trouble }: Device) {
  const { origin, server, browser } = rig;
  const { files, remote } = miniPackage(compiled, kind, { origin, appId: `app-of-${kind}` }, limits);
  await writeFolder(join(server.releases, kind), files);
  await writeFolder(join(server.releases, `${kind}-remote`), remote);
  const game = await GamePage.open(browser, origin);
  const start: Launch = {
    kind,
    address: `${origin}/files/release/${kind}/`,
    paths: [...files.keys()],
    oldGraphics,
    trouble,
  };
  await game.page.evaluate(`launch(${JSON.stringify(start)})`);
  const ask = <Name extends keyof Phone>(name: Name, ...args: Parameters<Phone[Name]>) =>
    game.page.evaluate(`ask(...${JSON.stringify([name, ...args])})`) as Promise<ReturnType<Phone[Name]>>;
  return { game, ask };
}

test.for([
  ["wechat", {}],
  ["qq", { limits: CRAMPED }],
  ["bytedance", {}],
  ["oppo", { oldGraphics: true }],
  ["wechat", { trouble: "lacks" }],
  ["qq", { trouble: "fails" }],
  ["bytedance", { trouble: "fails" }],
  ["oppo", { trouble: "lacks" }],
] as const)(
  "the package for %s signs in, shows the home page and plays a card, %j",

  async ([kind, device]: readonly [MiniHost, Device]) => {
    const { world, sockets } = rig.server;
    const uid = world.players.byLoginCode(`code-of-${kind}`);
    const { game, ask } = await launch(kind, device);
    try {
      await atHome(game);
      expect(sockets.online(uid)).toBe(true);
      // A screen of one colour would pack into next to nothing.
      expect((await game.screenshot()).length).toBeGreaterThan(100_000);

      const staging = { hands: [[Skip]], pile: [Reverse, Diru, Diru, Diru, Diru], first: 0, puppets: true };
      const table = stageClassic(world, [uid], staging);
      // Else the next sign-in on this host would return to the table, or to its lobby.
      onTestFinished(() => {
        table.leave(uid);
        const teams = world.part(Teams);
        for (const team of teams.all()) teams.leave(team, uid);
      });
      await game.appears("Canvas/GiveCard");
      await game.tap("Canvas/HandCardArea/CardPrefab");
      await game.tap("Canvas/GiveCard");
      await game.appears("Canvas/Desk/DiscardPile/CardPrefab");
      expect(table.state.seats[0]!.hand).toEqual([]);
      if (!device.trouble) expect((await ask("asked", "audio.play")).length).toBeGreaterThan(0);
      // On a host that keeps no files the usual table serves.
      const errors = game.errors.filter((error) => !(device.trouble && error.includes("下载场景失败")));
      expect([await ask("faults"), errors]).toEqual([[], []]);
    } finally {
      await game.page.close();
    }
  },
);

test("WeChat's second script draws the friends into the leaderboard", async () => {
  const { world } = rig.server;
  world.part(CheckIns).stamp(world.players.byLoginCode("code-of-wechat"));
  const { game, ask } = await launch("wechat", {});
  const page = "Canvas/BaseLayer/TopListAlert/content";
  try {
    await atHome(game);
    await game.tap("Canvas/BaseLayer/TabRoot/TabContent/Home/New ScrollView/content/own/menu/TopList");
    for (const step of ["tabs/Gold", "board/bar/scope/TopListType", "board/bar/scope/choices/FriendListType"])
      await game.tap(`${page}/${step}`);
    const clip = { ...(await game.appears(`${page}/board/friends`)), height: 200 };
    const detail = async () => (await game.page.screenshot({ clip })).length;
    const empty = await detail();
    const data = ["阿布", "滚滚", "小橘"].map((nickname, index) => {
      const KVDataList = [{ key: "level", value: JSON.stringify({ coin_week: 700 * index }) }];
      return { openid: nickname, nickname, avatarUrl: "", KVDataList };
    });
    await ask("emit", "Friends", { data });
    await game.until(async () => (await detail()) > 2 * empty, "the rows to be painted");
    expect([await ask("faults"), game.errors]).toEqual([[], []]);
  } finally {
    await game.page.close();
  }
});

test("a package holds nothing of the preview and no pattern that old hosts cannot read, and keeps to its limits", () => {
  expect(tracesOfPreview(compiled)).toEqual([]);
  const unreadable = [...compiled].filter(
    ([, { script, content }]) => script && /\\p\{\w/.test(content as string),
  );
  expect(unreadable.map(([file]) => file)).toEqual([]);
  const pack = (limits: typeof LIMITS) => miniPackage(compiled, "wechat", { origin: rig.origin }, limits);
  expect(pack(CRAMPED).sizes.all).toBeLessThan(CRAMPED.all);
  expect(() => pack({ ...LIMITS, main: 100_000 })).toThrow("too large: main");
  expect(() => pack({ ...LIMITS, all: 1_000_000 })).toThrow("too large: all");
});
