import type { Doing } from "client/Scripts/Service/ApiFriend";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { isBot } from "server/bots";
import { Games } from "server/features/match/games";
import { Rooms } from "server/features/party/rooms";
import type { World } from "server/world";
import { Exhibition, EXHIBITOR } from "./exhibition";

/** The table or party room where others can see the player. */
export function doingOf(world: World, uid: number): Doing | undefined {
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
