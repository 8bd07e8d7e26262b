import { component, Layout, type Node, type ScrollView, type Sprite, type SpriteFrame } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import type { HomeStatus } from "client/Scripts/Service/routes/account";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Util } from "client/Scripts/Utils/Util";
import { tapsOn } from "../track";
import { BaseTab } from "./BaseTab";

const track = tapsOn("发现页");

/** The Find tab: entries to rewards and settings. An entry has a red dot while it holds something to claim. */
@component("Find")
export class Find extends BaseTab {
  scroller!: ScrollView;
  filpCardRedDot!: Node;
  /** The open button on the flip card entry. */
  openBtn!: Node;
  checkInRedDot!: Node;
  inviteRedDot!: Node;
  inviteNewFlag!: Node;
  storeRedDot!: Node;
  moneyTaskRedDot!: Node;
  levelRewardTaskRedDot!: Node;
  storeSprite!: Sprite;
  storeSF!: SpriteFrame;
  /** The store entry's picture on iOS, where nothing may be sold. */
  dressSF!: SpriteFrame;

  private status: HomeStatus | null = null;
  private readonly invitations = new Latest(this);

  override onEnable(): void {
    this.whileEnabled.listen(this.scroller.node, "resized", this.centre);
    this.centre();
  }

  /** A window that is higher than the board has the board in its middle. */
  private centre(): void {
    const layout = this.scroller.content!.get(Layout)!;
    layout.top = 0;
    layout.arrange();
    layout.top = Math.max(0, (this.scroller.node.height - layout.node.height) / 2);
    layout.arrange();
  }

  // ---- what the tab root tells

  override onShown(status: HomeStatus | null): void {
    if (platform.isPaymentPlatform) this.checkFlipCardStatus(status);
    this.updateInviteRedDotActive();
    Account.updateUserChargeInfo();
  }

  override onTop(): void {
    this.updateInviteRedDotActive();
  }

  override onStatus(status: HomeStatus): void {
    if (platform.isPaymentPlatform) {
      this.checkFlipCardStatus(status);
      this.initStoreSF();
    }
    this.updateMoneyTaskRedDotActive(status);
    this.updateLevelRewardRedDotActive(status);
    this.updateCheckInRedDotActive(status);
    this.updateStoreRedDotActive();
  }

  checkFlipCardStatus(status: HomeStatus | null): void {
    if (!status) return;
    this.status = status;
    const canFlip = !status.card_status?.in_point;
    this.filpCardRedDot.active = canFlip;
    this.openBtn.active = canFlip || !platform.isWeChat;
  }

  initStoreSF(): void {
    this.storeSprite.frame = platform.isIOSSystem ? this.dressSF : this.storeSF;
  }

  updateMoneyTaskRedDotActive(status: HomeStatus | null): void {
    if (!status) return;
    this.status = status;
    this.moneyTaskRedDot.active = !StorageStore.isTodayClickMoneyTask() || !!status.bounty_task_status;
  }

  updateLevelRewardRedDotActive(status: HomeStatus | null): void {
    if (status) this.levelRewardTaskRedDot.active = !!status.level_reward;
  }

  updateCheckInRedDotActive(status: HomeStatus | null): void {
    if (status) this.checkInRedDot.active = !status.today_check;
  }

  updateStoreRedDotActive(): void {
    this.storeRedDot.active = !Account.isUserMonthlyCardCheckedIn();
  }

  async updateInviteRedDotActive(): Promise<void> {
    const isNew = ConfigStore.isNewInviteActOpen();
    this.inviteNewFlag.active = isNew && !StorageUtil.getItem(StorageType.InviteNewFlagShowed);
    if (!isNew) {
      this.invitations.drop();
      this.inviteRedDot.active = !StorageStore.isTodayShare();
      return;
    }
    const answer = await this.invitations.of(Api.getUserRedDot());
    if (answer === GONE || answer[0]) return;
    this.inviteRedDot.active = answer[1].invite_red_dot > 0 || !StorageStore.isTodayShare();
  }

  // ---- taps

  onClickStore(): void {
    track("装扮");
    uiManager.open(UI.Store, { tab: "Resource" });
  }

  onClickTreasure(): void {
    track("寻宝");
    this.uiOpen(UI.TreasureAlert);
  }

  onClickInviteFriend(): void {
    track("邀请有奖");
    if (this.inviteRedDot.active) {
      StorageStore.setTodayShareInfo({ time: Date.now(), isTodayShare: true });
      this.updateInviteRedDotActive();
    }
    this.uiOpen(ConfigStore.isNewInviteActOpen() ? UI.InviteNew : UI.InviteFriendPage);
  }

  onClickFlipCard(): void {
    track("翻牌抽奖");
    const { in_point: isCooling, time_point: seconds = 0 } = this.status?.card_status ?? {};
    if (isCooling) uiManager.toast(waitingTip(seconds * 1000));
    else this.uiOpen(UI.FlipCard);
  }

  onShowMoneyReward(): void {
    track("赏金任务");
    if (this.moneyTaskRedDot.active) {
      StorageStore.setTodayMoneyTaskInfo({ time: Date.now(), isTodayClick: true });
      this.updateMoneyTaskRedDotActive(this.status);
    }
    this.uiOpen(UI.MoneyReward);
  }

  onShowLevelReward(): void {
    track("等级奖励");
    this.uiOpen(Account.isFinishLevelReward() ? UI.LevelRewardFinishAlert : UI.LevelReward);
  }

  onOpenVip(): void {
    track("荣耀大明星");
    uiManager.open(UI.Vip);
  }

  onOpenSetting(): void {
    tapsOn("小程序首页")("设置");
    uiManager.open(UI.Setting);
  }
}

/** `end` is in milliseconds. A wait until midnight means that the day's cards are used up. */
function waitingTip(end: number): string {
  if (Util.isNight(end)) return "每天只能翻3次，请明天再来吧";
  return `${Util.formatTime(Date.now(), end)}后可以再次领取`;
}
