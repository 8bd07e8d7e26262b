/*
 * Runs the main page of the pass. One Need holds the server's answer, and everything on the page
 * is derived from it: the level panel, both layers, the red dots and the buttons. The first answer
 * and its skin must arrive before the page enters; later ones come through the same fetch after a
 * purchase, a share or a return to the top, and are drawn by render. Popups get the current answer
 * as their data and report a purchase through an event instead of changing the page.
 */
import { component, systemEvents, type Button, type Label, type Node } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { ApiBattlePass } from "client/Scripts/BundleScripts/BattlePass/ApiBattlePass";
import {
  isUnlocked,
  LEVEL_POINTS,
  standingOf,
  WEEK_CAP,
  type BattlePassInfo,
} from "client/Scripts/BundleScripts/BattlePass/record";
import type { CountDowmHelper } from "client/Scripts/Component/CountDowmHelper";
import { Api } from "client/Scripts/Service/Api";
import { ApiError, NETWORK_FAILED } from "client/Scripts/Service/ApiError";
import type { Result } from "client/Scripts/Service/http";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { firstOf, serverNow } from "client/Scripts/Service/serverTime";
import { NOT_LOADED } from "client/Scripts/UI2/UIOpening";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { Need } from "client/Scripts/Utils/need";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { BattlePassRemoteMgr } from "./RemoteConfig/BattlePassRemoteMgr";
import type { BattlePassTaskLayer } from "./Tasks/BattlePassTaskLayer";
import type { BattlePassRewardLayer } from "./Track/BattlePassRewardLayer";

/** Seconds. */
const MINUTE = 60;

/** The month's pass: the level, the track of rewards, and the tasks that earn its points. */
@component("BattlePassView")
export class BattlePassView extends UIView {
  panel1!: Node;
  panel2!: Node;
  labLevel!: Label;
  labLimite!: Label;
  labTime!: CountDowmHelper;
  labScore!: Label;
  progressBar!: Node;
  /**
   * The bar's width at a full level, equal to the size given in the prefab.
   */
  barDefaultWidth = 456;
  btnBuyLevel!: Button;
  btnBuy!: Button;
  rewardLayer!: BattlePassRewardLayer;
  taskLayer!: BattlePassTaskLayer;
  redPointLeft!: Node;
  redPointRight!: Node;

  /**
   * Each ask runs fetch, and an answer leads to render. The handlers here just ask again and leave
   * the drawing to it.
   */
  private readonly pass = new Need(this, () => this.fetch(), this.render, {
    tells: true,
    // The end of the season is the moment from which the held answer no longer holds.
    changesAt: ({ end_time_sec }) => firstOf([end_time_sec]),
  });

  /** It is there before the page opens. */
  private get battleInfo(): BattlePassInfo {
    return this.pass.answer!;
  }

  /**
   * Worked out from the held answer at each read, like isUnlockGift, so a new answer leaves no
   * stale flag behind.
   */
  get isFullLevel(): boolean {
    return standingOf(this.battleInfo).isFullLevel;
  }

  get isUnlockGift(): boolean {
    return isUnlocked(this.battleInfo);
  }

  /** The nodes take their skin when they load, so it must be there before them. */
  override async beforeEnter(): Promise<boolean> {
    await this.pass.ask();
    // Without an answer the page must not enter, because battleInfo is read from then on without a
    // null check.
    return !!this.battleInfo;
  }

  override onLoad(): void {
    // Both buying popups emit this after a successful purchase, which brings the new level or
    // unlocked pack onto the page.
    this.listen(ZozEmitter, CustomMessage.UpdateActBattlePassData, () => this.pass.ask());
    this.listen(systemEvents, CustomMessage.DaylyShare, this.onShareSuccess);
  }

  /**
   * Draws the answer that beforeEnter fetched, since render does nothing until the nodes are
   * loaded.
   */
  override init(): void {
    this.render();
  }

  override start(): void {
    // Its label counts by itself on the last day only.
    this.every(MINUTE, this.showTimeLeft);
    this.checkAutoPopup();
  }

  override onTop(): void {
    this.pass.ask();
  }

  /**
   * Counterpart of the load call in fetch, and given the same node.
   */
  override onDestroy(): void {
    BattlePassRemoteMgr.ins.exitBattlePass(this.node);
  }

