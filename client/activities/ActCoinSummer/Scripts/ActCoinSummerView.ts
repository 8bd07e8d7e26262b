/*
 * Spreads the activity's record over the daily task's row and three layers, and handles the taps
 * that claim rewards. A claim that succeeds is followed by a refresh, so the new states come from
 * the server's record and are not worked out here. The buttons follow the task's state, and where
 * the go button leads depends on the task's id.
 */
import { component, type Label, type Node, type TouchEvent } from "engine";
import { ActView, periodText } from "client/activities/Activity/Scripts/ActView";
import { announce, playRewardSound } from "client/activities/Activity/Scripts/announce";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { ActCoinSummerCalendarLayer } from "./ActCoinSummerCalendarLayer";
import type { ActCoinSummerLuckyLayer } from "./ActCoinSummerLuckyLayer";
import type { ActCoinSummerProgressLayer } from "./ActCoinSummerProgressLayer";
import { DailyTask, getCheckinConfig, getTaskDesc } from "./ActCoinSummerRewardConfig";
import type { SummerRecord } from "./records";

/** The summer's check-in: a task a day, a calendar, a nightly draw, and rewards for keeping at it. */
@component("ActCoinSummerView")
export class ActCoinSummerView extends ActView<SummerRecord> {
  labTime!: Label;
  labTask!: Label;
  btnReceive!: Node;
  btnGoto!: Node;
  /** The caption of an unfinished task that has no page to go to. */
  btnGoto2!: Node;
  btnFinish!: Node;
  luckyLayer!: ActCoinSummerLuckyLayer;
  progressLayer!: ActCoinSummerProgressLayer;
  calendarLayer!: ActCoinSummerCalendarLayer;

  protected draw(record: SummerRecord): void {
    this.labTime.text = periodText(record);
    // This one reads `actData` instead of the argument, so `actData` has to be set before drawing.
    this.refreshTaskLayer();
    this.luckyLayer.refresh(record);
    this.progressLayer.refresh(record.special_act!);
    this.calendarLayer.refresh(record);
  }

  /**
   * The friend task matches neither case and opens nothing.
   */
  onTouchGoto(): void {
    const { task_id } = this.actData.special_act!.today_task_info;
    if (task_id === DailyTask.Classic) uiManager.open(UI.Mode);
    if (task_id === DailyTask.DiziVive) uiManager.open(UI.VEzevMatch);
  }

  /**
   * A second tap during the claim is ignored, and a claim that fails changes nothing on the page.
   */
  @noRepeat()
  async onTouchReceive(): Promise<void> {
    if (!(await this.claim(this.actData.special_act!.today_task_info.task_id))) return;
    playRewardSound();
    await this.refresh();
  }

  /**
   * The index comes as text and picks both the task and its reward. Only a finished task is
   * claimed, so a tap on one still open or already claimed does nothing.
   */
  @noRepeat()
  async onTouchMilestone(_touch: TouchEvent, index: string): Promise<void> {
    const task = this.actData.special_act!.task_array[Number(index)];
    if (task?.state !== TaskState.FINISHED || !(await this.claim(task.task_id))) return;
    announce(UI.ActCoinSummerRewardPopup, getCheckinConfig(Number(index)));
    await this.refresh();
  }

  private refreshTaskLayer(): void {
    const { task_id, state } = this.actData.special_act!.today_task_info;
    // Unfinished, finished and claimed exclude one another, so at most one of the four nodes below
    // is active.
    const isOpen = state === TaskState.UNFINISHED;
    this.labTask.text = getTaskDesc(task_id);
    this.btnReceive.active = state === TaskState.FINISHED;
    this.btnGoto.active = isOpen && task_id !== DailyTask.NewFriend;
    this.btnGoto2.active = isOpen && task_id === DailyTask.NewFriend;
    this.btnFinish.active = state === TaskState.CLAIMED;
  }
}
