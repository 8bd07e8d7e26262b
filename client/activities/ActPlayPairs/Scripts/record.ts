/*
 * Describes the record that fills the page. PlayPairsRecord extends the shared pair record with
 * the balance, the invitations and the lists for tasks, draws and shop.
 */
import type { PairRecord } from "client/activities/TeamUp/Scripts/PairView";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";
import type { TaskState } from "client/Scripts/Service/Constant";

export interface Milestone {
  /**
   * Sent back to collect the reward, through the same request as a task's id.
   */
  task_id: number;
  /** How many must have been invited. */
  condition: number;
  reward_info: ActReward;
  state: TaskState;
}

export interface PointsGoods {
  id: number;
  price: number;
  /** 0 is no limit. */
  max_count?: number;
  /**
   * Counted against max_count; once it reaches that limit, the page refuses a further exchange.
   */
  exchange_count: number;
  reward_info: ActReward;
}

export interface PlayPairsRecord extends PairRecord {
  user_score: number;
  invite_count: number;
  invite_info: Milestone[];
  task_info: TaskItem[];
  lottery_info: { pro: number; reward: ActReward }[];
  shop_info: PointsGoods[];
}
