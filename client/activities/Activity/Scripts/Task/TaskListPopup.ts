import { component, type Node } from "engine";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { UIView } from "client/Scripts/UI2/UIView2";
import { trunk } from "client/Scripts/Utils/ArrayFns";
import { Need } from "client/Scripts/Utils/need";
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
  private readonly records = new Need(this, () => ApiAct.getActUserInfo(), this.refresh);

  override onLoad(): void {
    this.listen(this.node, "ActTaskClaimed", playRewardSound);
    // The rows would be out of date when the player comes back.
    this.listen(this.node, "ActTaskLeads", () => this.close());
  }

  override init({ taskList, actData }: Params): void {
    this.draw(taskList, actData);
  }

  /** The page has made up the tasks, so only their states are taken from the new record. */
  private refresh({ act_array }: AnswerOf<"/act_api/get_user_act_info">): void {
    const { taskList, actData } = this.route.params;
    const record = act_array.find(({ act_id }) => act_id === actData.act_id);
    const states = new Map(
      Object.values(Object(record?.special_act))
        .flat()
        .filter((part): part is TaskItem => !!part && typeof part === "object" && "task_id" in part)
        .map(({ task_id, state }) => [task_id, state]),
    );
    const tasks = taskList.map((task) => ({ ...task, state: states.get(task.task_id) ?? task.state }));
    this.draw(tasks, record ?? actData);
  }

  private draw(taskList: TaskItem[], actData: ActivityItem): void {
    const tasks = taskList.map((task) => ({
      ...task,
      ...this.jumps[task.task_id],
      reward_msg: this.rewardMessage,
    }));
    const groups = trunk(tasks, Math.ceil(tasks.length / this.lists.length) || 1);
    for (const [at, list] of this.lists.entries()) showTasks(list, groups[at] ?? [], actData);
  }
}
