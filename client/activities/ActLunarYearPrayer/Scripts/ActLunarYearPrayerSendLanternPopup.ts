/*
 * Lets the player write a wish, choose a reward and send the lantern. `init` lays out the rewards;
 * each choice or edit then updates the send button. `onTouchSend` checks the input, sends the
 * request, waits until it is known to be carried out and closes the popup. Only then does the
 * player's own lantern go to the festival page as an event, after the reward popup if there is
 * one.
 */
import {
  component,
  type EditBox,
  type Label,
  type Node,
  type NodeEvent,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { announce } from "client/activities/Activity/Scripts/announce";
import { countOwn, hasFewerThan } from "client/activities/Activity/Scripts/countOwn";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { ActReward, ShownReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { initTransformChilds } from "client/Scripts/Utils/util/nodes";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { markChosen } from "./choice";
import { isWish, lanternNames, type LanternKind, type LanternReward, type PrayerRecord } from "./records";

/**
 * `toggle` is the kind, counted from 1.
 */
interface Params {
  toggle: LanternKind;
  lantern_rewards: LanternReward[];
  /** Lanterns of that kind. */
  count?: number;
}

/** A wish is written on a lantern, and a reward is chosen to hope for. */
@component("ActLunarYearPrayerSendLanternPopup")
export class ActLunarYearPrayerSendLanternPopup extends UIView<Params> {
  btnSend!: Node;
  labLanternName!: Label;
  sprLantern!: Sprite;
  layoutReward!: Node;
  editboxWords!: EditBox;
  /** By kind. */
  lanternFrames: SpriteFrame[] = [];

  /**
   * One of the very objects in `lantern_rewards`, since cells are marked by identity. Undefined
   * until a choice is made.
   */
  private chosen: LanternReward | undefined;

  override onLoad(): void {
    this.listen(this.layoutReward, "RewardClick", this.onChoose);
  }

  /**
   * The cells must exist before `refreshRewardLayer`, which takes one child for each reward by
   * index.
   */
  override init({ toggle, lantern_rewards }: Params): void {
    this.labLanternName.text = lanternNames[toggle];
    this.sprLantern.frame = this.lanternFrames[toggle - 1]!;
    initTransformChilds(this.layoutReward, lantern_rewards.length);
    this.refreshRewardLayer();
  }

  /**
   * Grey unless a reward is chosen and the wish is valid. `onTouchSend` tests both again and tells
   * the player which one is missing.
   */
  refreshBtnSend(): void {
    GrayUtil.changeGrayEffect(this.btnSend, !this.chosen || !isWish(this.editboxWords.text));
  }

  @noRepeat()
  async onTouchSend(): Promise<void> {
    const { toggle: lantern_type, count = 0 } = this.route.params;
    const words = this.editboxWords.text;
    if (!isWish(words)) return uiManager.toast("请输入4-10个字符的祝福语~");
    if (!this.chosen) return uiManager.toast("请先选择花灯奖励~");
    const request = ApiAct.useLantern(lantern_type, words, this.chosen.uniqueId);
    const lanternsIn = ({ special_act }: PrayerRecord) => special_act?.[`lantern_count_0${lantern_type}`];
    // A second way to learn that the request went through: the player now owns fewer lanterns of
    // this kind than when the popup opened, such as 2 where `count` was 3. For kind 2 the field is
    // `lantern_count_02`.
    const isDone = hasFewerThan(count, () => countOwn(lanternsIn));
    if (!(await carriedOut(request, { isDone }))) return;
    uiManager.toast("祈愿成功~");
    this.close();
    // Built from the account and the input, so the lantern can float without the lists being
    // fetched again.
    const lantern = { uid: Account.getUid(), lantern_type, nickname: Account.getNickName() ?? "", words };
    const release = () => ZozEmitter.emit(CustomMessage.PushActLunarYearPrayerData, lantern);
    // The answer may be lost.
    const reward = (await request)[1]?.reward_info;
    // With a reward, the lantern is released when that popup closes; without one, or without an
    // answer, at once.
    if (reward?.id)
      announce(UI.ActLunarYearPrayerRewardPopup, { reward: reward as ActReward, onClose: release });
    else release();
  }

  /**
   * Looking the reward up by identity also means that data from outside the list clears the
   * choice.
   */
  private onChoose({ data }: NodeEvent<ShownReward>): void {
    this.chosen = this.route.params.lantern_rewards.find((reward) => reward === data);
    this.refreshRewardLayer();
  }

  private refreshRewardLayer(): void {
    for (const [index, reward] of this.route.params.lantern_rewards.entries()) {
      const cell = this.layoutReward.children[index]!;
      cell.first(ActRewardItem)!.render(reward);
      markChosen(cell, reward === this.chosen);
    }
    this.refreshBtnSend();
  }
}
