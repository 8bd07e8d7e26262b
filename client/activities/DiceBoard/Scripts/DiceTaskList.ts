/*
 * Shows the tasks that bring ordinary dice and leads the player to the games where they are done.
 * On `init` the server's tasks are joined with their jumps and the claim message, then handed to
 * `showTasks` as rows. A `DiceTask` row closes the list around it before it jumps.
 */
import { component, type Node } from "engine";
import { ActTaskItem, showTasks } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import { jumps } from "client/activities/Activity/Scripts/Task/gameJumps";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { UIView } from "client/Scripts/UI2/UIView2";
import { playRewardSound } from "client/activities/Activity/Scripts/announce";
import { mergeArraysById } from "client/Scripts/Utils/ArrayFns";

interface Params {
  taskList: TaskItem[];
  actData: ActivityItem;
}

/**
 * Ids follow the order of the array, from 1: `classic` is 1, `diziVive` 2, `rodUro` 3. Reordering
 * it would send tasks to the wrong game.
 */
const JUMPS = [jumps.classic, jumps.diziVive, jumps.rodUro].map((jump, at) => ({ task_id: at + 1, ...jump }));

/** The tasks that give ordinary dice. */
@component("DiceTaskList")
export class DiceTaskList extends UIView<Params> {
  taskNodeParent!: Node;
  /** The toast after a claim. */
  rewardMessage = "";

  override onLoad(): void {
    this.listen(this.node, "ActTaskClaimed", playRewardSound);
  }

  override init({ taskList, actData }: Params): void {
    const tasks = mergeArraysById(taskList, JUMPS, "task_id");
    showTasks(
      this.taskNodeParent,
      tasks.map((task) => ({ ...task, reward_msg: this.rewardMessage })),
      actData,
    );
  }
}

/** Its list closes when it leads away: the rows would be out of date on the player's return. */
@component("DiceTask")
export class DiceTask extends ActTaskItem {
  override jump(key: string, params?: unknown): Promise<void> {
    // A row outside such a list has nothing to close and just jumps.
    this.node.enclosing(DiceTaskList)?.close();
    return super.jump(key, params);
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ActLunarYearSpecialGetStepPopup: DiceTaskList;
    ActWinterAdventureTaskList: DiceTaskList;
  }
}
