import type { Label, Node, SpriteFrame } from "engine";
import { ActView } from "client/activities/Activity/Scripts/ActView";
import { bringIntoView } from "client/activities/Activity/Scripts/bringIntoView";
import { whileSeen } from "client/activities/Activity/Scripts/whileSeen";
import { previewReward } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward, ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { getWorldPosition } from "client/Scripts/Utils/util/nodes";
import { sleep } from "client/Scripts/Utils/util/time";
import type { BoardCell } from "./BoardCell";
import { DiceAniMgr } from "./DiceAniMgr";

export interface CellRewards {
  id: number;
  reward_array?: ActReward[];
}

export interface Move {
  steps: number;
  rewards: ShownReward[];
}

/** Milliseconds. */
export interface Pace {
  /** After the die has landed. */
  beforeWalk: number;
  /** On each cell. */
  step: number;
  /** Between the walk and the die's leaving. */
  afterWalk: number;
  /** From there to the rewards. */
  beforeRewards: number;
}

/** A ring of rewards with the player's piece on it, and two kinds of dice. The server decides every move. */
export abstract class DiceBoardView<Item extends ActivityItem> extends ActView<Item> {
  board!: Node;
  cells: BoardCell[] = [];
  diceRoot!: Node;
  diceRangeNode!: Node;
  diceStartNode!: Node;
  diceThemeNormal: SpriteFrame[] = [];
  diceThemeAdvance: SpriteFrame[] = [];
  normalDiceCount!: Label;
  advanceDiceCount!: Label;
  diceTaskRedPoint!: Node;
  /** Keeps popups from opening over a move. */
  blockInputNode!: Node;

  private curDicePos = 0;
  private isDiceRolling = false;
  /** True from a move's request to the end of its walk, while a fresh record may already hold the new position. */
  private isUnderWay = false;

  protected abstract readonly pace: Pace;
  /** With 0 steps the server throws an ordinary die. Resolves to null if it refuses. */
  protected abstract requestMove(steps: number): Promise<Move | null>;
  protected abstract showWon(rewards: ShownReward[]): void;
  abstract onChooseSteps(): unknown;
  abstract onOpenTaskList(): unknown;

  override onLoad(): void {
    this.listen(this.board, "RewardClick", (event) => {
      event.stop();
      previewReward(event.data);
    });
  }

  onRoll(): Promise<void> {
    return this.roll(0);
  }

  protected showBoard(cells: readonly CellRewards[], position: number, tasks: readonly TaskItem[]): void {
    for (const [at, cell] of this.cells.entries()) cell.setReward(cells[at]?.reward_array?.[0]);
    this.diceTaskRedPoint.active = tasks.some(({ state }) => state === TaskState.FINISHED);
    if (!this.isUnderWay) this.setDicePos(position);
  }

  protected async roll(chosenSteps: number): Promise<void> {
    if (this.isDiceRolling) return;
    this.isDiceRolling = this.isUnderWay = this.blockInputNode.active = true;
    try {
      const move = await this.requestMove(chosenSteps);
      if (!move) return;
      if (move.steps)
        await this.playMove(move.steps, chosenSteps ? this.diceThemeAdvance : this.diceThemeNormal);
      if (move.rewards.length) this.showWon(move.rewards);
    } finally {
      this.isDiceRolling = this.isUnderWay = false;
      if (this.valid) this.blockInputNode.active = false;
    }
  }

  /** It ends early where the page is closed, and at once for a player who looks at another tab. */
  private async playMove(steps: number, diceFrames: SpriteFrame[]): Promise<void> {
    const { diceRoot, diceRangeNode: rangeNode, pace } = this;
    const pause = (ms: number) => whileSeen(this, sleep(ms));
    bringIntoView(this.board);
    const table = { diceFrames, diceRoot, rangeNode, startWorldPos: getWorldPosition(this.diceStartNode) };
    await whileSeen(this, DiceAniMgr.play(table, [steps]));
    for (let step = 0; step < steps; step++) {
      await pause(step ? pace.step : pace.beforeWalk);
      if (!this.valid) return;
      this.setDicePos(this.curDicePos + 1);
    }
    this.isUnderWay = false;
    this.refresh();
    await pause(pace.afterWalk);
    if (this.valid) diceRoot.destroyChildren();
    await pause(pace.beforeRewards);
  }

  private setDicePos(position: number): void {
    this.curDicePos = position % this.cells.length;
    for (const [at, cell] of this.cells.entries()) cell.setCursor(at === this.curDicePos);
  }
}
