import { component, type Label } from "engine";
import { ActTaskItem } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";

/** A task for a chip. A push from the server says which chip it gave. */
@component("ChipTask")
export class ChipTask extends ActTaskItem {
  statusDesc!: Label;

  override render(task: TaskItem, record: ActivityItem): void {
    super.render(task, record);
    this.statusDesc.text = task.state_desc ?? "";
  }
}
