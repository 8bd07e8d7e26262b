/*
 * Shows how many invited players count so far and the reward for each. The record is fetched
 * before the page enters, and show spreads it over the road, the milestones and the reward cells.
 * The cells claim by themselves; this view passes each of them its task and otherwise only opens
 * the share dialog, the list of invitees and the preview of the main card.
 */
import { component, type Node, type ProgressBar } from "engine";
import { onShareReported } from "client/activities/InviteNew/Scripts/sharing";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { DailyShare } from "client/Scripts/PlatformShare/PlatformShare";
import { Api } from "client/Scripts/Service/Api";
import { TaskState } from "client/Scripts/Service/Constant";
import { HEADLINE_CARD } from "client/Scripts/Service/dailyRewards";
import type { NewbieTaskInfo } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { ShareTaskItem } from "./ShareTaskItem";

/**
 * Tints for a milestone: pink once it is reached, white, which leaves the picture as it is, before
 * that.
 */
const [REACHED, AHEAD] = [0xffbabd, 0xffffff];

/** Three rewards for the first three players that one brings along. */
@component("ShareTask")
export class ShareTask extends UIView {
  headline!: ActRewardItem;
  mileStones: Node[] = [];
  /** From the first milestone to the last one. */
  road!: ProgressBar;
  /**
   * Matched with the tasks by index, as the milestones are.
   */
  rewards: ShareTaskItem[] = [];

  private readonly record = new Need(this, () => Api.getNewbieTaskList(), this.show, { tells: true });

  /**
   * Waits for the record, so that the page does not enter with empty cells; without an answer the
   * result is false.
   */
  override async beforeEnter(): Promise<boolean> {
    await this.record.ask();
    return !!this.record.answer;
  }

  /**
   * A claimed task still counts as reached, because everything but UNFINISHED does.
   */
  private show({ invite_task_array: tasks = [] }: NewbieTaskInfo): void {
    const reached = tasks.filter(({ state }) => state !== TaskState.UNFINISHED).length;
    // The road has one stretch fewer than milestones. With three of them, one reached gives 0, two
    // give 0.5 and three give 1; the maximum keeps none reached at 0 instead of -0.5.
    this.road.progress = Math.max(0, reached - 1) / (this.mileStones.length - 1);
    // Colours by count, so the reached milestones always fill up from the first.
    for (const [index, mark] of this.mileStones.entries()) mark.color = index < reached ? REACHED : AHEAD;
    for (const [index, cell] of this.rewards.entries()) cell.show(tasks[index]);
  }

  override onLoad(): void {
    StorageUtil.setItem(StorageType.InviteNewFlagShowed, true);
    this.headline.render({ ...HEADLINE_CARD, days: 0 });
    onShareReported(this);
  }

  onShare(): void {
    DailyShare.share();
  }

  onOpenInviteList(): void {
    uiManager.open(UI.ShareRecords);
  }

  onPreviewCard(): void {
    uiManager.open(UI.ActRewardPreviewer, { rewardArray: [HEADLINE_CARD], taskState: TaskState.UNFINISHED });
  }
}
