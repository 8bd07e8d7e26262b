import { FriendState } from "client/Scripts/Service/Constant";
import type { Routes } from "../feature";
import { Friends } from "../friends";

export const routes: Routes = {
  /** Everybody who plays here now can be invited, as if all were friends; the people of this server never answer. */
  "/friend_api/get_not_in_team_friend": ({ world, uid }) => {
    const players = world
      .online()
      .filter((other) => other !== uid && !world.whereabouts(other).team_info.tid);
    const friends = [...world.part(Friends).of(uid).friends].filter((friend) => !players.includes(friend));
    const withState = (status: FriendState) => (friend: number) => ({ ...world.players.get(friend), status });
    return {
      friend_array: [
        ...players.map((player) =>
          withState(world.whereabouts(player).game_info.rid ? FriendState.InGame : FriendState.Online)(
            player,
          ),
        ),
        ...friends.map(withState(FriendState.Offline)),
      ],
    };
  },
};
