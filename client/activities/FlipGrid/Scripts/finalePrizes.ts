import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

/** A prize of a finale, for who has opened so many cells. */
export interface FinalePrize {
  cells: number;
  reward: ActReward;
}

/** The finale pays these for each open cell, and the festival's prizes on top. */
export const COINS_A_CELL = 100;
export const COIN_BONUS: ActReward = { type: RewardType.Coin, id: 0, num: COINS_A_CELL };

const prizes = (title: number, frame: number, crown: number): FinalePrize[] => [
  { cells: 3, reward: { type: RewardType.Title, id: title, days: 7 } },
  { cells: 6, reward: { type: RewardType.AvatarBox, id: frame, days: 15 } },
  { cells: 9, reward: { type: RewardType.Title, id: crown, days: 30 } },
];

export const MOON_PRIZES = prizes(10240, 3240, 10241);
export const CHRISTMAS_PRIZES = prizes(10242, 3241, 10243);
