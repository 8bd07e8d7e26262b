export const homeMessages = {
  // On `Emitter`.
  /** The applicant's uid. */
  DealFriendApply: "deal_friend_apply",
  /** The user and a relation code. */
  DealFriendRelation: "deal_friend_relation",
  /** What the host's invitation carries. */
  ReceiveInvited: "receive_invited",
  TabLoaded: "tab_loaded",
  UpdateNoviceTaskNode: "update_novice_task_node",
  UpdateDailyTask: "update_daily_task",
  UpdateDailyTaskRedPoint: "update_daaily_task_red_point",
  /** Whether the dot shows. */
  UpdateTabMainRedPoint: "update_tab_main_red_point",
  UpdateHomeStatus: "update_home_status",
  UpdateTabFriendRedPoint: "update_tab_friend_red_point",
  WatchRewatdVideo: "watch_reward_video",
  HomeShow: "home_show",
  UpdatePartyList: "update_party_list",

  // On the engine's `systemEvents`.
  UpdateBackpack: "update_backpack",

  // On `ZozEmitter`.
  HomeScrolling: "home_scrolling",
  /** The name of the home page's main tab. */
  ScrollToParty: "scroll_to_party",
  ScrollToTop: "scroll_to_top",
  UpdateHangUp: "update_hang_up",
  HideHangUp: "hide_hang_up",
  UpdateActEntry: "update_act_entry",
  UpdateFirstChargePack: "update_first_charge_pack",
} as const;
