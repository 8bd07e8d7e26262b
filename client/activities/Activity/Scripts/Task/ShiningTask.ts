import type { NodeEvent } from "engine";
import { TaskState } from "client/Scripts/Service/Constant";
import { ActMidAutumnShine } from "../ActMidAutumnShine";
import { ActTaskItem } from "./ActTaskItem";

/** A reward that is its own button, and glows while it can be claimed. Its node has a `Shine`. */
export abstract class ShiningTask extends ActTaskItem {
  override setTaskState(state: TaskState): void {
    super.setTaskState(state);
    this.node.need(ActMidAutumnShine).shine(state === TaskState.FINISHED);
  }

  /** The same tap reaches `onTaskClick`, which decides about a preview. */
  override onRewardClick(event: NodeEvent<unknown>): void {
    event.stop();
  }
}
