import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

export const ACT_ID = 50;

/** Of each tier: the heart value for its reward, and the one that lights its mark. */
export const TaskScoreThreshold = [
  [999, 1314],
  [2999, 3999],
  [4433, 5200],
  [7999, 9999],
  [10999, 13140],
] as const;

/** Two for each tier, and then the one for all five marks. */
export const SignTaskRewardConfig: readonly ActReward[] = [
  { type: RewardType.Coin, id: 1, num: 500 },
  { type: RewardType.Bubble, id: 11006, days: 3 },
  { type: RewardType.Coin, id: 1, num: 800 },
  { type: RewardType.GiftCard, id: 2115, num: 1 },
  { type: RewardType.Coin, id: 1, num: 1000 },
  { type: RewardType.PartyAnim, id: 12021, days: 3 },
  { type: RewardType.Diamond, id: 1, num: 20 },
  { type: RewardType.Title, id: 10177, days: 5 },
  { type: RewardType.GiftCard, id: 2075 },
  { type: RewardType.AvatarBox, id: 3180, days: 5 },
  { type: RewardType.GameCard, id: 14026, days: -1 },
];

export const FINAL_TASK = 10;

const ringReward = (hearts: number, days: number): ActReward[] => [
  { type: RewardType.UNDEFINED, id: ACT_ID, num: hearts },
  { type: RewardType.Title, id: 10178, days },
];

export const RingTaskRewardConfig = [ringReward(134, 15), ringReward(520, 30)] as const;

/** A tier's first threshold stands at this share of the bar, and its second at the end. */
export const FIRST_SHARE = 0.6;

export function progressOf(score: number, [first, second]: readonly [number, number]): number {
  if (score <= first) return (FIRST_SHARE * score) / first;
  return Math.min(1, FIRST_SHARE + ((1 - FIRST_SHARE) * (score - first)) / (second - first));
}
