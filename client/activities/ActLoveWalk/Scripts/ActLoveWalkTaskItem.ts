import { component, type Node, type NodeEvent } from "engine";
import { ActRedDotEvent } from "client/activities/Activity/Scripts/events";
import { ActTaskItem } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { TOKEN } from "./ActLoveWalkConfig";

/** An event on the page, or a task in the list of tokens. */
@component("ActLoveWalkTaskItem")
export class ActLoveWalkTaskItem extends ActTaskItem {
  taskReddot: Node | null = null;

  override renderReward(rewards: readonly ShownReward[] = []): void {
    super.renderReward(withPoints(TOKEN, rewards));
  }

  override setTaskState(state: TaskState): void {
    super.setTaskState(state);
    if (this.taskReddot) this.taskReddot.active = state === TaskState.FINISHED;
  }

  override onRewardClick(event: NodeEvent<ShownReward>): void {
    event.stop();
    uiManager.open(UI.ActLoveWalkRewardPreview, previewOf(this.taskData, TaskState.UNFINISHED));
  }

  override jump(key: string, params?: unknown) {
    uiManager.close(UI.ActLoveWalkTaskList);
    return super.jump(key, params);
  }

  protected override async claim(): Promise<void> {
    const task = this.taskData;
    const [error, answer] = await this.takeTaskReward();
    if (error) return;
    uiManager.openInQueue(UI.ActLoveWalkRewardPreview, previewOf(task, TaskState.FINISHED));
    if (!this.valid) return;
    ActRedDotEvent.dispatchEvent(this.node, this.actData.act_id, answer.red_dot_num);
    this.setTaskState(TaskState.CLAIMED);
  }
}

function previewOf({ task_id, reward_array }: TaskItem, taskState: TaskState) {
  return { rewardArray: withPoints(TOKEN, reward_array), taskState, taskId: task_id };
}
