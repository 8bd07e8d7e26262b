import { services } from "client/FirstScene/scripts/services";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { command, request } from "../http";
import type { FriendOperation, FriendState, GamePlayType, MatchType } from "../Constant";

/** Somebody in a list: a friend, a player met in a game, or one who wants to be friends. */
export interface Person extends Partial<UserInfo> {
  uid: number;
  /** For a player met in a game: absent or 0 until one of the two has sent a friend request. */
  status?: number;
}

export interface Invitee extends Partial<UserInfo> {
  uid: number;
  status: FriendState;
}

/** A room, with the record of its owner. */
export interface FriendRoom extends Partial<UserInfo> {
  uid: number;
  nick_name?: string;
  /** The room's number. */
  tid: number;
  match_type: MatchType;
  game_type: GamePlayType;
  is_gaming: boolean;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/friend/get_my_friends": { answer: { apply_num?: number; friend_infos?: Person[] } };
    "/friend/get_recent_players": { fields: { offset: number }; answer: { friend_infos?: Person[] } };
    "/friend/get_applications": { fields: { offset: number }; answer: { friend_infos?: Person[] } };
    "/friend/get_friend_list_status": { answer: { subscribe_msg?: boolean } };
    "/friend/deal_relation": {
      fields: { operate: number; target_uid: number; scene?: string; match_type?: number };
      answer: object;
    };
    /** Answers the new friend's record, where the player agreed. */
    "/friend/deal_apply": { fields: { operate: number; target_uid: number }; answer: Person };
    "/friend_api/get_not_in_team_friend": { answer: { friend_array?: Invitee[] } };
    "/friend/get_friend_status": { answer: { friend_array?: Invitee[] } };
    "/friend_api/get_online_friend_room": { answer: { friend_room_info?: FriendRoom[] } };
  }
}

export const friendRoutes = {
  getMyFriends: () => request("/friend/get_my_friends"),
  getRecentPlayers: (offset = 0) => request("/friend/get_recent_players", { offset }),
  getFriendApplyList: (offset = 0) => request("/friend/get_applications", { offset }),
  operateFriend: (operate: FriendOperation, targetUid: number, scene: string) =>
    command("/friend/deal_relation", {
      operate,
      target_uid: targetUid,
      scene,
      match_type: services.appContext.matchType,
    }),
  operateFriendApply: (operate: number, targetUid: number) =>
    command("/friend/deal_apply", { operate, target_uid: targetUid }),
  getFriendListStatus: () => request("/friend/get_friend_list_status"),
  getFriendStatus_V2: () => request("/friend_api/get_not_in_team_friend"),
  getFriendRoomList: (uid: number) => request("/friend_api/get_online_friend_room", { uid }),
  getCanMarryFriends: () => request("/friend_api/get_can_marry_friend"),
  getMailList: (offset = 0, limit = 10) => request("/mail/get_mail_list", { offset, limit }),
  deleteAllMails: () => command("/mail/delete_mails"),
  getRecommendInvitees: () => request("/friend/get_recommend_invitees"),
  getFriendStatus: () => request("/friend/get_friend_status"),
};
