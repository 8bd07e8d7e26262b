import { clamp, component, Component, type Sprite } from "engine";
import type { BattlePassInfo, RewardTaskItem } from "client/Scripts/BundleScripts/BattlePass/record";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";

/** Of a wing that is wide open: how much shorter its inner edge is, and how much narrower it is. */
const TAPER = 0.3;
const NARROWING = 0.2;

/** Two wings, with the season's first prize and its last. */
@component("BattlePassDoorEffect")
export class BattlePassDoorEffect extends Component {
  cardLeft!: Sprite;
  cardRight!: Sprite;

  private cells: readonly RewardTaskItem[] = [];
  private defaultWidth = 0;

  init({ reward_array }: BattlePassInfo): void {
    this.cells = reward_array;
    this.defaultWidth ||= this.cardLeft.node.width;
  }

  /** 0 is shut, 1 wide open. The door begins hidden, until the list has found its place. */
  setProgress(progress: number): void {
    const open = clamp(progress, 0, 1);
    this.node.active = true;
    this.cardLeft.taper = TAPER * open;
    this.cardRight.taper = -TAPER * open;
    for (const { node } of [this.cardLeft, this.cardRight])
      node.width = this.defaultWidth * (1 - NARROWING * open);
  }

  onTouchSceneGift(): void {
    preview(this.cells[0]);
  }

  onTouchCardGift(): void {
    preview(this.cells.at(-1));
  }
}

function preview(cell: RewardTaskItem | undefined): void {
  if (!cell) return;
  uiManager.open(UI.ActRewardPreviewer, { rewardArray: cell.reward_array, taskState: TaskState.UNFINISHED });
}
