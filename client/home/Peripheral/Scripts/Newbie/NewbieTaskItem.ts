import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { TaskState } from "client/Scripts/Service/Constant";
import type { NewbieTask } from "client/Scripts/Store/account/Progress";

const texts: { [state: number]: string } = {
  [TaskState.UNFINISHED]: "前往",
  [TaskState.FINISHED]: "领取",
  [TaskState.CLAIMED]: "已领取",
};

@component("NewbieTaskItem")
export class NewbieTaskItem extends Component {
  taskName!: Label;
  taskState!: Label;
  plate!: Sprite;
  /** Of a task to do, and of one whose reward is due. A claimed one has no plate. */
  plates!: [go: SpriteFrame, claim: SpriteFrame];
  rewardItem!: ActRewardRow;

  private tapped = () => {};

  render({ desc = "", state, reward_array = [] }: NewbieTask, onTap: () => void): void {
    this.tapped = onTap;
    this.taskName.text = desc;
    this.rewardItem.show(reward_array.slice(0, 1));
    this.taskState.text = texts[state] ?? "";
    this.plate.node.parent!.active = state in texts;
    this.plate.node.active = state !== TaskState.CLAIMED;
    this.plate.frame = this.plates[Number(state === TaskState.FINISHED)]!;
  }

  onTaskClick(): void {
    this.tapped();
  }
}
