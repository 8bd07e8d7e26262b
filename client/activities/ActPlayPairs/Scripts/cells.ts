/*
 * Drives the page's three kinds of cell. In each, show() keeps the record it is given and writes
 * it into the nodes, and a tap sends that record on as an event without acting on it. The page
 * decides what follows, so show() must have run before a tap can carry anything. A new draw calls
 * show() again, so each call sets every state-dependent node anew.
 */
import { Button, component, Component, type Label, type Node, type NodeEvent } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import { getInviteScore, getTaskScore } from "./ActPlayPairsRewardConfig";
import type { Milestone, PointsGoods } from "./record";

/** The ids of the tasks that have no page to go to. */
const WAITING_TASKS = new Set([5, 6]);

@component("ActPlayPairsTaskRow")
export class ActPlayPairsTaskRow extends Component {
  labId!: Label;
  labDesc!: Label;
  labPoints!: Label;
  btnReceive!: Node;
  btnToFinish!: Node;
  labToFinish!: Label;
  labReceived!: Node;

  /**
   * Kept from show() for the tap, since the event carries the whole task.
   */
  private task!: TaskItem;

  /**
   * The number shown follows the position, but the points follow the id: task 4 in the first row
   * reads 1 and +20.
   */
  show(task: TaskItem, index: number): void {
    this.task = task;
    this.labId.text = String(index + 1);
    this.labDesc.text = task.desc;
    this.labPoints.text = `+${getTaskScore(task.task_id)}积分`;
    const isWaiting = WAITING_TASKS.has(task.task_id);
    this.labToFinish.text = isWaiting ? "待完成" : "去完成";
    // An unfinished task without a page keeps its button in view, but the button takes no taps.
    Object.assign(this.btnToFinish.need(Button), { greyed: true, interactable: !isWaiting });
    // The three nodes lie on the same spot and each tests for a different state, so at most one is
    // visible.
    this.btnToFinish.active = task.state === TaskState.UNFINISHED;
    this.btnReceive.active = task.state === TaskState.FINISHED;
    this.labReceived.active = task.state === TaskState.CLAIMED;
  }

  onTouchBtn(): void {
    this.node.dispatch("PlayPairsTaskTapped", this.task);
  }
}

@component("ActPlayPairsMilestone")
export class ActPlayPairsMilestone extends Component {
  reward!: ActRewardItem;
  labPoints!: Label;
  labInvite!: Label;
  mask!: Node;
  iconLock!: Node;
  iconClaimed!: Node;
  iconDue!: Node;

  private milestone!: Milestone;
  /**
   * Worked out in show() and sent along with the tap, because the milestone's record has no points
   * field.
   */
  private points = 0;

  /**
   * Invitations count from 1 and the index from 0, hence the + 1: index 4 looks up number 5 and
   * gives 40. Past the tenth milestone the lookup gives 0.
   */
  show(milestone: Milestone, index: number): void {
    const { state, condition, reward_info } = milestone;
    this.milestone = milestone;
    this.points = getInviteScore(index + 1);
    this.reward.render(reward_info);
    this.labPoints.text = `x${this.points}`;
    this.labInvite.text = `${condition}人可得`;
    // Unfinished shows the lock under which nothing can be tapped, finished shows the dot, claimed
    // shows the tick. The veil lies over the first and last, so the one milestone state that can
    // be collected is also the only bright one.
    this.iconLock.active = state === TaskState.UNFINISHED;
    this.iconDue.active = state === TaskState.FINISHED;
    this.iconClaimed.active = state === TaskState.CLAIMED;
    this.mask.active = state !== TaskState.FINISHED;
    this.node.need(Button).interactable = state === TaskState.FINISHED;
  }

  onTouchBtn(): void {
    const { milestone, points } = this;
    this.node.dispatch("PlayPairsMilestoneTapped", { milestone, points });
  }
}

@component("ActPlayPairsGoods")
export class ActPlayPairsGoods extends Component {
  reward!: ActRewardItem;
  labPrice!: Label;
  labLimit!: Label;
  labExchange!: Label;
  /** Only for goods with a limit. */
  badges: Node[] = [];

  private goods!: PointsGoods;

  show(goods: PointsGoods): void {
    // A missing max_count becomes 0 and so counts as no limit. With a limit of 3 and one exchange
    // made, the count reads 1/3. Without a limit the texts are still written, but the badges that
    // hold them are switched off.
    const { price, max_count = 0, exchange_count, reward_info } = goods;
    this.goods = goods;
    this.reward.render(reward_info);
    this.labPrice.text = `${price}积分兑换`;
    this.labLimit.text = `限兑${max_count}次`;
    this.labExchange.text = `已兑\n${exchange_count}/${max_count}次`;
    for (const badge of this.badges) badge.active = max_count > 0;
  }

  onTouchBuy(): void {
    this.node.dispatch("PlayPairsGoodsTapped", this.goods);
  }
}

/**
 * Adds the three events to the engine's typed map, so that the cells' dispatch and the page's
 * listeners agree on names and data.
 */
declare module "engine" {
  interface NodeEvents {
    PlayPairsTaskTapped: [NodeEvent<TaskItem>];
    PlayPairsMilestoneTapped: [NodeEvent<{ milestone: Milestone; points: number }>];
    PlayPairsGoodsTapped: [NodeEvent<PointsGoods>];
  }
}
