/*
 * Describes the data that the prayer activity exchanges with the server and the few fixed tables
 * that go with it. The three kinds of lantern are the root: names, counters and reward lists are
 * all keyed by them, so a change to the kinds shows up as type errors in what depends on them. The
 * routes are added to the shared route table by declaration merging, which types their requests
 * and answers.
 */
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

/**
 * The order matters as well as the values: mixLanternData finds the bucket of a kind at its number
 * minus one.
 */
export const KINDS = [1, 2, 3] as const;
export type LanternKind = (typeof KINDS)[number];

export const lanternNames: Record<LanternKind, string> = { 1: "元宵花灯", 2: "华采花灯", 3: "兔兔花灯" };

export interface ActLunarYearPrayerItem {
  uid: number;
  lantern_type: LanternKind;
  nickname: string;
  words: string;
}

export type LanternLists = Record<"self_array" | "friend_array" | "other_array", ActLunarYearPrayerItem[]>;

export interface LanternReward extends ActReward {
  uniqueId: number;
}

/**
 * The template keys spell out one counter and one reward list for each kind, from lantern_count_01
 * to lantern_count_03 and likewise for the rewards.
 */
export interface PrayerStanding
  extends
    Record<`lantern_count_0${LanternKind}`, number>,
    Record<`lantern_rewards_0${LanternKind}`, LanternReward[]> {
  uid: number;
  use_lantern_count: number;
  /**
   * The condition may be absent, so a milestone has to be drawable without it.
   */
  task_array_01: (TaskItem & { condition?: number })[];
}

export type PrayerRecord = ActivityItem<PrayerStanding>;

/** The rewards of the milestones, by task id from 1. */
export const taskRewardArray: ActReward[] = [
  { type: RewardType.Coin, id: 1, num: 500 },
  { type: RewardType.Title, id: 10185, days: 3 },
  { type: RewardType.Prop, id: 1203, num: 1 },
  { type: RewardType.Coin, id: 1, num: 1000 },
  { type: RewardType.PartyAnim, id: 12022, days: 5 },
  { type: RewardType.AvatarBox, id: 3183, days: 7 },
];

/**
 * Trimming only rules out blank text; the length is that of the untrimmed string. Two characters
 * with a space on either side have length 4 and pass.
 */
export function isWish(words: string): boolean {
  return !!words.trim() && words.length >= 4 && words.length <= 10;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/act_02_get_lanterns": { answer: Partial<LanternLists> };
    "/act_api/act_02_use_lantern": {
      fields: { lantern_type: number; words: string; uniqueId: number };
      /** Without an id the wish has not come true. */
      answer: { reward_info?: Partial<ActReward> };
    };
  }
}
