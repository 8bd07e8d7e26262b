/*
 * Shows the pair's record and answers the buttons of the travel activity. `draw` spreads one
 * record over the pair card, the cities, the ring rows and the ranking, and the touch methods open
 * popups with data from that same record. Cities find their tasks by position, ring rows by task
 * id. A successful claim ends in `onClaimed`, which announces the reward.
 */
import { component, type Node } from "engine";
import { announce } from "client/activities/Activity/Scripts/announce";
import type { PairRank } from "client/activities/TeamUp/Scripts/PairRank";
import type { PairTask } from "client/activities/TeamUp/Scripts/PairTask";
import { PairView, type ScoredPair } from "client/activities/TeamUp/Scripts/PairView";
import { invitersNow } from "client/activities/TeamUp/Scripts/partner";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import { RING_TASKS } from "client/activities/TeamUp/Scripts/rules";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { serverNow } from "client/Scripts/Service/serverTime";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { ActNationalTravelRewardItem } from "./ActNationalTravelRewardItem";

export interface TravelRecord extends ScoredPair {
  /** Who waits for the player's answer. */
  invite_uids: number[];
  /** The cities in their order, then the ring tasks. */
  task_array: TaskItem[];
}

const POINTS = { name: "游玩值", img: "ActNationalTravel|Texture/icon_travel" };

/** Two friends travel from city to city by the points that they earn together. */
@component("ActNationalTravelView")
export class ActNationalTravelView extends PairView<TravelRecord> {
  cities: ActNationalTravelRewardItem[] = [];
  rings: PairTask[] = [];
  rankLayer!: PairRank;
  redPoint!: Node;

  /**
   * Copes with an absent list and drops zeros, so that the length counts just real user ids: [0,
   * 52] gives [52].
   */
  private get inviters(): number[] {
    return (this.actData.special_act.invite_uids ?? []).filter(Boolean);
  }

  protected draw({ special_act: { cp_uid, score, task_array: tasks }, end_time_sec }: this["actData"]): void {
    this.pair.show(cp_uid, score);
    // Server time is in milliseconds and the end in seconds, hence the division. After the end the
    // dot stays off, even if invitations remain.
    this.redPoint.active = this.inviters.length > 0 && serverNow() / 1000 <= end_time_sec;
    // The cities come first in the task array, so the index serves for both. Each city shows no
    // more than its first reward, and a city without a task passes undefined on.
    for (const [at, city] of this.cities.entries())
      city.show(tasks[at], tasks[at]?.reward_array?.slice(0, 1));
    for (const [at, row] of this.rings.entries()) {
      // Ring tasks follow the cities in the same array, so they are looked up by id and not by the
      // row's index.
      const task = tasks.find(({ task_id }) => task_id === RING_TASKS[at]);
      row.show(task, withPoints(POINTS, task?.reward_array));
    }
    this.rankLayer.refresh();
  }

  override anchorTo({ anchor }: { anchor: string }): void {
    // Any other anchor is ignored.
    if (anchor === "beinvite") this.onTouchTeamInfo();
  }

  onTouchInvite(): void {
    uiManager.open(UI.ActNationalTravelInviteListPopup);
  }

  @noRepeat()
  async onTouchTeamInfo(): Promise<void> {
    // Read before the wait, so that the request and the popup name the same activity.
    const actId = this.actData.act_id;
    const inviters = await invitersNow(actId, this.inviters);
    // The view may have stopped during the wait, and then nothing opens. An empty array still
    // passes this check, while null does not.
    if (inviters && this.running) uiManager.open(UI.ActNationalTravelBeinvitePopup, { actId, inviters });
  }

  onTouchDisbind(): void {
    uiManager.open(UI.ActNationalTravelDisbindPopup, { cpUid: this.actData.special_act.cp_uid });
  }

  protected override onClaimed({ reward_info }: ClaimAnswer): void {
    announce(UI.ActNationalTravelRewardPopup, withPoints(POINTS, reward_info));
  }
}
