import type { RetiredRoutes } from "client/Scripts/Service/routes/retired";
import { Refusal } from "server/feature";

function gone(): never {
  throw new Refusal(410, "该功能已下线");
}

/** No screen asks for these, so no answer has a known form. Whoever asks is told so. */
export const routes: Record<keyof RetiredRoutes, () => never> = {
  "/common/get_upload_token": gone,
  "/test_api/send_wx_notify": gone,
  "/championship/get_contest_info": gone,
  "/championship/get_my_contest_status": gone,
  "/championship/sign_up": gone,
  "/championship/quit_contest": gone,
  "/friend/get_recommend_invitees": gone,
  "/user/mmr_page": gone,
  "/user/recover_mmr_score": gone,
  "/user/upload_invite_data": gone,
  "/prop/operate_prop_card": gone,
  "/prop/operate_dress": gone,
};
