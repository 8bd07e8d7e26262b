/*
 * Runs the couple's page: each record is handed on to the pair's card, the tiers, the two ring
 * rows and the ranking. The ring rewards come from the config, and the same prepared list is used
 * for the rows and for the popup after a claim.
 */
import { component } from "engine";
import type { PairRank } from "client/activities/TeamUp/Scripts/PairRank";
import type { PairTask } from "client/activities/TeamUp/Scripts/PairTask";
import { PairView, type ScoredPair } from "client/activities/TeamUp/Scripts/PairView";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { showReceived } from "client/Scripts/Utils/showReceived";
import { RingTaskRewardConfig } from "./ActLunarYearLoveConfig";
import type { TierBlock } from "./TierBlock";

export interface LunarLoveRecord extends ScoredPair {
  /** The two ring tasks. */
  task_array_1: TaskItem[];
  /** Two for each tier, and the final one. */
  task_array_2: TaskItem[];
}

const HEARTS = { name: "心动值", img: "ActLunarYearLove|Texture/icon_heart" };
/**
 * Prepared once on loading, in the order of the ring tasks. The first holds 134 hearts and a title
 * for 15 days.
 */
const ringRewards = RingTaskRewardConfig.map((rewards) => withPoints(HEARTS, rewards));

/** A couple's heart value opens boxes and lights five marks. */
@component("ActLunarYearLove")
export class ActLunarYearLove extends PairView<LunarLoveRecord> {
  tiers!: TierBlock;
  ringTaskNodeList: PairTask[] = [];
  rank!: PairRank;

  protected draw(record: this["actData"]): void {
    const { cp_uid, score, task_array_1: rings } = record.special_act;
    this.pair.show(cp_uid, score);
    this.tiers.render(record);
    // Rows, tasks and rewards are matched by position, so the server's `task_array_1` must keep
    // the config's order.
    for (const [at, row] of this.ringTaskNodeList.entries()) row.show(rings[at], ringRewards[at]);
    this.rank.refresh();
  }

  /**
   * Opens the player's own lover page at the stage of choosing a partner.
   */
  onOpenLoverHome(): void {
    uiManager.open(UI.LoverHome, { uid: Account.getUid(), stage: LoverStage.ChooseCandidate });
  }

  protected override onClaimed(_answer: unknown, task: TaskItem): void {
    // The claimed task is found again by id, since its position is what selects the reward. This
    // relies on the task being one of the rings.
    const at = this.actData.special_act.task_array_1.findIndex(({ task_id }) => task_id === task.task_id);
    showReceived(ringRewards[at]!, UI.ActLunarYearLoveRewardPreview);
  }
}
