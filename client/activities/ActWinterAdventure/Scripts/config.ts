import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

export const ACT_ID = 40;

/** How adventure value looks among rewards. */
export const POINTS = { name: "奇遇值", img: "ActWinterAdventure|Texture/snow_3" };

const ringReward = (points: number, days: number): ActReward[] => [
  { type: RewardType.UNDEFINED, id: ACT_ID, num: points },
  { type: RewardType.Title, id: 10129, days },
];

/** What the two ring tasks give. */
export const TaskRewardConfig = [ringReward(520, 15), ringReward(1314, 30)] as const;
