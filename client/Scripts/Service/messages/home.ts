/*
 * Names the messages of the home page and divides them among three emitters: `Emitter`, the
 * engine's system events and `ZozEvents`. Each message is declared for just one of them, so sender
 * and listener must both use that one.
 */
import type { LaunchOptions } from "client/Scripts/MiniPlatform/hostTypes";
import type { FriendOperation } from "../Constant/social";

/**
 * Keys stay literal through `as const`, which the computed names in the interfaces below require.
 */
export const homeMessages = {
  DealFriendApply: "deal_friend_apply",
  DealFriendRelation: "deal_friend_relation",
  ReceiveInvited: "receive_invited",
  TabLoaded: "tab_loaded",
  UpdateNoviceTaskNode: "update_novice_task_node",
  UpdateDailyTask: "update_daily_task",
  UpdateDailyTaskRedPoint: "update_daaily_task_red_point",
  UpdateTabMainRedPoint: "update_tab_main_red_point",
  UpdateHomeStatus: "update_home_status",
  UpdateTabFriendRedPoint: "update_tab_friend_red_point",
  WatchRewatdVideo: "watch_reward_video",
  HomeShow: "home_show",
  UpdatePartyList: "update_party_list",
  UpdateBackpack: "update_backpack",
  HomeScrolling: "home_scrolling",
  ScrollToParty: "scroll_to_party",
  ScrollToTop: "scroll_to_top",
  UpdateHangUp: "update_hang_up",
  HideHangUp: "hide_hang_up",
  UpdateActEntry: "update_act_entry",
  UpdateFirstChargePack: "update_first_charge_pack",
} as const;

declare module "client/Scripts/Utils/Emitter" {
  interface EmitterEvents {
    [homeMessages.DealFriendApply]: [uid: number];
    /**
     * Only the uid is required, so a full user record fits as well as `{ uid: 7 }`.
     */
    [homeMessages.DealFriendRelation]: [user: { uid: number }, operation: FriendOperation];
    [homeMessages.ReceiveInvited]: [invitation: LaunchOptions["query"]];
    [homeMessages.TabLoaded]: [];
    [homeMessages.UpdateNoviceTaskNode]: [];
    [homeMessages.UpdateDailyTask]: [];
    [homeMessages.UpdateDailyTaskRedPoint]: [];
    /**
     * Tells whether to show the point, unlike the other two red point messages, which leave the
     * listener to find out.
     */
    [homeMessages.UpdateTabMainRedPoint]: [shown: boolean];
    [homeMessages.UpdateHomeStatus]: [];
    [homeMessages.UpdateTabFriendRedPoint]: [];
    [homeMessages.WatchRewatdVideo]: [];
    [homeMessages.HomeShow]: [];
    [homeMessages.UpdatePartyList]: [];
  }
}

declare module "engine" {
  interface SystemEvents {
    /**
     * The flag may be left out, so a listener must cope with undefined as well as false.
     */
    [homeMessages.UpdateBackpack]: [refresh?: boolean];
  }
}

declare module "client/Scripts/ZozAdaptor/ZozEmitter" {
  interface ZozEvents {
    [homeMessages.HomeScrolling]: [offset: number];
    /**
     * Without a tab the message names no particular one.
     */
    [homeMessages.ScrollToParty]: [tab?: string];
    [homeMessages.ScrollToTop]: [];
    [homeMessages.UpdateHangUp]: [];
    [homeMessages.HideHangUp]: [];
    [homeMessages.UpdateActEntry]: [];
    [homeMessages.UpdateFirstChargePack]: [];
  }
}
