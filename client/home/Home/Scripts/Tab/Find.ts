/*
 * Keeps the red dots and badges of the Find page up to date and opens the views behind its
 * entries. The tab root hands over the home status, from which most dots are set, and the last one
 * is kept for taps that come later. Invitations and charge information are fetched apart from it,
 * each through its own Need. A tap is tracked first, then, where a dot depends on today's visit,
 * recorded in StorageStore before the view opens.
 */
import {
  component,
  Layout,
  type Label,
  type Node,
  type ScrollView,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import type { Result } from "client/Scripts/Service/http";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import type { HomeStatus } from "client/Scripts/Service/routes/account";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { endOfCards } from "client/Scripts/Store/account/Progress";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Need } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";
import { tapsOn } from "../track";
import { BaseTab } from "./BaseTab";
import { isFlipCooling } from "./homeStatus";

type RedDots = AnswerOf<"/user_api/get_red_dot">;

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
  storeName!: Label;
  storeSF!: SpriteFrame;
  /** The store entry's picture on iOS, where nothing may be sold. */
  dressSF!: SpriteFrame;

  /**
   * Null until the first status has come. A tap on the flip cards then opens their view as if no
   * rest were on.
   */
  private status: HomeStatus | null = null;
  private readonly invitations = new Need(this, () => this.fetchInvitations(), this.showInvitations);
  private readonly cards = new Need(
    this,
    () => Account.updateUserChargeInfo(),
    this.updateStoreRedDotActive,
    {
      changesAt: endOfCards,
    },
  );

  override onEnable(): void {
    // Resizes are heard only while the page is enabled, so the call below makes up for those
    // missed in between.
    this.whileEnabled.listen(this.scroller.node, "resized", this.centre);
    this.centre();
  }

  /** A window that is higher than the board has the board in its middle. */
  private centre(): void {
    const layout = this.scroller.content!.need(Layout);
    // The margin of an earlier call has to go before the height is measured, or it would count as
    // part of the board. A window of 1000 and a board of 800 give a margin of 100; a board higher
    // than the window gives 0.
    layout.top = 0;
    layout.arrange();
    layout.top = Math.max(0, (this.scroller.node.height - layout.node.height) / 2);
    // Arranged a second time, so that the new margin takes effect.
    layout.arrange();
  }

  // ---- what the tab root tells

  override onShown(status: HomeStatus | null): void {
    if (platform.isPaymentPlatform) this.checkFlipCardStatus(status);
  }

  override onTop(): void {
    // Asked each time the root is on top again, as the player may just have come back from the
    // invitation page.
    this.invitations.ask();
  }

  override onStatus(status: HomeStatus): void {
    if (platform.isPaymentPlatform) {
      this.checkFlipCardStatus(status);
      this.initStoreSF();
    }
    this.updateMoneyTaskRedDotActive(status);
    this.updateLevelRewardRedDotActive(status);
    this.updateCheckInRedDotActive(status);
    // Reads Account and not the status.
    this.updateStoreRedDotActive();
  }

  checkFlipCardStatus(status: HomeStatus | null): void {
    if (!status) return;
    this.status = status;
    const isCooling = isFlipCooling(status);
    this.filpCardRedDot.active = !isCooling;
    // While the cards rest, the button goes on WeChat only; elsewhere it stays, and a tap on the
    // entry tells how long to wait.
    this.openBtn.active = !isCooling || !platform.isWeChat;
  }

  initStoreSF(): void {
    this.storeSprite.frame = platform.isIOSSystem ? this.dressSF : this.storeSF;
    this.storeName.text = platform.isIOSSystem ? "装扮" : "商城";
  }

  updateMoneyTaskRedDotActive(status: HomeStatus | null): void {
    if (!status) return;
    // Kept so that a tap can redraw the dot without waiting for the next status.
    this.status = status;
    // The first tap of the day clears the dot, unless the server still reports a reward.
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

  /** Only the new invitation has rewards that the server counts. */
  private fetchInvitations(): Promise<Result<RedDots>> | null {
    const isNew = ConfigStore.isNewInviteActOpen();
    this.inviteNewFlag.active = isNew && !StorageUtil.getItem(StorageType.InviteNewFlagShowed);
    if (isNew) return Api.getUserRedDot();
    // The older invitation needs no request: whether the player has shared today is stored on the
    // device, so the dot is set at once.
    this.inviteRedDot.active = !StorageStore.isTodayShare();
    return null;
  }

  private showInvitations({ invite_red_dot }: RedDots): void {
    // Rewards keep the dot alive after today's visit: a count of 2 shows it in any case, a count
    // of 0 only until the visit.
    this.inviteRedDot.active = invite_red_dot > 0 || !StorageStore.isTodayShare();
  }

  // ---- taps

  onClickStore(): void {
    track("装扮");
    uiManager.open(UI.Store, { tab: "Resource" });
  }

  onClickTreasure(): void {
    track("寻宝");
    // uiOpen drops the InviteFriend record before it opens a view; the store, VIP and settings
    // entries open theirs directly.
    this.uiOpen(UI.TreasureAlert);
  }

  onClickInviteFriend(): void {
    track("邀请有奖");
    if (this.inviteRedDot.active) {
      // Stored before the new request, because both ways of setting the dot read it.
      StorageStore.setTodayShareInfo({ time: serverNow(), isTodayShare: true });
      this.invitations.ask();
    }
    this.uiOpen(ConfigStore.isNewInviteActOpen() ? UI.InviteNew : UI.InviteFriendPage);
  }

  onClickFlipCard(): void {
    track("翻牌抽奖");
    const { status } = this;
    // The rest is judged at the moment of the tap, so a status that came during the rest does not
    // block the cards after it.
    if (status && isFlipCooling(status))
      uiManager.toast(waitingTip((status.card_status?.time_point ?? 0) * 1000));
    else this.uiOpen(UI.FlipCard);
  }

  onShowMoneyReward(): void {
    track("赏金任务");
    if (this.moneyTaskRedDot.active) {
      // Has to be stored before the redraw below, which reads it.
      StorageStore.setTodayMoneyTaskInfo({ time: serverNow(), isTodayClick: true });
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
    // Counted as a tap on the home page, unlike the other entries.
    tapsOn("小程序首页")("设置");
    uiManager.open(UI.Setting);
  }
}

/** `end` is in milliseconds. A wait until midnight means that the day's cards are used up. */
function waitingTip(end: number): string {
  // With the clock at 14:00, an end at 00:00 gives the tip for tomorrow, and an end at 15:30 gives
  // a countdown of 01:30:00.
  if (Util.isNight(end)) return "每天只能翻3次，请明天再来吧";
  return `${Util.formatTime(serverNow(), end)}后可以再次领取`;
}
