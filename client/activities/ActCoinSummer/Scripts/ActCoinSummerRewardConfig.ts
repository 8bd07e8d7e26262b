/*
 * Holds the texts of the daily tasks and the rewards for many check-ins, looked up by task id and
 * by position.
 */
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";

export enum DailyTask {
  Classic = 1,
  DiziVive = 2,
  NewFriend = 3,
}

/**
 * Keyed by the ids that arrive in the record's `task_id`.
 */
const taskTexts: Record<number, string> = {
  [DailyTask.Classic]: `游玩1局${DisplayNames.Diru}游戏`,
  [DailyTask.DiziVive]: `游玩1局${DisplayNames.DiziVive}`,
  [DailyTask.NewFriend]: "添加1位新好友",
};

/**
 * An id without a text does not throw.
 */
export function getTaskDesc(taskId: number): string {
  return taskTexts[taskId] ?? "";
}

/**
 * The order matters: the view uses one index for this list and for the record's `task_array`.
 */
export const taskCheckinConfig: readonly { checkIns: number; caption: string; reward: ActReward }[] = [
  { checkIns: 10, caption: "600金币", reward: { type: RewardType.Coin, id: 1, num: 600, days: 0 } },
  { checkIns: 15, caption: "金币加成卡*5", reward: { type: RewardType.Prop, id: 1202, num: 5, days: 0 } },
  { checkIns: 20, caption: "冰淇淋*2", reward: { type: RewardType.GiftCard, id: 2080, num: 2, days: 0 } },
  {
    checkIns: 30,
    caption: "海滨度假称号*10天",
    reward: { type: RewardType.Title, id: 10049, num: 0, days: 10 },
  },
];

/**
 * The index runs from 0 to 3, and any other throws.
 */
export function getCheckinConfig(index: number): ActReward {
  return taskCheckinConfig[index]!.reward;
}
