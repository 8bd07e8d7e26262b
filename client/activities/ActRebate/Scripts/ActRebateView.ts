/*
 * Shows the recharge total on a bar and lets the player collect the gift of each tier reached.
 * draw() fills the page from pay_act, and each gift reports a tap with nothing but its position.
 * The page looks the tier up again by that position, sends the request, queues the popup and
 * refreshes. The position thus links the gift nodes, task_array and the reward table, and all
 * three must keep the same order.
 */
import {
  component,
  Component,
  type Label,
  type Node,
  type NodeEvent,
  type ProgressBar,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { ActView } from "client/activities/Activity/Scripts/ActView";
import { chanceText, type RebateRecord } from "client/activities/Rebate/Scripts/record";
import type { CombineTaskItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { barFill, getReward } from "./rebateTable";

/** Extra diamonds on each recharge, and four gifts along a bar for their sum. */
@component("ActRebateView")
export class ActRebateView extends ActView<RebateRecord> {
  labChance!: Label;
  labMoney!: Label;
  bar!: ProgressBar;
  giftPanel!: Node;

  override onLoad(): void {
    this.listen(this.node, "RebateGiftTapped", this.onTouchReceive);
  }

  protected draw({ pay_act: rebate }: RebateRecord): void {
    this.labChance.text = chanceText(rebate);
    this.labMoney.text = `${rebate.cur_pay_progress}元`;
    this.bar.progress = barFill(rebate.cur_pay_progress);
    showRows(this.giftPanel, ActRebateGift, rebate.task_array, (row, tier, at) => row.show(tier, at));
  }

  /**
   * The tier is read from the current record at the time of the tap, not from what the gift was
   * drawn with. Anything but a finished state ends in the toast before a request is sent.
   */
  @noRepeat()
  private async onTouchReceive({ data: position }: NodeEvent<number>): Promise<void> {
    const { act_id, pay_act } = this.actData;
    const { state, task_id } = pay_act.task_array[position]!;
    if (state !== TaskState.FINISHED) return uiManager.toast("暂未达到领取条件");
    const answer = await this.send(ApiAct.receiveActReward(act_id, task_id));
    // Without an answer nothing was collected, so the popup and the refresh are both skipped.
    if (!answer) return;
    // The reward is looked up by the tier's position, with the count taken from the server's
    // answer.
    uiManager.openInQueue(UI.ActRebateRewardPopup, getReward(position, answer.reward_count));
    await this.refresh();
  }
}

@component("ActRebateGift")
export class ActRebateGift extends Component {
  picture!: Sprite;
  /** The pictures, by the tier's position. */
  pictures: SpriteFrame[] = [];
  labDesc!: Label;
  /** One node for each state of the tier. */
  looks: Node[] = [];

  show({ condition, state }: CombineTaskItem, position: number): void {
    // A tier beyond the list of pictures gets null, and so an empty picture.
    this.picture.frame = this.pictures[position] ?? null;
    this.labDesc.text = `累充达${condition}`;
    // States count from 1 and the nodes from 0: state 2 turns on the node at 1 and turns the
    // others off.
    for (const [at, look] of this.looks.entries()) look.active = at === state - 1;
  }

  onTap(): void {
    // The node's place among its siblings serves as the tier's position, so the panel must hold
    // nothing but gifts, in the order of task_array.
    this.node.dispatch("RebateGiftTapped", this.node.index);
  }
}

/**
 * Types the event's data as a plain number, the position of the tapped gift.
 */
declare module "engine" {
  interface NodeEvents {
    RebateGiftTapped: [NodeEvent<number>];
  }
}
