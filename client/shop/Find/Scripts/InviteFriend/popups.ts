/*
 * Holds the invitation popups: a notice that animates itself in on start, two registered variants
 * that add nothing to it, and a dialog that makes room for a friends area on Tencent platforms.
 * The notices need no data, while the dialog settles its layout in init.
 */
import { component, deviceNow, tween, type Node } from "engine";
import { LaunchUtil } from "client/Scripts/Loading/LaunchUtil";
import { tellOpenData } from "client/Scripts/MiniPlatform/openData";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UIView } from "client/Scripts/UI2/UIView2";

const GROW_SECONDS = 0.1;

/** A popup of fixed texts that grows out of its backdrop. */
export class InviteNotice extends UIView {
  content!: Node;

  override start(): void {
    // The backdrop has to be the node's first child. Both parts get their starting values before
    // the tweens begin, so the popup isn't seen at full size first.
    const backdrop = this.node.children[0]!;
    backdrop.opacity = this.content.opacity = 0;
    this.content.scale = 0.6;
    // Ends at 180 of 255, which leaves what lies behind partly visible.
    tween(backdrop).to(GROW_SECONDS, { opacity: 180 }).start();
    tween(this.content).to(GROW_SECONDS, { scale: 1, opacity: 255 }).start();
  }
}

@component("InviteRewardAlert")
export class InviteRewardAlert extends InviteNotice {}

@component("InviteRuleAlert")
export class InviteRuleAlert extends InviteNotice {}

/** The older invitation, which pays in plain coins. */
@component("InviteFriendAlert")
export class InviteFriendAlert extends UIView {
  dialog!: Node;
  resetTip!: Node;
  /** Below the dialog; the host draws them. */
  friends!: Node;

  override init(): void {
    this.resetTip.active = this.friends.active = platform.isTencent;
    if (!platform.isTencent) return;
    // The dialog moves by half the height of the friends area, so a height of 200 shifts it by
    // 100. Elsewhere the area is hidden and the dialog keeps its place.
    this.dialog.y += this.friends.height / 2;
    tellOpenData("init_user", { openId: Account.getOpenId(), isWechat: platform.isWeChat });
  }

  onShare(): void {
    LaunchUtil.shareStartTime = deviceNow();
    platform.shareAppMessage(TeamStore.getShareMsg());
  }
}
