import { services } from "client/FirstScene/scripts/services";
import type { ApiError } from "../ApiError";
import type { Fields } from "../form";
import { request, type Answer } from "../http";
import { client } from "./client";

export const accountRoutes = {
  wxlogin: (fields: Fields) => request("/login/wx_login", { ...fields, appid: services.platform.appId }),
  getCaptcha: (phone: string) => request("/login/get_captcha", { phone }),
  /** The error, the user record, and whether this is a new version. */
  async getUserInfo(): Promise<[error: ApiError | null, userInfo?: Answer, isNewVersion?: boolean]> {
    const [error, data] = await request("/user/get_user_info");
    return error ? [error] : [null, data.user_info, data.is_new_version];
  },
  getOthersUserInfo: (uids: readonly number[]) =>
    request("/user/multi_get_user_info", { uid_list: uids.join(), simple_get: 1 }),
  getUserProfile: (targetUid: number) =>
    request("/user/get_toast_info", { target_uid: targetUid, simple_get: 0 }),
  submitIdentity: (name: string, idCardNo: string, source: string) =>
    request("/user/submit_identity", { name, id_card_no: idCardNo, source }),
  reportSubscribeMessage: (msgType: number) => request("/user/subscribe_message", { msg_type: msgType }),
  updateColdInfo: (dataType: number) => request("/user/update_cold_info", { data_type: dataType }),
  getVoIPChatSign: (groupId: string) =>
    request(services.platform.isOPPO ? "/user/get_oppo_voice_sign" : "/user/get_voice_sign", {
      group_id: groupId,
    }),
  getHomeStatus: () => request("/user/get_home_status"),
  chooseAccount: (chooseType: number) => request("/user/choose_account", { choose_type: chooseType }),
  bindPhone: (phone: string, captcha: string) => request("/user/bind_phone", { phone, captcha }),
  /** The uids joined by commas. */
  getMultiUserBaseInfo: (uidList: string) => request("/user/multi_get_user_base_info", { uid_list: uidList }),
  submitReport: (fields: Fields = {}) => request("/user/h5_report", fields),
  postUserInfoLike: (targetUid: number, isInGame: boolean) =>
    request("/user/give_like_to_user", { target_uid: targetUid, is_in_game: isInGame }),
  getUserInfoLikeRecord: (page: number, size = 5) => request("/user/get_user_be_like_info", { page, size }),
  updateProfile: (fields: Fields = {}) => request("/user_api/update_profile", fields),
  getUserRedDot: () => request("/user_api/get_red_dot"),
  updateLastActTime: (fields: Fields = {}) => request("/user_api/update_last_act_time", fields),
  testGenerateSid: (fields: Fields) => request("/user_api/test_generate_sid", fields),
  genGmeSig: () => request("/user_api/gen_tencent_sig", client()),
  getAliyunToken: () => request("/config_api/get_wx_oss_token"),
  getUploadToken: (prefix: string) => request("/common/get_upload_token", { prefix }),
  sendWxNotify: (openId: string) => request("/test_api/send_wx_notify", { open_id: openId }),
};
