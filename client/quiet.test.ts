/*
 * Measures how much the client asks of the server while nobody touches the screen. Each test
 * starts a game with play, brings it into some state and then moves the game's clock through
 * requestsWithin, which cuts the new names out of the growing log game.requests. The pages table
 * is held to a budget per minute, the crowds table is sampled second by second for repeats and
 * peaks, and the last test covers a hidden app. Answer sizes are counted only from the moment
 * countAnswers wraps the network.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { HOME_CLAN } from "server/features/clans/seed";
import { Nests } from "server/features/couples/nests";
import { Friends } from "server/features/friends/friends";
import { Teams } from "server/features/match/teams";
import { stageRoom } from "server/features/party/testing";
import { play, type PlayOptions, type TestGame } from "testing";
import { scrollToEnds } from "testing/views";

/**
 * Length of the measurement, by which both budgets are multiplied: a page with asks 2 may send 10
 * requests in all and, at the default size of 20, receive 100 kB.
 */
const MINUTES = 5;
const FRIEND = 10_000_002;
/** Six of them are the group banner's, which follows the week's competition. */
const HOME = 14;

interface Page extends PlayOptions {
  /**
   * Leads from the state play leaves to the one under test. Without it the game is measured as it
   * stands.
   */
  open?(game: TestGame): Promise<unknown>;
  /** How often the server may be asked in a minute while nobody touches the screen. */
  asks: number;
  /** kB a minute. */
  size?: number;
}

