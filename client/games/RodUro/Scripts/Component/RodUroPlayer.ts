import { Component, type Label } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { Drawing } from "client/Scripts/Utils/drawing";
import type { PartyEmojiShower } from "client/social/Party/Scripts/Seat/PartyEmojiShower";
import { shortName } from "../Global/RodUroMgr";

/** A place that shows a player: picture, name, and the faces that the player sends. */
export abstract class RodUroPlayer extends Component {
  avatarComp!: AvatarComp;
  labName!: Label;
  emojiShower!: PartyEmojiShower;
  /** The player shown here; 0 for nobody. */
  uid = 0;
  private readonly player = new Drawing(this);

  override onLoad(): void {
    this.emojiShower.follow(() => this.uid);
  }

  /** `look` is laid over the player's record. */
  protected showUser(uid: number, look: Partial<UserInfo> = {}): void {
    if (uid !== this.uid) this.emojiShower.hideEmoji();
    this.uid = uid;
    this.player.show(() => {
      const user = UserCache.getUserInfo(uid);
      this.labName.text = shortName(user);
      if (user) this.avatarComp.init({ ...user, ...look });
      else this.avatarComp.clear();
    });
  }
}
