/*
 * Plays whole lobbies through room requests, for RodUro and DiziVive, to check who ends up in a
 * game when people watch, leave, run out of coins or lose their connection. Fake timers stand for
 * the clock, so `seconds` runs the waits of searches, bots and starts at once. A fresh world is
 * made before each test, with `cutOff` deciding who is connected and `lines` collecting the system
 * messages that Ann gets. The tests rely on the search's pace: players are found within six
 * seconds, and the game begins within three more.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { tmproom } from "client/Scripts/Service/protobuf";
import { features } from "server/features";
import { Board } from "server/features/diziVive/board";
import { stageLobby } from "server/features/diziVive/testing";
import { ask, type Request } from "server/features/places/testing";
import { CardRoom } from "server/features/rodUro/cardRoom";
import { stageRodUro } from "server/features/rodUro/testing";
import { World } from "server/world";
import type { Room } from "./room";
import { Rooms } from "./rooms";
import { TableGame } from "./tableGame";

const { Chat, RodUro } = tmproom.RoomType;
const [ANN, BOB, CAT, DAN] = [10_000_001, 10_000_002, 10_000_003, 10_000_004] as const;
const coin = 1000;

let world: World;
let cutOff: Set<number>;
let lines: string[];

beforeEach(() => {
  vi.useFakeTimers();
  world = new World(features);
  cutOff = new Set();
  lines = [];
  // Both answers come from `cutOff`, so a test changes a connection in one place.
  world.isCutOff = (uid) => cutOff.has(uid);
  world.online = () => [ANN, BOB, CAT, DAN].filter((uid) => !cutOff.has(uid));
  world.push = (uid, name, message) => {
    const { msgType, msgContent } = message as Partial<tmproom.PushRoomMsg>;
    if (uid === ANN && msgContent && msgType === tmproom.RoomMsgType.System) lines.push(msgContent);
  };
  for (const uid of [ANN, BOB, CAT, DAN]) world.players.set(uid, { coin });
});
afterEach(() => void vi.useRealTimers());

const say = (uid: number, room: Room, name: Request, fields: object = {}) =>
  ask(world, uid, name, fields, { rid: room.rid });
const seconds = (count: number) => vi.advanceTimersByTime(count * 1000);

/** Ann's room of RodUro, where the bots are awake as in the running game. */
function lively(players: number[], watchers: number[] = []) {
  const staged = stageRodUro(world, ANN, players, players.length);
  for (const uid of watchers) world.part(Rooms).enter(uid, staged.room);
  world.part(Rooms).isLively = true;
  return staged;
}

test("friends who only watch keep nobody from playing, and get a bot's place when they want to", () => {
  const { room, cardRoom } = lively([ANN], [BOB, CAT, DAN]);
  say(ANN, room, "tmproom.StartMatchReq", { roomType: RodUro });
  seconds(6);
  say(BOB, room, "tmproom.JoinGameReq");
  say(BOB, room, "tmproom.GameReadyReq");
  seconds(3);
  expect([room.isGaming, room.isPlaying(ANN), room.isPlaying(BOB)]).toEqual([true, true, true]);
  // Bob joined after the search had found its players, so four means that he took a bot's place.
  expect(cardRoom.players).toHaveLength(4);

  const board = stageLobby(world, DAN, { bots: 0 });
  world.part(Rooms).isLively = true;
  // Bob is in Ann's running game, so the check leaves him there.
  for (const uid of [BOB, CAT]) if (!room.isPlaying(uid)) world.part(Rooms).enter(uid, board);
  seconds(10);
  say(DAN, board, "tmproom.StartGameReq");
  expect(board.isPlaying(DAN)).toBe(true);
});

/**
 * What happens to Bob between the finding of players and the start, with the line Ann should read;
 * `null` checks no line.
 */
const disturbances: Record<string, [disturb: (room: Room) => void, told: RegExp | null]> = {
  "leaves the lobby": [(room) => say(BOB, room, "tmproom.LeaveGameReq"), null],
  "leaves the room": [(room) => say(BOB, room, "tmproom.ExitRoomReq"), null],
  "has spent his coins": [() => world.players.set(BOB, { coin: 0 }), /金币不足，已退出对局/],
  "is cut off for good": [() => cutOff.add(BOB), /掉线太久，已退出对局/],
};

