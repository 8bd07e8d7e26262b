import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { WornSkins } from "./classicWire";
import { MatchType } from "./Constant";

/** A history names the kind of match in words. */
export const RecordModeName: Readonly<Record<number, string>> = {
  [MatchType.Single]: "个人赛",
  [MatchType.Team]: "双人赛",
  [MatchType.Team3v3]: "三人赛",
  [MatchType.SingleChallenge]: "个人挑战赛",
  [MatchType.Team3v3Challenge]: "三人挑战赛",
  [MatchType.Clan3v3]: "战队三人挑战赛",
  [MatchType.SingleRoom]: "个人房间",
  [MatchType.TeamRoom]: "双人房间",
};

export function matchTypeNamed(name: string): MatchType | null {
  const entry = Object.entries(RecordModeName).find(([, text]) => text === name);
  return entry ? Number(entry[0]) : null;
}

interface Gains {
  rank: number;
  /** Points in the clans' challenge. */
  coin_change: number;
  xp_change: number;
}

/** One game in a player's history. */
export interface HistoryEntry extends Gains {
  game_id: number;
  game_name: string;
  match_type: string;
  /** The stake's name; empty without one. */
  bet_level: string;
  game_date: string;
  rid: number;
  start_time: number;
}

/** How one past game went for one of its players. */
export interface PlayerRecord
  extends Gains, Pick<UserInfo, "uid" | "nickname" | "avatar" | "avatar_box" | "vip_level"> {
  is_leave?: boolean;
  power_torch_level?: number;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/game_api/get_user_game_record": {
      fields: { target_uid: number };
      answer: { show_select_box: boolean; show_record: boolean; game_record?: HistoryEntry[] };
    };
    "/game_api/get_game_detail": {
      fields: { target_uid: number; game_id: number };
      answer: { record_array: PlayerRecord[] };
    };
    /** The history from the game at `offset` on. */
    "/user/get_user_game_record": {
      fields: { target_uid: number; offset: number };
      answer: { game_record: HistoryEntry[] };
    };
    "/user/get_game_detail": {
      fields: { target_uid: number; record_id: number };
      answer: { record_array: PlayerRecord[] };
    };
    "/game_api/get_playback_info": {
      fields: { uid: number; rid: number; start_time: number };
      /** `game_data` is the list of actions: JSON, compressed, in Base64. */
      answer: { game_data: string; skin_array?: WornSkins[] };
    };
    "/user/show_game_record": { fields: { show_game_record: boolean }; answer: object };
  }
}
