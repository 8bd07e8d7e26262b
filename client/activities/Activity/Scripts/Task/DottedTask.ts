import type { Node } from "engine";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { ActRedDotEvent } from "../events";
import { ActTaskItem } from "./ActTaskItem";

/** A task row with a red dot while it can be claimed. Its claim also sets the dot of the activity's tab. */
export abstract class DottedTask extends ActTaskItem {
  reddot: Node | null = null;

  protected abstract showWon(answer: ClaimAnswer, task: TaskItem): void;

  override setTaskState(state: TaskState): void {
    super.setTaskState(state);
    if (this.reddot) this.reddot.active = state === TaskState.FINISHED;
  }

  protected override async claim(): Promise<void> {
    const task = this.taskData;
    const [error, answer] = await this.takeTaskReward();
    if (error) return;
    this.showWon(answer, task);
    if (!this.valid) return;
    ActRedDotEvent.dispatchEvent(this.node, this.actData.act_id, answer.red_dot_num);
    this.setTaskState(TaskState.CLAIMED);
  }
}
