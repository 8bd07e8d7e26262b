/*
 * Compiles the mini-game once, makes packages of it for several hosts and plays them in a browser
 * page whose worker simulates the host. The tests share the compiled files; `open` turns them into
 * a package for one host, publishes it on the local server and launches it with the peculiarities
 * of a device. Tests then act through the page and ask the simulated host what was called and what
 * went wrong. The last test opens no page and examines the compiled files and the size limits.
 */
import { beforeAll, expect, onTestFinished, test } from "vitest";
import { WAY_IN } from "engine/mini/files";
import { CardType } from "client/Scripts/Service/Constant";
import { CheckIns } from "server/features/checkIn/checkIns";
import { Teams } from "server/features/match/teams";
import { stageClassic } from "server/features/classic/testing";
import { NOTICES } from "tools/bundles/splitting";
import { compile, type Compiled } from "tools/packages/compile";
import { readDeployment, type MiniHost } from "tools/packages/deployment";
import { LOCAL } from "tools/packages/index";
import { LIMITS, miniPackage } from "tools/packages/mini";
import { GamePage } from "./gamePage";
import { archiveOf } from "./hosts/archives";
import { objections } from "./hosts/hostTool";
import { launch, publish, writePhonePage } from "./hosts/phonePage";
import { atHome, hostRig, tracesOfPreview } from "./hosts/rig";
import type { Launch } from "./hosts/MiniPackage";

const { Skip, Reverse, Diru } = CardType;
/** So little that most pictures and sounds come from the download domain. */
const CRAMPED = { ...LIMITS, all: 8_000_000 };

/** Compressed bytes up to the home page: five seconds on a line of 1.6 Mbit/s, of the ten that the whole way may take. */
const BUDGET = 1_000_000;

const rig = hostRig();
let compiled: Compiled;

beforeAll(async () => {
  [compiled] = await Promise.all([compile("mini"), writePhonePage(rig.folder)]);
});

/**
 * A function, because the rig's origin is empty until its server listens.
 */
const deploymentFor = (kind: MiniHost) => ({ ...readDeployment(LOCAL, kind), origin: rig.origin });

interface Device extends Omit<Launch, "kind" | "address"> {
  limits?: typeof LIMITS;
}

async function open(kind: MiniHost, { limits, ...device }: Device = {}) {
  // The limits shape only the package, so they are split off from what is sent to the page as the
  // device.
  const made = miniPackage(compiled, kind, deploymentFor(kind), limits);
  expect(objections(kind, made.files)).toEqual([]);
  // Publishing comes before the launch, because the host downloads the package from the address
  // that the launch names.
  const archives = await publish(rig.server, kind, made);
  const game = await GamePage.open(rig.browser, rig.origin);
  return { game, archives, ask: await launch(game, rig.origin, { kind, ...device }) };
}

// Each host comes twice, once with a peculiarity of its own and once with calls that are lacking
// or fail.
test.for([
  ["wechat", { isOld: true, lostPictures: 5 }],
  ["qq", { limits: CRAMPED }],
  ["bytedance", { scriptsAfter: 300, isSealed: true }],
  ["oppo", { oldGraphics: true }],
  ["wechat", { trouble: "lacks" }],
  ["qq", { trouble: "fails" }],
  ["bytedance", { trouble: "fails" }],
  ["oppo", { trouble: "lacks" }],
] as const)(
  "the package for %s signs in, shows the home page, plays a card and comes back, %j",

  async ([kind, device]: readonly [MiniHost, Device]) => {
    const { world, sockets } = rig.server;
    // The code depends on the host alone, so both runs of a host are the same player, and what one
    // leaves behind would meet the other.
    const uid = world.players.byLoginCode(`code-of-${kind}`);
    // The home page has to stand with `only` the way in; the rest is asked for by `loadRest`,
    // after the sizes are checked.
    const { game, archives, ask } = await open(kind, { ...device, only: WAY_IN });
    try {
      await atHome(game);
      // The list must match in length too: five lost pictures lead to a single offer of another
      // try.
      if (device.lostPictures)
        expect(await ask("asked", "showModal")).toMatchObject([{ confirmText: "重试" }]);
      // The empty name stands for the main package. Archives of 600,000 and 300,000 bytes would
      // make 900,000 and stay within the budget.
      const sizes = ["", WAY_IN].map((name) => archives.get(archiveOf(name))!.length);
      expect(sizes[0]! + sizes[1]!, `bytes up to the home page: ${sizes.join(" + ")}`).toBeLessThan(BUDGET);
      await ask("loadRest");
      expect(sockets.online(uid)).toBe(true);
      // A screen of one colour would pack into next to nothing.
      expect((await game.screenshot()).length).toBeGreaterThan(100_000);

      // The player in seat 0 begins and holds one card, so playing it must leave the hand empty.
      const staging = { hands: [[Skip]], pile: [Reverse, Diru, Diru, Diru, Diru], first: 0, puppets: true };
      const table = stageClassic(world, [uid], staging);
      // Else the next sign-in on this host would return to the table, or to its lobby.
      onTestFinished(() => {
        // This runs after a failed test as well, because it is registered before the steps that
        // may fail.
        table.leave(uid);
        const teams = world.part(Teams);
        for (const team of teams.all()) teams.leave(team, uid);
      });
      await game.appears("Canvas/GiveCard");
      await game.tap("Canvas/HandCardArea/CardPrefab");
      await game.tap("Canvas/GiveCard");
      await game.appears("Canvas/Desk/DiscardPile/CardPrefab");
      expect(table.state.seats[0]!.hand).toEqual([]);
      await game.tap("Canvas/Header/NotRid");
      await game.tap("Canvas/QuitConfirm/quit_bg/quit_confirm");
      // The team's lobby lies over the home page.
      await game.appears("Canvas/BaseLayer/Match/footer/operation/start");
      // `audio.play` is not among the names that the worker spares from trouble, so a sound is
      // demanded only of a host without any.
      if (!device.trouble) expect((await ask("asked", "audio.play")).length).toBeGreaterThan(0);
      // On a host that keeps no files the usual table serves.
      const errors = game.errors.filter((error) => !(device.trouble && error.includes("下载场景失败")));
      // Compared as a pair, so that a failure shows the host's faults and the page's errors
      // together.
      expect([await ask("faults"), errors]).toEqual([[], []]);
    } finally {
      await game.page.close();
    }
  },
);