test.each(Object.keys(disturbances))(
  "a match goes on with a bot when somebody %s before the start",
  (what) => {
    const { room } = lively([ANN, BOB]);
    const [disturb, told] = disturbances[what]!;
    say(ANN, room, "tmproom.StartMatchReq", { roomType: RodUro });
    seconds(6);
    disturb(room);
    seconds(40);
    expect([room.isPlaying(ANN), room.isPlaying(BOB)]).toEqual([true, false]);
    if (told) expect(lines.join()).toMatch(told);
    world
      .part(Rooms)
      .of(ANN)!
      .part(CardRoom)
      .table!.state.seats.forEach((seat) => (seat.wireIds = [seat.liveWire]));
    seconds(900);
    // The game that went on without Bob must not touch his coins: they stay 1000, or 0 where the
    // case itself took them.
    expect(world.players.get(BOB).coin).toBe(what === "has spent his coins" ? 0 : coin);
  },
);

test("a match that comes to nothing says why, and a search that could not succeed is refused", () => {
  const { room } = lively([ANN, BOB]);
  const search = () => say(ANN, room, "tmproom.StartMatchReq", { roomType: RodUro });
  search();
  seconds(6);
  // This falls into the three seconds before the start, so the match is called off instead of
  // filled up.
  say(BOB, room, "tmproom.GameUnReadyReq");
  seconds(3);
  expect([room.isGaming, lines.at(-1)]).toEqual([false, "对局没有开始：还有玩家没有准备"]);

  const next = stageRodUro(world, CAT, [CAT], 1).room;
  // Closes every seat but number 0, which leaves no room for players that a search would find.
  for (let seatNum = 1; seatNum < next.seats.length; seatNum++)
    say(CAT, next, "tmproom.ForbidSeatReq", { seatNum, isForbid: true });
  expect(() => say(CAT, next, "tmproom.StartMatchReq", { roomType: RodUro })).toThrow("空麦位不足");
});

test("a guest who leaves does not end the others' search, and who ends it is named", () => {
  const { room } = lively([ANN, BOB, CAT]);
  const search = () => say(ANN, room, "tmproom.StartMatchReq", { roomType: RodUro });
  search();
  say(CAT, room, "tmproom.LeaveGameReq");
  say(BOB, room, "tmproom.GameUnReadyReq");
  // The last line names Bob and not Cat, which shows that Cat's leaving had left the search
  // running.
  expect([room.startMatchTime, lines.at(-1)]).toEqual([0, `${world.players.get(BOB).nickname}取消了匹配`]);

  say(BOB, room, "tmproom.GameReadyReq");
  search();
  say(BOB, room, "tmproom.LeaveGameReq");
  seconds(6);
  const toChat = { roomName: "聊聊天", roomType: Chat };
  // Six seconds in, the found players wait for the start, and the room can't change its type any
  // more.
  expect(() => say(ANN, room, "tmproom.ChangeRoomInfoReq", toChat), "players are found").toThrow("不能切换");
  seconds(3);
  expect([ANN, BOB, CAT].map((uid) => room.isPlaying(uid))).toEqual([true, false, false]);
});

/**
 * Functions and not rooms, because `beforeEach` replaces the world: a room made here would belong
 * to none of the tests.
 */
const games: Record<string, () => Room> = {
  RodUro: () => stageRodUro(world, ANN, [ANN, BOB]).room,
  DiziVive() {
    const room = stageLobby(world, ANN, { bots: 0 });
    world.part(Rooms).enter(BOB, room);
    room.game.join(BOB, 0);
    room.game.ready(BOB, true);
    return room;
  },
};

