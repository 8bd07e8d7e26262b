import { Component, type Label } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import type { PartyEmojiShower } from "client/social/Party/Scripts/Seat/PartyEmojiShower";
import { RodUroMgr, shortName } from "../Global/RodUroMgr";

/** A place that shows a player: picture, name, and the faces that the player sends. */
export abstract class RodUroPlayer extends Component {
  avatarComp!: AvatarComp;
  labName!: Label;
  emojiShower!: PartyEmojiShower;
  /** The player shown here; 0 for nobody. */
  uid = 0;
  private readonly record = new Latest(this);

  override onLoad(): void {
    this.emojiShower.follow(() => this.uid);
  }

  /** `look` is laid over the player's record. */
  protected async showUser(uid: number, look: Partial<UserInfo> = {}): Promise<void> {
    if (uid !== this.uid) {
      this.emojiShower.hideEmoji();
      this.avatarComp.clear();
      this.labName.text = "";
    }
    this.uid = uid;
    const user = await this.record.of(RodUroMgr.ins.getServerUserInfo(uid));
    if (user === GONE || !user) return;
    this.avatarComp.init({ ...user, ...look });
    this.labName.text = shortName(user);
  }
}