test("WeChat's second script draws the friends into the leaderboard", async () => {
  const { world } = rig.server;
  world.part(CheckIns).stamp(world.players.byLoginCode("code-of-wechat"));
  const { game, ask } = await open("wechat");
  const page = "Canvas/BaseLayer/TopListAlert/content";
  try {
    await atHome(game);
    await game.tap("Canvas/BaseLayer/TabRoot/TabContent/Home/New ScrollView/content/own/menu/TopList");
    // The order matters: the choices can be tapped only once the list of scopes has been opened.
    for (const step of ["tabs/Gold", "board/bar/scope/TopListType", "board/bar/scope/choices/FriendListType"])
      await game.tap(`${page}/${step}`);
    const clip = { ...(await game.appears(`${page}/board/friends`)), height: 200 };
    // The length of the compressed picture measures how much is drawn, since a plain area packs
    // far smaller than rows of text.
    const detail = async () => (await game.page.screenshot({ clip })).length;
    const empty = await detail();
    const data = ["阿布", "滚滚", "小橘"].map((nickname, index) => {
      // The scores are 0, 700 and 1400, and each is JSON text inside the value, not a number.
      const KVDataList = [{ key: "level", value: JSON.stringify({ coin_week: 700 * index }) }];
      return { openid: nickname, nickname, avatarUrl: "", KVDataList };
    });
    // Sent only after the empty board has been measured, or there would be nothing to compare
    // with.
    await ask("emit", "Friends", { data });
    // If the empty strip took 3,000 bytes, the painted one would have to take more than 6,000.
    await game.until(async () => (await detail()) > 2 * empty, "the rows to be painted");
    expect([await ask("faults"), game.errors]).toEqual([[], []]);
  } finally {
    await game.page.close();
  }
});

test("a package holds its libraries' notices, nothing of the preview and no pattern that old hosts cannot read, and keeps to its limits", () => {
  expect(compiled.get(NOTICES)!.content).toContain('"name": "pixi.js"');
  expect(tracesOfPreview(compiled)).toEqual([]);
  // Looks for `\p{` followed by a letter, the start of a Unicode property pattern, in scripts
  // only.
  const unreadable = [...compiled].filter(
    ([, { script, content }]) => script && /\\p\{\w/.test(content as string),
  );
  expect(unreadable.map(([file]) => file)).toEqual([]);
  const pack = (limits: typeof LIMITS) => miniPackage(compiled, "wechat", deploymentFor("wechat"), limits);
  expect(pack(CRAMPED).sizes.all).toBeLessThan(CRAMPED.all);
  // Each of these packs changes one limit and leaves the others at `LIMITS`, so that the error
  // must name that one.
  expect(() => pack({ ...LIMITS, main: 100_000 })).toThrow("too large: main");
  expect(() => pack({ ...LIMITS, all: 1_000_000 })).toThrow("too large: all");
  expect(() => pack({ ...LIMITS, subpackages: 9 })).toThrow("too many subpackages");
});
