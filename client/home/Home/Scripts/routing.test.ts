import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { winGames } from "server/features/activities/testing";
import { Teams } from "server/features/match/teams";
import type { World } from "server/world";
import { play } from "testing";

const FRIEND = 10_000_002;
/** The number of a server's first team. */
const TID = 10_001;
const PLACES = ["Match", "Room", "ChallengeAlert", "Party"];

const teamOf = (world: World, uid: number, matchType: MatchType) =>
  world.part(Teams).create(uid, GamePlayType.Diru, matchType, 2);

test.each<[string, Record<string, string | number>, MatchType, unknown[]]>([
  ["a team", { tid: TID }, MatchType.Team, [["Match"]]],
  ["a custom room", { tid: TID, matchType: 1 }, MatchType.SingleRoom, [["Room"]]],
  [
    "a contest team",
    { tid: TID },
    MatchType.Team3v3Challenge,
    [["ChallengeAlert", { matchType: MatchType.Team3v3Challenge }]],
  ],
  ["a party room", { type: "PartyShare", inviter: 5, rid: 123 }, MatchType.Team, [["Party", { rid: 123 }]]],
  ["a party room without a number", { type: "PartyShare", inviter: 5, rid: "abc" }, MatchType.Team, []],
  ["no team", { tid: "x" }, MatchType.Team, []],
])("a link to %s is followed once", async (_, query, matchType, views) => {
  const game = await play({ query, upTo: "greeted", prepare: (world) => teamOf(world, FRIEND, matchType) });
  const { followLink } = await import("./routing");
  expect(await game.finish(followLink(game.services.platform.launchOptions?.query))).toBe(false);
  expect(game.opened.filter(([name]) => PLACES.includes(name))).toEqual(views);
});

test("an invitation that arrives crosses out the link that is still waiting", async () => {
  const game = await play({
    query: { source: "card" },
    prepare: (world) => teamOf(world, FRIEND, MatchType.Team),
  });
  const { query } = game.services.platform.launchOptions!;
  query["tid"] = 77;
  const { followInvitation } = await import("./routing");
  await game.finish(followInvitation({ tid: TID }));
  expect([game.top, query["tid"]]).toEqual(["Match", 0]);
});

test("whoever is refused by one team goes back to the own one", async () => {
  const game = await play({
    query: { tid: 77 },
    prepare: (world, { uid }) => teamOf(world, uid, MatchType.Team),
  });
  expect([game.toasts, game.top]).toEqual([["队伍不存在"], "Match"]);
});

test("a page that an earlier scene asked for comes before links", async () => {
  const game = await play({
    query: { tid: TID },
    upTo: "first",
    prepare: (world) => teamOf(world, FRIEND, MatchType.Team),
  });
  const { AppContext } = await import("client/Scripts/Store/AppContext");
  AppContext.pageToShow = { uiName: "FriendGame", params: undefined };
  await game.until(() => game.top === "FriendGame");
  await game.settle();
  expect(game.asked("kmatch.JoinTeamRsp")).toBe(0);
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
  const marks = ["Act/swiper2", "DailyTask/dot", "TabBar/friend/dot", "Act/NewbieTask"];
  expect(marks.map((mark) => game.shows(mark))).toEqual([true, true, true, false]);
});
