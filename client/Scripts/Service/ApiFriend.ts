import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { GamePlayType } from "./Constant";
import { request } from "./http";
import type { Invitee } from "./routes/friend";

/** Where somebody plays: at a table, or in a party room. */
export interface Doing {
  uid: number;
  rid: number;
  game_type: GamePlayType;
  match_type?: number;
  room_type?: number;
}

export type PlayingFriend = UserInfo & Doing;

export interface PlayerState {
  uid: number;
  game_info?: { rid: number; game_type: GamePlayType };
  party_info?: { rid: number; room_type: number };
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/friend_api/get_in_game_friend": { answer: { friend_array?: PlayingFriend[] } };
    "/user_api/multi_get_game_state_v2": {
      fields: { uid_list: string };
      answer: { state_array?: PlayerState[] };
    };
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
