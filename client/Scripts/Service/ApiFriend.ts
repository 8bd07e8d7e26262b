import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { request } from "./http";

/** The friends' part of the servers. */
export const ApiFriend = {
  /** Those who are in a game now. */
  getInGameFriends: () => request<{ friend_array?: UserInfo[] }>("/friend_api/get_in_game_friend"),
  /** Members of the clan who may play a match between clans. */
  getClan3v3InviteUser: () => request("/friend_api/get_clan_3v3_invite_user"),
};
