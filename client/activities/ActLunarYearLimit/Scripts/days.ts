import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

const coins: ActReward = { type: RewardType.Coin, id: 1, num: 500 };
const title: ActReward = { type: RewardType.Title, id: 10176, days: 3 };
const entrance: ActReward = { type: RewardType.PartyAnim, id: 12014, days: 3 };

/** The limited days, as month and day. The task of day n has the id n. */
export const LIMIT_DAYS = [
  { date: "0214", name: "情人节", reward: coins },
  { date: "0215", name: "廿八", reward: title },
  { date: "0216", name: "除夕", reward: entrance },
  { date: "0217", name: "初一", reward: coins },
  { date: "0218", name: "初二", reward: title },
  { date: "0219", name: "初三", reward: coins },
];

/** The charm of these gifts counts double for their receiver. */
export const DOUBLED_GIFTS = [2010, 2005, 2014, 2006];

/** The most charm that counts double in one day. */
export function doubledCharmLimit(vipLevel = 0): number {
  return vipLevel >= 5 ? 20000 : 10000;
}
