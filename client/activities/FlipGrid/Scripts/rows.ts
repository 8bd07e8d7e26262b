import { component, type Label } from "engine";
import { ActTaskItem } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import type { Jump } from "client/activities/Activity/Scripts/Task/gameJumps";
import { ShiningTask } from "client/activities/Activity/Scripts/Task/ShiningTask";
import type { RewardPreview } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { noRepeat } from "client/Scripts/Utils/decorators";

/** What a page's table adds to a task of the server. */
export interface TaskConfig extends Jump {
  task_id: number;
  /** The chances that it gives; one where it does not say. */
  reward_value?: number;
}

export function chancesOf({ reward_value = 1 }: TaskConfig): number {
  return reward_value;
}

/** A task that gives chances. */
@component("GridTask")
export class GridTask extends ActTaskItem {
  chances!: Label;

  override render(task: TaskItem, record: ActivityItem, previewer?: UINameFor<RewardPreview>): void {
    super.render(task, record, previewer);
    this.chances.text = `机会*${chancesOf(task)}`;
  }
}

/** The hint stands so many pixels above the middle of the preview. */
const HINT_LIFT = 400;

/** The reward of a row or a column. */
@component("GridLine")
export class GridLine extends ShiningTask {
  /** Opens for a line that is locked or already claimed. */
  previewer: UINameFor<RewardPreview> = UI.ActRewardPreviewer;

  @noRepeat()
  override async onTaskClick(): Promise<void> {
    const { state, reward_array: rewardArray = [] } = this.taskData;
    if (state === TaskState.FINISHED) return this.claim();
    const preview = await uiManager.open(this.previewer, { rewardArray, taskState: TaskState.UNFINISHED });
    if (!preview || state !== TaskState.UNFINISHED) return;
    const middle = preview.node.toWorld({ x: 0, y: 0 });
    uiManager.toast("奖励暂未解锁,请先点亮同一行或同一列即可领取奖励", 2, {
      ...middle,
      y: middle.y + HINT_LIFT,
    });
  }
}
