import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

/** What a box or a like can bring, the likeliest first. */
export const SURPRISES: ActReward[] = [
  { type: RewardType.Coin, id: 0, num: 188 },
  { type: RewardType.GiftCard, id: 2001, num: 2 },
  { type: RewardType.Diamond, id: 0, num: 8 },
  { type: RewardType.AvatarBox, id: 3242, days: 1 },
];
