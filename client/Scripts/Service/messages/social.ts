/*
 * Names the messages about charm, teams and chat groups, and declares what each carries on the
 * emitter it belongs to.
 */
import type { group } from "../protobuf";

export const socialMessages = {
  CharmChanged: "charm_changed",
  UpdateTeamIcon: "update_team_icon",
  DealTeamApply: "deal_team_apply",
  UpdateTeamInfo: "update_team_info",
  UpdateTeamListInfo: "update_team_list_info",
  DelTeamListItem: "del_team_list_item",
  UpdateTeamTaskInfo: "update_team_task_info",
  IMGroupUpdate: "im_group_update",
  IMPushNewMsg: "im_push_new_msg",
} as const;

declare module "client/Scripts/Utils/Emitter" {
  interface EmitterEvents {
    /** The receiver's uid and the charm gained. */
    [socialMessages.CharmChanged]: [uid: number, gained: number];
    [socialMessages.UpdateTeamIcon]: [background: string, icon: string];
    [socialMessages.DealTeamApply]: [uid: number];
    [socialMessages.UpdateTeamInfo]: [];
    [socialMessages.UpdateTeamListInfo]: [];
    /**
     * Names the row to drop by its uid, while `UpdateTeamListInfo` carries nothing.
     */
    [socialMessages.DelTeamListItem]: [uid: number];
    [socialMessages.UpdateTeamTaskInfo]: [];
  }
}

/**
 * The two `IM` messages are declared for the engine's system events, not for `Emitter` like the
 * rest.
 */
declare module "engine" {
  interface SystemEvents {
    [socialMessages.IMGroupUpdate]: [info: group.GroupInfo];
    [socialMessages.IMPushNewMsg]: [];
  }
}
