import { services } from "client/FirstScene/scripts/services";
import { request } from "../http";

export const friendRoutes = {
  getMyFriends: () => request("/friend/get_my_friends"),
  getRecentPlayers: (offset = 0) => request("/friend/get_recent_players", { offset }),
  getFriendApplyList: (offset = 0) => request("/friend/get_applications", { offset }),
  operateFriend: (operate: number, targetUid: number, scene: string) =>
    request("/friend/deal_relation", {
      operate,
      target_uid: targetUid,
      scene,
      match_type: services.appContext.matchType,
    }),
  operateFriendApply: (operate: number, targetUid: number) =>
    request("/friend/deal_apply", { operate, target_uid: targetUid }),
  getFriendListStatus: () => request("/friend/get_friend_list_status"),
  getFriendStatus_V2: () => request("/friend_api/get_not_in_team_friend"),
  getFriendRoomList: (uid: number) => request("/friend_api/get_online_friend_room", { uid }),
  getCanMarryFriends: () => request("/friend_api/get_can_marry_friend"),
  getMailList: (offset = 0, limit = 10) => request("/mail/get_mail_list", { offset, limit }),
  deleteAllMails: () => request("/mail/delete_mails"),
  getRecommendInvitees: () => request("/friend/get_recommend_invitees"),
  getFriendStatus: () => request("/friend/get_friend_status"),
};
