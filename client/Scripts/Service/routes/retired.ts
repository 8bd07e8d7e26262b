/** A route that still has its call in `Api`, though no screen makes it. Nothing can be read from its answer. */
type Retired<Fields = object> = { fields: Fields; answer: never };

export interface RetiredRoutes {
  "/common/get_upload_token": Retired<{ prefix: string }>;
  "/test_api/send_wx_notify": Retired<{ open_id: string }>;
  "/championship/get_contest_info": Retired;
  "/championship/get_my_contest_status": Retired<{ game_type: number }>;
  "/championship/sign_up": Retired<{ game_type: number }>;
  "/championship/quit_contest": Retired<{ game_type: number }>;
  "/friend/get_recommend_invitees": Retired;
  "/user/mmr_page": Retired;
  "/user/recover_mmr_score": Retired;
  "/user/upload_invite_data": Retired<{ encrypt_data: string; iv: string }>;
  "/prop/operate_prop_card": Retired<{ type: number; prop_id: number; level: number }>;
  "/prop/operate_dress": Retired<{ dress_id: number; operate_type: number }>;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable extends RetiredRoutes {}
}