test.each(Object.keys(games))("nobody is taken out of a running game of %s", (kind) => {
  const room = games[kind]!();
  world.part(Rooms).enter(CAT, room);
  say(ANN, room, "tmproom.StartGameReq");
  const { nickname } = world.players.get(BOB);
  const { seatNum } = room.seatOf(BOB)!;
  const kick = (...uidList: number[]) => say(ANN, room, "tmproom.KickUserReq", { uidList });
  expect(() => kick(CAT, BOB)).toThrow(`${nickname}还在游戏中`);
  expect(() => say(ANN, room, "tmproom.ForceUnSitReq", { seatNum })).toThrow(`${nickname}还在游戏中`);
  expect(() => say(BOB, room, "tmproom.LeaveGameReq")).toThrow("游戏已经开始");
  kick(CAT);
  expect([room.isPlaying(BOB), room.people]).toEqual([true, [ANN, BOB]]);
});

test("a player who leaves the lobby as the game begins is not taken for a deserter", () => {
  const room = games["RodUro"]!();
  say(ANN, room, "tmproom.StartGameReq");
  // Right after the start request both ways out are closed; five seconds later Bob may leave the
  // room.
  for (const name of ["tmproom.UnSitReq", "tmproom.ExitRoomReq"] as const)
    expect(() => say(BOB, room, name)).toThrow("游戏已经开始");
  seconds(5);
  say(BOB, room, "tmproom.ExitRoomReq");
  expect(room.people).toEqual([ANN]);
});

test.each(Object.keys(games))("a game of %s that a friend starts waits for who is cut off", (kind) => {
  const room = games[kind]!();
  cutOff.add(BOB);
  say(ANN, room, "tmproom.StartGameReq");
  // Twenty seconds pass without a start, and one second after Bob's return both play.
  seconds(20);
  expect([room.isGaming, lines.at(-1)]).toEqual([false, `${world.players.get(BOB).nickname}掉线了，请稍等`]);
  cutOff.clear();
  seconds(1);
  expect([room.isPlaying(ANN), room.isPlaying(BOB)]).toEqual([true, true]);
});

test.each(Object.keys(games))("who is cut off for the rest of his game of %s is no deserter", (kind) => {
  const room = games[kind]!();
  say(ANN, room, "tmproom.StartGameReq");
  // Taken at the start, so that the outcomes can still be read once the game is over.
  const { outcomes } = room.part(TableGame).table!;
  cutOff.add(BOB);
  for (let minutes = 0; room.isGaming && minutes < 120; minutes++) seconds(60);
  // `Company` drops somebody after more than 75 pauses without a connection. A pause lasts 5.5
  // seconds at most, so 76 take up to 418 seconds and ten minutes suffice.
  seconds(600);
  const { isDeserter, rank } = outcomes.get(BOB)!;
  expect([isDeserter, room.people]).toEqual([false, [ANN]]);
  // Bob was away at the end, so his result waits for him with the same rank.
  expect(world.whereabouts(BOB).missed_results).toMatchObject([{ rank }]);
});

test("who gives a search up too late is not seated, unless the game has begun", () => {
  const search = () => ask(world, ANN, "tmproom.StartMatchReq", { roomType: RodUro });
  search();
  seconds(6);
  expect(world.part(Rooms).of(ANN)?.seatOf(ANN)).toBeDefined();
  // Ann already has a seat but the game has not begun, so cancelling takes her out of the room.
  ask(world, ANN, "tmproom.CancelMatchReq");
  expect(world.part(Rooms).of(ANN)).toBeUndefined();
  search();
  seconds(9);
  ask(world, ANN, "tmproom.CancelMatchReq");
  expect(world.part(Rooms).of(ANN)?.isPlaying(ANN)).toBe(true);
});

test("the board keeps a corner free as long as somebody might still join", () => {
  const room = stageLobby(world, ANN, { bots: 0 });
  world.part(Rooms).isLively = true;
  for (const uid of [BOB, CAT, DAN]) world.part(Rooms).enter(uid, room);
  const { players } = room.part(Board);
  expect(players).toEqual([ANN]);
  seconds(20);
  // Ann and two bots: the fourth corner stays free for the people who watch.
  expect(room.part(Board).players).toHaveLength(3);
  for (const uid of [BOB, CAT, DAN]) {
    room.game.join(uid, 0);
    seconds(10);
  }
  // All four are people now, so both bots have given up their places.
  expect(new Set(room.part(Board).players)).toEqual(new Set([ANN, BOB, CAT, DAN]));
});
