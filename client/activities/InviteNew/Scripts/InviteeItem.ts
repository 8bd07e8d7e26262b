import { component, Component, type Button, type Label, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Api } from "client/Scripts/Service/Api";
import { ApiInviteNew } from "client/Scripts/Service/ApiInviteNew";
import { MyInviteStatus } from "client/Scripts/Service/Constant";
import type { InviteeRow } from "client/Scripts/Service/inviteRecords";
import { AppContext } from "client/Scripts/Store/AppContext";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { strClamp } from "client/Scripts/Utils/util/text";

const APPLY = 1;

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
    const { uid, status, game_count } = row;
    const user = UserCache.getUserInfo(uid);
    this.itemData = row;
    this.avatarComp.init(user ?? { uid });
    this.nickName.text = strClamp(user?.nickname, 6);
    this.desc.text = game_count ? `已玩${game_count}局` : "还没玩过游戏";
    this.btnSp.frame = this.btnSpriteFrames[status - 1] ?? null;
    this.button.interactable = status !== MyInviteStatus.HaveRemind;
    this.button.node.opacity = this.button.interactable ? 255 : 122;
  }

  @noRepeat()
  async onBtnClick(): Promise<void> {
    const { uid, status } = this.itemData;
    if (status === MyInviteStatus.Remind) await this.remind(this.itemData);
    else if (status === MyInviteStatus.SendGift)
      UIUtil.getInstance().showGiftPanel(UserCache.getUserInfo(uid) ?? null);
    else if (status === MyInviteStatus.AddFriend) {
      const [error] = await Api.operateFriend(APPLY, uid, AppContext.scene);
      uiManager.toast(error?.getMessage() ?? "好友申请已发送");
    }
  }

  private async remind(row: InviteeRow): Promise<void> {
    const [error] = await ApiInviteNew.notifyInvitee(row.uid);
    uiManager.toast(error?.getMessage() ?? "已提醒");
    if (error) return;
    row.status = MyInviteStatus.HaveRemind;
    if (this.valid) this.init(this.itemData);
  }
}
