/*
 * Shows the level, the points within it and the tasks that earn more. `render` takes these from
 * the pass's record and lets each row pick its button by the task's state. A row opens another
 * view by itself, but passes a claim on as a `PassTaskClaim` event, which the view hears, sends
 * and follows with a fresh record.
 */
import { component, Component, type Label, type Node, type NodeEvent, type ProgressBar } from "engine";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { showRows } from "client/Scripts/Utils/util/nodes";

const POINTS_A_LEVEL = 100;
/** The points of each task, by its place in the list. The server's record lacks them. */
const CarnivalTaskScore = [20, 20, 20, 30, 200, 200, 200, 400, 400];
/** By task id. */
const jumps: Record<number, "Mode" | "VEzevMatch"> = {
  1002: UI.VEzevMatch,
  1003: UI.Mode,
  1005: UI.VEzevMatch,
  1008: UI.Mode,
  1009: UI.VEzevMatch,
};
/**
 * Tasks with no view to open: while unfinished they show a plain mark in place of the go button.
 */
const LEAD_NOWHERE = [1004, 1006, 1007];

@component("ActCarnivalTaskPanel")
export class ActCarnivalTaskPanel extends Component {
  labLevel!: Label;
  labIntegral!: Label;
  progress!: ProgressBar;
  layout!: Node;

  render({
    level,
    score,
    task_array_3: tasks,
  }: {
    level: number;
    score: number;
    task_array_3: TaskItem[];
  }): void {
    // Only the part within the current level is shown: a score of 230 gives "30/100" and a bar at
    // 0.3, and 200 gives an empty bar. The level itself comes from the record and is not worked
    // out from the score.
    const points = score % POINTS_A_LEVEL;
    this.labLevel.text = `Lv.${level}`;
    this.labIntegral.text = `积分：${points}/${POINTS_A_LEVEL}`;
    this.progress.progress = points / POINTS_A_LEVEL;
    showRows(this.layout, ActCarnivalTaskRow, tasks, (row, task, index) => row.show(task, index));
  }
}

@component("ActCarnivalTaskRow")
export class ActCarnivalTaskRow extends Component {
  labIndex!: Label;
  labDes!: Label;
  labReward!: Label;
  btnReceive!: Node;
  btnGoto!: Node;
  btnUnfinish!: Node;
  received!: Node;

  private task!: TaskItem;

  show(task: TaskItem, index: number): void {
    const { task_id, desc, state } = task;
    // Undefined beyond the ninth task; the reward label then stays blank.
    const points = CarnivalTaskScore[index];
    // Kept for the click handlers, which are not told the task.
    this.task = task;
    this.labIndex.text = String(index + 1);
    this.labDes.text = desc;
    this.labReward.text = points ? `${points}积分` : "";
    this.btnReceive.active = state === TaskState.FINISHED;
    this.btnUnfinish.active = state === TaskState.UNFINISHED && LEAD_NOWHERE.includes(task_id);
    // Reads what the line above has just set, so the order matters: an unfinished task shows
    // either the mark or the go button, never both.
    this.btnGoto.active = state === TaskState.UNFINISHED && !this.btnUnfinish.active;
    this.received.active = state === TaskState.CLAIMED;
  }

  onReceive(): void {
    this.node.dispatch("PassTaskClaim", this.task);
  }

  onGoto(): void {
    const view = jumps[this.task.task_id];
    if (view) uiManager.open(view);
  }
}

/**
 * Adds the event to the engine's typed list, so that `dispatch` and `listen` agree on a `TaskItem`
 * as its data.
 */
declare module "engine" {
  interface NodeEvents {
    PassTaskClaim: [NodeEvent<TaskItem>];
  }
}
