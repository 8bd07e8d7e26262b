import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { ActReward } from "../ActReward";
import { command, request } from "../http";
import type { FieldsOf } from "../RouteTable";

/** For `getUserProfile`: the server may leave out what only the profile card shows. */
export const SHORT_RECORD = 1;

export interface WinRate {
  /** Ready to show, as "52%". */
  win_rate?: string;
  game_count?: number;
}

export interface Like {
  /** Who gave it. */
  uid: number;
  /** In seconds. */
  timestamp: number;
}

export type ProfileValues = {
  avatar: string;
  nickname: string;
  city: string;
  province: string;
  gender: number;
  signature: string;
};

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    /** `target_uid` may be a short id. */
    "/user/get_toast_info": { fields: { target_uid: number; simple_get: number }; answer: UserInfo };
    /** The classic game alone, in twos and in threes; then the second game alone. */
    "/game_api/get_win_rate": {
      fields: { target_uid: number };
      answer: { win_rate_array?: { rate_item?: WinRate[] }[] };
    };
    "/user/give_like_to_user": {
      fields: { target_uid: number; is_in_game: boolean };
      answer: { reward_info?: ActReward[] };
    };
    "/user/get_user_be_like_info": {
      fields: { page: number; size: number };
      answer: { be_like_info?: Like[] };
    };
    "/user_api/update_profile": {
      fields: ProfileValues & { is_dynamic_avatar: boolean; first_frame: string };
      answer: { coin: number; need_audit: boolean };
    };
    /** The proofs are addresses joined by commas. */
    "/user/h5_report": {
      fields: {
        target_uid: number;
        content: string;
        proof_img: string;
        proof_video: string;
        note: string;
        source: string;
      };
      answer: object;
    };
  }
}

export const profileRoutes = {
  getUserProfile: (targetUid: number, simpleGet = 0) =>
    request("/user/get_toast_info", { target_uid: targetUid, simple_get: simpleGet }),
  getWinRate: (fields: FieldsOf<"/game_api/get_win_rate">) => request("/game_api/get_win_rate", fields),
  postUserInfoLike: (targetUid: number, isInGame: boolean) =>
    command("/user/give_like_to_user", { target_uid: targetUid, is_in_game: isInGame }),
  getUserInfoLikeRecord: (page: number, size = 5) => request("/user/get_user_be_like_info", { page, size }),
  updateProfile: (fields: FieldsOf<"/user_api/update_profile">) =>
    command("/user_api/update_profile", fields),
  submitReport: (fields: FieldsOf<"/user/h5_report">) => command("/user/h5_report", fields),
};
