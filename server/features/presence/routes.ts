import type { Doing } from "client/Scripts/Service/ApiFriend";
import { GamePlayType } from "client/Scripts/Service/Constant";
import type { Routes } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { LiveStatus } from "server/features/settings/liveStatus";
import type { World } from "server/world";
import { doingOf } from "./doing";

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
