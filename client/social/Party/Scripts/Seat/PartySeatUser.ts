import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Drawing } from "client/Scripts/Utils/drawing";
import { strClamp } from "client/Scripts/Utils/util/text";

/** Who sits on a seat: picture, name and up to two marks. */
@component("PartySeatUser")
export class PartySeatUser extends Component {
  avatarComp!: AvatarComp;
  nickname: Label | null = null;
  tag!: Sprite;
  tag2!: Sprite;
  userInfo: UserInfo | null = null;
  private uid = 0;
  private readonly occupant = new Drawing(this);

  setUser(uid: number): void {
    this.uid = uid;
    this.occupant.show(() => this.show(UserCache.getUserInfo(uid) ?? null));
  }

  setTag(frame?: SpriteFrame | null): void {
    showMark(this.tag, frame);
  }

  setTag2(frame?: SpriteFrame | null): void {
    showMark(this.tag2, frame);
  }

  openUserInfo(): void {
    if (this.uid) uiManager.open(UI.Profile, this.uid);
  }

  private show(user: UserInfo | null): void {
    this.userInfo = user;
    if (user) this.avatarComp.init(user);
    else this.avatarComp.clear();
    if (this.nickname)
      VipNickName.of(this.nickname).setNickName(strClamp(user?.nickname, 5), user?.vip_level);
  }
}

function showMark(mark: Sprite, frame: SpriteFrame | null = null): void {
  mark.frame = frame;
  mark.node.active = !!frame;
}
