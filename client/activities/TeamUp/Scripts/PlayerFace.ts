import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { Drawing } from "client/Scripts/Utils/drawing";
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

  private readonly player = new Drawing(this);

  /** 0 is nobody. */
  show(uid: number): void {
    if (this.emptySeat) this.emptySeat.active = !uid;
    this.player.show(() => this.draw(uid, UserCache.getUserInfo(uid)));
  }

  /** Nobody has no ring around him either. */
  private empty(): void {
    this.avatar?.clear();
    if (this.avatar?.bgSprite) this.avatar.bgSprite.node.active = false;
  }

  private draw(uid: number, user: UserInfo | undefined): void {
    if (user) this.avatar?.init(this.wearsFrame ? user : { ...user, avatar_box: 0 });
    else this.empty();
    const name = user && this.caption.replace("#", () => strClamp(user.nickname, this.longestName));
    this.nickname.text = uid ? (name ?? "") : this.vacant;
  }
}
