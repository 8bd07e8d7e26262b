/*
 * Draws the two task lists from one pass record and carries out what their rows ask for. The rows
 * only dispatch events, which are heard on this layer's node; a claim goes to the server, is
 * marked in the local record and drawn again, and then a message announces that the pass data has
 * changed. A record that arrives while the node is not live waits in undrawn until onEnable.
 */
import { component, Component, type Node } from "engine";
import { ApiBattlePass } from "client/Scripts/BundleScripts/BattlePass/ApiBattlePass";
import { PassTask, type BattlePassInfo, type TaskItem } from "client/Scripts/BundleScripts/BattlePass/record";
import { BattlePassShare } from "client/Scripts/PlatformShare/PlatformShare";
import { TaskState } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { BattlePassTaskRow } from "./BattlePassTaskRow";

/** The daily and the weekly tasks. */
@component("BattlePassTaskLayer")
export class BattlePassTaskLayer extends Component {
  /** The first child of each is the row that the others are copied from. */
  dailyLayout!: Node;
  weeklyLayout!: Node;
  btnGetAll!: Node;

  private info!: BattlePassInfo;
  /** The record that is still to be drawn: a hidden tab draws when it is shown. */
  private undrawn: BattlePassInfo | null = null;

  override onLoad(): void {
    this.listen(this.node, "BattlePassTaskClaim", ({ data }) => this.claim(data.task_id, false));
    this.listen(this.node, "BattlePassTaskGo", ({ data }) => this.onTouchToFinish(data));
  }

  override onEnable(): void {
    if (this.undrawn) this.render(this.undrawn);
  }

  render(info: BattlePassInfo): void {
    // Only the latest waiting record is kept, and drawing on a live node clears it, so onEnable
    // does not draw the same record twice.
    this.undrawn = this.node.live ? null : info;
    if (this.undrawn) return;
    this.info = info;
    fill(this.dailyLayout, info.day_task_array);
    fill(this.weeklyLayout, info.week_task_array);
    this.btnGetAll.active = ApiBattlePass.hasTaskRedPoint(info);
  }

  onTouchGetAll(): void {
    // The id 0 is not compared with the tasks, since isAll alone decides which of them are marked.
    this.claim(0, true);
  }

  private onTouchToFinish({ task_id }: TaskItem): void {
    // Tasks with other ids do nothing here.
    if (task_id === PassTask.Share) BattlePassShare.share(this.info.act_id);
    else if (task_id === PassTask.Play || task_id === PassTask.Win) uiManager.open(UI.Mode);
  }

  @noRepeat()
  private async claim(taskId: number, isAll: boolean): Promise<void> {
    // Taken before the wait, so the states marked below belong to the record that the request was
    // made for.
    const { info } = this;
    // A refusal ends here with the states untouched, so the claim buttons stay and the player can
    // try again.
    if (!(await granted(ApiBattlePass.receiveReward(info.act_id, taskId, isAll)))) return;
    // At once, or another tap before the next record would be refused.
    for (const task of [...info.day_task_array, ...info.week_task_array])
      if (task.state === TaskState.FINISHED && (isAll || task.task_id === taskId))
        task.state = TaskState.CLAIMED;
    // The layer may have been destroyed during the wait. If it is merely hidden, render puts the
    // drawing off.
    if (this.valid) this.render(info);
    AudioUtil.playAudio(AudioName.BattlePassGetReward);
    ZozEmitter.emit(CustomMessage.UpdateActBattlePassData);
    uiManager.toast("领取成功");
  }
}

function fill(layout: Node, tasks: readonly TaskItem[]): void {
  showRows(layout, BattlePassTaskRow, tasks, (row, task) => row.show(task));
}
