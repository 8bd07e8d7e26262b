/*
 * Runs the daily task popup: it loads tasks and week points, sorts and filters the tasks, and
 * handles taps on rows and stages. Whenever the view comes to the top, the tasks are asked for and
 * the answer arrives in show(), which feeds the track and the list. A tap on an open task leads to
 * where it can be done, while finished tasks and reached stages share claim(). A claim marks the
 * shown record itself, so the lists and the claim work on the same objects.
 */
import { component, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { AdType, GamePlayType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import {
  DailyClaim,
  DailyStatus,
  DailyTaskId,
  type DailyReward,
  type DailyTaskRecord,
  type WeekPoints,
} from "client/Scripts/Service/dailyRewards";
import { VideoType } from "client/Scripts/Service/Enums";
import type { DailyTasks } from "client/Scripts/Service/routes/reward";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { RewardVideo } from "client/Scripts/Utils/RewardVideo";
import { DailyTaskItem } from "./DailyTaskItem";
import type { PointTrack } from "./PointTrack";

/**
 * Serves as order and filter: claimable tasks come first and claimed ones last, and a task with a
 * status not named here is left out.
 */
const ORDER = [DailyStatus.Claimable, DailyStatus.Open, DailyStatus.Claimed];

/** The day's tasks, below the week's track of activity points. */
@component("DailyTask")
export class DailyTask extends UIView {
  track!: PointTrack;
  list!: List;
  tips!: Node;

  private taskList: DailyTaskRecord[] = [];
  private stages: WeekPoints["stage"] = [];
  private rewardVideo!: RewardVideo;
  private readonly tasks = new Need(this, () => Api.getDailyTaskInfo(), this.show, { spins: true });

  override onLoad(): void {
    this.rewardVideo = RewardVideo.of(this, AdType.Task, "必须看完视频才能领取奖励哦~");
    this.listen(Emitter, CustomMessage.WatchRewatdVideo, this.watchVideo);
  }

  /** Reloads, since a claimed reward or a purchase in the store may have changed tasks and points. */
  override onTop(): void {
    this.tasks.ask();
  }

  private show({ daily_task_info }: DailyTasks): void {
    // An answer without week points leaves the track as drawn but empties the stages, so taps on
    // them do nothing.
    const { task = [], week_points } = daily_task_info ?? {};
    this.stages = week_points?.stage ?? [];
    if (week_points) this.track.render(week_points);
    // Within one status the server's order is kept.
    this.taskList = ORDER.flatMap((status) => task.filter((one) => one.status === status && isOffered(one)));
    // Set after taskList, because onListRender reads the rows from it.
    this.list.numItems = this.taskList.length;
  }

  onListRender(row: Node, index: number): void {
    row.need(DailyTaskItem).init(this.taskList[index]!, (task) => this.onTask(task));
  }

  onClickTipsBtn(): void {
    this.tips.active = !this.tips.active;
  }

  async onClickPointBtn(_touch: unknown, index: string): Promise<void> {
    // The index is the button's data, "0" to "4". A stage that the server did not send is
    // undefined and ignored.
    const reached = this.stages[Number(index)];
    if (reached) await this.claim(reached, DailyClaim.Stage, reached.points, reached.reward);
  }

  private onTask(task: DailyTaskRecord): void {
    if (task.status === DailyStatus.Open) this.goTo(task.task_id);
    else this.claim(task, DailyClaim.Task, task.task_id, task.rewards);
  }

  /**
   * Claims a task by its id or a stage by its points: a stage at 60 points is sent as kind Stage
   * with id 60. Nothing changes unless the server grants it.
   */
  @noRepeat()
  private async claim(goal: { status: DailyStatus }, kind: DailyClaim, id: number, reward: DailyReward[]) {
    if (goal.status !== DailyStatus.Claimable) return;
    if (!(await granted(Api.getDailyTaskReward(kind, id)))) return;
    // Changes the record held in taskList or stages, so a second tap is refused even before the
    // next reload.
    goal.status = DailyStatus.Claimed;
    Emitter.fire(CustomMessage.UpdateDailyTaskRedPoint);
    await uiManager.openWhenFree(UI.DailyTaskReward, { reward });
  }

  /**
   * Video, share and store leave this view open, while the remaining tasks close it first. The
   * range check relies on the ids of the playing tasks lying side by side from PlayOne to
   * WinCoins.
   */
  private goTo(id: DailyTaskId): void {
    if (id === DailyTaskId.WatchVideo) this.watchVideo();
    else if (id === DailyTaskId.Share) platform.shareAppMessage(TeamStore.getDailyShareMsg());
    else if (id === DailyTaskId.Recharge) uiManager.open(UI.Store, { tab: "Resource" });
    else {
      this.close();
      if (id >= DailyTaskId.PlayOne && id <= DailyTaskId.WinCoins)
        uiManager.open(UI.Mode, { type: GamePlayType.Diru });
    }
  }

  @noRepeat()
  private async watchVideo(): Promise<void> {
    // The reload shows the progress that the video brought. If it was not earned, the list stays
    // as it is.
    if (await this.rewardVideo.earn(() => Api.sendVideoReward(VideoType.GetPoint))) await this.tasks.ask();
  }
}

/**
 * Leaves out tasks that the platform does not offer. The filter ignores the status, so a claimable
 * one is hidden as well.
 */
function isOffered({ task_id }: DailyTaskRecord): boolean {
  if (task_id === DailyTaskId.WatchVideo) return !platform.isNative;
  if (task_id === DailyTaskId.Share) return !platform.isOPPO;
  return task_id !== DailyTaskId.Recharge || !(platform.isWeChat && platform.isIOSSystem);
}
