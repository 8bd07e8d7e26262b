/*
 * Stages a world with a friend's team, room or table, hands the client a link at launch or on a
 * return, and reads which page ends on top, which toasts came and how often the server was asked.
 * `links` holds the places and `ways` the arrivals, and their product makes the first set of
 * cases. The later tests deal with repeated cards, links that wait while a game is on screen, the
 * host's invitations and the credit for the inviter. Places are made directly in `game.world`, so
 * no second client has to create them.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { stageClassic } from "server/features/classic/testing";
import { Teams } from "server/features/match/teams";
import { stageRoom } from "server/features/party/testing";
import type { World } from "server/world";
import { play, type TestGame } from "testing";

const FRIEND = 10_000_002;
/**
 * Passed to `game.asked` to count the attempts to enter. A count of 1 proves that a link was
 * followed, and followed no more than once.
 */
const [TEAM, ROOM] = ["kmatch.JoinTeamRsp", "tmproom.EnterRoomRsp"];

const teamOf = (world: World, uid: number, matchType: MatchType = MatchType.Team) =>
  world.part(Teams).create(uid, GamePlayType.Diru, matchType, 2).tid;

interface Link {
  /** Makes the place, and gives the link to it. */
  to(world: World): Record<string, string | number>;
  /**
   * The page on top once popups are closed. A link that leads nowhere expects `TabRoot`.
   */
  page: string;
  /**
   * Left out where the link must cause no request. The count is then replaced by a constant 1.
   */
  asks?: string;
}

const links: Record<string, Link> = {
  "a team": { to: (world) => ({ tid: teamOf(world, FRIEND) }), page: "Match", asks: TEAM },
  "a team, from Douyin's own panel": {
    // Without a `tid`, `teamIn` gets NaN from it and falls through to `gid`.
    to: (world) => ({ isInvited: "true", gid: teamOf(world, FRIEND) }),
    page: "Match",
    asks: TEAM,
  },
  "a custom room": {
    // The link code reads only `tid` here, and `matchType` in the query plays no part. `Room` is
    // expected because the team itself was created as a single room.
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
    // The number is well formed, so `take` lets it through and the server is asked once before the
    // player stays at home. In "no place" below, "x" becomes NaN, then 0, and nothing is asked.
    to: () => ({ type: "PartyShare", inviter: FRIEND, rid: 987_654 }),
    page: "TabRoot",
    asks: ROOM,
  },
  "no place": { to: () => ({ type: "PartyShare", rid: "x", tid: "x" }), page: "TabRoot" },
};

/**
 * The query comes either with the launch or with a return to the running game.
 */
const ways: Record<string, (game: TestGame, query: Record<string, string | number>) => Promise<void>> = {
  starts: (game, query) => game.reload({ query }),
  "comes back": async (game, query) => {
    game.hide();
    await game.show(query);
  },
};

// Two ways times seven links make 14 cases.
test.each(Object.keys(ways).flatMap((way) => Object.keys(links).map((place) => [way, place])))(
  "who %s by a link to %s is led there, once",
  async (way, place) => {
    const { to, page, asks } = links[place]!;
    const game = await play();
    // `to` runs before the way is called, so the place already exists when its link arrives.
    await ways[way]!(game, to(game.world));
    await game.closePopups();
    expect(game.top).toBe(page);
    const { followLink } = await import("./links");
    // The first pass set the link's id to 0, so a second `followLink` must give false and leave
    // the count at 1.
    expect([await game.finish(followLink()), asks ? game.asked(asks) : 1]).toEqual([false, 1]);
  },
);

/**
 * Kept out of `links`, so the clan takes part only in the test of repeated cards.
 */
const places: Record<string, Link> = { ...links, "a clan": { to: () => ({ clanId: 1003 }), page: "Team" } };

