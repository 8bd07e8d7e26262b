import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { request } from "./http";
import type { Invitee } from "./routes/friend";

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/friend_api/get_in_game_friend": { answer: { friend_array?: UserInfo[] } };
    "/friend_api/get_clan_3v3_invite_user": { answer: { user_array?: Invitee[] } };
  }
}

/** The friends' part of the servers. */
export const ApiFriend = {
  /** Those who are in a game now. */
  getInGameFriends: () => request("/friend_api/get_in_game_friend"),
  /** Members of the clan who may play a match between clans. */
  getClan3v3InviteUser: () => request("/friend_api/get_clan_3v3_invite_user"),
};
