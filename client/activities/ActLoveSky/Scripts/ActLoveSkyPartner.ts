import { component, Component, type Label } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { UserCache } from "client/Scripts/Store/UserCache";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { strClamp } from "client/Scripts/Utils/util/text";
import type { StarRecord } from "./records";

/** In one request, so that each star and row finds its two in the cache. */
export async function fetchCouples(stars: readonly StarRecord[]): Promise<void> {
  await UserCache.getUserInfos(
    [...new Set(stars.flatMap(({ uid, cp_uid }) => [uid, cp_uid]))].filter(Boolean),
  );
}

/** One of a couple, on a star or in a row of the rank. */
@component("ActLoveSkyPartner")
export class ActLoveSkyPartner extends Component {
  avatarComp!: AvatarComp;
  nickname!: Label;
  /** Of the nickname, in Chinese characters. */
  longest = 5;
  hasVipColours = true;

  private readonly asking = new Latest(this);

  /** 0 is an empty place, as is a player who cannot be fetched. */
  async show(uid = 0): Promise<void> {
    const user = await this.asking.of(uid ? UserCache.asyncGetUserInfo(uid) : Promise.resolve(null));
    if (user === GONE) return;
    const name = user ? strClamp(user.nickname, this.longest) : "虚位以待";
    this.avatarComp.init(user ?? { avatar: Settings.vacantAvatar });
    VipNickName.of(this.nickname).setNickName(name, this.hasVipColours ? user?.vip_level : 0);
  }
}
