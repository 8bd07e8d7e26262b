import { Component } from "engine";
import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { Result } from "client/Scripts/Service/http";
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { granted } from "client/Scripts/Utils/carriedOut";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { announceLate } from "./announce";
import { ActRedDotEvent, EventType } from "./events";

/**
 * The body of one activity on the activity page. It is drawn before it is shown and again whenever a view over the
 * page closes, so `draw` may not count on `onLoad`.
 */
export abstract class ActView<Item extends ActivityItem = ActivityItem> extends Component {
  rulePopup: UINameFor | null = null;
  /** The last record. What a claim changes in it holds until the next one. */
  actData!: Item;

  /** Tasks whose reward is on its way, and those whose reward is not drawn yet: another tap on them does nothing. */
  private readonly awaited = new Set<number>();
  private readonly claimed = new Set<number>();

  protected abstract draw(record: Item): unknown;

  /** Goes to a place that the activity has a name for. */
  anchorTo?(target: { anchor: string }): unknown;

  render(record: Item): unknown {
    this.actData = record;
    this.claimed.clear();
    return this.draw(record);
  }

  /** Fetches the record and draws it, for changes that no popup follows. After a failure the page goes on asking. */
  async refresh(): Promise<void> {
    const [error, config] = await ApiAct.getActUserInfo();
    if (error && this.valid) this.node.dispatch(EventType.ActRecordsDue);
    const record = config?.act_array.find(({ act_id }) => act_id === this.actData.act_id);
    if (!record || !this.valid) return;
    ActRedDotEvent.dispatchEvent(this.node, record.act_id, record.red_dot_num);
    await this.render(record as Item);
  }

  /** Awaits a request and sets the tab's dot. Answers null after a refusal, which is toasted, or when the view is gone. */
  async send<Answer extends object>(request: Promise<Result<Answer>>): Promise<Answer | null> {
    const answer = await granted(withSpinner(request, 0));
    if (answer && !this.valid) announceLate(answer);
    if (!answer || !this.valid) return null;
    ActRedDotEvent.dispatchEvent(this.node, this.actData.act_id, (answer as ClaimAnswer).red_dot_num);
    return answer;
  }

  async claim(taskId: number): Promise<ClaimAnswer | null> {
    if (this.awaited.has(taskId) || this.claimed.has(taskId)) return null;
    this.awaited.add(taskId);
    const answer = await this.send(ApiAct.receiveActTaskReward(this.actData.act_id, taskId));
    this.awaited.delete(taskId);
    if (answer) this.claimed.add(taskId);
    return answer;
  }

  onTouchRule(): void {
    if (this.rulePopup) uiManager.open(this.rulePopup);
  }

  onTouchRecharge(): void {
    uiManager.open(UI.Store, { tab: "Resource" });
  }

  onTouchClose(): void {
    uiManager.closeViewOf(this.node);
  }
}

export function periodText({ start_time_sec, end_time_sec }: ActivityItem): string {
  const [start, end] = [start_time_sec, end_time_sec].map((time) => DateUtil.formatDate(time, "YYYY.MM.DD"));
  return `活动时间：${start} - ${end}`;
}

export function untilText({ end_time_sec }: ActivityItem, pattern = "YYYY.MM.DD"): string {
  return `活动上线至${DateUtil.formatDate(end_time_sec, pattern)} 24点`;
}
