import type { Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";
import { isPoints, type ShownReward } from "client/Scripts/Service/ActReward";

/** How an activity's own points look among rewards. */
export interface PointsLook {
  name: string;
  img: string;
}

/** Gives the activity's own points their picture and name. */
export function withPoints(look: PointsLook, rewards: Rewards = []): ShownReward[] {
  return [rewards].flat().map((reward) => (isPoints(reward) ? { ...look, num: reward.num ?? 0 } : reward));
}
