/*
 * Lists the rewards of the two ring tasks, which the view shows and announces.
 */
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

/**
 * Hearts are counted by num and have 0 days.
 */
const heartbeats = (num: number): ActReward => ({ type: RewardType.SpecialHeart, id: 1, num, days: 0 });
/**
 * A title is the reverse: its length is in days and num is 0.
 */
const title = (days: number): ActReward => ({ type: RewardType.Title, id: 10029, num: 0, days });

/** What the two ring rewards give. */
export const ActHeartbeatRewardConfig = {
  Reward_1: [heartbeats(5200), title(15)],
  Reward_2: [heartbeats(13140), title(30), { type: RewardType.TimerAnim, id: 13006, num: 0, days: 15 }],
} satisfies Record<string, ActReward[]>;
