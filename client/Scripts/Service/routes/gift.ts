import type { Fields } from "../form";
import { request } from "../http";

export const giftRoutes = {
  getGiftRecord: (type: number, page: number) => request("/user/get_gift_record", { type, page }),
  getGiftWall: (targetUid: number) => request("/user/get_gift_wall", { target_uid: targetUid }),
  getGiftRankInfo: (targetUid: number, offset: number) =>
    request("/user/get_care_rank", { target_uid: targetUid, offset }),
  getPersonalGiftInfo: (targetUid: number) => request("/user/get_gift_info", { target_uid: targetUid }),
  sendGift: (fields: Fields = {}) => request("/user_api/send_gift", fields),
  sendTeamGift_v2: (fields: Fields = {}) => request("/user_api/send_gift", fields),
  getUserWeeklyGift: () => request("/user_api/get_user_gift_shop"),
  sendTeamGift: (giftId: number, sendType: number, num: number) =>
    request("/team/send_gift", { gift_id: giftId, send_type: sendType, num }),
};
