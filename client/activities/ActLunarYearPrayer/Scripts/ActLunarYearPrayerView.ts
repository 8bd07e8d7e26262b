/*
 * Runs the festival page. `draw` spreads each record over the toggle group, the total and the
 * milestones, while the floating wishes come from a separate request and go to the area. A lantern
 * the player has just sent arrives as an event and joins them. Claiming a milestone opens the
 * reward popup.
 */
import { Button, component, Label, Sprite, type Node, type TouchEvent } from "engine";
import { ActView, untilText } from "client/activities/Activity/Scripts/ActView";
import { announce } from "client/activities/Activity/Scripts/announce";
import { showTaskState } from "client/activities/Activity/Scripts/Task/stateButton";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { ActLunarYearPrayerToggleGroup } from "./ActLunarYearPrayerToggleGroup";
import type { ActLunerYearPrayerArea } from "./ActLunerYearPrayerArea";
import { mixLanternData } from "./mixLanternData";
import { taskRewardArray, type PrayerRecord } from "./records";

/** The lantern festival: everybody's wishes float by, and the player sends their own. */
@component("ActLunarYearPrayerView")
export class ActLunarYearPrayerView extends ActView<PrayerRecord> {
  labTime!: Label;
  labLanternCount!: Label;
  toggleGroup!: ActLunarYearPrayerToggleGroup;
  prayerArea!: ActLunerYearPrayerArea;
  layoutTask!: Node;

  /**
   * One player may have sent several lanterns, so the uids go through a set before their profiles
   * are requested.
   */
  private readonly lanterns = new Need(
    this,
    () => ApiAct.getLanterns(),
    (lists) => {
      const lanterns = mixLanternData(lists);
      // In one request, since each of them floats by alone.
      void UserCache.getUserInfos([...new Set(lanterns.map(({ uid }) => uid))]);
      // An empty list must not reach `initSystem`: it would open lanes for which `getNextData` has
      // nothing to return. Without lanes nothing spawns until a first lantern is pushed.
      if (lanterns.length) this.prayerArea.initSystem(lanterns);
    },
    { once: true, tells: true },
  );

  override onLoad(): void {
    // The send popup emits this once the wish has gone through and any reward popup has closed.
    this.listen(ZozEmitter, CustomMessage.PushActLunarYearPrayerData, (lantern) =>
      this.prayerArea.immediatelyPushData(lantern),
    );
  }

  /**
   * Stores no choice of its own, so it can run again for each new record.
   */
  protected draw(record: PrayerRecord): void {
    const standing = record.special_act!;
    this.labTime.text = untilText(record);
    this.toggleGroup.init(standing);
    this.labLanternCount.text = `已祈愿：${standing.use_lantern_count}`;
    this.refreshTaskLayer();
    // A lantern that was tapped waits until its sender's card has closed.
    if (uiManager.isTopUI(UI.ActPage)) this.prayerArea.resumeAllBarrages();
  }

  /**
   * `index` is the place in `task_array_01`, from 0. Only a finished task is claimed; an
   * unfinished one gives a hint, and a claimed one does nothing. `reward_info` may be one reward
   * or a list: wrapping and flattening turns both `a` and `[a, b]` into a list whose first entry
   * is `a`.
   */
  @noRepeat()
  async onTouchReceive(_touch: TouchEvent, index: string): Promise<void> {
    const { task_id, state } = this.actData.special_act!.task_array_01[Number(index)]!;
    if (state === TaskState.UNFINISHED) uiManager.toast("暂未达到祈愿次数~");
    const answer = state === TaskState.FINISHED && (await this.claim(task_id));
    if (answer) announce(UI.ActLunarYearPrayerRewardPopup, { reward: [answer.reward_info].flat()[0] });
  }

  onTouchGetLantern(): void {
    uiManager.open(UI.ActLunarYearPrayerGetLanternPopup);
  }

  /**
   * Rows without a task are hidden. The reward goes by `task_id`, counted from 1, and not by the
   * row, so the tasks may come in another order: task 3 in row 0 still shows entry 2. A condition
   * of zero leaves the goal blank.
   */
  private refreshTaskLayer(): void {
    for (const [index, row] of this.layoutTask.children.entries()) {
      const task = this.actData.special_act!.task_array_01[index];
      row.active = !!task;
      if (!task) continue;
      row.first(ActRewardItem)!.render(taskRewardArray[task.task_id - 1]!);
      row.find("goal")!.need(Label).text = task.condition ? `祈愿${task.condition}次` : "";
      showTaskState(row.find("btn")!.need(Sprite), task.state);
      // An unfinished milestone answers with a hint.
      row.find("btn")!.need(Button).interactable = task.state !== TaskState.CLAIMED;
    }
  }
}
