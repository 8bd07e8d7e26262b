/*
 * Calls for inviting new players: the lottery, the ranking, the list of invitees and a reminder to
 * one of them.
 */
import { command, request } from "../http";

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/activity/notify_invitee": { fields: { target_uid: number }; answer: object };
  }
}

export const inviteRoutes = {
  inviteLottery: (lotteryTimes: number) =>
    command("/activity/invite_lottery", { lottery_times: lotteryTimes }),
  getInviteRank: () => request("/activity/get_invite_rank"),
  // Pages by row, not by page number: with the default limit, the third page is `offset` 20.
  getInviteStatus: (offset: number, limit = 10) => request("/activity/get_invitee_status", { offset, limit }),
  notifyInvitee: (targetUid: number) => request("/activity/notify_invitee", { target_uid: targetUid }),
  uploadInviteData: (encryptData: string, iv: string) =>
    request("/user/upload_invite_data", { encrypt_data: encryptData, iv }),
};
