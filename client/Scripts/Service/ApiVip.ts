/*
 * Declares the paths for a player's VIP standing and short uid together with their types, and
 * wraps each in a method without state of its own.
 */
import { command, request } from "./http";
import type { FieldsOf } from "./RouteTable";

export interface VipProgress {
  vip_level: number;
  /** Diamonds spent in all, and in the past 30 days. */
  total_progress: number;
  period_progress: number;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/vip_api/get_vip_info": { answer: { vip_info: VipProgress } };
    "/vip_api/get_rand_short_uid": { answer: { uid_array: number[] } };
    "/vip_api/refresh_short_uid": { answer: { uid_array: number[] } };
    "/vip_api/set_short_uid": { fields: { short_uid: number }; answer: object };
    "/vip_api/search_short_uid": { fields: { short_uid: number }; answer: { msg: string } };
  }
}

export const ApiVip = {
  // The record comes wrapped: callers find it under `vip_info` in the answer.
  getVipInfo: () => request("/vip_api/get_vip_info"),
  getRandShortUid: () => request("/vip_api/get_rand_short_uid"),
  refreshShortUid: () => command("/vip_api/refresh_short_uid"),
  // `FieldsOf` takes the argument's type from the route declared above, so a change there reaches
  // callers without an edit here.
  setShortUid: (fields: FieldsOf<"/vip_api/set_short_uid">) => command("/vip_api/set_short_uid", fields),
  searchShortUid: (fields: FieldsOf<"/vip_api/search_short_uid">) =>
    request("/vip_api/search_short_uid", fields),
};
