/*
 * Draws one row of the track and handles its tap. initShow keeps the row it was given, and
 * onTouchItem later decides from that row between claiming and a preview. A claim waits for the
 * server and then for the backpack, announces the reward and emits the message that the pass data
 * has changed. The row does not mark itself as claimed; its look changes when initShow receives a
 * new one.
 */
import { component, type Label, type Node } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { ApiBattlePass } from "client/Scripts/BundleScripts/BattlePass/ApiBattlePass";
import { BattlePassStage, type RewardTaskItem } from "client/Scripts/BundleScripts/BattlePass/record";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { TaskState } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showReceived } from "client/Scripts/Utils/showReceived";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { BattlePassRemoteLabelReplace } from "../RemoteConfig/BattlePassRemoteLabelReplace";
import { EBattlePassRemoteNodeColorKey as StyleKey } from "../RemoteConfig/keys";

/**
 * The literal isEmpty tells the two kinds of row apart, so the compiler demands a check of it
 * before taskInfo can be read.
 */
interface LevelRow {
  isEmpty: false;
  actId: number;
  isUnlockGift: boolean;
  taskInfo: RewardTaskItem;
}

export type TrackRow = LevelRow | { isEmpty: true };

/** One level of the track. A tap takes its reward, or shows it. */
@component("BattlePassRewardItem")
export class BattlePassRewardItem extends ShowNode<TrackRow> {
  bg1!: Node;
  iconCover1!: Node;
  bg2!: Node;
  iconCover2!: Node;
  rewardItem!: ActRewardItem;
  iconFree!: Node;
  iconLock!: Node;
  iconPlus!: Node;
  mask!: Node;
  iconComplete!: Node;
  labLevel!: Label;
  /** The highlight of a claimable row; its clip plays while it is active. */
  animNodes: Node[] = [];

  private data: TrackRow = { isEmpty: true };

  initShow(row: TrackRow): void {
    // Set before the return for empty rows, so that a tap cannot act on the level this node showed
    // earlier.
    this.data = row;
    this.node.active = !row.isEmpty;
    if (row.isEmpty) return;
    const { stage, state, reward_array, token_level } = row.taskInfo;
    const [isFree, isClaimed] = [stage === BattlePassStage.Normal, state === TaskState.CLAIMED];
    this.bg1.active = this.iconCover1.active = isFree;
    this.bg2.active = this.iconCover2.active = !isFree;
    // At most one of these three icons shows. An unclaimed row that is not free has the lock while
    // isUnlockGift is false and the plus once it is true; a claimed row has none of them, but the
    // mask and the complete mark.
    this.iconFree.active = isFree && !isClaimed;
    this.iconLock.active = !isFree && !isClaimed && !row.isUnlockGift;
    this.iconPlus.active = !isFree && !isClaimed && row.isUnlockGift;
    this.mask.active = this.iconComplete.active = isClaimed;
    // Switched off as well as on, because the same node may show a claimable level first and
    // another one later.
    for (const node of this.animNodes) node.active = state === TaskState.FINISHED;
    if (reward_array[0]) this.rewardItem.render(reward_array[0]);
    this.labLevel.text = String(token_level);
    const countStyle = isFree ? StyleKey.lab_countNormal : StyleKey.lab_countSpecial;
    // The same label serves free and special levels, so its style key is chosen anew at each draw.
    this.rewardItem.rewardNum?.node.get(BattlePassRemoteLabelReplace)?.refresh(countStyle);
  }

  onTouchItem(): void {
    if (this.data.isEmpty) return;
    const { state, reward_array } = this.data.taskInfo;
    // The row is handed over here, so claim does not read this.data after its waits, when the node
    // may already show another level.
    if (state === TaskState.FINISHED) this.claim(this.data);
    else uiManager.open(UI.ActRewardPreviewer, { rewardArray: reward_array, taskState: state });
  }

  @noRepeat()
  private async claim({ actId, taskInfo }: LevelRow): Promise<void> {
    // A refusal stops before the backpack is read, so nothing is announced that was not granted.
    if (!(await granted(ApiBattlePass.receiveReward(actId, taskInfo.task_id)))) return;
    // The reward is granted already, so a failed refresh must not hide its announcement.
    await Account.refreshBackpack();
    showReceived(taskInfo.reward_array, UI.ActRewardPreviewer, { audioName: AudioName.BattlePassGetReward });
    ZozEmitter.emit(CustomMessage.UpdateActBattlePassData);
  }
}
