/*
 * Shows one task as a cell with a button, and passes taps on without judging them. `show` has to
 * come first with a task, since it stores what the other methods read. A tap sends the cell itself
 * upwards; `PairView` claims the reward there and then calls `markClaimed`, which redraws the
 * button.
 */
import { component, Component, type Label, type Node, type NodeEvent } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";

/** Something to claim. Its button takes taps in every state: "PairTaskTapped" travels up. */
@component("PairTask")
export class PairTask extends Component {
  title: Label | null = null;
  rewards: ActRewardRow | null = null;
  button!: Node;
  label!: Label;
  /** By state. */
  captions = ["未完成", "领取奖励", "已领取"];

  task!: TaskItem;

  show(task: TaskItem | undefined, rewards: readonly ShownReward[] | undefined = task?.reward_array): void {
    this.node.active = !!task;
    if (!task) return;
    this.task = task;
    if (this.title) this.title.text = task.desc;
    this.rewards?.show(rewards);
    this.showState();
  }

  markClaimed(): void {
    // This writes into the very object given to `show`, so whoever else holds it sees the claim
    // too.
    this.task.state = TaskState.CLAIMED;
    this.showState();
  }

  onTouchBtn(): void {
    this.node.dispatch("PairTaskTapped", this);
  }

  protected showState(): void {
    const { state } = this.task;
    // States count from 1: state 2 takes `captions[1]`, "领取奖励".
    this.label.text = this.captions[state - 1]!;
    GrayUtil.changeGrayEffect(this.button, state !== TaskState.FINISHED);
  }
}

declare module "engine" {
  interface NodeEvents {
    PairTaskTapped: [NodeEvent<PairTask>];
  }
}