test.each(["a team", "a custom room", "a party room", "a clan"])(
  "the same card to %s leads there again if the player says so, and after a no he is left alone",
  async (place) => {
    const { to, page } = places[place]!;
    const game = await play();
    game.allowError(/resume bgm failed/);
    const card = to(game.world);
    const comeBack = async (query: Record<string, string | number>) => {
      game.hide();
      await game.advance(2000);
      await game.show(query);
      return game.top;
    };
    const leave = async () => {
      await game.tap(place === "a party room" ? "Party/icon_back" : `${page}/back`);
      // The player stays in a party room after its page is closed, so leaving takes a second step
      // on the floating node.
      if (place === "a party room") await game.drag("PartyHangUp/DragNode", { by: { y: -1000 }, ms: 500 });
      await game.advance(3000);
    };
    // The first return opens the page. The second brings the same link while `placeOf` reports
    // that he is there, so no question appears.
    expect([await comeBack(card), await comeBack(card)], "he is there").toEqual([page, page]);
    await leave();
    expect(await comeBack(card)).toBe("Confirm");
    await game.tap("Confirm/confirm");
    expect(game.top).toBe(page);
    await leave();
    // A yes clears `declined`, so the same card may ask once more after he has left.
    expect(await comeBack(card)).toBe("Confirm");
    await game.tap("Confirm/cancel");
    // After the no, `declined` still holds this link as JSON, and both further returns are passed
    // over in silence.
    expect([await comeBack(card), await comeBack(card)]).toEqual(["TabRoot", "TabRoot"]);
    // One more key makes it a different link, which is followed without a question.
    expect(await comeBack({ ...card, card: "another" }), "a new card").toBe(page);
  },
);

test("no two cards have the same link, so that each new one leads there", async () => {
  const game = await play({ prepare: (world, { uid }) => void teamOf(world, uid) });
  const shares = await import("client/Scripts/PlatformShare/PlatformShare");
  const { TeamStore } = await import("client/Scripts/Store/TeamStore");
  const cards = {
    team: () => TeamStore.getShareMsg(),
    room: () => shares.PartyShare.getShareAppMessage(),
    RodUro: () => shares.PartyRodUroShare.getShareAppMessage(),
    activity: () => shares.ActShare.getShareAppMessage(3),
    daily: () => shares.DailyShare.getShareAppMessage(),
    contest: () => shares.ChallengeShare.getShareAppMessage(),
  };
  // Each builder runs twice in a row, and those whose two queries are equal are listed. Equal
  // links would count as a repetition, and the player would be asked instead of led.
  const repeated = Object.entries(cards).filter(([, card]) => card().query === card().query);
  expect([repeated, game.toasts]).toEqual([[], []]);
});

test("whoever is refused by one team goes back to the own one", async () => {
  const game = await play({ query: { tid: 77 }, prepare: (world, { uid }) => void teamOf(world, uid) });
  expect([game.toasts, game.top]).toEqual([["队伍不存在"], "Match"]);
});

test("a party room's card from a lobby whose room is gone leaves the lobby open", async () => {
  const game = await play({ prepare: (world, { uid }) => void teamOf(world, uid) });
  // The player's own team lobby is on top when the room is refused, and the failed opening must
  // not take it away.
  await game.show({ type: "PartyShare", inviter: FRIEND, rid: 987_654 });
  expect(game.top).toBe("Match");
});

test("at a table a card to a party room waits for the home page, and one to a team is refused", async () => {
  const game = await play();
  stageClassic(game.world, [game.uid]);
  // The table was staged behind the client's back, so a restart is what brings the player to it.
  await game.reload({ upTo: "greeted" });
  // A team link is followed from any scene, so the refusal shows at once. The room link further
  // down leaves `followLink` early and keeps its `rid` for the home page.
  await game.show({ tid: teamOf(game.world, FRIEND) });
  expect([game.scene, game.top, game.toasts]).toEqual(["Game", "", ["你还有一局游戏没有结束"]]);
  await game.show({ type: "PartyShare", inviter: FRIEND, rid: stageRoom(game.world, FRIEND).rid });
  expect([game.scene, game.top]).toEqual(["Game", ""]);
  game.hide();
  // An ordinary return with an empty query must not displace the link that is waiting.
  await game.show({});
  await game.tap("NotRid");
  await game.tap("退出");
  await game.until(() => game.top === "Party");
});

