import {
  BattlePassStage,
  isUnlocked,
  type BattlePassInfo,
  type RewardTaskItem,
} from "client/Scripts/BundleScripts/BattlePass/record";
import { isPoints, type ActReward } from "client/Scripts/Service/ActReward";
import { mergeRewards, sortRewards } from "client/Scripts/Utils/util/rewards";

const shownIn = ({ reward_array }: RewardTaskItem) => reward_array.slice(0, 1);

/** What the levels after `from`, up to `to`, would give this player. */
export function rewardsBetween(info: BattlePassInfo, from: number, to: number): ActReward[] {
  const cells = info.reward_array.slice(from, to);
  const within = cells.filter(({ stage }) => stage === BattlePassStage.Normal || isUnlocked(info));
  return sortRewards(mergeRewards(within.flatMap(shownIn)));
}

/** What a pack unlocks. The last prize comes second, where it is seen. */
export function specialRewards({ reward_array }: BattlePassInfo): ActReward[] {
  const rewards = reward_array.filter(({ stage }) => stage === BattlePassStage.Special).flatMap(shownIn);
  const last = rewards.length - 1;
  if (last > 1) [rewards[1], rewards[last]] = [rewards[last]!, rewards[1]!];
  return mergeRewards(rewards);
}

/** The first prize, the last one, and that of the limited pack. */
export function headlineRewards({ reward_array: cells, plus_reward }: BattlePassInfo): ActReward[] {
  const extra = plus_reward.find((reward) => !isPoints(reward));
  return [cells[0]?.reward_array[0], cells.at(-1)?.reward_array[0], extra].filter((reward) => !!reward);
}
