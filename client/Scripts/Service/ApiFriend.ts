import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { request } from "./http";

/** The friends' part of the servers. */
export const ApiFriend = {
  /** Those who are in a game now. */
  getInGameFriends: () => request<{ friend_array?: UserInfo[] }>("/friend_api/get_in_game_friend"),
};
