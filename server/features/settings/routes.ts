/*
 * Answers the settings requests: hiding from friends what a player is doing, telling the debug
 * account apart, and binding a phone number. Binding takes two calls, one that sends a code and
 * one that redeems it, and both put the number through the same check first.
 */
import { Refusal, type Call, type Routes } from "server/feature";
import { Captchas } from "./captchas";
import { LiveStatus } from "./liveStatus";

/** The uid that may switch between the online and the development servers. */
const DEBUG_ACCOUNT = 10_000_099;

/**
 * The player's own uid is left out of the search, so a number that is already theirs passes again.
 */
function freePhone({ world, uid, fields }: Call<"phone">): string {
  const phone = fields.text("phone");
  if (!/^\d{11}$/.test(phone)) throw new Refusal(400, "参数错误: phone");
  if (world.players.all().some((other) => other.uid !== uid && other.privacy_info?.bind_phone === phone))
    throw new Refusal(500, "该手机号已绑定其他账号");
  return phone;
}

export const routes: Routes = {
  "/user_api/get_game_state_visible": ({ world, uid }) => ({
    visible_state: world.part(LiveStatus).of(uid).isHidden ? 1 : 0,
  }),
  "/user_api/set_game_state_visible": ({ world, uid, fields }) => {
    world.part(LiveStatus).of(uid).isHidden = fields.flag("visible_state");
    return {};
  },

  "/user/get_power_info": ({ uid }) => ({ debug_power: uid === DEBUG_ACCOUNT }),

  "/login/get_captcha": (call) => {
    call.world.part(Captchas).send(freePhone(call));
    return {};
  },
  "/user/bind_phone": (call) => {
    const { world, uid, fields } = call;
    const bind_phone = freePhone(call);
    // Redeeming throws on a wrong or stale code, so it has to come before the number is stored.
    world.part(Captchas).redeem(bind_phone, fields.text("captcha"));
    world.players.set(uid, { privacy_info: { ...world.players.get(uid).privacy_info, bind_phone } });
    return {};
  },
};
