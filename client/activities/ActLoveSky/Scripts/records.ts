import type {
  ActivityItem,
  ActLoveSkyStarSkin,
  ActLoveSkyStarState,
} from "client/Scripts/Service/ActRecords";

export interface StarRecord {
  rank: number;
  /** The partner who proposed the name. */
  uid: number;
  cp_uid: number;
  name: string;
  /** 1 to 5; 0 is no star. */
  level: number;
  total_score: number;
  /** The star light: so many more taps give a diamond. */
  remain_diamond: number;
}

export interface ShownStar extends StarRecord {
  skin: ActLoveSkyStarSkin;
}

export interface SkyStanding {
  uid: number;
  cp_uid: number;
  star_state: ActLoveSkyStarState;
  self_star: StarRecord;
  /** In the order of the rank. */
  star_array: StarRecord[];
}

export type SkyRecord = ActivityItem<SkyStanding>;

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/act_77_set_star_name": { fields: { name: string }; answer: object };
    "/act_api/act_77_reset_star_name": { fields: { name: string }; answer: object };
    "/act_api/act_77_confirm_star_name": { answer: object };
    "/act_api/act_77_click_star": {
      fields: { target_cp_uid: number; target_uid: number };
      answer: { remain_diamond: number };
    };
  }
}
