/*
 * Shows one task and turns taps on its buttons into node events that carry the whole task. It
 * sends nothing to the server itself: BattlePassTaskLayer listens for both events, acts on them
 * and calls show again with the changed state.
 */
import { component, Component, Label, type Node, type NodeEvent } from "engine";
import { PassTask, type TaskItem } from "client/Scripts/BundleScripts/BattlePass/record";
import { isPoints, RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";

/** These tasks have no page to go to, so they show a waiting mark. */
const AWAITED = new Set([PassTask.ComeBack, PassTask.SendGifts]);

@component("BattlePassTaskRow")
export class BattlePassTaskRow extends Component {
  desc!: Label;
  btnClaim!: Node;
  btnToFinish!: Node;
  btnWaitFinish!: Node;
  claimedMark!: Node;
  integralReward!: Node;
  coinReward!: Node;

  private task!: TaskItem;

  show(task: TaskItem): void {
    const { task_id, desc, state, reward_array } = task;
    // At most one of the four marks below is active: an open task gets either the go button or the
    // waiting mark, a finished one the claim button, and a claimed one its own mark.
    const isOpen = state === TaskState.UNFINISHED;
    this.task = task;
    this.desc.text = desc;
    this.btnClaim.active = state === TaskState.FINISHED;
    this.btnToFinish.active = isOpen && !AWAITED.has(task_id);
    this.btnWaitFinish.active = isOpen && AWAITED.has(task_id);
    this.claimedMark.active = state === TaskState.CLAIMED;
    const coins = reward_array.find(({ type }) => type === RewardType.Coin);
    showAmount(this.integralReward, reward_array.find(isPoints));
    showAmount(this.coinReward, coins);
  }

  onClaim(): void {
    this.node.dispatch("BattlePassTaskClaim", this.task);
  }

  onGo(): void {
    this.node.dispatch("BattlePassTaskGo", this.task);
  }
}

function showAmount(badge: Node, reward: ActReward | undefined): void {
  badge.active = !!reward;
  // A row can be shown again with another task, so the text is emptied when there is no reward of
  // this kind.
  badge.first(Label)!.text = String(reward?.num ?? "");
}

declare module "engine" {
  interface NodeEvents {
    BattlePassTaskClaim: [NodeEvent<TaskItem>];
    BattlePassTaskGo: [NodeEvent<TaskItem>];
  }
}
