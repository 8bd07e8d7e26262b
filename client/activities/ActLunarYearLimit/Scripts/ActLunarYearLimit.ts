/*
 * Draws the limited-days page from the server's record. Each draw sets the charm label and bar,
 * marks today's cell by server time, and then shows either the day's task or a placeholder. The
 * task's id links the parts: it selects the reward in `LIMIT_DAYS` and the game in `JUMPS`, which
 * `onJump` opens later from the task last rendered.
 */
import { component, type Label, type Node, type ProgressBar, type Sprite, type SpriteFrame } from "engine";
import { ActView } from "client/activities/Activity/Scripts/ActView";
import type { ActTaskItem } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import { jumps, type Jump } from "client/activities/Activity/Scripts/Task/gameJumps";
import { statePictures } from "client/activities/Activity/Scripts/Task/stateButton";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { UI } from "client/Scripts/UI2/UIOptions";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { doubledCharmLimit, LIMIT_DAYS } from "./days";

export interface LimitedPlan {
  /** The charm that has counted double today. */
  flower: number;
  /**
   * Absent when there is no task today; the page then shows its placeholder.
   */
  task_info?: TaskItem | undefined;
}

/** By task id. */
const JUMPS: Record<number, Jump> = {
  1: jumps.classic,
  3: jumps.diziVive,
  4: jumps.classic,
  5: jumps.rodUro,
  6: jumps.classic,
};

/** Double charm from some gifts, and one task on each of six days. */
@component("ActLunarYearLimit")
export class ActLunarYearLimit extends ActView<ActivityItem & { special_act: LimitedPlan }> {
  labelCharmGain!: Label;
  charmBar!: ProgressBar;
  /**
   * In the order of `LIMIT_DAYS`, since `setActiveDate` compares positions.
   */
  dateCells: Sprite[] = [];
  /** The ground of an ordinary day's cell, then that of today's. */
  dateGrounds: SpriteFrame[] = [];
  currentDateSprite!: Sprite;
  datePictures: SpriteFrame[] = [];
  today!: Node;
  limitTask!: ActTaskItem;
  placeholderNode!: Node;
  jumpBtnLabel!: Label;

  protected draw(record: this["actData"]): void {
    const { flower, task_info: task } = record.special_act;
    // Without user info the level counts as 0, which gives the limit of 10000. At that limit a
    // `flower` of 2500 fills a quarter of the bar.
    const limit = doubledCharmLimit(Account.getUserInfo()?.vip_level);
    this.labelCharmGain.text = `2倍魅力值：${flower}/${limit}`;
    this.charmBar.progress = flower / limit;
    // Server time is used so that a wrong device clock cannot mark the wrong day. The format must
    // match the `date` strings, such as "0215".
    this.setActiveDate(DateUtil.formatDate(serverNow() / 1000, "MMDD"));
    this.today.active = !!task?.task_id;
    this.placeholderNode.active = !task?.task_id;
    if (!task?.task_id) return;
    // Ids count from 1 and the array from 0: task 2 gives the entry for "0215".
    const day = LIMIT_DAYS[task.task_id - 1];
    // The configured reward replaces the server's when the day is known; otherwise the task keeps
    // its own. `jump_url` is blanked because the page has its own jump button.
    const shown = {
      ...task,
      ...(day && { reward_array: [day.reward] }),
      state_img_array: statePictures(),
      jump_url: "",
    };
    this.limitTask.render(shown, record, UI.ActLunarYearLimitRewardPreview);
    // Task 2 has no entry in `JUMPS`, so while unfinished it reads "未完成" rather than offering to
    // go to a game.
    if (task.state !== TaskState.UNFINISHED) this.jumpBtnLabel.text = "已完成";
    else this.jumpBtnLabel.text = JUMPS[task.task_id] ? "去完成" : "未完成";
  }

  onJump(): void {
    // The target comes from `JUMPS` and not from the row's data, whose `jump_url` was blanked in
    // `draw`. A task without an entry does nothing.
    const { jump_url, jump_params } = JUMPS[this.limitTask.taskData.task_id] ?? {};
    if (jump_url) this.limitTask.jump(jump_url, jump_params);
  }

  private setActiveDate(mmdd: string): void {
    // Outside the listed days this is -1: no cell matches, so each gets the ordinary ground, and
    // the date picture is cleared.
    const today = LIMIT_DAYS.findIndex(({ date }) => date === mmdd);
    for (const [at, cell] of this.dateCells.entries()) cell.frame = this.dateGrounds[Number(at === today)]!;
    this.currentDateSprite.frame = this.datePictures[today] ?? null;
  }
}
