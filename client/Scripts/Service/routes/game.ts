import { StorageType } from "client/FirstScene/scripts/StorageType";
import { command, request } from "../http";
import type { WithNewsId } from "../news";
import { versioned } from "./client";
import type { FieldsOf } from "../RouteTable";

/** How a game has ended for a player who was cut off, and has not come back to its table. */
export interface MissedResult extends WithNewsId {
  game_name: string;
  rank: number;
  /** Won or lost; 0 where nothing was at stake. */
  coin: number;
}

/** Where the server says the player is. A zero or a missing part means: not there. */
export interface GameState {
  team_info?: { tid: number };
  /** `game_type` is a `GamePlayType`. */
  game_info?: { rid: number; game_type: number };
  /** `in_game`: has a part in the room's game, or in its next one. */
  party_info?: { rid: number; room_type?: number; in_game?: boolean };
  /** The player's own search for a party game; `update_time` is its beginning in seconds since the epoch. */
  match_info?: { game_type?: number; bet_level?: number; update_time?: number };
  missed_results?: MissedResult[];
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/user/get_power_info": { answer: { debug_power: boolean } };
    /** 0 shows friends what the player is doing, 1 hides it. */
    "/user_api/get_game_state_visible": { answer: { visible_state: number } };
    "/user_api/set_game_state_visible": { fields: { visible_state: number }; answer: object };
    "/user_api/get_game_state_v2": { answer: GameState };
  }
}

export const gameRoutes = {
  showGameRecord: (showGameRecord: boolean) =>
    command("/user/show_game_record", { show_game_record: showGameRecord }),
  getRankListInfo: (rankType: number, dataType: number) =>
    request("/user/get_rank_list_v2", { rank_type: rankType, data_type: dataType }),
  getUserPowerInfo: () => request("/user/get_power_info"),
  getUserGameState: (fields: FieldsOf<"/user_api/get_game_state_v2">) =>
    request("/user_api/get_game_state_v2", fields),
  /** The uids joined by commas. */
  multiGetGameState: (uidList: string) =>
    request("/user_api/multi_get_game_state_v2", {
      uid_list: uidList,
      ...versioned(StorageType.TitleVersion),
    }),
  getGameStateVisible: () => request("/user_api/get_game_state_visible", versioned(StorageType.TitleVersion)),
  setGameStateVisible: (visibleState: number) =>
    command("/user_api/set_game_state_visible", {
      visible_state: visibleState,
      ...versioned(StorageType.TitleVersion),
    }),
  getGameRecord: (fields: FieldsOf<"/game_api/get_user_game_record">) =>
    request("/game_api/get_user_game_record", fields),
  getGameDetail_v2: (fields: FieldsOf<"/game_api/get_game_detail">) =>
    request("/game_api/get_game_detail", fields),
  getPlaybackInfo: (uid: number, rid: number, startTime: number) =>
    request("/game_api/get_playback_info", { uid, rid, start_time: startTime }),
  getUserGameRecord: (targetUid: number, offset = 0) =>
    request("/user/get_user_game_record", { target_uid: targetUid, offset }),
  getGameDetail: (targetUid: number, recordId: number) =>
    request("/user/get_game_detail", { target_uid: targetUid, record_id: recordId }),
  getUserMMR: () => request("/user/mmr_page"),
  buyPoint: () => command("/user/recover_mmr_score"),
};
