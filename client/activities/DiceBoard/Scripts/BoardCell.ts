import { component, Component, type Node, type Sprite, type SpriteFrame } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { ShownReward } from "client/Scripts/Service/ActReward";

/** One cell of a dice board's ring. */
@component("BoardCell")
export class BoardCell extends Component {
  sprFrame!: Sprite;
  rewardItem!: ActRewardItem;
  piece!: Node;
  /** Without the piece and with it: the cell's picture, and the colour around its count. */
  grounds: SpriteFrame[] = [];
  outlines: readonly number[] = [];

  setReward(reward: ShownReward | undefined): void {
    this.rewardItem.node.active = !!reward;
    if (reward) this.rewardItem.render(reward);
  }

  setCursor(hasPiece: boolean): void {
    const [count, color] = [this.rewardItem.rewardNum, this.outlines[Number(hasPiece)]];
    this.sprFrame.frame = this.grounds[Number(hasPiece)]!;
    this.piece.active = hasPiece;
    this.node.zIndex = Number(hasPiece);
    if (count?.outline && color) count.outline = { ...count.outline, color };
  }
}
