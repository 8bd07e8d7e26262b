import { component, Component, type Label, type Node, type NodeEvent } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { initTransformChilds } from "client/Scripts/Utils/util/nodes";

export type Cell = Pick<TaskItem, "task_id" | "state" | "reward_array">;

export interface TrackRow {
  /** The day or the level, from 1. */
  index: number;
  isLast: boolean;
  /** The rows up to this one are reached. */
  curLevel: number;
  leftData: Cell | undefined;
  rightData: Cell | undefined;
  unlockpack: boolean;
}

/** From each of these amounts on, a stack has one more coin. */
const COIN_STEPS = [0, 150, 200, 300];

/** In design units. A title is a flat banner, and needs the whole cell to be read. */
const ICON_WIDTH = { title: 180, other: 110 };

function coinCount({ type, num = 0 }: ActReward): number {
  return type === RewardType.Coin ? COIN_STEPS.filter((step) => num >= step).length : 0;
}

/** One reward of a track. It previews itself; one that can be claimed sends "TrackCellClaim" up. */
@component("CarnivalCell")
export class CarnivalCell extends Component {
  /** Behind a finished cell, open or not. */
  glow!: Node;
  /** A cell has one of these: a veil until it is reached, or a rim from then on. */
  veil: Node | null = null;
  rim: Node | null = null;
  iconLock!: Node;
  iconLight!: Node;
  iconSelect!: Node;
  coinLayout!: Node;
  labCount!: Label;
  /** Draws every reward but coins. */
  gift!: ActRewardItem;

  private cell!: Cell;
  private isOpen = false;

  show(cell: Cell | undefined, isOpen: boolean, isReached = cell?.state !== TaskState.UNFINISHED): void {
    this.node.active = !!cell;
    if (!cell) return;
    this.cell = cell;
    this.isOpen = isOpen;
    const { state, reward_array: [reward] = [] } = cell;
    const coins = reward ? coinCount(reward) : 0;
    this.glow.active = state === TaskState.FINISHED;
    if (this.veil) this.veil.active = state === TaskState.UNFINISHED;
    if (this.rim) this.rim.active = isReached;
    this.iconLock.active = state === TaskState.UNFINISHED || !isOpen;
    this.iconLight.active = state === TaskState.FINISHED && isOpen;
    this.iconSelect.active = state === TaskState.CLAIMED;
    initTransformChilds(this.coinLayout, coins);
    this.labCount.text = coins ? `x${reward?.num ?? 0}` : "";
    this.gift.node.active = !!reward && !coins;
    if (!reward || coins) return;
    this.gift.rewardShower!.width = reward.type === RewardType.Title ? ICON_WIDTH.title : ICON_WIDTH.other;
    this.gift.render(reward);
  }

  onTouchItem(): void {
    const { state, reward_array: rewardArray = [] } = this.cell;
    if (state === TaskState.FINISHED && this.isOpen) return this.node.dispatch("TrackCellClaim", this.cell);
    // The previewer congratulates on FINISHED, so a finished cell without the pack is shown as unfinished.
    const taskState = state === TaskState.CLAIMED ? state : TaskState.UNFINISHED;
    uiManager.open(UI.ActRewardPreviewer, { rewardArray, taskState });
  }
}

@component("CarnivalItem")
export class CarnivalItem extends ShowNode<TrackRow> {
  sprFrame!: Node;
  /** The markers towards the free cell and, on some tracks, towards the paid one. */
  cursor1!: Node;
  cursor2: Node | null = null;
  /** The lit halves of the track's line, above and below the row's middle, and the grooves under them. */
  lines: Node[] = [];
  grooves: Node[] = [];
  labLevel!: Label;
  /** The free cell, then the paid one. */
  cells: CarnivalCell[] = [];
  /** The colours of a row that is not reached, then of one that is. */
  frameColors: readonly number[] = [];
  cursorColors: readonly number[] = [];
  cursor2Colors: readonly number[] = [];
  /** "#" stands for the row's number. */
  caption = "第#天";

  initShow({ index, isLast, curLevel, leftData, rightData, unlockpack }: TrackRow): void {
    const isReached = index <= curLevel;
    this.sprFrame.color = this.frameColors[Number(isReached)]!;
    this.cursor1.color = this.cursorColors[Number(isReached)]!;
    this.cursor1.active = !!leftData;
    if (this.cursor2) this.cursor2.color = this.cursor2Colors[Number(isReached)]!;
    for (const [half, goesOn] of [index > 1, !isLast].entries()) {
      this.grooves[half]!.active = goesOn;
      this.lines[half]!.active = isReached;
    }
    this.labLevel.text = this.caption.replace("#", String(index));
    this.cells[0]!.show(leftData, true);
    this.cells[1]!.show(rightData, unlockpack, isReached);
  }
}

declare module "engine" {
  interface NodeEvents {
    TrackCellClaim: [NodeEvent<Cell>];
  }
}
