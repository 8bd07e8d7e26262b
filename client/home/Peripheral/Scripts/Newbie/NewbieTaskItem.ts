/*
 * Draws one task of the newcomers' or returning players' list and passes its tap on. The state
 * picks the look from a table, and NewbieTaskList supplies the record and the callback.
 */
import { component, Component, type Label, type Node } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { TaskState } from "client/Scripts/Service/Constant";
import type { NewbieTask } from "client/Scripts/Store/account/Progress";

const [VIOLET, ORANGE, WHITE] = [0x9c7cff, 0xff7f44, 0xffffff];

/** A claimed task has no plate. */
const looks: { [state: number]: { text: string; letters: number; plate?: number } } = {
  [TaskState.UNFINISHED]: { text: "前往", letters: WHITE, plate: VIOLET },
  [TaskState.FINISHED]: { text: "领取", letters: WHITE, plate: ORANGE },
  [TaskState.CLAIMED]: { text: "已领取", letters: VIOLET },
};

@component("NewbieTaskItem")
export class NewbieTaskItem extends Component {
  taskName!: Label;
  taskState!: Label;
  plate!: Node;
  rewardItem!: ActRewardRow;

  private tapped = () => {};

  render({ desc = "", state, reward_array = [] }: NewbieTask, onTap: () => void): void {
    this.tapped = onTap;
    this.taskName.text = desc;
    // Shows the first reward at most, the same one that NewbieTaskList announces after a claim.
    this.rewardItem.show(reward_array.slice(0, 1));
    const look = looks[state];
    // A state without an entry in the table hides the plate's parent, and the rest of the look is
    // skipped.
    this.plate.parent!.active = !!look;
    if (!look) return;
    this.taskState.text = look.text;
    this.taskState.node.color = look.letters;
    // A claimed row drops its plate and keeps violet letters, since white ones were meant for the
    // plate.
    this.plate.active = !!look.plate;
    this.plate.color = look.plate ?? WHITE;
  }

  onTaskClick(): void {
    this.tapped();
  }
}
