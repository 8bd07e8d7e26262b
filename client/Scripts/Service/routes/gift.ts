import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { GiftSource, SendGiftType } from "../Constant";
import type { CurrencyType, GiftParty } from "../Enums";
import { command, request } from "../http";
import type { FieldsOf } from "../RouteTable";

/** Somebody who has given gifts; `score` is their charm. */
export interface Guardian extends Partial<UserInfo> {
  uid: number;
  score: number;
}

/** A gift with its other party. For a clan `uid` is its id and `avatar` its emblem, as "3-7". */
export interface GiftRecord extends Partial<UserInfo> {
  uid: number;
  to_type: GiftParty;
  gift_id: number;
  num: number;
  /** In seconds. */
  create_time: number;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    /** A gift to the player's clan has the first four fields only. Answers the balance that is left. */
    "/user_api/send_gift": {
      fields: {
        gift_id: number;
        num: number;
        send_type: GiftSource;
        rec_type: SendGiftType;
        to_uid?: number;
        word?: string;
        scene?: string;
        game_type?: number;
        match_type?: number;
        match_team_id?: number;
        rid?: number;
        gid?: number;
      };
      answer: { currency_type: CurrencyType; amount: number };
    };
    "/team/send_gift": {
      fields: { gift_id: number; send_type: GiftSource; num: number };
      answer: { currency_type: CurrencyType; amount: number };
    };
    "/user/get_gift_info": {
      fields: { target_uid: number };
      answer: { top_cares?: Guardian[]; recent_record?: GiftRecord };
    };
    /** Counts by gift id. */
    "/user/get_gift_wall": { fields: { target_uid: number }; answer: { wall?: Record<string, number> } };
    "/user/get_care_rank": { fields: { target_uid: number; offset: number }; answer: Guardian[] | null };
    /** `type` 1 is received, 2 sent; pages count from 1. */
    "/user/get_gift_record": { fields: { type: number; page: number }; answer: { records?: GiftRecord[] } };
    "/user_api/get_user_gift_shop": {
      answer: { gift_array: number[]; send_count: number; double_count: number };
    };
  }
}

export const giftRoutes = {
  getGiftRecord: (type: number, page: number) => request("/user/get_gift_record", { type, page }),
  getGiftWall: (targetUid: number) => request("/user/get_gift_wall", { target_uid: targetUid }),
  getGiftRankInfo: (targetUid: number, offset: number) =>
    request("/user/get_care_rank", { target_uid: targetUid, offset }),
  getPersonalGiftInfo: (targetUid: number) => request("/user/get_gift_info", { target_uid: targetUid }),
  sendGift: (fields: FieldsOf<"/user_api/send_gift">) => command("/user_api/send_gift", fields),
  sendTeamGift_v2: (fields: FieldsOf<"/user_api/send_gift">) => command("/user_api/send_gift", fields),
  getUserWeeklyGift: () => request("/user_api/get_user_gift_shop"),
  sendTeamGift: (giftId: number, sendType: GiftSource, num: number) =>
    command("/team/send_gift", { gift_id: giftId, send_type: sendType, num }),
};