async function enterLobby(game: TestGame): Promise<void> {
  // The team is made straight in the server's world under FRIEND's id, so the player joins
  // somebody else's team by its tid.
  const { tid } = game.world.part(Teams).create(FRIEND, GamePlayType.Diru, MatchType.Team, 2);
  const { joinTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(joinTeam(tid));
}

async function readAllFriends(game: TestGame): Promise<void> {
  await game.tap("TabBar/friend");
  await game.tap("好友", { in: "tabs" });
  for (let page = 0; page < 12; page++) {
    // Settling after each scroll lets the rows it asked for arrive, so that the next pass has a
    // new end to scroll to.
    scrollToEnds(game);
    await game.settle();
  }
}

/** From now on the server refuses the purse, and whatever the page has asked for. */
async function makeBusy(game: TestGame): Promise<void> {
  // Gives the page time to send its requests, because only names already in the log are refused
  // below.
  await game.advance(10_000);
  const refuse = { code: 500, msg: "服务器繁忙" };
  // The set plans each name once however often it was asked for, and the purse is listed by hand
  // in case the log does not hold it yet. Names without a leading slash are left alone.
  for (const name of new Set(["/prop/get_currency", ...game.requests]))
    if (name.startsWith("/")) game.faults.plan(name, { refuse });
}

const pages: Record<string, Page> = {
  "the home page": { asks: HOME },
  "the home page in a season": { season: "lunarYear", asks: HOME },
  "the home page of a busy server": { open: (game) => makeBusy(game), asks: HOME },
  "the friends' tab": { open: (game) => game.tap("TabBar/friend"), asks: 7 },
  "a list of 200 friends, read to its end,": {
    prepare(world, { uid }) {
      // Makes friends 30000101 to 30000300.
      for (let friend = 1; friend <= 200; friend++) world.part(Friends).join(uid, 30_000_100 + friend);
    },
    open: readAllFriends,
    asks: 7,
    size: 60,
  },
  "a clan's page": { open: (game) => game.open("Team", { tid: HOME_CLAN }), asks: 3 },
  "a clan's page on a busy server": {
    // The clan's page must open first: its requests have to be in the log before makeBusy reads
    // it.
    open: (game) => game.open("Team", { tid: HOME_CLAN }).then(() => makeBusy(game)),
    asks: 6,
  },
  "the shop": { open: (game) => game.open("Store", { tab: "Dress" }), asks: 2 },
  "an activity": { season: "may", open: (game) => game.open("ActPage", { targetActId: 14 }), asks: 2 },
  "a season's team-up, for who has invited nobody,": {
    season: "winter",
    async open(game) {
      await game.open("ActPage", { targetActId: 40 });
      await game.tap("奇遇同行");
    },
    asks: 2,
  },
  "a list of requests for friendship, over the home page,": {
    open: (game) => game.open("FriendApplyAlert"),
    asks: HOME + 7,
  },
  "a sky full of lanterns": {
    season: "lunarYear",
    open: (game) => game.open("ActPage", { targetActId: 53 }),
    asks: 2,
  },
  "the pass": { season: "lunarYear", open: (game) => game.open("BattlePassView"), asks: 2 },
  "a leaderboard": { open: (game) => game.open("TopListAlert"), asks: 2 },
  "a lobby": { open: enterLobby, asks: 2 },
  "a chat": { open: (game) => game.open("IMConversation", { chatId: FRIEND, isGroup: false }), asks: 2 },
  "a quiet party room": {
    open: (game) => game.open("Party", { rid: stageRoom(game.world, game.uid).rid }),
    asks: 2,
  },
  "a couple's nest": {
    prepare: (world, { uid }) => void world.part(Nests).open(uid, FRIEND, 3),
    open: (game) => game.open("LoverHome"),
    asks: 2,
  },
  "a profile over the home page": { open: (game) => game.open("Profile", FRIEND), asks: HOME + 2 },
  "a list of friends who play, which the player watches,": {
    open: (game) => game.open("FriendStatusList"),
    asks: 6,
    size: 30,
  },
};

test.each(Object.entries(pages))("%s asks little while it lies open", async (_, page) => {
  // What remains in options, such as season and prepare, goes to play.
  const { open, asks, size = 20, ...options } = page;
  const game = await play(options);
  await open?.(game);
  // Lets the burst of requests from opening the page pass, so that it counts towards neither
  // budget.
  await game.advance(30_000);
  // Must stand before requestsWithin, since answers that came earlier are not counted.
  const kB = countAnswers(game);
  const asked = await requestsWithin(game, MINUTES * 60);
  const isQuiet = asked.length <= asks * MINUTES && kB() <= size * MINUTES;
  // On failure the sorted names put repeated requests next to each other.
  expect(isQuiet, `${asked.length} requests and ${kB()} kB:\n${asked.toSorted().join("\n")}`).toBe(true);
});

/** When all players come back or look at the same time. */
const crowds: Record<string, { date?: string; begin(game: TestGame): unknown }> = {
  "at midnight": { date: "2026-03-04T23:59", begin: (game) => game.advance(55_000) },
  "when the contests open": { date: "2026-03-04T19:59", begin: (game) => game.advance(55_000) },
  "when the connection is back": { begin: ({ device }) => device.network.dropSockets() },
  "when the player comes back to the app": {
    async begin(game) {
      game.hide();
      await game.advance(60_000);
      await game.show();
    },
  },
};
/** The banner asks every ten seconds, and several lists ask for their people. */
const OFTEN = /group_competition_info|multi_get_user_info/;

test.each(Object.entries(crowds))(
  "%s the home page asks for each thing once, and not at once",
  async (_, crowd) => {
    const { begin, ...options } = crowd;
    const game = await play(options);
    await begin(game);
    const seconds: string[][] = [];
    // Thirty samples of one second, back to back. A start at 23:59 moved on by 55 s puts midnight
    // a few seconds into them.
    while (seconds.length < 30) seconds.push(await requestsWithin(game, 1));
    const asked = seconds.flat().filter((name) => !OFTEN.test(name));
    // Keeps a name only if it stood earlier in the list: a, b, a gives [a], so a failure shows
    // what was repeated.
    expect(asked.filter((name, at) => asked.indexOf(name) < at)).toEqual([]);
    // Here the frequent requests count too; nine in one second pass and ten fail.
    expect(Math.max(...seconds.map(({ length }) => length))).toBeLessThan(10);
  },
);

test("an app in the background asks next to nothing when its connection is back", async () => {
  const game = await play();
  // Hidden before the sockets drop, so the connection comes back while the app is in the
  // background.
  game.hide();
  game.device.network.dropSockets();
  // It binds, and learns where the player is.
  expect((await requestsWithin(game, 60)).length).toBeLessThanOrEqual(2);
});

async function requestsWithin(game: TestGame, seconds: number): Promise<string[]> {
  const before = game.requests.length;
  await game.advance(seconds * 1000);
  // The log is read from its old length onwards. Heartbeats and paths under /files/ never count
  // towards a limit.
  return game.requests.slice(before).filter((name) => !/Heartbeat|^\/files\//.test(name));
}

/** Gives how many kB have come since. */
function countAnswers({ device: { network } }: TestGame): () => number {
  // Bound to the network because the wrapper calls it as a plain function. The wrapper stays on
  // this game's network afterwards.
  const post = network.post.bind(network);
  let letters = 0;
  network.post = async (...request) => {
    const answer = await post(...request);
    // Counts characters, not bytes, so a Chinese character adds one.
    letters += answer.text.length;
    return answer;
  };
  // A live reading: each call gives the total so far, with 1000 characters to the kB, rounded.
  return () => Math.round(letters / 1000);
}
