import { component, type Node } from "engine";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { UIView } from "client/Scripts/UI2/UIView2";
import { trunk } from "client/Scripts/Utils/ArrayFns";
import { playRewardSound } from "../announce";
import { showTasks } from "./ActTaskItem";
import type { Jump } from "./gameJumps";

interface Params {
  taskList: TaskItem[];
  actData: ActivityItem;
}

/** The tasks that pay an activity's dice, tickets or tokens. */
@component("TaskListPopup")
export class TaskListPopup extends UIView<Params> {
  /** The tasks are shared out evenly among these lists, in their order. */
  lists: Node[] = [];
  /** By task id. They take the place of the server's jumps. */
  jumps: Record<number, Jump> = {};
  /** The toast after the claim of a task that shows no rewards. */
  rewardMessage = "";

  override onLoad(): void {
    this.listen(this.node, "ActTaskClaimed", playRewardSound);
    // The rows would be out of date when the player comes back.
    this.listen(this.node, "ActTaskLeads", () => this.close());
  }

  override init({ taskList, actData }: Params): void {
    const tasks = taskList.map((task) => ({
      ...task,
      ...this.jumps[task.task_id],
      reward_msg: this.rewardMessage,
    }));
    const groups = trunk(tasks, Math.ceil(tasks.length / this.lists.length) || 1);
    for (const [at, list] of this.lists.entries()) showTasks(list, groups[at] ?? [], actData);
  }
}
