export const socialMessages = {
  // On `Emitter`.
  /** The receiver's uid and the charm gained. */
  CharmChanged: "charm_changed",
  /** Background and icon. */
  UpdateTeamIcon: "update_team_icon",
  /** The applicant's uid. */
  DealTeamApply: "deal_team_apply",
  UpdateTeamInfo: "update_team_info",
  UpdateTeamListInfo: "update_team_list_info",
  /** The row's index. */
  DelTeamListItem: "del_team_list_item",
  UpdateTeamTaskInfo: "update_team_task_info",

  // On the engine's `systemEvents`.
  /** The group's info. */
  IMGroupUpdate: "im_group_update",
  IMPushNewMsg: "im_push_new_msg",
} as const;
