import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { GroupStatus, Zone } from "../groupRules";
import { command, request } from "../http";
import type { WithNewsId } from "../news";

export interface Tier {
  mmr: number;
  /** Stars, which count at the top tier only. */
  star_num: number;
}

export interface GroupInfo {
  status: GroupStatus;
  week: number;
  group_id: number;
  rank: number;
  group_mmr: number;
  /** The coins needed to pass the member above. */
  backward_coin: number;
  /** How the rank last changed. */
  rank_status: Zone;
}

export interface GroupMember {
  uid: number;
  /** Coins won in the week. */
  score: number;
}

export type GroupRankEntry = Partial<UserInfo> & GroupMember;

export interface GroupRanks {
  rank_items: { rank_list: GroupMember[]; my_rank: number; my_score: number };
  mmr: Tier;
  unread_msg: number;
  /** Diamonds, by place. */
  top_rewards: { measure: number }[][];
  /** Seconds since the epoch. */
  end_time: number;
}

export interface GroupMessage {
  uid: number;
  msg: string;
  /** Milliseconds since the epoch. */
  time: number;
}

export interface RankInfo {
  uid: number;
  latest_rank: number;
  latest_score: number;
}

/** The player has passed another member. */
export interface GroupRise extends WithNewsId {
  my_rank_info: RankInfo;
  over_rank_info: RankInfo;
}

export interface WeekResult extends WithNewsId {
  week: number;
  group_id: number;
  mmr_status: Zone;
  latest_mmr: Tier;
  history_rank: number;
  rewards?: { measure: number }[];
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/group/group_competition_info": { answer: GroupInfo };
    /** `flag` is the time of the newest message that the player has seen. */
    "/group/group_ranks": { fields: { group_id: number; week: number; flag: number }; answer: GroupRanks };
    /** The newest first. */
    "/group/get_msg": { fields: { offset: number; flag: number }; answer: GroupMessage[] };
    /** `msg_content` comes without the mention. */
    "/group/send_msg": { fields: { msg: string; at: number }; answer: { msg_content: string; flag: number } };
  }
}

export const groupRoutes = {
  getGroupInfo: () => request("/group/group_competition_info"),
  sendGroupMsg: (msg: string, at = 0) => command("/group/send_msg", { msg, at }),
  getGroupMsg: (offset: number, flag = 0) => request("/group/get_msg", { flag, offset }),
  getGroupRank: (groupId: number, week: number, flag = 0) =>
    request("/group/group_ranks", { group_id: groupId, week, flag }),
};
