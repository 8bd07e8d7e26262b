import {
  ActLoveSkyStarSkin as Skin,
  LOVE_SKY,
  type ActivityItem,
  type ActLoveSkyStarState,
} from "client/Scripts/Service/ActRecords";
import { serverNow } from "client/Scripts/Service/serverTime";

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
  skin: Skin;
}

export interface SkyStanding {
  uid: number;
  cp_uid: number;
  star_state: ActLoveSkyStarState;
  self_star: StarRecord;
  /** In the order of the rank. Null before the first star. */
  star_array: StarRecord[] | null;
}

export type SkyRecord = ActivityItem<SkyStanding>;

/** Undefined once the activity is over. */
export function standingIn({ act_array }: { act_array: ActivityItem[] }): SkyStanding | undefined {
  const record = act_array.find(({ act_id }) => act_id === LOVE_SKY) as SkyRecord | undefined;
  return record && serverNow() / 1000 <= record.end_time_sec ? record.special_act : undefined;
}

export const rankedStars = ({ star_array }: SkyStanding): StarRecord[] => star_array ?? [];

/** All stars, the player's own first. */
export function starsOf(standing: SkyStanding): ShownStar[] {
  const { self_star: own } = standing;
  const others = rankedStars(standing).filter(({ uid, cp_uid }) => uid !== own.uid && cp_uid !== own.cp_uid);
  return [{ ...own, skin: Skin.ORANGE }, ...others.map((star) => ({ ...star, skin: Skin.BLUE }))];
}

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
