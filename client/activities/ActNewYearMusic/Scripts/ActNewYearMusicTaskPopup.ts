/*
 * Shows the ticket tasks and lets the player claim them or go to the game that they ask for.
 * `refresh` draws the rows from the list in the route's parameters, and a touch reads the same
 * list by row number. A claim changes the item in that list and draws the rows again, so the popup
 * needs no new record from the server.
 */
import { component, type Label, type Sprite, type SpriteFrame } from "engine";
import { playRewardSound } from "client/activities/Activity/Scripts/announce";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { ACT_ID } from "./record";

const classic = () => uiManager.open(UI.Mode);
const diziVive = () => uiManager.open(UI.VEzevMatch, { roomType: tmproom.RoomType.DiziVive });
const rodUro = () => uiManager.open(UI.VEzevMatch, { roomType: tmproom.RoomType.RodUro });

/** By task id. */
const jumps: Record<number, () => unknown> = {
  2: classic,
  3: diziVive,
  4: rodUro,
  5: classic,
  6: rodUro,
  7: diziVive,
};

/** The tasks that pay lottery tickets. */
@component("ActNewYearMusicTaskPopup")
export class ActNewYearMusicTaskPopup extends UIView<{ taskList: TaskItem[] }> {
  /** Of the eight rows, in the order of the list. */
  descs: Label[] = [];
  /**
   * Parallel to `descs`: the same index belongs to one row and one task.
   */
  buttons: Sprite[] = [];
  /** By state. */
  stateFrames: SpriteFrame[] = [];
  /**
   * Takes the place of the state's frame while a task is unfinished and has a jump.
   */
  sprFrameToFinish!: SpriteFrame;

  override init(): void {
    this.refresh();
  }

  @noRepeat()
  async onTouchTask(_touch: unknown, row: string): Promise<void> {
    // The row arrives as text, the index in the list: "2" means the third task, whatever its id.
    const task = this.route.params.taskList[Number(row)]!;
    const jump = jumps[task.task_id];
    if (task.state === TaskState.FINISHED) return this.claim(task);
    if (task.state === TaskState.CLAIMED) return uiManager.toast("奖励已领取");
    if (!jump) return uiManager.toast("任务未完成");
    // The popup closes first, so that it does not stay over the screen that the jump opens.
    this.close();
    jump();
  }

  private async claim(task: TaskItem): Promise<void> {
    const [error] = await ApiAct.receiveActTaskReward(ACT_ID, task.task_id);
    // The state is left as it was, so the player can try the claim again.
    if (error) return uiManager.toast(error.getMessage());
    playRewardSound();
    uiManager.toast("恭喜你获得抽奖券～");
    // Without this the next `refresh` would still draw the task as claimable, and a touch would
    // send the claim twice.
    task.state = TaskState.CLAIMED;
    // The popup may have been closed while the request ran; the toast above appears even then.
    if (this.valid) this.refresh();
  }

  private refresh(): void {
    for (const [at, button] of this.buttons.entries()) {
      const task = this.route.params.taskList[at];
      // Rows beyond the end of the list are hidden whole, through the button's parent.
      button.node.parent!.active = !!task;
      if (!task) continue;
      const canGoto = task.state === TaskState.UNFINISHED && task.task_id in jumps;
      this.descs[at]!.text = task.desc;
      // States count from 1 and frames from 0, so state 2 takes the second frame.
      button.frame = canGoto ? this.sprFrameToFinish : this.stateFrames[task.state - 1]!;
    }
  }
}

/**
 * Adds the popup to the typed table of views.
 */
declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ActNewYearMusicTaskPopup: ActNewYearMusicTaskPopup;
  }
}
