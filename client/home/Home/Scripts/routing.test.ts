/*
 * Starts the game against a test server and checks where the player lands and which entries the
 * home page shows. Each test hands play the player, host or server state that it needs, then reads
 * the top page or the visible marks. Two things matter most here: the order in which routing looks
 * for a page, and how entries share the places of the column.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { winGames } from "server/features/activities/testing";
import { Teams } from "server/features/match/teams";
import { welcomedNewcomer } from "server/features/newbieTasks/testing";
import type { World } from "server/world";
import { play } from "testing";

const FRIEND = 10_000_002;
/** The number of a server's first team. */
const TID = 10_001;

const teamOf = (world: World, uid: number, matchType: MatchType) =>
  world.part(Teams).create(uid, GamePlayType.Diru, matchType, 2);

test("a page that an earlier scene asked for comes before links and the own team's lobby", async () => {
  const game = await play({
    query: { tid: TID },
    upTo: "first",
    // The order of the owners counts: the friend's team is created first and so gets TID, the
    // number in the link. The player's own team comes second.
    prepare(world, { uid }) {
      for (const owner of [FRIEND, uid]) teamOf(world, owner, MatchType.Team);
    },
  });
  const { AppContext } = await import("client/Scripts/Store/AppContext");
  // Three goals now compete: this page, the friend's team in the link and the player's own team.
  AppContext.pageToShow = { uiName: "FriendGame", params: undefined };
  await game.until(() => game.top === "FriendGame");
  await game.settle();
  // The page makes routing drop the link, so no request to join the friend's team may go out, even
  // after everything has settled.
  expect(game.asked("kmatch.JoinTeamRsp")).toBe(0);
  // The own team is only put off, not dropped: its lobby is on top once the page is closed.
  await game.tap("FriendGame/back");
  await game.until(() => game.top === "Match");
});

test.each([
  ["a veteran", {}, "charge_task"],
  ["a newcomer with tasks to do", welcomedNewcomer, "Act/NewbieTask"],
])(
  "%s who does not buy the first pack finds season, gifts and pack in the column",
  async (_, player, fixed) => {
    const game = await play({ ...player, season: "halloween" });
    await game.open("FirstChargePack");
    await game.tap("FirstChargePack/close");
    expect([game.shows(fixed), game.shows("Act/swiper1"), game.shows("Act/swiper2")]).toEqual([
      true,
      true,
      false,
    ]);
    // A set, because only the pages reached count, not their order or how often one comes up in
    // the four rounds.
    const pages = new Set<string>();
    for (let round = 0; round < 4; round++) {
      await game.tap("Act/swiper1");
      pages.add(game.top);
      game.services.uiManager.back();
      await game.advance(2000);
    }
    expect([...pages]).toEqual(expect.arrayContaining(["ActPage", "ShareForCard"]));
    // The pack has one place at a time. The veteran sees it fixed as charge_task, so the swiper
    // must not lead to it; the newcomer's tasks hold the fixed place, so the swiper must.
    expect(pages.has("FirstChargePack")).toBe(fixed !== "charge_task");
  },
);

test.each<[string, object, string[]]>([
  ["a browser", {}, ["Farm", "Act/swiper1"]],
  ["OPPO, which can neither jump nor share", { isOPPO: true, isPreview: false }, []],
  ["ByteDance, which cannot jump", { isByteDance: true, isPreview: false }, ["Act/swiper1"]],
])("%s has no entry that leads nowhere", async (_, host, entries) => {
  const game = await play({ host });
  // The filter keeps the order of its list, so the expected entries must name Farm before the
  // swiper.
  expect(["Farm", "Act/swiper1"].filter((entry) => game.shows(entry))).toEqual(entries);
  if (!game.shows("Farm")) return;
  await game.tap("Farm");
  expect(game.shows("Farm/dot")).toBe(false);
});

test("what is on shows beside the modes, and what is new has a dot", async () => {
  const extra_entry = ["fireworks", "rocket", "crown"].map((icon, index) => ({
    act_id: index + 1,
    entry_img: `/files/icon/${icon}.png`,
    reddot_num: 1,
  }));
  const game = await play({
    prepare(world, { uid, faults }) {
      faults.answer("/act_api/get_act_open_state", { have_act: true, extra_entry });
      winGames(world, uid, 1);
    },
  });
  // The expected values follow this order. The false belongs to Act/NewbieTask, as this player is
  // not set up as a newcomer.
  const marks = ["Act/swiper2", "DailyTask/dot", "TabBar/friend/dot", "Act/NewbieTask"];
  expect(marks.map((mark) => game.shows(mark))).toEqual([true, true, true, false]);
});
