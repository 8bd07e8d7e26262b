/*
 * Runs a room of bots on fake timers, with one person watching, to check their pace, the kept seat
 * and that they stop.
 */
import { afterEach, expect, test, vi } from "vitest";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Rooms } from "server/features/party/rooms";
import { World } from "server/world";
import "./requests";

const ANN = 10_000_001;

afterEach(() => vi.useRealTimers());

test("bots play round after round for who only watches, keep a seat for them, and rest when they leave", () => {
  vi.useFakeTimers();
  const world = new World();
  const rooms = world.part(Rooms);
  const room = rooms.list(tmproom.RoomType.FindMate)[0]!;
  let [rounds, mostChoosers] = [0, 0];
  world.online = () => [ANN];
  world.push = (_uid, action) => {
    if (action === "tmproom.PushFmGameOver") rounds++;
    // Sampled at each push, as the seats are empty again once a round is over.
    mostChoosers = Math.max(mostChoosers, room.seats.slice(2, 6).filter(({ uid }) => uid).length);
  };
  rooms.enter(ANN, room);
  vi.advanceTimersByTime(1_800_000);
  expect(rounds).toBeGreaterThan(30);
  // Four seats are open to choosers, and bots leave one for Ann.
  expect(mostChoosers).toBe(3);

  rooms.leave(ANN);
  // Longer than the longest pause of 3 seconds, so the pending timer fires, finds nobody and sets
  // no other.
  vi.advanceTimersByTime(10_000);
  expect(vi.getTimerCount()).toBe(0);
});
