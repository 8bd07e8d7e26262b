import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import type { DailyReward } from "client/Scripts/Service/dailyRewards";

/** The picture and the amount of one reward of the daily tasks. */
@component("DailyRewardSlot")
export class DailyRewardSlot extends Component {
  icon!: Sprite;
  label!: Label;
  /** In the order of the kinds. */
  pictures: SpriteFrame[] = [];

  /** Without a reward the slot is hidden. */
  show(reward: DailyReward | undefined, textOf: (reward: DailyReward) => string): void {
    this.node.active = !!reward;
    if (!reward) return;
    this.icon.frame = this.pictures[reward.type - 1] ?? null;
    this.label.text = textOf(reward);
  }
}
