/*
 * Shows the party's tasks in two sections and handles their buttons. Both a new record and a
 * successful claim end in refreshTaskLayer, which derives the whole layout from the states in
 * actData. A claim therefore only has to change the state of its task there. Texts and rows go by
 * position in task_array_1, jumps by task id.
 */
import { component, markup, RichText, Sprite, type Label, type Node, type TouchEvent } from "engine";
import { ActView, periodText } from "client/activities/Activity/Scripts/ActView";
import { announce } from "client/activities/Activity/Scripts/announce";
import { jumps, type Jump } from "client/activities/Activity/Scripts/Task/gameJumps";
import { jumpTo } from "client/activities/Activity/Scripts/Task/jumpTo";
import { showTaskState } from "client/activities/Activity/Scripts/Task/stateButton";
import { TaskState } from "client/Scripts/Service/Constant";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { PartyRecord } from "./records";

const { Diru, Angry, DiziVive, RodUro } = DisplayNames;
const goal = (text: string) => markup`<b><size=28><color=#FFCB0F>${text}</color></size></b>`;

/**
 * The goals are fixed here, and only the progress behind them comes from the server, so the order
 * must be that of task_array_1.
 */
const rowTexts = [
  markup`每日游玩${goal("1场")}${Diru}或${Angry}个人赛`,
  markup`每日游玩${goal("1场")}${RodUro}或${DiziVive}个人赛`,
  markup`累计游玩${goal("20场")}${Diru}个人赛`,
  markup`累计登录${goal("5天")}${DisplayNames.product}`,
  markup`累计添加${goal("3名")}好友`,
];

/** By task id. */
const JUMPS: Record<number, Jump> = {
  1: jumps.classic,
  2: jumps.rodUro,
  101: jumps.classic,
};

/** Five tasks, each of which moves to the lower section once it is claimed. */
@component("ActHalloweenPartyView")
export class ActHalloweenPartyView extends ActView<PartyRecord> {
  labTime!: Label;
  taskItemList: Node[] = [];
  layerUndo!: Node;
  layerFinish!: Node;

  protected draw(record: PartyRecord): void {
    this.labTime.text = periodText(record);
    this.refreshTaskLayer();
  }

  @noRepeat()
  async onTouchTask(_touch: TouchEvent, row: string): Promise<void> {
    // The button sends its row as text, so "0" is the first task. Rows without a task are hidden
    // and cannot be tapped.
    const task = this.actData.task_array_1[Number(row)]!;
    const jump = JUMPS[task.task_id];
    // An unfinished task without a jump, such as the logins, does nothing when tapped.
    if (task.state === TaskState.UNFINISHED && jump) await jumpTo(jump, this.actData.act_id);
    if (task.state !== TaskState.FINISHED) return;
    const answer = await this.claim(task.task_id);
    // A failed claim leaves the state as it was, so the player can tap again.
    if (!answer) return;
    // Set before the refresh, which reads it to move the row to the finished section.
    task.state = TaskState.CLAIMED;
    this.refreshTaskLayer();
    announce(UI.ActHalloweenPartyRewardPopup, answer.reward_info);
  }

  /**
   * Appends every shown row again on each call, not only the changed one, because append puts a
   * row last and the order would otherwise depend on when tasks were claimed.
   */
  private refreshTaskLayer(): void {
    for (const [index, row] of this.taskItemList.entries()) {
      const task = this.actData.task_array_1[index];
      // The server may send fewer tasks than there are rows.
      row.active = !!task;
      if (!task) continue;
      row
        .find("lab_task")!
        .need(RichText).text = markup`${rowTexts[index] ?? ""}${convertServerDesc(task.desc)}`;
      showTaskState(row.find("btn")!.need(Sprite), task.state, task.task_id in JUMPS);
      // In their order, also where one comes back with a new day.
      (task.state === TaskState.CLAIMED ? this.layerFinish : this.layerUndo).append(row);
    }
    // Runs after the loop, when each row has its final parent. A hidden row keeps its old parent,
    // so active is checked too, or an empty section would still show its title.
    for (const section of [this.layerUndo, this.layerFinish])
      section.active = this.taskItemList.some((row) => row.active && row.parent === section);
  }
}

/** The progress in the server's text: "(3/20)". */
function convertServerDesc(desc: string): string {
  // Takes the first pair of plain parentheses with what is inside; a text without them gives an
  // empty string.
  return /\([^)]*\)/.exec(desc)?.[0] ?? "";
}
