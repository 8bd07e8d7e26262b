import type { Call, Routes } from "server/feature";
import { seal } from "server/sign";

/** For the hosts' own voice chat. */
const signGroup = ({ world, uid, fields }: Call<"group_id">) => {
  const timeStamp = world.calendar.seconds;
  return {
    signature: seal(`${fields.text("group_id")} ${uid} ${timeStamp}`),
    nonceStr: String(uid),
    timeStamp,
  };
};

export const routes: Routes = {
  /** What lets the player into voice rooms. */
  "/user_api/gen_tencent_sig": ({ uid }) => seal(`voice ${uid}`),
  "/user/get_voice_sign": signGroup,
  "/user/get_oppo_voice_sign": signGroup,
};
