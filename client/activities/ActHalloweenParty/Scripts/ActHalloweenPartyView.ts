import {
  component,
  RichText,
  Sprite,
  type Label,
  type Node,
  type SpriteFrame,
  type TouchEvent,
} from "engine";
import { ActView, periodText } from "client/activities/Activity/Scripts/ActView";
import { announce } from "client/activities/Activity/Scripts/announce";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { PartyRecord } from "./records";

const rowTexts = [
  "每日游玩<b><size=28><color=#FFCB0F>1场</color></size></b>闪电狐或zud个人赛",
  "每日游玩<b><size=28><color=#FFCB0F>1场</color></size></b>vuv或zorod个人赛",
  "累计游玩<b><size=28><color=#FFCB0F>20场</color></size></b>闪电狐个人赛",
  "累计登录<b><size=28><color=#FFCB0F>5天</color></size></b>闪电狐",
  "累计添加<b><size=28><color=#FFCB0F>3名</color></size></b>好友",
];

/** By task id. */
const jumps: Record<number, () => unknown> = {
  1: () => uiManager.open(UI.Mode),
  2: () => uiManager.open(UI.VEzevMatch, { roomType: tmproom.RoomType.RodUro }),
  101: () => uiManager.open(UI.Mode),
};

/** Five tasks, each of which moves to the lower section once it is claimed. */
@component("ActHalloweenPartyView")
export class ActHalloweenPartyView extends ActView<PartyRecord> {
  labTime!: Label;
  taskItemList: Node[] = [];
  layerUndo!: Node;
  layerFinish!: Node;
  sprLock: SpriteFrame | null = null;
  sprUnlock: SpriteFrame | null = null;
  sprClaimed: SpriteFrame | null = null;
  sprGoto: SpriteFrame | null = null;

  protected draw(record: PartyRecord): void {
    this.labTime.text = periodText(record);
    this.refreshTaskLayer();
  }

  @noRepeat()
  async onTouchTask(_touch: TouchEvent, row: string): Promise<void> {
    const task = this.actData.task_array_1[Number(row)]!;
    if (task.state === TaskState.UNFINISHED) jumps[task.task_id]?.();
    if (task.state !== TaskState.FINISHED) return;
    const answer = await this.claim(task.task_id);
    if (!answer) return;
    task.state = TaskState.CLAIMED;
    this.refreshTaskLayer();
    announce(UI.ActHalloweenPartyRewardPopup, answer.reward_info);
  }

  private refreshTaskLayer(): void {
    for (const [index, row] of this.taskItemList.entries()) {
      const task = this.actData.task_array_1[index];
      row.active = !!task;
      if (!task) continue;
      row.find("lab_task")!.get(RichText)!.text = (rowTexts[index] ?? "") + convertServerDesc(task.desc);
      row.find("btn")!.get(Sprite)!.frame = this.buttonOf(task);
      const section = task.state === TaskState.CLAIMED ? this.layerFinish : this.layerUndo;
      if (row.parent !== section) section.append(row);
    }
    for (const section of [this.layerUndo, this.layerFinish])
      section.active = this.taskItemList.some((row) => row.active && row.parent === section);
  }

  private buttonOf({ state, task_id }: TaskItem): SpriteFrame | null {
    if (state === TaskState.UNFINISHED) return jumps[task_id] ? this.sprGoto : this.sprLock;
    return state === TaskState.FINISHED ? this.sprUnlock : this.sprClaimed;
  }
}

/** The progress in the server's text: "(3/20)". */
function convertServerDesc(desc: string): string {
  return /\([^)]*\)/.exec(desc)?.[0] ?? "";
}
