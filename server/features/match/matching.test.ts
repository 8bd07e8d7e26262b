/*
 * Tests the way of a team from searching to a table and back to its lobby, including the cost of a
 * game and its return. Each test gets a fresh world on fake time, and a replaced `push` notes who
 * is sent into which game. Moving the clock forward stands in for the waiting of `Matching` and of
 * the table.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { kmatch } from "client/Scripts/Service/protobuf";
import { BetLevel, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { tableOf } from "server/features/classic/table";
import { Games } from "./games";
import { Matching } from "./matching";
import { Teams } from "./teams";
import { World } from "server/world";

/**
 * `Matching` is renamed because the class of that name is imported too.
 */
const { Default, Gaming, Matching: Searching } = kmatch.TeamState;

let world: World;
/**
 * Players by room id, in the order in which they were told of the start.
 */
let entered: Record<number, number[]>;

beforeEach(() => {
  // The fake clock must be in place before the world is made, so that the world never sees real
  // time.
  vi.useFakeTimers();
  world = new World();
  entered = {};
  world.push = (uid, action, message) => {
    const isStart = action === "kmatch.PushMatchSuccess" || action === "kmatch.PushStartGame";
    if (isStart) (entered[(message as { rid: number }).rid] ??= []).push(uid);
  };
});
afterEach(() => void vi.useRealTimers());

function teamOf(matchType: MatchType, ...uids: number[]): kmatch.TeamInfo {
  const teams = world.part(Teams);
  const team = teams.create(uids[0]!, GamePlayType.Diru, matchType, BetLevel.Level2);
  for (const uid of uids.slice(1)) teams.join(team.tid, uid);
  return team;
}

/**
 * Room ids are whole numbers that count up, and objects list such keys in ascending order, so the
 * games come out in the order they began.
 */
const games = () => Object.values(entered);

test("who waits plays with whom else waits, and with made-up players after a while", () => {
  const matching = world.part(Matching);
  const [pair, alone, other] = [
    teamOf(MatchType.Team, 1, 2),
    teamOf(MatchType.Team, 3),
    teamOf(MatchType.Single, 4),
  ];
  for (const team of [pair, alone, other]) matching.start(team);
  expect([games(), pair.teamState]).toEqual([[], Searching]);
  vi.advanceTimersByTime(10_000);
  expect(games()).toEqual([[1, 2, 3], [4]]);
  const { seats } = tableOf(world, 3).state;
  // Three sides of two: the pair fills side 0, player 3 shares side 1 with a bot, and bots alone
  // make up side 2.
  expect(seats.map(({ side }) => side)).toEqual([0, 0, 1, 1, 2, 2]);
  expect(seats.map(({ uid, isBot }) => isBot || uid)).toEqual([1, 2, 3, true, true, true]);
  // Both started with 20,000 and paid 24 for the game.
  expect([1, 4].map((uid) => world.players.get(uid).coin)).toEqual([19_976, 19_976]);
});

test("a full table starts at once, without those who gave up", () => {
  const matching = world.part(Matching);
  const quitters = teamOf(MatchType.Team3v3, 1, 2, 3);
  matching.start(quitters);
  // Losing a member ends the search of the whole team, so the next three find no opponents yet.
  world.part(Teams).leave(quitters, 3);
  matching.start(teamOf(MatchType.Team3v3, 4, 5, 6));
  expect(games()).toEqual([]);
  matching.start(teamOf(MatchType.Team3v3, 7, 8, 9));
  expect(games()).toEqual([[7, 8, 9, 4, 5, 6]]);
  // The wait running out must not start a second game for teams that already play.
  vi.advanceTimersByTime(10_000);
  expect(games()).toHaveLength(1);
});

test("a team plays until its last member is back, and still stands", () => {
  const pair = teamOf(MatchType.Team, 1, 2);
  world.part(Matching).start(pair);
  vi.advanceTimersByTime(10_000);
  const table = tableOf(world, 1);
  table.start();
  table.leave(1);
  // Player 1 is back in the lobby, but player 2 still holds the team in the game.
  expect(pair.teamState).toBe(Gaming);
  expect(() => world.part(Matching).start(pair)).toThrow("队友还在游戏中");
  table.leave(2);
  expect([pair.teamState, world.part(Teams).get(pair.tid)]).toEqual([Default, pair]);
  expect(() => tableOf(world, 2)).toThrow("游戏已结束");
});

test("a game that somebody never reaches is called off, and its price comes back", () => {
  const pair = teamOf(MatchType.Team, 1, 2);
  world.part(Matching).start(pair);
  // Who has spent everything since pays what is left.
  world.players.get(2).coin = 5;
  vi.advanceTimersByTime(10_000);
  // Player 2 never enters, so the table gives up during the next 30 seconds.
  tableOf(world, 1).enter(1);
  vi.advanceTimersByTime(30_000);
  // Player 1 gets back 24, but player 2 only the 5 that were taken, not the full price.
  expect([pair.teamState, ...[1, 2].map((uid) => world.players.get(uid).coin)]).toEqual([Default, 20_000, 5]);
});

test("friends in a room start when all are ready, and pay nothing", () => {
  const teams = world.part(Teams);
  const room = teams.create(1, GamePlayType.Diru, MatchType.SingleRoom, 0);
  // Wrapped in a function so that `toThrow` can catch the refusal, and so that the same start can
  // be tried again after each change.
  const start = () => world.part(Games).beginRoom(room);
  expect(start).toThrow("人数不足");
  teams.join(room.tid, 2);
  expect(start).toThrow("还有玩家没有准备");
  // Only player 2 needs marking, since `beginRoom` does not ask the owner to be ready.
  teams.mark(room, [2], kmatch.UserState.Ready);
  start();
  expect(games()).toEqual([[1, 2]]);
  expect(world.players.get(1).coin).toBe(20_000);
});
