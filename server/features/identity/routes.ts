import { Refusal, type Routes } from "server/feature";
import { tokenFor } from "server/sign";

export const routes: Routes = {
  /** Whoever gives a name and a number is believed; the number is not kept. */
  "/user/submit_identity": ({ world, uid, fields }) => {
    const name = fields.text("name");
    if (!name || !fields.text("id_card_no")) throw new Refusal(400, "请填写姓名和身份证号");
    const { privacy_info } = world.players.get(uid);
    world.players.set(uid, { privacy_info: { ...privacy_info, is_verified: true, verify_name: name } });
    return {};
  },
  /** Everybody has one account here, so that every choice keeps it. */
  "/user/choose_account": ({ uid, fields }) => {
    if (![1, 2, 3].includes(fields.whole("choose_type"))) throw new Refusal(400, "至少选择一个账号");
    return { new_uid: uid, sid: tokenFor(uid) };
  },
  /** Only a host's server could read the profile in it; the player stays signed in. */
  "/login/wx_login": ({ uid, fields }) => {
    if (!fields.text("encryptedData") || !fields.text("iv")) throw new Refusal(400, "授权信息为空");
    return { uid, sid: tokenFor(uid), sid_new: tokenFor(uid) };
  },
};
