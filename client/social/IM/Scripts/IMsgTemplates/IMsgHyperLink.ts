/*
 * Shows a message whose second line can be tapped, and carries out what that line promises. The
 * kind of link in the message's extra decides both the wording and the tap, so a new kind needs a
 * case in actionText and in onHyperLinkClick. A chip that has been taken is marked in the extra
 * itself, and setData then draws the message anew.
 */
import { component, type Label } from "engine";
import { showChips } from "client/Scripts/BundleScripts/Activity/showChips";
import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { LinkType, type MessageExtra } from "client/Scripts/Service/chatLinks";
import type { chat } from "client/Scripts/Service/protobuf";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { isOfClan, type ShownMessage } from "../messages";
import { fitText, IMessageBase, stackTexts } from "./IMessageBase";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

/** A text with a line that leads to a room or an activity. */
@component("IMsgHyperLink")
export class IMsgHyperLink extends IMessageBase {
  text!: Label;
  action!: Label;
  private message!: ShownMessage;

  setData(message: ShownMessage): void {
    this.message = message;
    fitText(this.text, message.wire.msgContent, message.chatBubbleConfig.textColor);
    this.action.text = actionText(message);
    const { width, height } = stackTexts(this.text, this.action, (both) => -both / 2);
    this.node.resize(width, height);
  }

  @noRepeat()
  async onHyperLinkClick(): Promise<unknown> {
    const { wire, extra } = this.message;
    // A link without a readable extra, or one in the clan's chat, does nothing when tapped.
    if (!extra || isOfClan(wire)) return;
    const openActivity = () => uiManager.open(UI.ActPage, { targetActId: extra.act_id ?? 0 });
    switch (extra.extra_type) {
      case LinkType.AskForChip:
        return openActivity();
      case LinkType.GiveChip:
        // The giver, and whoever has already taken the chip, are led to the activity instead of
        // asking for the chip again.
        return extra.received || Account.isSelf(wire.sendUid)
          ? openActivity()
          : this.receiveChip(wire, extra);
      case LinkType.RoomInvite:
        return extra.rid && uiManager.open(UI.Party, { rid: wire.rid });
      case LinkType.PartnerInvite:
        return openInvitation(wire.sendUid, extra);
      default:
        return;
    }
  }

  private async receiveChip({ sendUid, mid }: chat.ChatMsg, extra: MessageExtra): Promise<void> {
    const { act_id = 0, chip_id = 0 } = extra;
    if (!(await granted(ApiAct.receiveChip(act_id, chip_id, sendUid, mid)))) return;
    extra.received = true;
    // The bubble may be gone by the time the answer comes. The mark above is set regardless, so
    // the message reads as taken when it is next drawn.
    if (this.valid) this.setData(this.message);
    showChips([chip_id]);
  }
}

function actionText({ wire, extra }: ShownMessage): string {
  switch (extra?.extra_type) {
    case LinkType.GiveChip:
      if (extra.received) return "已领取";
      return Account.isSelf(wire.sendUid) ? "等待对方领取" : "点击领取";
    case LinkType.RoomInvite:
      return "点击跟房";
    case LinkType.PartnerInvite:
      return "请前往确认组队";
    default:
      return "点击查看";
  }
}

/**
 * Asks the server for the activities at the moment of the tap, since the invitation may have
 * lapsed after the message was written.
 */
async function openInvitation(inviter: number, { act_id }: MessageExtra): Promise<unknown> {
  const answer = await granted(withSpinner(ApiAct.getActUserInfo()));
  if (!answer) return;
  const activities = (answer.act_array ?? []) as ActivityItem<{ invite_uids?: number[] }>[];
  const activity = activities.find((other) => other.act_id === act_id);
  // serverNow() counts milliseconds and end_time_sec seconds, hence the division.
  if (!activity || serverNow() / 1000 > activity.end_time_sec) return uiManager.toast("活动已结束");
  if (!activity.special_act?.invite_uids?.includes(inviter))
    return uiManager.toast("该邀请已失效，请前往活动页面进行组队～");
  return uiManager.open(UI.ActPage, { targetActId: activity.act_id, anchor: "beinvite" });
}
