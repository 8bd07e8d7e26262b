import { RewardType, type ActReward } from "./ActReward";
import type { MyInviteStatus } from "./Constant";

export enum RewardState {
  LOCKED = 1,
  UNLOCKED = 2,
  CLAIMED = 3,
  /** The big lucky bag opens only at weekends. */
  UNOPEN = 4,
}

export enum TaskType {
  DAILY_SHARE = 1,
  WEEKLY_SHARE = 2,
  DAILY_INVITE = 3,
  WEEKLY_INVITE = 4,
}

/** For the big lucky bag and the big treasure box. */
export const WEEKLY_SHARES = 5;
export const WEEKLY_INVITES = 7;

export interface InviteTask {
  task_id: number;
  state: RewardState;
  /** Shares or invitations of the week. */
  progress?: number;
  /** Small treasure boxes that are earned and not yet opened. */
  reward_count?: number;
}

export interface InviteRankRow {
  uid: number;
  invite_count: number;
  /** From 1; 0 is not ranked. */
  rank?: number;
}

export interface InviteActInfo {
  weekly_task_array: InviteTask[];
  pm_task_array: (InviteTask & Partial<ActReward>)[];
  /** Friends to invite back. */
  invite_friends?: number[];
  rank_array?: InviteRankRow[];
  self_rank: InviteRankRow;
}

export interface InviteeRow {
  uid: number;
  status: MyInviteStatus;
  game_count?: number;
}

const { Coin, Diamond, Prop, GiftCard, AvatarBox, Title } = RewardType;

/** The officer's rewards: the first is for one invitation, the last for ten. */
export const milestones: readonly (ActReward & { task_id: number })[] = [
  { task_id: 11, type: Coin, id: 1, num: 1000 },
  { task_id: 12, type: GiftCard, id: 2011, num: 3 },
  { task_id: 13, type: Coin, id: 1, num: 1800 },
  { task_id: 14, type: Prop, id: 1202, num: 10 },
  { task_id: 15, type: Coin, id: 1, num: 2500 },
  { task_id: 16, type: Prop, id: 1203, num: 5 },
  { task_id: 17, type: GiftCard, id: 2007, num: 1 },
  { task_id: 18, type: AvatarBox, id: 3125, days: 7 },
  { task_id: 19, type: Diamond, id: 2, num: 150 },
  { task_id: 20, type: Title, id: 10039, days: -1 },
];

const tier = (lastRank: number, gifts: number, days: number, money: ActReward) => ({
  lastRank,
  rewards: [
    { type: GiftCard, id: 2006, num: gifts },
    { type: AvatarBox, id: 3124, days },
    money,
  ] as ActReward[],
});

/** What the week's rank pays, best first. Each tier begins after the `lastRank` of the one before. */
export const rankTiers = [
  tier(1, 3, 30, { type: Diamond, id: 2, num: 300 }),
  tier(2, 2, 15, { type: Diamond, id: 2, num: 200 }),
  tier(3, 2, 7, { type: Diamond, id: 2, num: 100 }),
  tier(5, 1, 7, { type: Coin, id: 1, num: 3000 }),
  tier(7, 1, 3, { type: Coin, id: 1, num: 2000 }),
  tier(10, 1, 3, { type: Coin, id: 1, num: 1000 }),
];
