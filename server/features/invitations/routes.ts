import { FriendState } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import type { Call, Routes } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { Teams } from "server/features/match/teams";
import type { World } from "server/world";

function friendsOf(world: World, uid: number): number[] {
  return [...world.part(Friends).of(uid).friends];
}

/** Whoever gathers with others for a game is left out. The bots never answer, so they are offline. */
function freeFriends({ world, uid }: Pick<Call, "world" | "uid">) {
  const [friends, online] = [friendsOf(world, uid), world.online()];
  const present = friends.filter((friend) => online.includes(friend));
  const absent = friends.filter((friend) => !online.includes(friend));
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
    const [friends, online] = [friendsOf(world, uid), world.online()];
    const open = world
      .part(Teams)
      .all()
      .filter(({ matchType }) => TeamHelper.isRoom(matchType))
      .filter(({ owner }) => friends.includes(owner) && online.includes(owner));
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
