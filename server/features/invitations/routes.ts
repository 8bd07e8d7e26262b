import { FriendState, MatchType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import type { Call, Routes } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { Teams } from "server/features/match/teams";
import type { World } from "server/world";

const rooms: readonly number[] = [MatchType.SingleRoom, MatchType.TeamRoom];

/** Everybody who plays here now, as if all were friends. */
function others(world: World, uid: number): number[] {
  return world.online().filter((other) => other !== uid);
}

/** Whoever gathers with others for a game is left out. The people of this server never answer. */
function freeFriends({ world, uid }: Pick<Call, "world" | "uid">) {
  const present = others(world, uid);
  const absent = [...world.part(Friends).of(uid).friends].filter((friend) => !present.includes(friend));
  const withState = (status: FriendState) => (friend: number) => ({
    ...world.players.seen(friend, uid),
    status,
  });
  const isPlaying = (player: number) => world.whereabouts(player).game_info.rid > 0;
  const isFree = (player: number) => !isPlaying(player) && !world.whereabouts(player).team_info.tid;
  return {
    friend_array: [
      ...present.filter(isFree).map(withState(FriendState.Online)),
      ...present.filter(isPlaying).map(withState(FriendState.InGame)),
      ...absent.map(withState(FriendState.Offline)),
    ],
  };
}

export const routes: Routes = {
  "/friend_api/get_not_in_team_friend": freeFriends,
  "/friend/get_friend_status": freeFriends,
  "/friend_api/get_online_friend_room": ({ world, uid }) => {
    const friends = others(world, uid);
    const open = world
      .part(Teams)
      .all()
      .filter(({ owner, matchType }) => rooms.includes(matchType) && friends.includes(owner));
    return {
      friend_room_info: open.map(({ tid, owner, gameType, matchType, teamState }) => {
        const { nickname, avatar, vip_level } = world.players.get(owner);
        return {
          uid: owner,
          nick_name: nickname,
          avatar,
          vip_level,
          tid,
          game_type: gameType,
          match_type: matchType,
          is_gaming: teamState === kmatch.TeamState.Gaming,
        };
      }),
    };
  },
};
