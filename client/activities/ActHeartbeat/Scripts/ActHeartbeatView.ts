/*
 * Fills the heartbeat page from the record in special_act and claims the ring rewards. draw hands
 * the pair, the ring rows and the rank their parts of the record. A claim takes its own route, and
 * onClaimed then shows the rewards configured for that ring. Ring rows, task_array and ringRewards
 * share one order, which links a task to its rewards.
 */
import { component } from "engine";
import type { PairRank, Standings } from "client/activities/TeamUp/Scripts/PairRank";
import type { PairTask } from "client/activities/TeamUp/Scripts/PairTask";
import { PairView, type PairRecord } from "client/activities/TeamUp/Scripts/PairView";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import type { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import type { ActRankData, TaskItem } from "client/Scripts/Service/ActRecords";
import { RewardType } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { ActHeartbeatRewardConfig } from "./ActHeartbeatRewardConfig";

/**
 * The score comes as love_value here, while the shared rank board reads value; standingsOf
 * translates.
 */
export type HeartbeatRankItem = Omit<ActRankData, "value"> & { love_value: number };

export interface HeartbeatRecord extends PairRecord {
  rank_array: HeartbeatRankItem[];
  self_rank: HeartbeatRankItem;
  /** The two ring rewards. */
  task_array: TaskItem[];
}

const POINTS = { name: "心动值", img: "ActHeartbeat|Texture/icon_heart" };
/** The common reward cell has no picture for a countdown effect. */
const COUNTDOWN = { name: "【爱心喵】倒计时 特效体验卡", img: "ActHeartbeat|Texture/icon_countdown" };
const { Reward_1, Reward_2 } = ActHeartbeatRewardConfig;
/**
 * Built once on load. A countdown effect is replaced by its own name and picture and keeps only
 * its days, so Reward_2 ends with the COUNTDOWN entry and 15 days.
 */
const ringRewards = [Reward_1, Reward_2].map((rewards) =>
  withPoints(POINTS, rewards).map((reward) =>
    reward.type === RewardType.TimerAnim ? { ...COUNTDOWN, days: reward.days } : reward,
  ),
);

/** Couples climb a rank by playing together and by their rings and gifts. */
@component("ActHeartbeatView")
export class ActHeartbeatView extends PairView<HeartbeatRecord> {
  tabs!: PosterTabs;
  rings: PairTask[] = [];
  layerRank!: PairRank;
  /**
   * Stays false until the first record has been drawn, so the first tab is opened once.
   */
  private isDrawn = false;

  protected draw({ special_act: record }: this["actData"]): void {
    this.pair.show(record.self_rank.cp_uid, record.self_rank.love_value);
    // Both lists are read by the row's position, so rings[0] shows the first task with Reward_1.
    for (const [at, row] of this.rings.entries()) row.show(record.task_array[at], ringRewards[at]);
    this.layerRank.show(standingsOf(record));
    // A new record must not take the player away from the other tab.
    if (!this.isDrawn) this.tabs.show(0);
    this.isDrawn = true;
  }

  /** Ring rewards have another route than tasks. */
  override claim(taskId: number): Promise<ClaimAnswer | null> {
    return this.send(ApiAct.receiveActReward(this.actData.act_id, taskId));
  }

  protected override onClaimed(_answer: unknown, task: TaskItem): void {
    // Rewards are kept by position and not by id, so the task's place must be looked up first. The
    // popup shows the configured rewards, not the answer.
    const at = this.actData.special_act.task_array.findIndex(({ task_id }) => task_id === task.task_id);
    uiManager.openInQueue(UI.ActHeartbeatRewardPopup, ringRewards[at]);
  }
}

/**
 * A missing rank_array becomes an empty board, but self_rank must be there, because row takes it
 * apart.
 */
function standingsOf({ rank_array = [], self_rank }: HeartbeatRecord): Standings {
  // Moves love_value to value and copies the other fields: { cp_uid: 7, love_value: 300 } becomes
  // { cp_uid: 7, value: 300 }.
  const row = ({ love_value, ...couple }: HeartbeatRankItem) => ({ ...couple, value: love_value });
  return { rank_array: rank_array.map(row), self_rank: row(self_rank) };
}
