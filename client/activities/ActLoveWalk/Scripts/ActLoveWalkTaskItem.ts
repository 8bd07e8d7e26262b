/*
 * Shows an event or token task and opens its reward popup in one of two forms. A tap on a reward
 * gives the preview form, and a win gives the received form. Both go through `previewOf`, so the
 * popup lists the same tokens and rewards either way.
 */
import { component, type NodeEvent } from "engine";
import { DottedTask } from "client/activities/Activity/Scripts/Task/DottedTask";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { TOKEN } from "./ActLoveWalkConfig";

/** An event on the page, or a task in the list of tokens. */
@component("ActLoveWalkTaskItem")
export class ActLoveWalkTaskItem extends DottedTask {
  override renderReward(rewards: readonly ShownReward[] = []): void {
    super.renderReward(withPoints(TOKEN, rewards));
  }

  /**
   * UNFINISHED is passed whatever the task's real state, because a tap should show the rewards
   * without the sound and button of a win.
   */
  override onRewardClick(event: NodeEvent<ShownReward>): void {
    event.stop();
    uiManager.open(UI.ActLoveWalkRewardPreview, previewOf(this.taskData, TaskState.UNFINISHED));
  }

  /**
   * Queued, unlike the preview, so that it takes its turn among other popups.
   */
  protected showWon(_answer: unknown, task: TaskItem): void {
    uiManager.openInQueue(UI.ActLoveWalkRewardPreview, previewOf(task, TaskState.FINISHED));
  }
}

/**
 * The task's id travels along because the popup picks its title picture by it.
 */
function previewOf({ task_id, reward_array }: TaskItem, taskState: TaskState) {
  return { rewardArray: withPoints(TOKEN, reward_array), taskState, taskId: task_id };
}
