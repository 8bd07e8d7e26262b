/*
 * Shows one player on a seat, or an invitation to friends while it is free. init hands the uid to
 * the occupant, and a tap asks the same occupant for it, so an occupied seat ignores taps.
 */
import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Occupant } from "./Occupant";

/** A seat for the player or a friend. */
@component("SetAvatar")
export class SetAvatar extends Component {
  nameLabel!: Label;
  emptyBg!: Node;
  avatar!: AvatarComp;
  private readonly occupant = new Occupant(this);

  /** With uid 0 friends can be invited to it. */
  init(uid: number): void {
    this.emptyBg.active = !uid;
    // Comes before the invitation is written, since both work on the same label.
    this.occupant.show(uid, this.avatar, this.nameLabel, 5);
    if (!uid) VipNickName.of(this.nameLabel).setNickName("邀请好友");
  }

  seatClick(): void {
    if (!this.occupant.uid) uiManager.open(UI.InviteAlert);
  }
}
