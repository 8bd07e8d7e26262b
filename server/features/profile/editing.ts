import { PrivilegeId } from "client/Scripts/Service/Constant";
import { withAddresses } from "server/addresses";
import { goods, pay } from "server/economy";
import { Refusal, type Route } from "server/feature";
import { checkPrivilege } from "server/features/vip/standing";

/** In coins, for another avatar or gender after the first change. */
const PRICE = 600;
const LONGEST = { nickname: 16, signature: 100, province: 16, city: 16 };

export const updateProfile: Route<"/user_api/update_profile"> = ({ world, uid, fields, host }) => {
  const player = world.players.get(uid);
  const text = (name: keyof typeof LONGEST) => {
    const value = fields.text(name, "").trim();
    if ([...value].length > LONGEST[name]) throw new Refusal(400, `参数错误: ${name}`);
    return value;
  };
  const area = { province: text("province"), city: text("city") };
  const values = {
    nickname: text("nickname"),
    sign: text("signature"),
    gender: fields.whole("gender"),
    area,
  };
  if (!values.nickname) throw new Refusal(500, "昵称不能为空");
  if (![player.gender, 1, 2].includes(values.gender)) throw new Refusal(400, "参数错误: gender");

  const [avatar, isVideo] = [fields.text("avatar"), fields.flag("is_dynamic_avatar")];
  const isNewAvatar = avatar !== withAddresses(player.avatar, host);
  const still = isVideo ? fields.text("first_frame", "") : avatar;
  if (isNewAvatar) {
    if (![avatar, still || avatar].every((url) => world.uploads.isAt(url)))
      throw new Refusal(500, "头像不存在");
    if (isVideo) checkPrivilege(player, PrivilegeId.AnimatedAvatar);
  }

  if (player.update_profile && (isNewAvatar || values.gender !== player.gender))
    pay(world, uid, goods.coins(PRICE));
  world.players.set(uid, { ...values, update_profile: true });
  if (isNewAvatar)
    world.players.set(uid, { avatar: still || player.avatar, dynamic_avatar: isVideo ? avatar : "" });
  return { coin: player.coin, need_audit: false };
};
