/*
 * Declares the types of four invitation paths and offers one method for each, three going through
 * `request` and the claim of a reward through `command`.
 */
import type { ActReward } from "./ActReward";
import { command, request } from "./http";
import type { InviteActInfo, InviteeRow } from "./inviteRecords";

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/get_invite_act_info": { answer: InviteActInfo };
    "/act_api/recv_cm_invite_reward": { fields: { task_id: number }; answer: { reward_info: ActReward } };
    "/act_api/get_my_invite_user": { fields: { is_weekly: boolean }; answer: { user_array?: InviteeRow[] } };
    "/act_api/notify_play_game": { fields: { target_uid: number }; answer: object };
  }
}

export const ApiInviteNew = {
  getInviteInfo: () => request("/act_api/get_invite_act_info"),
  // Callers pass plain camel case arguments; the snake case keys written here are the names that
  // go to the server.
  receiveInviteReward: (taskId: number) => command("/act_api/recv_cm_invite_reward", { task_id: taskId }),
  getMyInviteUser: (isWeekly: boolean) => request("/act_api/get_my_invite_user", { is_weekly: isWeekly }),
  notifyInvitee: (targetUid: number) => request("/act_api/notify_play_game", { target_uid: targetUid }),
};
