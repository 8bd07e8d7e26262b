import type { Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";

/** How an activity's own points look among rewards. */
export interface PointsLook {
  name: string;
  img: string;
}

/** The server sends an activity's points as a reward of no kind. */
export function withPoints(look: PointsLook, rewards: Rewards = []): ShownReward[] {
  return [rewards]
    .flat()
    .map((reward) =>
      reward.type === RewardType.UNDEFINED || reward.type === RewardType.SpecialHeart
        ? { ...look, num: reward.num ?? 0 }
        : reward,
    );
}