/** From the list of friends who play, to one of their games. */
async function watchFriend(game: TestGame): Promise<void> {
  stageClassic(game.world, [FRIEND], { puppets: true });
  const { AppContext } = await import("client/Scripts/Store/AppContext");
  // Names the page for the next home scene. A link that arrives during the game has to win over
  // this older wish.
  AppContext.pageToShow = { uiName: "FriendStatusList" };
  const { watchTable } = await import("./table");
  watchTable({ gameType: GamePlayType.Diru, rid: game.world.whereabouts(FRIEND).game_info.rid }, FRIEND);
  await game.until(() => game.scene === "Game");
  await game.advance(3000);
}

async function goHome(game: TestGame): Promise<void> {
  await game.tap("NotRid");
  await game.until(() => game.scene === "Home");
  await game.advance(3000);
}

test("a room's card that is tapped while he watches a game leads there from the next home page, or nowhere", async () => {
  const game = await play();
  const card = { type: "PartyShare", inviter: FRIEND, rid: stageRoom(game.world, FRIEND).rid };
  await watchFriend(game);
  await game.show(card);
  await goHome(game);
  expect(game.top).toBe("Party");

  const late = await play();
  // The second game has a world of its own, so the room must be staged there again.
  const lateCard = { ...card, rid: stageRoom(late.world, FRIEND).rid };
  await watchFriend(late);
  await late.show({ ...lateCard });
  // He goes on to another page at the end of the game.
  const { AppContext } = await import("client/Scripts/Store/AppContext");
  // Set after the link arrived, this is the newer wish, and the room's link must give way to it.
  AppContext.pageToShow = { uiName: "FriendStatusList" };
  await goHome(late);
  await watchFriend(late);
  await late.show({ ...lateCard, card: "another" });
  // 1,800,000 ms is three times `PATIENCE` (600,000 ms), so the link has lost its `rid` before the
  // home page comes.
  await late.advance(1_800_000);
  // The friend never came to his table.
  await late.tap("退出");
  await late.until(() => late.scene === "Home");
  await late.advance(3000);
  // Covers both late cards: neither the one overruled by a page nor the one that expired has asked
  // for the room.
  expect(late.asked(ROOM)).toBe(0);
});

test("only the home scene answers the host's invitations, and nobody is credited for them", async () => {
  const game = await play();
  const { Emitter } = await import("client/Scripts/Utils/Emitter");
  const room = stageRoom(game.world, FRIEND);
  const invitations = [
    { type: "PartyShare", inviter: String(FRIEND), rid: String(room.rid) },
    { inviter: String(FRIEND), tid: String(teamOf(game.world, FRIEND)) },
  ];
  const invite = async () => {
    const pages: string[] = [];
    for (const query of invitations) {
      // Goes straight to `onInvited` and does not pass through the launch options. The ids are
      // strings here, which `Number` converts.
      Emitter.fire("receive_invited", query);
      await game.advance(3000);
      pages.push(game.top);
    }
    return pages;
  };
  stageClassic(game.world, [game.uid], { puppets: true });
  await game.until(() => game.scene === "Game");
  expect([await invite(), game.toasts]).toEqual([["", ""], []]);
  await game.tap("NotRid");
  await game.tap("退出");
  await game.until(() => game.scene === "Home");
  await game.advance(3000);
  // What was delivered at the table is discarded, not saved up for the home scene.
  expect([game.asked(ROOM), game.asked(TEAM)]).toEqual([0, 0]);
  expect([await invite(), game.asked("/user/daily_task_share")]).toEqual([["Party", "Match"], 0]);
});

test("whoever sent a card is credited for it, also when it is tapped during the sign-in", async () => {
  const game = await play({ upTo: "first" });
  game.allowError(/resume bgm failed/);
  const credited = () => game.asked("/user/daily_task_share");
  await game.until(() => game.asked("/user/get_user_info"));
  // Puts the tap in the middle of the sign-in, after the user's data was asked for and before
  // `arrive`.
  await game.advance(50);
  await game.show({ inviter: FRIEND });
  await game.arrive();
  expect(credited()).toBe(1);
  // The own uid and a name that is no number both end in `creditInviter` before the report, so the
  // count stays at 1.
  await game.show({ inviter: game.uid });
  await game.show({ inviter: "nobody" });
  expect(credited()).toBe(1);
});
