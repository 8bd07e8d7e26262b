import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { MoneyTaskStatus, MyInviteStatus, TaskLevel } from "./Constant";
import { RewardType, type CurrencyType } from "./Enums";

export interface Money {
  amount: number;
  currency_type: CurrencyType;
}

export interface CardDeal {
  /** 0 while the day's free flip is still to come. */
  today_random_card_count: number;
  reward_cards?: Money[];
}

/** In diamonds, for ten times the coins on a card. */
export const FLIP_TEN_TIMES_PRICE = 10;

export interface Bounty {
  id: number;
  tag: TaskLevel;
  name: string;
  desc: string;
  /** The goal, and how much of it is reached. */
  cond: number;
  process: number;
  price: Money;
  reward: Money;
  status: MoneyTaskStatus;
  /** Hours from accepting. */
  time_limit: number;
  /** Seconds. */
  expire_time: number;
  /** How many players have taken it. */
  challenges: number;
}

export interface BountyBoard {
  /** Diamonds for the next swap. */
  refresh_price: number;
  task_infos?: Bounty[];
}

export const BountyStep = { Accept: 1, Claim: 2 } as const;

export interface LevelPrize {
  type: RewardType;
  id?: number;
  /** A count; for an avatar frame the days, where -1 is permanent. */
  num: number;
}

const coins = (num: number): LevelPrize => ({ type: RewardType.Coin, num });
const diamonds = (num: number): LevelPrize => ({ type: RewardType.Diamond, num });
const keys = (num: number): LevelPrize => ({ type: RewardType.Key, num });
const gift = (id: number, num: number): LevelPrize => ({ type: RewardType.Gift, id, num });
const frame = (days: number): LevelPrize => ({ type: RewardType.Head, id: 3022, num: days });

export const LEVEL_REWARDS: readonly { level: number; reward: LevelPrize[] }[] = [
  { level: 3, reward: [coins(200), gift(2001, 6)] },
  { level: 7, reward: [coins(200), gift(2004, 5)] },
  { level: 12, reward: [coins(300), gift(2006, 2)] },
  { level: 18, reward: [diamonds(20), keys(10)] },
  { level: 25, reward: [diamonds(40), keys(15)] },
  { level: 32, reward: [frame(3), keys(15)] },
  { level: 40, reward: [frame(5), keys(20)] },
  { level: 50, reward: [frame(7), keys(30)] },
  { level: 60, reward: [frame(-1)] },
];

export type Person = Pick<UserInfo, "uid"> & Partial<Pick<UserInfo, "nickname" | "avatar" | "avatar_box">>;

/** `score` is what was spent on draws this week. */
export type InviteRank = Person & { score: number };

export interface InviteInfo {
  /** Old friends to bring back. */
  invite_friends?: (number | { uid: number })[];
  /** The coins that invitations earn: what is left of them, and all that were earned. */
  prop_num: number;
  total_prop_num: number;
  rank_info: { rank_infos?: InviteRank[]; my_rank_info: InviteRank; my_rank: number };
}

export interface InvitePrize {
  type: RewardType;
  num: number;
  name: string;
  name_zh: string;
}

export type InvitedPlayer = Person & { status: MyInviteStatus; game_count?: number };

/** By the number of draws. */
export const INVITE_DRAW_PRICES = { 1: 3, 10: 28 } as const;

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/user/get_random_card": { answer: CardDeal };
    "/user/get_random_card_v2": { answer: CardDeal };
    "/user/open_card": { answer: { currency_type: CurrencyType; changed: number } };
    "/user/bounty_task_info": { fields: { refresh: boolean }; answer: BountyBoard };
    "/user/receive_bounty": { fields: { task_id: number; type: number }; answer: object };
    "/user/receive_level_reward": { fields: { level: number }; answer: LevelPrize[] };
    "/user/multi_get_user_base_info": {
      fields: { uid_list: string };
      answer: { info_map?: Record<number, Person> };
    };
    "/activity/get_invite_rank": { answer: InviteInfo };
    "/activity/invite_lottery": { fields: { lottery_times: number }; answer: InvitePrize[] };
    "/activity/get_invitee_status": {
      fields: { offset: number; limit: number };
      answer: { invitee_num: number; invitees?: InvitedPlayer[] };
    };
  }
}
