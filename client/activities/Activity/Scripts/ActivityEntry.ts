/*
 * Asks which activities are open and shows them as pages of a carousel. Each answer goes to
 * `show`, which hides the carousel when nothing is running, and otherwise fills it and queues the
 * notice if that is due. A tapped page comes back as an event whose data carries the `act_id`
 * given to the swiper, and that id opens the activity page.
 */
import { component, Component, type NodeEvent } from "engine";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { isNoticeDue, noticeDay, noticeKey } from "client/Scripts/BundleScripts/Activity/dailyNotice";
import { Swiper, type SwiperEntry } from "client/Scripts/Component/Swiper";
import type { OpenState } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { firstOf } from "client/Scripts/Service/serverTime";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Need } from "client/Scripts/Utils/need";

/** The carousel's first page always opens this activity. */
const MAIN_ACT_ID = 25;

/** A carousel of the running activities that any screen can carry. It shows the daily notice too. */
@component("ActivityEntry")
export class ActivityEntry extends Component {
  swiper!: Swiper;

  private actOpenState: OpenState | null = null;
  /**
   * Nothing is requested while `showIAP` is false. The answer changes one second after the
   * activity's end, so an end of 1000 gives 1001.
   */
  protected readonly need = new Need(
    this,
    () => (ConfigStore.showIAP() ? ApiAct.getActOpenState() : null),
    this.show,
    { changesAt: ({ end_time_sec = 0 }) => firstOf([end_time_sec + 1]) },
  );

  override onLoad(): void {
    this.listen(this.node, Swiper.EventType.SwiperClicked, this.openActivity);
  }

  private show(state: OpenState): void {
    this.actOpenState = state;
    this.swiper.node.active = !!state.have_act;
    if (!state.have_act) return;
    // The main page borrows the picture and the dot of the state itself. `act_id` has to follow
    // the spread, or the state's own id would replace 25.
    const entries = [{ ...state, act_id: MAIN_ACT_ID }, ...(state.extra_entry ?? [])];
    this.swiper.setData(
      entries.map(({ act_id, entry_img = "", reddot_num }) => ({
        act_id,
        img: entry_img,
        reddot: reddot_num,
      })),
    );
    if (!isNoticeDue()) return;
    // The day is stored when the notice is queued, not when the player closes it.
    StorageUtil.setItem(noticeKey(), noticeDay());
    uiManager.openInQueue(UI.ActivityPop, state);
  }

  private openActivity({ data }: NodeEvent): void {
    const { act_id } = data as SwiperEntry & { act_id: number };
    // A page without an id opens nothing and is not tracked.
    if (!act_id) return;
    uiManager.open(UI.ActPage, { targetActId: act_id });
    thinkingDataUtil.track(TDEvent.AppClick, { screen_name: "小程序首页", btn_name: "活动" });
    thinkingDataUtil.track(TDEvent.ClickActivity, { activity_id: this.actOpenState?.act_id, source: "首页" });
  }
}
