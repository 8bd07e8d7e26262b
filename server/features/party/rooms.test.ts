/*
 * Tests party rooms on a fake clock: a change of type, seat swaps, searches and the company of
 * bots. Each test gets a new World whose pushes are collected as text in heard and whose online
 * people are set by hand. Ticking plays the part of a game and records whether its timer ran and
 * whom a search handed over. The tests call rooms and their parts directly, move the clock on,
 * then compare seats, pushes and timers.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { tmproom } from "client/Scripts/Service/protobuf";
import { BOTS, isBot } from "server/bots";
import { World } from "server/world";
import { Company } from "./company";
import { defineRoomType, RoomGame, roomWidgets } from "./parts";
import { Rooms } from "./rooms";
import { SEARCH_MS, Searches } from "./searches";
import { SeatWishes } from "./seatWishes";
import { stageRoom } from "./testing";

const { Chat, RodUro } = tmproom.RoomType;
const [ANN, BOB] = [10_000_001, 10_000_002];

/** The least of a game: it ticks from its start to its end. */
class Ticking extends RoomGame {
  players: number[] = [];
  ticks = 0;
  join(uid: number) {
    // Searches reads this flag to tell who waits at the table. The person must already have a
    // seat.
    this.room.changeSeat(this.room.seatOf(uid)!.seatNum, { isJoinGame: true });
  }
  leave() {}
  ready() {}
  start() {
    this.after(1000, () => this.ticks++);
  }
  isPlaying() {
    return false;
  }
  override matched(uids: number[]) {
    this.players = uids;
  }
}
defineRoomType(RodUro, { seats: 5, part: Ticking });
roomWidgets.push(Company, SeatWishes);

let world: World;
let heard: string[];

beforeEach(() => {
  // Comes before the World is built, so that timers set from then on obey the fake clock.
  vi.useFakeTimers();
  world = new World();
  heard = [];
  // Keeps the receiver and the bare name: tmproom.PushSeatUpdate for ANN becomes "10000001
  // SeatUpdate".
  world.push = (uid, action) => heard.push(`${uid} ${action.slice("tmproom.Push".length)}`);
  world.online = () => [ANN, BOB];
});

afterEach(() => vi.useRealTimers());

test("another type ends the game and clears the seats but the owner's", () => {
  const room = stageRoom(world, ANN, { roomType: RodUro, guests: 2, seated: 2 });
  const game = room.part(Ticking);
  game.start();
  room.change({ ...room.look, roomType: Chat });
  // Twice the delay of the game's timer, so a timer that outlived the change would have counted.
  vi.advanceTimersByTime(2000);
  expect([game.ticks, room.seats.map(({ uid }) => uid)]).toEqual([0, [ANN, 0, 0, 0, 0, 0, 0, 0, 0]]);
  expect(() => room.game).toThrow("不支持");
});

test("two guests swap seats only when the one who was asked agrees, and while both still sit", () => {
  const room = stageRoom(world, 10_000_003, { guests: 0, seated: 0 });
  const wishes = room.part(SeatWishes);
  const sitters = () => room.seats.slice(1, 4).map(({ uid }) => uid);
  for (const [index, uid] of [ANN, BOB].entries()) {
    room.enter(uid);
    room.sit(uid, index + 1);
  }
  wishes.ask(ANN, 2);
  // The wish is stored as ANN → BOB, so ANN cannot answer it in BOB's place.
  expect(() => wishes.answer(ANN, BOB, true)).toThrow("已失效");
  wishes.answer(BOB, ANN, true);
  expect(sitters()).toEqual([BOB, ANN, 0]);
  wishes.ask(ANN, 1);
  // Seat 3 is empty, so BOB moves at once, and his standing up drops ANN's wish for seat 1.
  wishes.ask(BOB, 3);
  expect(() => wishes.answer(BOB, ANN, true)).toThrow("已失效");
  expect(sitters()).toEqual([0, ANN, BOB]);
});

test("who searches alone is brought into a bot's room, unless the search is cancelled", () => {
  const searches = world.part(Searches);
  for (const uid of [ANN, BOB]) searches.start(uid, 2);
  expect(world.whereabouts(ANN).match_info).toMatchObject({ game_type: RodUro });
  searches.cancel(BOB);
  vi.advanceTimersByTime(SEARCH_MS);
  const room = world.part(Rooms).of(ANN)!;
  expect([isBot(room.owner), room.part(Ticking).players, world.whereabouts(ANN).match_info]).toEqual([
    true,
    [ANN],
    undefined,
  ]);
  // Skips the two StartMatch pushes. MatchSuccess comes last because players are brought into the
  // room before they are told.
  expect(heard.slice(2)).toEqual([`${BOB} CancelMatch`, `${ANN} SeatUpdate`, `${ANN} MatchSuccess`]);
});

test("a room's search is for its players, and all members hear of it", () => {
  const room = stageRoom(world, ANN, { roomType: RodUro });
  room.enter(BOB);
  room.game.join(ANN, 0);
  // BOB is in the room but has not joined the game, so he counts as a visitor and not as one of
  // the table.
  expect(() => world.part(Searches).start(BOB, 2)).toThrow("退出当前房间");
  world.part(Searches).start(ANN, 2);
  expect(room.info.startMatchTime).toBeGreaterThan(0);
  vi.advanceTimersByTime(SEARCH_MS);
  // BOB only watches, which ties the search to this room: ANN is matched where she already sits.
  expect([room.info.startMatchTime, room.part(Ticking).players]).toEqual([0, [ANN]]);
  expect(heard).toEqual(expect.arrayContaining([`${BOB} StartMatch`, `${BOB} MatchSuccess`]));
});

test("bots keep a person company for an hour, leave seats free, and rest when that person has vanished", () => {
  const rooms = world.part(Rooms);
  const room = rooms.create(BOTS[0]!, { roomName: "空房", roomType: Chat, roomBg: "" });
  rooms.enter(ANN, room);
  vi.advanceTimersByTime(3_600_000);
  const kinds = ["EnterRoom", "ExitRoom", "SeatUpdate", "RoomMsg", "SpeakerChange", "SendFaceAnim"];
  expect(heard).toEqual(expect.arrayContaining(kinds.map((kind) => `${ANN} ${kind}`)));
  expect(room.seats.filter(({ uid }) => !uid).length).toBeGreaterThanOrEqual(3);

  world.online = () => [];
  vi.advanceTimersByTime(120_000);
  expect(rooms.of(ANN)).toBe(room);
  vi.advanceTimersByTime(400_000);
  // After 520 seconds offline in all, ANN has lost her place, and with nobody left no timer may
  // remain.
  expect([rooms.of(ANN), vi.getTimerCount()]).toEqual([undefined, 0]);
});
