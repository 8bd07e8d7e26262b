import { component, Component, type Node } from "engine";
import { ApiBattlePass } from "client/Scripts/BundleScripts/BattlePass/ApiBattlePass";
import { PassTask, type BattlePassInfo, type TaskItem } from "client/Scripts/BundleScripts/BattlePass/record";
import { BattlePassShare } from "client/Scripts/PlatformShare/PlatformShare";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { granted } from "client/Scripts/ZozAdaptor/showRefusal";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { BattlePassTaskRow } from "./BattlePassTaskRow";

/** The daily and the weekly tasks. */
@component("BattlePassTaskLayer")
export class BattlePassTaskLayer extends Component {
  /** The first child of each is the row that the others are copied from. */
  dailyLayout!: Node;
  weeklyLayout!: Node;
  btnGetAll!: Node;

  private actId = 0;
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
    this.undrawn = this.node.live ? null : info;
    if (this.undrawn) return;
    this.actId = info.act_id;
    fill(this.dailyLayout, info.day_task_array);
    fill(this.weeklyLayout, info.week_task_array);
    this.btnGetAll.active = ApiBattlePass.hasTaskRedPoint(info);
  }

  onTouchGetAll(): void {
    this.claim(0, true);
  }

  private onTouchToFinish({ task_id }: TaskItem): void {
    if (task_id === PassTask.Share) BattlePassShare.share(this.actId);
    else if (task_id === PassTask.Play || task_id === PassTask.Win) uiManager.open(UI.Mode);
  }

  private async claim(taskId: number, isAll: boolean): Promise<void> {
    if (!(await granted(ApiBattlePass.receiveReward(this.actId, taskId, isAll)))) return;
    AudioUtil.playAudio(AudioName.BattlePassGetReward);
    ZozEmitter.emit(CustomMessage.UpdateActBattlePassData);
    uiManager.toast("领取成功");
  }
}

function fill(layout: Node, tasks: readonly TaskItem[]): void {
  showRows(layout, BattlePassTaskRow, tasks, (row, task) => row.show(task));
}
