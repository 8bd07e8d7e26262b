import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

export const MUSE_RING = 8;
export const LONGEST_STAR_NAME = 6;

const frame = (id: number, days: number): ActReward => ({ type: RewardType.AvatarBox, id, num: 0, days });

/** Two for each of the first three places, and one for the places up to ten. */
export const rankRewards = [
  ...[90, 60, 30].flatMap((days) => [frame(3137, days), frame(3138, days)]),
  frame(3139, 20),
];

/** The star values at which a star reaches the levels 2 to 5. */
export const LEVEL_SCORES = [13_140, 33_440, 52_000, 77_777];
