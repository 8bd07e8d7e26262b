/*
 * Draws a row of the invitee list and carries out its button. The row's status picks the button's
 * picture and decides whether it can be tapped. After a tap `actOnInvitee` does what is next for
 * this invitee, and the row is drawn again from the same record.
 */
import { component, Component, type Button, type Label, type Sprite, type SpriteFrame } from "engine";
import { actOnInvitee, gamesText } from "client/Common/Scripts/invitees";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { ApiInviteNew } from "client/Scripts/Service/ApiInviteNew";
import { MyInviteStatus } from "client/Scripts/Service/Constant";
import type { InviteeRow } from "client/Scripts/Service/inviteRecords";
import { UserCache } from "client/Scripts/Store/UserCache";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { strClamp } from "client/Scripts/Utils/util/text";

/** An invitee, and the next thing to do for them. The list has fetched their user record. */
@component("InviteeItem")
export class InviteeItem extends Component {
  avatarComp!: AvatarComp;
  nickName!: Label;
  desc!: Label;
  btnSp!: Sprite;
  button!: Button;
  /** In the order of `MyInviteStatus`. */
  btnSpriteFrames: SpriteFrame[] = [];

  private itemData!: InviteeRow;

  init(row: InviteeRow): void {
    const { uid, status } = row;
    const user = UserCache.getUserInfo(uid);
    // Kept for the button, which acts on the record shown last.
    this.itemData = row;
    this.avatarComp.init(user ?? { uid });
    this.nickName.text = strClamp(user?.nickname, 6);
    this.desc.text = gamesText(row);
    // Statuses count from 1 and frames from 0; one without a frame leaves the button without a
    // picture.
    this.btnSp.frame = this.btnSpriteFrames[status - 1] ?? null;
    // Someone already reminded can't be reminded again, and the button is dimmed to show it.
    this.button.interactable = status !== MyInviteStatus.HaveRemind;
    this.button.node.opacity = this.button.interactable ? 255 : 122;
  }

  @noRepeat()
  async onBtnClick(): Promise<void> {
    // Only the reminder is this activity's own request, so it is handed to the shared action.
    await actOnInvitee(this.itemData, { remind: (uid) => ApiInviteNew.notifyInvitee(uid) });
    // `init` also reads the status anew, which switches the button off after a reminder. The row
    // may be gone by then.
    if (this.valid) this.init(this.itemData);
  }
}
