import { component, type Node } from "engine";
import { ActRedDotEvent } from "client/activities/Activity/Scripts/events";
import { ActTaskItem } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import { TaskState } from "client/Scripts/Service/Constant";
import { showWon } from "./previews";

/** A task with a dot of its own. It shows what the server gave, which may be more than it offered. */
@component("ActLoveActionTaskItem")
export class ActLoveActionTaskItem extends ActTaskItem {
  reddot!: Node;

  override setTaskState(state: TaskState): void {
    super.setTaskState(state);
    this.reddot.active = state === TaskState.FINISHED;
  }

  protected override async claim(): Promise<void> {
    const [error, answer] = await this.takeTaskReward();
    if (error) return;
    showWon(answer);
    if (!this.valid) return;
    ActRedDotEvent.dispatchEvent(this.node, this.actData.act_id, answer.red_dot_num);
    this.setTaskState(TaskState.CLAIMED);
  }
}
