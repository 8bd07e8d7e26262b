/*
 * Shows a player's rebate record and lets reached tiers be claimed. `draw` copies the record into
 * the labels and hands each row its task; a tapped row sends that task back as an event, and the
 * view claims it, marks it and draws again. Rows never talk to the server themselves. The view and
 * its rows share the task objects of the record, which is how a claim shows up without loading the
 * record anew.
 */
import {
  component,
  Component,
  type Button,
  type Label,
  type Node,
  type NodeEvent,
  type Sprite,
  type SpriteFrame,
} from "engine";
import type { Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";
import { ActView, untilText } from "client/activities/Activity/Scripts/ActView";
import { announce } from "client/activities/Activity/Scripts/announce";
import type { CombineTaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { chanceText, offerText, type RebateRecord } from "./record";

/** Extra diamonds on each recharge, and gifts for their sum. */
@component("RebateView")
export class RebateView<More = unknown> extends ActView<RebateRecord<More>> {
  labChance!: Label;
  labProgress!: Label;
  /** The offer's label; null on a page whose offer is a fixed text. */
  labDesc: Label | null = null;
  /**
   * Null on a page that does not show its end.
   */
  labTime: Label | null = null;
  /**
   * Matched to `task_array` by index, so the order of the rows on the page decides which task each
   * one shows.
   */
  rows: RebateRow[] = [];
  rewardPopup!: UINameFor<Rewards>;

  /**
   * The rows dispatch on their own nodes, below this one, so the event has to travel up to be
   * heard here.
   */
  override onLoad(): void {
    this.listen(this.node, "RebateTierClaim", this.onClaim);
  }

  /**
   * Can be repeated at will, as it only overwrites. A row without a task gets undefined and hides
   * itself; tasks beyond the last row are not shown.
   */
  protected draw(record: RebateRecord<More>): void {
    const { pay_act: rebate } = record;
    this.labChance.text = chanceText(rebate);
    this.labProgress.text = `累计充值金额：${rebate.cur_pay_progress}`;
    if (this.labDesc) this.labDesc.text = offerText(rebate);
    if (this.labTime) this.labTime.text = untilText(record);
    for (const [index, row] of this.rows.entries()) row.show(rebate.task_array[index]);
  }

  /**
   * Relies on the event carrying the very object that sits in the record: with a copy, the new
   * state would be lost and the redrawn button would still offer the reward.
   */
  private async onClaim({ data: tier }: NodeEvent<CombineTaskItem>): Promise<void> {
    const answer = await this.claim(tier.task_id);
    // Without an answer nothing has changed, so the row stays due and can be tapped again.
    if (!answer) return;
    tier.state = TaskState.CLAIMED;
    this.draw(this.actData);
    announce(this.rewardPopup, answer.reward_info);
  }
}

/**
 * One tier's row. It keeps the task it was last shown and gives it to the view when tapped.
 */
@component("RebateRow")
export class RebateRow extends Component {
  labMoney!: Label;
  button!: Button;
  plate!: Sprite;
  lab!: Label;
  redPoint!: Node;
  /** The button's words, by state. */
  captions: readonly string[] = [];
  /** The button's pictures: with nothing to claim, then with something. */
  plates: SpriteFrame[] = [];
  /**
   * Indexed like `plates`: first with nothing to claim, then with something.
   */
  captionColors: readonly number[] = [];

  private tier!: CombineTaskItem;

  /**
   * Must run before a tap, since it sets the task that `onTouchReceive` sends.
   */
  show(tier: CombineTaskItem | undefined): void {
    this.node.active = !!tier;
    if (!tier) return;
    const isDue = tier.state === TaskState.FINISHED;
    this.tier = tier;
    // A condition of zero or none leaves the sum that the prefab was built with.
    if (tier.condition) this.labMoney.text = `${tier.condition}元`;
    // States count from 1 here, so state 1 takes the first caption; one outside the list gives an
    // empty button.
    this.lab.text = this.captions[tier.state - 1] ?? "";
    // False becomes 0 and true becomes 1, which picks from the pairs of colours and plates.
    this.lab.node.color = this.captionColors[Number(isDue)]!;
    this.plate.frame = this.plates[Number(isDue)]!;
    this.button.interactable = isDue;
    this.redPoint.active = isDue;
  }

  onTouchReceive(): void {
    this.node.dispatch("RebateTierClaim", this.tier);
  }
}

/**
 * Adds the event to the engine's own types, so that `listen` and `dispatch` agree on its payload.
 */
declare module "engine" {
  interface NodeEvents {
    RebateTierClaim: [NodeEvent<CombineTaskItem>];
  }
}
