import type { NodeEvent } from "engine";
import { ActView } from "client/activities/Activity/Scripts/ActView";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { openNest } from "client/Scripts/Utils/openNest";
import type { PairPanel } from "./PairPanel";
import type { PairTask } from "./PairTask";

/** What the records of all activities for pairs have. */
export interface PairRecord {
  uid: number;
  /** 0 without a partner. */
  cp_uid: number;
}

/** The record of a pair that earns its points by games and diamonds. */
export interface ScoredPair extends PairRecord {
  score: number;
  /** The points that games have given the player today. */
  today_game_score: number;
}

/** The body of an activity for pairs: the two of them, their claims, and the popups about their points. */
export abstract class PairView<Own extends PairRecord = PairRecord> extends ActView<
  ActivityItem & { special_act: Own }
> {
  pair!: PairPanel;
  scoreRulePopup: UINameFor<{ todayScore?: number }> | null = null;
  scoreLogPopup: UINameFor<{ act_id: number; cp_uid: number }> | null = null;

  /** Shows what the claim of a `PairTask` has brought. */
  protected onClaimed?(answer: ClaimAnswer, task: TaskItem): void;

  override onLoad(): void {
    this.listen(this.node, "PairTaskTapped", this.onTaskTapped);
  }

  onTouchBind(): void {
    const uid = Account.getUid();
    thinkingDataUtil.track(TDEvent.AppClick, { screen_name: "个人主页", btn_name: "小窝", to_uid: uid });
    openNest(uid, this);
  }

  onTouchAdd(): void {
    const { today_game_score: todayScore }: PairRecord & Partial<ScoredPair> = this.actData.special_act;
    if (this.scoreRulePopup) uiManager.open(this.scoreRulePopup, { todayScore });
  }

  onTouchDetail(): void {
    const { act_id, special_act } = this.actData;
    if (this.scoreLogPopup) uiManager.open(this.scoreLogPopup, { act_id, cp_uid: special_act.cp_uid });
  }

  @noRepeat()
  private async onTaskTapped({ data: cell }: NodeEvent<PairTask>): Promise<void> {
    const { task } = cell;
    if (task.state === TaskState.CLAIMED) return uiManager.toast("奖励已领取");
    if (task.state === TaskState.UNFINISHED) return uiManager.toast("任务未完成");
    const answer = await this.claim(task.task_id);
    if (!answer) return;
    cell.markClaimed();
    this.onClaimed?.(answer, task);
  }
}
