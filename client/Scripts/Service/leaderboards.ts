import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { Tier } from "./routes/group";

export enum RankListType {
  record = 1,
  gold = 2,
  charm = 4,
  team = 5,
  mmr = 7,
}

/** Days on the charm board, weeks on the others. */
export enum Period {
  Current = 1,
  Previous = 2,
  AllTime = 3,
}

export interface RankedPlayer extends Pick<UserInfo, "uid" | "nickname" | "avatar" | "avatar_box"> {
  score: number;
  mmr_info?: Tier;
}

export interface RankedClan {
  tid: number;
  name: string;
  icon: string;
  power: number;
}

/** Lists have the best first. A rank counts from 1; 0 or less is none. */
export interface PlayerBoard {
  rank_data: {
    rank_list?: RankedPlayer[];
    mmr_rank_list?: RankedPlayer[];
    my_rank: number;
    my_score: number;
    my_mmr_info?: Tier;
  };
  vip_info?: Record<number, { vip_level: number; period_progress: number }>;
}

export interface ClanBoard {
  rank_list?: RankedClan[];
  /** Empty for a player without a clan. */
  my_team_info?: RankedClan | { tid?: undefined };
  my_team_rank: number;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/user/get_rank_list_v2": { fields: { rank_type: number; data_type: number }; answer: PlayerBoard };
    "/team/rank_list": { fields: { data_type: number }; answer: ClanBoard };
  }
}
