import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { features } from "server/features";
import { stageClassic } from "server/features/classic/testing";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { stageRodUro } from "server/features/rodUro/testing";
import { World } from "server/world";
import { ask } from "./testing";

const { RodUro } = tmproom.RoomType;
const [ANN, BOB, CAT, DAN] = [10_000_001, 10_000_002, 10_000_003, 10_000_004] as const;
const pair = { gameType: GamePlayType.Diru, matchType: MatchType.Team, betLevel: 2 };
const friendsRoom = { ...pair, matchType: MatchType.TeamRoom };

let world: World;
let heard: string[];

beforeEach(() => {
  vi.useFakeTimers();
  world = new World(features);
  heard = [];
  world.push = (uid, action, message) =>
    heard.push(`${uid} ${action.split("Push")[1]} ${(message as { rid?: number }).rid ?? ""}`.trim());
  world.online = () => [ANN, BOB, CAT, DAN];
});
afterEach(() => void vi.useRealTimers());

const team = (owner: number, kind = pair) =>
  world.part(Teams).create(owner, kind.gameType, kind.matchType, 2);

/** Everything that leads to a game, as Ann asks for it. */
function waysIntoGames(): Record<string, () => unknown> {
  const { tid } = team(BOB);
  const own = world.whereabouts(ANN).team_info.tid;
  const idle = world.part(Rooms).list(RodUro).at(-1)!;
  return {
    found: () => ask(world, ANN, "kmatch.CreateTeamReq", pair),
    join: () => ask(world, ANN, "kmatch.JoinTeamReq", { tid }),
    accept: () => ask(world, ANN, "kmatch.AcceptInviteReq", { tid, fromUid: BOB, isAccept: true }),
    ...(own && { ready: () => ask(world, ANN, "kmatch.ReadyReq", { tid: own, isReady: true }) }),
    ...(own && { match: () => ask(world, ANN, "kmatch.StartMatchReq", { tid: own }) }),
    search: () => ask(world, ANN, "tmproom.StartMatchReq", { roomType: RodUro }),
    sit: () => {
      if (!idle.members.has(ANN)) ask(world, ANN, "tmproom.EnterRoomReq", {}, { rid: idle.rid });
      ask(world, ANN, "tmproom.JoinGameReq", {}, { rid: idle.rid });
    },
  };
}

test("who plays cards may enter a party room, but no other game; who is out of the game may", () => {
  const table = stageClassic(world, [ANN]);
  table.start();
  for (const [way, go] of Object.entries(waysIntoGames())) expect(go, way).toThrow("你还有一局游戏没有结束");
  expect(world.part(Rooms).of(ANN)?.members).toContain(ANN);

  table.state.seats[0]!.isAlive = false;
  ask(world, ANN, "kmatch.JoinTeamReq", { tid: world.whereabouts(BOB).team_info.tid });
  expect([table.has(ANN), world.whereabouts(ANN).game_info.rid]).toEqual([false, 0]);
});

test("who plays in a party room joins no team and no other room, and a mate's search says why", () => {
  const { tid } = team(BOB);
  world.part(Teams).join(tid, ANN);
  stageRodUro(world, ANN, [ANN]).cardRoom.start(ANN);
  const { nickname } = world.players.get(ANN);
  expect(() => ask(world, BOB, "kmatch.StartMatchReq", { tid })).toThrow(`${nickname}还在游戏中`);
  for (const [way, go] of Object.entries(waysIntoGames())) expect(go, way).toThrow("你还有一局游戏没有结束");
});

test("a search ends when its player joins a team, and none begins beside another", () => {
  const { tid } = team(BOB);
  ask(world, ANN, "tmproom.StartMatchReq", { roomType: RodUro });
  ask(world, ANN, "kmatch.JoinTeamReq", { tid });
  expect([heard.includes(`${ANN} CancelMatch`), world.whereabouts(ANN).match_info]).toEqual([
    true,
    undefined,
  ]);

  ask(world, ANN, "tmproom.StartMatchReq", { roomType: RodUro });
  const match = () => ask(world, BOB, "kmatch.StartMatchReq", { tid });
  expect(match).toThrow(`${world.players.get(ANN).nickname}正在匹配中`);
  ask(world, ANN, "tmproom.CancelMatchReq");

  const { room, cardRoom } = stageRodUro(world, ANN, [ANN], 1);
  match();
  expect([cardRoom.players, world.whereabouts(ANN).party_info.in_game]).toEqual([[], false]);
  expect(() => ask(world, ANN, "tmproom.JoinGameReq", {}, { rid: room.rid })).toThrow("你正在匹配中");
});

test("friends' rooms are not matched, matched teams pay before they play, and neither has the other's stake", () => {
  const room = team(ANN, friendsRoom);
  for (const guest of [BOB, CAT]) world.part(Teams).join(room.tid, guest);
  const { tid } = team(DAN);
  expect(room.betLevel).toBe(0);
  expect(() => ask(world, ANN, "kmatch.StartMatchReq", { tid: room.tid })).toThrow("房间不能匹配");
  expect(() => ask(world, DAN, "kmatch.StartGameReq", { tid })).toThrow("请先开始匹配");
  const change = { tid, matchType: MatchType.TeamRoom };
  expect(() => ask(world, DAN, "kmatch.ChangeTeamTypeReq", change)).toThrow("参数错误");
});

test("who searches at the same time meets in one room, and no spectator is left behind", () => {
  const [anns, bobs] = [ANN, BOB].map((owner) => stageRodUro(world, owner, [owner], 1).room);
  world.part(Rooms).enter(CAT, bobs!);
  for (const uid of [ANN, BOB, DAN]) ask(world, uid, "tmproom.StartMatchReq", { roomType: RodUro });
  vi.advanceTimersByTime(8000);
  const { rid, people, isGaming } = bobs!;
  expect([people, isGaming, world.part(Rooms).find(anns!.rid)]).toEqual([
    [BOB, CAT, ANN, DAN],
    true,
    undefined,
  ]);
  expect(heard).toEqual(expect.arrayContaining(people.map((uid) => `${uid} MatchSuccess ${rid}`)));
  expect(heard).not.toContain(`${ANN} RoomDismiss ${anns!.rid}`);
});

test("a search takes nobody along who is not ready", () => {
  const { room, cardRoom } = stageRodUro(world, ANN, [ANN, BOB], 2);
  const search = () => ask(world, ANN, "tmproom.StartMatchReq", { roomType: RodUro }, { rid: room.rid });
  cardRoom.ready(BOB, false);
  expect(search).toThrow("还有玩家没有准备");
  cardRoom.ready(BOB, true);
  search();
  cardRoom.ready(BOB, false);
  expect(room.startMatchTime).toBe(0);
});
