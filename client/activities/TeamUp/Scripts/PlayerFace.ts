import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { strClamp } from "client/Scripts/Utils/util/text";

/** A player of whom only the uid is known: picture and name, or an empty seat. */
@component("PlayerFace")
export class PlayerFace extends Component {
  avatar: AvatarComp | null = null;
  nickname!: Label;
  emptySeat: Node | null = null;
  /** The name takes the place of "#". */
  caption = "#";
  /** In place of a name while the seat is empty. */
  vacant = "";
  /** Longer names are cut to this many Chinese characters. */
  longestName = 8;
  wearsFrame = true;

  private uid = 0;
  private readonly user = new Latest(this);

  /** 0 is nobody. */
  async show(uid: number): Promise<void> {
    if (uid !== this.uid || !uid) this.clear(uid);
    if (!uid) return;
    const user = Account.isSelf(uid)
      ? Account.getUserInfo()
      : await this.user.of(UserCache.asyncGetUserInfo(uid));
    if (!user || user === GONE) return;
    this.avatar?.init(this.wearsFrame ? user : { ...user, avatar_box: 0 });
    this.nickname.text = this.caption.replace("#", () => strClamp(user.nickname, this.longestName));
  }

  private clear(uid: number): void {
    this.uid = uid;
    this.user.drop();
    this.avatar?.clear();
    this.nickname.text = uid ? "" : this.vacant;
    if (this.emptySeat) this.emptySeat.active = !uid;
  }
}
