import type { CoupleRecord } from "client/Scripts/Component/coupleView";
import type { Fields } from "../form";
import { request } from "../http";
import type { FieldsOf } from "../RouteTable";

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/marry_api/get_nest_info": { fields: { target_uid: number }; answer: CoupleRecord };
  }
}

export const loverRoutes = {
  proposeMarriage: (fields: Fields = {}) => request("/marry_api/propose", fields),
  dealMarriageProposal: (fields: Fields = {}) => request("/marry_api/deal_propose", fields),
  dealDivorceProposal: (fields: Fields = {}) => request("/marry_api/deal_divorce", fields),
  getMarriageInfo: (fields: FieldsOf<"/marry_api/get_nest_info">) =>
    request("/marry_api/get_nest_info", fields),
  getBlessHistory: (fields: Fields = {}) => request("/marry_api/get_bless_record", fields),
  blessMarriage: (fields: Fields = {}) => request("/marry_api/click_bless", fields),
  proposeDivorce: (fields: Fields = {}) => request("/marry_api/divorce", fields),
  useRing: (fields: Fields = {}) => request("/marry_api/use_ring", fields),
  replaceRing: (fields: Fields = {}) => request("/marry_api/replace_ring", fields),
  changeNestBg: (imgUrl: string) => request("/marry_api/change_bg_img", { img_url: imgUrl }),
};
