import type { ActReward } from "./ActReward";
import { command, request } from "./http";

export interface IClan3v3Info {
  is_sign_up: boolean;
  /** Rounds cleared. */
  round: number;
  score: number;
  is_defeat: boolean;
}

/** A rank of 0 or less is none. */
export interface IClan3v3RankData {
  /** 0 in the own entry of a player without a clan. */
  clan_id: number;
  clan_name: string;
  clan_icon: string;
  clan_level: number;
  score: number;
  rank: number;
}

export interface IClan3v3RankList {
  rank_array: IClan3v3RankData[];
  self_clan_rank?: IClan3v3RankData;
}

export interface IClanMember3v3RankData {
  uid: number;
  score: number;
  rank: number;
}

export interface IClanMember3v3RankList {
  rank_array: IClanMember3v3RankData[];
  self_rank?: IClanMember3v3RankData;
}

type Week = { is_last_week: boolean };

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/challenge_api/clan_3v3_sign_up": { answer: object };
    "/challenge_api/get_my_clan_3v3_info": { answer: IClan3v3Info };
    "/challenge_api/get_clan_rank": { fields: Week; answer: IClan3v3RankList };
    "/challenge_api/get_clan_member_rank": { fields: Week; answer: IClanMember3v3RankList };
    /** Three groups by rank, and a fourth for the other clans that have scored enough. */
    "/challenge_api/get_clan_rank_reward": { answer: { reward_array: ActReward[][] } };
  }
}

/** The contest of the clans' teams of three. */
export const ApiClanChallenge = {
  signUpCLan3v3Challenge: () => command("/challenge_api/clan_3v3_sign_up"),
  getClan3v3Info: () => request("/challenge_api/get_my_clan_3v3_info"),
  getClan3v3RankList: (week: Week) => request("/challenge_api/get_clan_rank", week),
  getClanMemberRankList: (week: Week) => request("/challenge_api/get_clan_member_rank", week),
  getClanRankReward: () => request("/challenge_api/get_clan_rank_reward"),
};
