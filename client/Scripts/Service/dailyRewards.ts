import { RewardType, type ActReward } from "./ActReward";

/** What the ten-times claim costs, in diamonds, and how much it gives. */
export const TEN_TIMES = { price: 20, factor: 10 };

export interface CheckRecord {
  today_check: boolean;
  /** Days claimed in the running cycle of seven. */
  total_check_days: number;
  /** The coins of each day's doubled claim; the plain claim gives half. */
  reward_coins: number[];
  /** The rewards of today's claim, for the hosts that double it for a video. */
  rewards: { type: number; num: number }[];
}

/** The daily tasks number their rewards in their own way. */
export enum DailyRewardKind {
  Coin = 1,
  Key = 2,
  Diamond = 3,
  Point = 4,
}

export interface DailyReward {
  type: DailyRewardKind;
  num: number;
}

export enum DailyStatus {
  Open = 0,
  Claimable = 1,
  Claimed = 2,
}

export enum DailyTaskId {
  PlayOne = 5001,
  PlayMany = 5002,
  Win = 5003,
  PlayInTeam = 5004,
  WinCoins = 5005,
  WatchVideo = 5006,
  Share = 5007,
  Recharge = 5008,
  SendGift = 5009,
}

export enum DailyClaim {
  Stage = 1,
  Task = 2,
}

export interface DailyTaskRecord {
  task_id: DailyTaskId;
  desc: string;
  progress: { cur: number; total: number };
  rewards: DailyReward[];
  status: DailyStatus;
}

export interface WeekPoints {
  total: number;
  /** In rising order; a stage is claimed by its `points`. */
  stage: { points: number; status: DailyStatus; reward: DailyReward[] }[];
}

/** The seven steps of the newbie path. The server sends only their states. */
export const noviceSteps: readonly { text: string; reward: ActReward & { num: number } }[] = [
  { text: "完成新手教学", reward: { type: RewardType.Coin, id: 0, num: 200 } },
  { text: "完成1局单人赛", reward: { type: RewardType.Coin, id: 0, num: 300 } },
  { text: "赢得1局单人赛", reward: { type: RewardType.Prop, id: 1, num: 1 } },
  { text: "完成1局2v2", reward: { type: RewardType.Coin, id: 0, num: 400 } },
  { text: "完成5局单人赛", reward: { type: RewardType.Diamond, id: 0, num: 10 } },
  { text: "参加1次挑战赛", reward: { type: RewardType.Coin, id: 0, num: 600 } },
  { text: "加入一个战队", reward: { type: RewardType.GiftCard, id: 2001, num: 3 } },
];

/** The activities under whose ids newbie tasks and share tasks are claimed. */
export const NEWBIE_ACT_ID = 1001;
export const SHARE_ACT_ID = 1002;

export enum NewbieTaskId {
  Single = 1,
  Team = 2,
  Practice = 3,
  Team3v3 = 4,
  JoinClan = 5,
}

/** What the last share task gives. */
export const HEADLINE_CARD: ActReward = { type: RewardType.GameCard, id: 14008, days: -1 };
