import type { Doing } from "client/Scripts/Service/ApiFriend";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { isBot } from "server/bots";
import type { Routes } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { Games } from "server/features/match/games";
import { Rooms } from "server/features/party/rooms";
import { LiveStatus } from "server/features/settings/liveStatus";
import type { World } from "server/world";
import { Exhibition, EXHIBITOR } from "./exhibition";

export const routes: Routes = {
  "/friend_api/get_in_game_friend": ({ world, uid }) => ({
    friend_array: doingsOf(world, [...world.part(Friends).of(uid).friends])
      .toSorted((a, b) => a.game_type - b.game_type)
      .map((doing) => ({ ...world.players.seen(doing.uid, uid), ...doing })),
  }),

  "/user_api/multi_get_game_state_v2": ({ world, fields }) => ({
    state_array: doingsOf(world, fields.list("uid_list")).map(({ uid, rid, game_type, room_type = 0 }) =>
      game_type === GamePlayType.Party
        ? { uid, party_info: { rid, room_type } }
        : { uid, game_info: { rid, game_type } },
    ),
  }),
};

/** Of those who are at a table or in a party room, and do not hide it. */
function doingsOf(world: World, uids: number[]): Doing[] {
  return uids
    .filter((uid) => !world.part(LiveStatus).of(uid).isHidden)
    .flatMap((uid) => doingOf(world, uid) ?? []);
}

function doingOf(world: World, uid: number): Doing | undefined {
  if (uid === EXHIBITOR)
    return {
      uid,
      rid: world.part(Exhibition).rid,
      game_type: GamePlayType.Diru,
      match_type: MatchType.Single,
    };
  const { rid, game_type } = world.whereabouts(uid).game_info;
  if (rid) return { uid, rid, game_type, match_type: world.part(Games).find(rid)?.seating.matchType ?? 0 };
  const rooms = world.part(Rooms);
  const room = isBot(uid) ? rooms.list().find(({ owner }) => owner === uid) : rooms.of(uid);
  return room && { uid, rid: room.rid, game_type: GamePlayType.Party, room_type: room.type };
}
