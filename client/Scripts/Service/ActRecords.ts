import type { ActReward } from "./ActReward";
import type { MyInviteStatus, TaskState } from "./Constant";

// The records that all activities share. Their times are seconds since the epoch.

/** The ids of the two qixi activities, which mails and other features lead to. */
export const LOVE_ACTION = 26;
export const LOVE_SKY = 27;

export enum ActivityType {
  LOGIN = "七日签到",
  TASK = "任务奖励",
  COLLECT_CHIP = "碎片合成",
  SIGN_IN_GIFT = "签到礼包",
  REBATE = "充值优惠",
  SPECIAL_ACT = "特殊活动",
}

interface Period {
  start_time_sec: number;
  end_time_sec: number;
}

/** An activity with an entry of its own on the home page. */
export interface ActivityEntry {
  act_id: number;
  entry_img: string;
  reddot_num: number;
  /** The daily popup's announcement and its button. */
  desc_img?: string;
  button_img?: string;
}

/** Drives the home page's entries and the daily popup. Without `have_act` nothing else counts. */
export interface OpenState extends Partial<ActivityEntry>, Partial<Period> {
  have_act: boolean;
  bundle_url?: string;
  extra_entry?: ActivityEntry[];
  /** Ids, in the order of the activity page's tabs. */
  act_array?: number[];
}

/** Every running activity as it stands for the player. */
export interface ActivityConfig extends Period {
  act_array: ActivityItem[];
  bg_img?: string;
  bottom_img?: string;
}

/** `Own` is the record whose shape belongs to one activity, or to several of one make. */
export interface ActivityItem<Own = unknown> extends Period {
  /** The text on its tab. */
  name: string;
  act_id: number;
  act_type: ActivityType;
  ui_config: UIConfig;
  login_act?: LoginActConfig;
  task_act?: TaskActConfig;
  combine_cat_act?: Own;
  special_act?: Own;
  pay_act?: Own;
  /** How many things can be claimed. */
  red_dot_num?: number;
}

export interface UIConfig {
  /** The rules. */
  desc: string;
  tab_img?: string;
  tab_img_select?: string;
}

export interface LoginActConfig {
  /** One for each day, in order. */
  checkin_array: TaskItem[];
}

export interface TaskActConfig {
  task_array: TaskItem[];
  button_text_array?: string[];
}

export interface TaskItem {
  /** Unique within its activity. */
  task_id: number;
  desc: string;
  state: TaskState;
  state_desc?: string;
  reward_array?: ActReward[];
  bg_img?: string;
  /** A web address or "Bundle|path" for each state, in order; an empty one is no picture. */
  state_img_array?: string[];
  /** Where an unfinished task leads: "party_room", "share" or a view's name. */
  jump_url?: string;
  /** These two come from an activity's own table: what that view is opened with, and the toast after a claim. */
  jump_params?: unknown;
  reward_msg?: string;
}

export interface CombineTaskItem extends TaskItem {
  /** The amount at which it is finished. */
  condition: number;
}

export interface ActScoreLog {
  id: number;
  desc: string;
  change_number: number;
  update_time: number;
}

export interface ActInviteeData {
  uid: number;
  nickname: string;
  avatar: string;
  avatar_box: number;
  status: MyInviteStatus;
  game_count: number;
}

export interface ActRankData {
  uid: number;
  /** 0 without a partner. */
  cp_uid: number;
  /** From 1. */
  rank: number;
  value: number;
}

export interface CareFriend {
  uid: number;
  care_value: number;
}

/** An article of an activity's shop. */
export interface ActGoods {
  shop_id: number;
  price: number;
  /** -1 is no limit. */
  remain_count: number;
  reward_info: ActReward;
}

/** How far a couple has come in naming their star. */
export enum ActLoveSkyStarState {
  DEFAULT = 0,
  CAN_SET = 1,
  WAIT_CONFIRM = 2,
  SET_SUCCESS = 3,
}

export enum ActLoveSkyStarSkin {
  /** The player's own star. */
  ORANGE = "橙色",
  BLUE = "蓝色",
}
