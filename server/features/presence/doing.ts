import type { Doing } from "client/Scripts/Service/ApiFriend";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { EXHIBITORS } from "server/bots";
import { Games } from "server/features/match/games";
import { Rooms } from "server/features/party/rooms";
import type { World } from "server/world";
import { Exhibition } from "./exhibition";

/** The table or party room where others can see the player. */
export function doingOf(world: World, uid: number): Doing | undefined {
  if (EXHIBITORS.includes(uid))
    return {
      uid,
      rid: world.part(Exhibition).rid,
      game_type: GamePlayType.Diru,
      match_type: MatchType.Single,
    };
  const table = world.part(Games).tableOf(uid);
  const { rid, game_type } = world.whereabouts(uid).game_info;
  if (table) return { uid, rid, game_type, match_type: table.seating.matchType };
  const room = world.part(Rooms).of(uid);
  return room && { uid, rid: room.rid, game_type: GamePlayType.Party, room_type: room.type };
}
