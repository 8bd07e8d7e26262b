import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";
import type { TaskState } from "client/Scripts/Service/Constant";

/** The daily limit both of leaves and of rewards for blessing nests. */
export const A_DAY = 3;

export interface BlessMatch {
  self_word: string;
  /** 0 or absent while nobody has answered. */
  target_uid?: number;
  target_word?: string;
  task_id: number;
  coin: number;
  state: TaskState;
}

export interface BlessStanding {
  uid: number;
  bless_reward_count: number;
  remain_match_count: number;
  task_array: TaskItem[];
  match_info?: BlessMatch[];
  bless_words: string[];
  bless_reward: ActReward[];
}

export type BlessRecord = ActivityItem<BlessStanding>;

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/act_77_start_match": { fields: { word: string }; answer: object };
  }
}
