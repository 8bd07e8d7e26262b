import { component } from "engine";
import { ActTaskItem } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";

/** A task that pays lottery tickets. It words its two refusals like the page's other buttons. */
@component("TicketTask")
export class TicketTask extends ActTaskItem {
  override async onTaskClick(): Promise<void> {
    const { state, jump_url } = this.taskData;
    if (state === TaskState.CLAIMED) uiManager.toast("奖励已领取");
    else if (state === TaskState.UNFINISHED && !jump_url) uiManager.toast("任务未完成");
    else await super.onTaskClick();
  }
}
