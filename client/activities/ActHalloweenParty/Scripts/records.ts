/*
 * Describes the party's record and the rewards shown for each row. The number of reward lists also
 * sets how many rows the page builds.
 */
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

export interface PartyRecord extends ActivityItem {
  /**
   * Matched by position with the rows, their texts and partyRewards.
   */
  task_array_1: TaskItem[];
}

const coins = (num: number): ActReward => ({ type: RewardType.Coin, id: 1, num });

/** By row. */
export const partyRewards: readonly ActReward[][] = [
  [coins(200)],
  [coins(200), { type: RewardType.GiftCard, id: 2236, num: 1 }],
  [coins(2000), { type: RewardType.AvatarBox, id: 3236, days: 15 }],
  [{ type: RewardType.Title, id: 10236, days: 7 }],
  [{ type: RewardType.Prop, id: 1202, num: 2 }],
];
