/*
 * Sends the account requests: login, captcha and phone binding, user records, home status, and
 * signatures for voice chat and uploads. The route table pairs a path with the fields it takes and
 * the answer it gives, and the methods hand such a path to `request` or `command`. Many methods
 * take camelCase arguments and repack them into the snake_case fields that are sent. The object
 * keeps nothing between calls, and results go back as they came, except in `getUserInfo`, which
 * unpacks its answer.
 */
import { services } from "client/FirstScene/scripts/services";
import type { AuthInfo } from "client/Scripts/Store/account/SignIn";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { ApiError } from "../ApiError";
import type { UploadSignature } from "../form";
import { command, request } from "../http";
import { client } from "./client";
import type { FieldsOf, Numbers } from "../RouteTable";

/** The host's one-time code, and what led the player here. */
export type HostLogin = {
  code?: string;
  anonymous_code?: string;
  act_id?: number;
  inviter?: number | string;
};

/** Lets the player into one group of the host's own voice chat. */
type VoiceSign = { signature: string; nonceStr: string; timeStamp: number };

/** What waits for the player, as the server sees it. */
export interface HomeStatus {
  /**
   * All the fields here are optional, so a reader has to cope with an absent count or flag as well
   * as with 0 or false.
   */
  friend_apply_num?: number;
  unread_mail_num?: number;
  /** `in_point` while the next free card is still to come, at the second `time_point`. */
  card_status?: { in_point?: boolean; time_point?: number };
  today_check?: boolean;
  level_reward?: boolean;
  bounty_task_status?: boolean;
  charm_star?: { avatar: string };
}

export interface RedDots {
  invite_red_dot: number;
}

/**
 * Merges these entries into the shared `RouteTable` interface. It exists for the type checker
 * alone and emits no code. A path already entered elsewhere with a different type is a compile
 * error, and a path changed here has to change in the methods below too.
 */
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/login/unauthorized_wx_login": { fields: HostLogin; answer: AuthInfo };
    "/user/get_voice_sign": { fields: { group_id: string }; answer: VoiceSign };
    "/user/get_oppo_voice_sign": { fields: { group_id: string }; answer: VoiceSign };
    "/login/oppo_login": { fields: HostLogin; answer: AuthInfo };
    "/login/wx_login": { fields: { encryptedData: string; iv: string; appid: string }; answer: AuthInfo };
    "/user/update_cold_info": { fields: { data_type: number }; answer: object };
    "/user_api/test_generate_sid": { fields: { uid: number }; answer: { sid: string } };
    "/user/choose_account": {
      fields: { choose_type: number };
      /**
       * `sid_new` may be missing even when the call succeeds, so check it before use.
       */
      answer: { new_uid: number; sid: string; sid_new?: string };
    };
    "/user/submit_identity": { fields: { name: string; id_card_no: string; source: string }; answer: object };
    "/user/get_user_info": { answer: { user_info: UserInfo; is_new_version: boolean } };
    "/user/multi_get_user_info": { fields: { uid_list: Numbers; simple_get?: number }; answer: UserInfo[] };
    "/user/subscribe_message": { fields: { msg_type: number }; answer: object };
    "/login/get_captcha": { fields: { phone: string }; answer: object };
    "/user/bind_phone": { fields: { phone: string; captcha: string }; answer: object };
    "/user/get_home_status": { answer: HomeStatus };
    "/user_api/get_red_dot": { answer: RedDots };
    "/user_api/update_last_act_time": { answer: object };
    "/user_api/gen_tencent_sig": { answer: string };
    "/config_api/get_wx_oss_token": { answer: UploadSignature };
  }
}

export const accountRoutes = {
  // `appid` comes after the spread, so the platform's id wins even if the object passed in happens
  // to carry an `appid` of its own.
  wxlogin: (fields: { encryptedData: string; iv: string }) =>
    request("/login/wx_login", { ...fields, appid: services.platform.appId }),
  getCaptcha: (phone: string) => request("/login/get_captcha", { phone }),
  /** The error, the user record, and whether this is a new version. */
  async getUserInfo(): Promise<
    | [error: ApiError, userInfo?: undefined, isNewVersion?: undefined]
    | [error: null, userInfo: UserInfo, isNewVersion: boolean]
  > {
    const [error, data] = await request("/user/get_user_info");
    // The failure tuple has one element, so destructuring leaves the other two undefined. Once a
    // caller has ruled out `error`, the union narrows and both values are known to be there.
    return error ? [error] : [null, data.user_info, data.is_new_version];
  },
  // Takes an array and joins it with commas: `[3, 7]` is sent as "3,7". `getMultiUserBaseInfo`
  // expects the string already joined.
  getOthersUserInfo: (uids: readonly number[]) =>
    request("/user/multi_get_user_info", { uid_list: uids.join(), simple_get: 1 }),
  // All three arguments are strings, so the compiler won't notice a swapped pair; keep the order.
  submitIdentity: (name: string, idCardNo: string, source: string) =>
    command("/user/submit_identity", { name, id_card_no: idCardNo, source }),
  reportSubscribeMessage: (msgType: number) => command("/user/subscribe_message", { msg_type: msgType }),
  updateColdInfo: (dataType: number) => request("/user/update_cold_info", { data_type: dataType }),
  // The platform is checked at each call. Both routes declare the same fields and answer, so
  // callers need not know which was used.
  getVoIPChatSign: (groupId: string) =>
    request(services.platform.isOPPO ? "/user/get_oppo_voice_sign" : "/user/get_voice_sign", {
      group_id: groupId,
    }),
  getHomeStatus: () => request("/user/get_home_status"),
  chooseAccount: (chooseType: number) => command("/user/choose_account", { choose_type: chooseType }),
  bindPhone: (phone: string, captcha: string) => command("/user/bind_phone", { phone, captcha }),
  /** The uids joined by commas. */
  getMultiUserBaseInfo: (uidList: string) => request("/user/multi_get_user_base_info", { uid_list: uidList }),
  getUserRedDot: () => request("/user_api/get_red_dot"),
  // The parameter type is looked up by path, so the route's entry is the place to change its
  // shape.
  updateLastActTime: (fields: FieldsOf<"/user_api/update_last_act_time">) =>
    request("/user_api/update_last_act_time", fields),
  testGenerateSid: (fields: FieldsOf<"/user_api/test_generate_sid">) =>
    request("/user_api/test_generate_sid", fields),
  // `client()` runs anew for each request, not once at load.
  genGmeSig: () => request("/user_api/gen_tencent_sig", client()),
  getAliyunToken: () => request("/config_api/get_wx_oss_token"),
  getUploadToken: (prefix: string) => request("/common/get_upload_token", { prefix }),
  sendWxNotify: (openId: string) => command("/test_api/send_wx_notify", { open_id: openId }),
};
