/*
 * Tells a player which friends could be invited and which rooms friends have open. Both answers
 * start from the friend list; the first sorts friends by their state, while the second goes
 * through the teams and keeps the rooms whose owners are friends and online.
 */
import { FriendState } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import type { Call, Routes } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { Teams } from "server/features/match/teams";
import { Places } from "server/features/places/places";
import type { World } from "server/world";

const { Online, InGame, Offline } = FriendState;

function friendsOf(world: World, uid: number): number[] {
  return [...world.part(Friends).of(uid).friends];
}

/** Those who have time first. Whoever gathers with others for a game is left out. */
function freeFriends({ world, uid }: Pick<Call, "world" | "uid">) {
  // A tid above 0 means the friend is already in a team.
  const isGathering = (friend: number) => world.whereabouts(friend).team_info.tid > 0;
  const friends = friendsOf(world, uid).map((friend) => ({
    ...world.players.seen(friend, uid),
    status: world.part(Places).stateOf(friend),
  }));
  // Splits by state and keeps the order of the friend list within each group.
  const [free, playing, absent] = [Online, InGame, Offline].map((state) =>
    friends.filter(({ status }) => status === state),
  );
  // Only the online group is checked for teams, so a friend whose room is in a game still appears
  // as playing.
  return { friend_array: [...free!.filter((friend) => !isGathering(friend.uid)), ...playing!, ...absent!] };
}

export const routes: Routes = {
  "/friend_api/get_not_in_team_friend": freeFriends,
  "/friend/get_friend_status": freeFriends,
  "/friend_api/get_online_friend_room": ({ world, uid }) => {
    const [friends, online] = [friendsOf(world, uid), world.online()];
    // The owner decides: a friend who merely sits in a stranger's room does not make it appear.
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
