/*
 * Drives the page of the couple's token activity. Each draw takes one record and passes the
 * partner and score to the pair card, the events to their rows and the configured gifts to the
 * reward rows. The same record feeds the popup with the token tasks, and a click on a reward opens
 * its preview.
 */
import { component, type Node, type NodeEvent } from "engine";
import { PairView, type PairRecord } from "client/activities/TeamUp/Scripts/PairView";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { giftBoxRewards, newGiftRewards } from "./ActLoveWalkConfig";
import type { ActLoveWalkTaskItem } from "./ActLoveWalkTaskItem";

export interface LoveWalkRecord extends PairRecord {
  /**
   * The tokens that the pair card shows beside the partner.
   */
  score: number;
  /** The events, and the tasks that pay tokens. */
  task_array_1: TaskItem[];
  task_array_2: (TaskItem & { reward_value: number })[];
}

/** A couple's tasks pay tokens, and the tokens unlock one date after another. */
@component("ActLoveWalk")
export class ActLoveWalk extends PairView<LoveWalkRecord> {
  /**
   * Filled by the prefab in the order of the events, which draw relies on.
   */
  taskList: ActLoveWalkTaskItem[] = [];
  /** What each of the gift boxes may hold. */
  giftBoxNodes: ActRewardRow[] = [];
  /** The boxes, then the other new gifts. */
  newGiftRows: ActRewardRow[] = [];
  /**
   * The dots on both buttons that open the task list.
   */
  taskReddots: Node[] = [];

  override onLoad(): void {
    super.onLoad();
    this.listen(this.node, "RewardClick", this.onRewardClick);
  }

  /**
   * Runs on the whole record and keeps nothing between calls, so it may be repeated with a newer
   * one.
   */
  protected draw(record: this["actData"]): void {
    const { cp_uid, score, task_array_1: events, task_array_2: tasks } = record.special_act;
    this.pair.show(cp_uid, score);
    // Nobody can claim tokens alone.
    const isDue = !!cp_uid && tasks.some(({ state }) => state === TaskState.FINISHED);
    // A finished task is one whose tokens wait to be claimed.
    for (const dot of this.taskReddots) dot.active = isDue;
    // An event without a row is skipped.
    for (const [at, event] of events.entries()) this.taskList[at]?.render(event, record);
    // A box unknown to the gift config passes undefined to its row instead of failing.
    for (const [at, id] of giftBoxRewards.entries())
      this.giftBoxNodes[at]?.show(ConfigStore.getGiftInfo(id)?.rand_reward?.map(({ reward }) => reward));
    // Unlike the loops above, this one requires both rows to be in the prefab.
    for (const [at, ids] of [giftBoxRewards, newGiftRewards].entries())
      this.newGiftRows[at]!.show(ids.map((id) => ({ type: RewardType.GiftCard, id, num: 1 })));
  }

  onOpenTaskList(): void {
    // These tasks give their tokens as a bare number. It is wrapped as a reward so that the common
    // rows can show it; coming after the spread, it replaces any reward list the task has.
    const taskList = this.actData.special_act.task_array_2.map((task) => ({
      ...task,
      reward_array: [{ type: RewardType.UNDEFINED, id: 1, num: task.reward_value }],
    }));
    uiManager.open(UI.ActLoveWalkTaskList, { taskList, actData: this.actData });
  }

  private onRewardClick({ data: reward }: NodeEvent<ShownReward>): void {
    // Opened as unfinished, so that the popup shows a preview and not a receipt.
    const taskState = TaskState.UNFINISHED;
    uiManager.open(UI.ActLoveWalkRewardPreview, { rewardArray: [reward], taskState, taskId: 0, noTap: true });
  }
}
