import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { stageClassic } from "server/features/classic/testing";
import { Teams } from "server/features/match/teams";
import { stageRoom } from "server/features/party/testing";
import type { World } from "server/world";
import { play, type TestGame } from "testing";

const FRIEND = 10_000_002;
const [TEAM, ROOM] = ["kmatch.JoinTeamRsp", "tmproom.EnterRoomRsp"];

const teamOf = (world: World, uid: number, matchType: MatchType = MatchType.Team) =>
  world.part(Teams).create(uid, GamePlayType.Diru, matchType, 2).tid;

interface Link {
  /** Makes the place, and gives the link to it. */
  to(world: World): Record<string, string | number>;
  page: string;
  asks?: string;
}

const links: Record<string, Link> = {
  "a team": { to: (world) => ({ tid: teamOf(world, FRIEND) }), page: "Match", asks: TEAM },
  "a custom room": {
    to: (world) => ({ tid: teamOf(world, FRIEND, MatchType.SingleRoom), matchType: 10 }),
    page: "Room",
    asks: TEAM,
  },
  "a contest's team": {
    to: (world) => ({ tid: teamOf(world, FRIEND, MatchType.Team3v3Challenge) }),
    page: "ChallengeAlert",
    asks: TEAM,
  },
  "a party room": {
    to: (world) => ({ type: "PartyShare", inviter: FRIEND, rid: stageRoom(world, FRIEND).rid }),
    page: "Party",
    asks: ROOM,
  },
  "a party room that is gone": {
    to: () => ({ type: "PartyShare", inviter: FRIEND, rid: 987_654 }),
    page: "TabRoot",
    asks: ROOM,
  },
  "no place": { to: () => ({ type: "PartyShare", rid: "x", tid: "x" }), page: "TabRoot" },
};

const ways: Record<string, (game: TestGame, query: Record<string, string | number>) => Promise<void>> = {
  starts: (game, query) => game.reload({ query }),
  "comes back": async (game, query) => {
    game.hide();
    await game.show(query);
  },
};

test.each(Object.keys(ways).flatMap((way) => Object.keys(links).map((place) => [way, place])))(
  "who %s by a link to %s is led there, once",
  async (way, place) => {
    const { to, page, asks } = links[place]!;
    const game = await play();
    await ways[way]!(game, to(game.world));
    await game.closePopups();
    expect(game.top).toBe(page);
    const { followLink } = await import("./links");
    expect([await game.finish(followLink()), asks ? game.asked(asks) : 1]).toEqual([false, 1]);
  },
);

test("a host that repeats the card at an ordinary return does not bring the player back into the team that he has left", async () => {
  const game = await play();
  const card = { tid: teamOf(game.world, FRIEND) };
  const comeBack = async (query: Record<string, number>) => {
    game.hide();
    await game.advance(2000);
    await game.show(query);
    return game.top;
  };
  expect(await comeBack(card)).toBe("Match");
  await game.tap("Match/back");
  expect([await comeBack(card), await comeBack(card)]).toEqual(["TabRoot", "TabRoot"]);
  expect([await comeBack({}), await comeBack(card)], "he taps it again").toEqual(["TabRoot", "Match"]);
});

test("whoever is refused by one team goes back to the own one", async () => {
  const game = await play({ query: { tid: 77 }, prepare: (world, { uid }) => void teamOf(world, uid) });
  expect([game.toasts, game.top]).toEqual([["队伍不存在"], "Match"]);
});

test("a party room's card from a lobby whose room is gone leaves the lobby open", async () => {
  const game = await play({ prepare: (world, { uid }) => void teamOf(world, uid) });
  await game.show({ type: "PartyShare", inviter: FRIEND, rid: 987_654 });
  expect(game.top).toBe("Match");
});

test("at a table a card to a party room waits for the home page, and one to a team is refused", async () => {
  const game = await play();
  stageClassic(game.world, [game.uid]);
  await game.reload({ upTo: "greeted" });
  await game.show({ tid: teamOf(game.world, FRIEND) });
  expect([game.scene, game.top, game.toasts]).toEqual(["Game", "", ["你还有一局游戏没有结束"]]);
  await game.show({ type: "PartyShare", inviter: FRIEND, rid: stageRoom(game.world, FRIEND).rid });
  expect([game.scene, game.top]).toEqual(["Game", ""]);
  await game.tap("NotRid");
  await game.tap("退出");
  await game.until(() => game.top === "Party");
});

test("whoever sent a card is credited for it, also when it is tapped during the sign-in", async () => {
  const game = await play({ upTo: "first" });
  game.allowError(/resume bgm failed/);
  const credited = () => game.asked("/user/daily_task_share");
  await game.until(() => game.asked("/user/get_user_info"));
  await game.advance(50);
  await game.show({ inviter: FRIEND });
  await game.arrive();
  expect(credited()).toBe(1);
  await game.show({ inviter: game.uid });
  await game.show({ inviter: "nobody" });
  expect(credited()).toBe(1);
});
