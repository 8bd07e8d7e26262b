import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Util } from "client/Scripts/Utils/Util";
import { welcome } from "./movements";

/** A seat for the player or a friend. */
@component("SetAvatar")
export class SetAvatar extends Component {
  nameLabel!: Label;
  emptyBg!: Node;
  avatar!: AvatarComp;
  user: UserInfo | null = null;
  private readonly record = new Latest(this);

  async init(who?: UserInfo | number | null): Promise<void> {
    const request = typeof who === "number" ? UserCache.asyncGetUserInfo(who) : Promise.resolve(who ?? null);
    const user = await this.record.of(request);
    if (user === GONE) return;
    if (user && user.uid !== this.user?.uid) welcome(this.avatar.node);
    this.user = user;
    const name = VipNickName.of(this.nameLabel);
    if (user) name.setNickName(Util.strClamp(user.nickname, 5), user.vip_level);
    else name.setNickName("邀请好友");
    this.emptyBg.active = !user;
    this.avatar.node.active = !!user;
    if (user) this.avatar.init(user);
  }

  seatClick(): void {
    if (!this.user) uiManager.open(UI.InviteAlert);
  }
}
