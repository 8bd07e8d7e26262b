import { Refusal, type Call, type Route, type Routes } from "server/feature";
import { tokenFor } from "server/sign";

/** Preview players are who they say they are: any uid of the page's address gets its token. */
const signInForPreview: Route<"/user_api/test_generate_sid"> = ({ world, fields }) => {
  const uid = fields.whole("uid");
  if (uid <= 0) throw new Refusal(400, "参数错误: uid");
  world.players.get(uid);
  return { sid: tokenFor(uid) };
};

/** The host's one-time code stands for the player; the same code is the same player again. */
const signInByHost = ({ world, fields }: Call<"code" | "anonymous_code">) => {
  const code = fields.text("code", "") || fields.text("anonymous_code", "");
  if (!code) throw new Refusal(400, "缺少参数: code");
  const uid = world.players.byLoginCode(code);
  const token = tokenFor(uid);
  return { uid, sid: token, sid_new: token, user_list: [uid] };
};

export const openRoutes: Routes = {
  "/user_api/test_generate_sid": signInForPreview,
  "/login/unauthorized_wx_login": signInByHost,
  "/login/oppo_login": signInByHost,
};

export const routes: Routes = {
  "/user/get_user_info": ({ world, uid }) => ({
    user_info: world.players.seen(uid, uid),
    is_new_version: false,
  }),
  "/user/multi_get_user_info": ({ world, uid, fields }) =>
    fields.list("uid_list").map((other) => world.players.seen(other, uid)),
  "/user_api/get_game_state_v2": ({ world, uid }) => world.whereabouts(uid),
};
