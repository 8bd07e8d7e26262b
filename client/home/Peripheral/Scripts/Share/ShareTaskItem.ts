/*
 * A reward cell that stands for one share task. The page hands in the task through show, which
 * sets the glow, the mask and the picture; a tap comes back through onRewardClick. A claim changes
 * the same task object, so showing it again is enough to redraw the cell.
 */
import { component, stopTweens, tween, type Node, type Sprite } from "engine";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { TaskState } from "client/Scripts/Service/Constant";
import { SHARE_ACT_ID } from "client/Scripts/Service/dailyRewards";
import { Account } from "client/Scripts/Store/Account";
import type { NewbieTask } from "client/Scripts/Store/account/Progress";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { claimTask } from "../Newbie/claimTask";

/** A share task's reward: a tap claims it when it is earned, and shows it otherwise. */
@component("ShareTaskItem")
export class ShareTaskItem extends ActRewardItem {
  glow!: Sprite;
  disableMask!: Node;

  private task: NewbieTask | undefined;

  /**
   * Without a task the cell hides itself. Only the first reward of the task is drawn, though the
   * preview gets them all.
   */
  show(task: NewbieTask | undefined): void {
    const [reward] = task?.reward_array ?? [];
    this.task = task;
    this.node.active = !!task;
    this.setAnim(task?.state === TaskState.FINISHED);
    this.disableMask.active = task?.state === TaskState.CLAIMED;
    if (reward) this.render(reward);
  }

  override onRewardClick(): void {
    if (this.task) this.onTouchItem(this.task);
  }

  /** Shows the glow, with a light that sweeps over it again and again. */
  private setAnim(on: boolean): void {
    const { glow } = this;
    glow.node.active = on;
    // show runs again after a claim or a new record, and the sweep never ends by itself, so an old
    // one must stop before another starts.
    stopTweens(glow);
    // The band starts left of the picture at -0.3 and leaves it at 1.3, in 0.8 seconds; with the
    // pause a round takes 1.6.
    if (on) tween(glow).set({ bandAt: -0.3 }).to(0.8, { bandAt: 1.3 }).delay(0.8).forever().start();
  }

  @noRepeat()
  private async onTouchItem(task: NewbieTask): Promise<void> {
    // The state is read before the claim, which sets the task to CLAIMED; the preview below is
    // therefore still given FINISHED for a reward just earned.
    const { state: taskState, reward_array: rewardArray = [] } = task;
    if (taskState === TaskState.FINISHED) {
      // A refused claim ends here, with no preview.
      if (!(await claimTask(SHARE_ACT_ID, task))) return;
      if (this.valid) this.show(task);
      await Account.refreshBackpack();
    }
    await uiManager.openWhenFree(UI.ActRewardPreviewer, { rewardArray, taskState });
  }
}
