/*
 * Draws one row of the daily task list and passes its tap on. DailyTask calls init() with a record
 * and a callback; the row does not decide what a tap does.
 */
import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import { DailyStatus, type DailyTaskRecord } from "client/Scripts/Service/dailyRewards";
import type { DailyRewardSlot } from "./DailyRewardSlot";

const texts = {
  [DailyStatus.Open]: "做任务",
  [DailyStatus.Claimable]: "待领取",
  [DailyStatus.Claimed]: "已完成",
};

@component("DailyTaskItem")
export class DailyTaskItem extends Component {
  desc!: Label;
  progress!: Label;
  slots: DailyRewardSlot[] = [];
  button!: Sprite;
  buttonLabel!: Label;
  openPlate!: SpriteFrame;
  donePlate!: SpriteFrame;

  /**
   * Does nothing until init() has run, so an early tap is harmless.
   */
  private tapped = () => {};

  init(task: DailyTaskRecord, onTap: (task: DailyTaskRecord) => void): void {
    const { desc, progress, rewards, status } = task;
    this.tapped = () => onTap(task);
    this.desc.text = desc;
    this.progress.text = `(${progress.cur} / ${progress.total})`;
    // Runs over the slots and not the rewards, so that a slot left over from a longer list gets
    // hidden.
    for (const [index, slot] of this.slots.entries()) slot.show(rewards[index], ({ num }) => `+${num}`);
    this.buttonLabel.text = texts[status];
    // Claimable and claimed share a plate; the lower opacity below tells a claimed row apart.
    this.button.frame = status === DailyStatus.Open ? this.openPlate : this.donePlate;
    this.button.node.opacity = status === DailyStatus.Claimed ? 122 : 255;
  }

  onClickGetReward(): void {
    this.tapped();
  }
}
