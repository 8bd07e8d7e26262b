/*
 * Checks the two friend lists used for inviting, as a friend's room goes from waiting to playing.
 * One world holds a friend with a room, one with another kind of team, one with nothing to do, one
 * who is away, and a stranger.
 */
import { expect, test } from "vitest";
import { FriendState } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Friends } from "server/features/friends/friends";
import { Games } from "server/features/match/games";
import { Teams } from "server/features/match/teams";
import { Fields } from "server/fields";
import { World } from "server/world";
import { routes } from "./routes";

test("friends see each other's rooms, and who of them has time", () => {
  const world = new World();
  const [ann, bo, cy, di, stranger] = [10_000_001, 10_000_002, 10_000_003, 10_000_004, 10_000_005] as const;
  const absent = 10_000_006;
  // Replaces the real connections, so these five count as online and `absent` does not.
  world.online = () => [ann, bo, cy, di, stranger];
  for (const friend of [bo, cy, di, absent]) world.part(Friends).join(ann, friend);
  const teams = world.part(Teams);
  const room = teams.create(bo, 1, 10, 0);
  teams.create(cy, 1, 2, 2);
  teams.create(stranger, 1, 11, 0);
  const ask = (route: "get_online_friend_room" | "get_not_in_team_friend", uid: number) =>
    routes[`/friend_api/${route}`]!({ world, uid, fields: new Fields(""), host: "" });

  const rooms = (uid: number) => ask("get_online_friend_room", uid);
  const row = { uid: bo, tid: room.tid, game_type: 1, match_type: 10, is_gaming: false };
  // `toMatchObject` also compares the length of arrays, so the other team and the stranger's room
  // must be missing.
  expect(rooms(ann)).toMatchObject({ friend_room_info: [row] });
  // His own room is not listed for him.
  expect(rooms(bo)).toEqual({ friend_room_info: [] });

  // The stranger fills the room and gets ready so that the game can begin.
  teams.join(room.tid, stranger);
  teams.mark(room, [stranger], kmatch.UserState.Ready);
  world.part(Games).beginRoom(room);
  expect(rooms(ann)).toMatchObject({ friend_room_info: [{ is_gaming: true }] });
  const { friend_array } = ask("get_not_in_team_friend", ann) as {
    friend_array: { uid: number; status: FriendState }[];
  };
  const states = new Map(friend_array.map(({ uid, status }) => [uid, status]));
  expect([di, bo, absent].map((uid) => states.get(uid))).toEqual([
    FriendState.Online,
    FriendState.InGame,
    FriendState.Offline,
  ]);
  // Friends with time come before those in a game, although bo was befriended first.
  expect(friend_array[0]!.uid).toBe(di);
});
