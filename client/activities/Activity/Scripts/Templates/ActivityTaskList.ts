import { component, type Label, type Node, type NodeEvent } from "engine";
import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { ActView, periodText } from "../ActView";
import { ActTaskItem, showTasks } from "../Task/ActTaskItem";

// For activities that need no code of their own: binding an id to one of their prefabs is enough.

/** The time span and the server's rule text. */
@component("ActivityTaskList")
export class ActivityTaskList<Item extends ActivityItem = ActivityItem> extends ActView<Item> {
  actTimeLabel!: Label;
  actRuleLabel: Label | null = null;

  protected draw(record: Item): void {
    this.actTimeLabel.text = periodText(record);
    if (!this.actRuleLabel) return;
    this.actRuleLabel.text = record.ui_config.desc;
    this.actRuleLabel.node.active = !!record.ui_config.desc;
  }
}

@component("ActBasicTaskList")
export class ActBasicTaskList extends ActivityTaskList {
  taskListNode!: Node;

  protected override draw(record: ActivityItem): void {
    super.draw(record);
    showTasks(this.taskListNode, record.task_act?.task_array ?? [], record);
  }
}

@component("ActCheckInTaskList")
export class ActCheckInTaskList extends ActivityTaskList {
  /** Has a row for each day that can be shown. */
  taskListNode!: Node;

  protected override draw(record: ActivityItem): void {
    super.draw(record);
    for (const [index, row] of this.taskListNode.all(ActTaskItem).entries()) {
      const day = record.login_act?.checkin_array[index];
      row.node.active = !!day;
      if (day) row.render(day, record);
    }
  }
}

/** A day. All of the row is its button, which only claims. */
@component("ActCheckInTaskItem")
export class ActCheckInTaskItem extends ActTaskItem {
  @noRepeat()
  override async onTaskClick(): Promise<void> {
    if (this.taskData.state === TaskState.FINISHED) await this.claim();
  }

  override onRewardClick(event: NodeEvent<ShownReward>): void {
    if (this.taskData.state !== TaskState.FINISHED) super.onRewardClick(event);
  }
}