  /**
   * The tabs also run this with 1 as they load, before any touch. The panels are switched first
   * because checkButton reads whether panel1 is active.
   */
  onToggleChange(tab: number): void {
    this.panel1.active = tab === 1;
    this.panel2.active = tab === 2;
    this.checkButton();
  }

  onTouchRule(): void {
    uiManager.open(UI.BattlePassRulePopup);
  }

  /**
   * The button stays touchable at the top level, so the refusal is told here instead of opening a
   * popup with nothing to sell.
   */
  onTouchBuyLevel(): void {
    if (this.isFullLevel) uiManager.toast("您已达到最高等级");
    else uiManager.open(UI.BattlePassBuyLevelPopup, { data: this.battleInfo });
  }

  onTouchUnlockSpecial(): void {
    if (this.isUnlockGift) uiManager.toast("您已解锁礼包");
    else uiManager.open(UI.BattlePassUnlockGiftPopup, { data: this.battleInfo });
  }

  /** Without its skin the page cannot be shown. */
  private async fetch(): Promise<Result<BattlePassInfo>> {
    const [error, info] = await ApiBattlePass.getBattleInfo();
    if (error) return [error, null];
    // Runs at every ask, not just the first. A skin that fails to load turns a good answer into a
    // network error, so render never gets data without its skin.
    const hasSkin = await BattlePassRemoteMgr.ins.load(info.act_id, info.res_url, this.node);
    return hasSkin ? [null, info] : [new ApiError(NETWORK_FAILED, NOT_LOADED), null];
  }

  private render(): void {
    const info = this.battleInfo;
    // The answer can arrive during beforeEnter, when labels and layers do not exist yet.
    if (!this.loaded) return;
    this.refreshLevelPanel();
    this.rewardLayer.render(info);
    this.taskLayer.render(info);
    this.redPointLeft.active = ApiBattlePass.hasRewardRedPoint(info);
    this.redPointRight.active = ApiBattlePass.hasTaskRedPoint(info);
  }

  private refreshLevelPanel(): void {
    const { week_score } = this.battleInfo;
    const { level, points } = standingOf(this.battleInfo);
    this.labLevel.text = `Lv.${level}`;
    this.labScore.text = `积分${points}/${LEVEL_POINTS}`;
    // Points earned beyond the weekly cap are not shown: a week_score above WEEK_CAP reads as a
    // full cap.
    this.labLimite.text = `本周积分上限${Math.min(week_score, WEEK_CAP)}/${WEEK_CAP}`;
    this.showTimeLeft();
    // points counts within the current level, so half of LEVEL_POINTS gives 0.5 * 456 = 228.
    this.progressBar.width = (points / LEVEL_POINTS) * this.barDefaultWidth;
    this.checkButton();
  }

  /**
   * end_time_sec is in seconds and serverNow in milliseconds, hence the factor: an end 60 seconds
   * away passes 60000. Server time keeps a wrong device clock out of the result.
   */
  private showTimeLeft(): void {
    this.labTime.setData(this.battleInfo.end_time_sec * 1000 - serverNow(), "本期战令剩余时间：");
  }

  /**
   * Called after a tab change and after each new answer, because the unlock button depends on
   * both: it shows on the reward tab alone, and only until a pack is bought. At the top level the
   * other button turns grey and loses its press effect.
   */
  private checkButton(): void {
    this.btnBuyLevel.transition = this.isFullLevel ? "none" : "scale";
    GrayUtil.changeGrayEffect(this.btnBuyLevel.node, this.isFullLevel);
    this.btnBuy.node.active = this.panel1.active && !this.isUnlockGift;
  }

  /** The season's prizes are shown once on each device. */
  private checkAutoPopup(): void {
    // The key holds act_id, so a pass with another id is greeted again on the same device.
    const key = `${StorageType.BattlePassPreRewardPopup}_${this.battleInfo.act_id}`;
    if (StorageUtil.getItem(key)) return;
    uiManager.openInQueue(UI.BattlePassPreRewardPopup, { data: this.battleInfo });
    StorageUtil.setItem(key, true);
  }

  /**
   * Does nothing unless the server grants the share. The toast waits for the new ask, so a fresh
   * answer can be drawn before it.
   */
  private async onShareSuccess(): Promise<void> {
    if (!(await granted(Api.shareSendCoin()))) return;
    await this.pass.ask();
    uiManager.toast("分享成功");
  }
}
