/*
 * Runs the winter page: a dice board and a team of two, both drawn from the special_act part of
 * the activity record. The base view is left to work the dice, while this class supplies the move
 * from the server, the display of the winnings and the drawing. Each draw sets the counts, board,
 * team, ring tasks and rank afresh. The popups receive their data as they are opened.
 */
import { component, type Label, type Node } from "engine";
import type { ActTaskItem } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import {
  DiceBoardView,
  type CellRewards,
  type Move,
} from "client/activities/DiceBoard/Scripts/DiceBoardView";
import type { PairPanel } from "client/activities/TeamUp/Scripts/PairPanel";
import type { PairRank } from "client/activities/TeamUp/Scripts/PairRank";
import type { ScoredPair } from "client/activities/TeamUp/Scripts/PairView";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import { invitersNow } from "client/activities/TeamUp/Scripts/partner";
import type { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward, ShownReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showReceived } from "client/Scripts/Utils/showReceived";
import { POINTS, TaskRewardConfig } from "./config";

/**
 * The partner, the score and today's score come from ScoredPair; the fields from
 * normal_lottery_count on serve the dice board.
 */
export interface Adventure extends ScoredPair {
  /** The two tasks for using a ring. */
  task_array: TaskItem[];
  /** Who waits for the player's answer. */
  invite_uids: number[];
  normal_lottery_count: number;
  advance_lottery_count: number;
  lottery_task_array: TaskItem[];
  lottery_array: CellRewards[];
  cur_position: number;
  /** Laps. */
  lottery_round: number;
}

const PREVIEWER = UI.ActWinterAdventureRewardPreview;

/** A dice board in the snow, and beside it a team of two with its adventure value and rank. */
@component("ActWinterAdventure")
export class ActWinterAdventure extends DiceBoardView<ActivityItem & { special_act: Adventure }> {
  tabs!: PosterTabs;
  labLaps!: Label;
  pair!: PairPanel;
  ringTasks: ActTaskItem[] = [];
  rank!: PairRank;
  inviterRedPoints: Node[] = [];

  protected readonly pace = { beforeWalk: 1000, step: 200, afterWalk: 200, beforeRewards: 1000 };

  private get own(): Adventure {
    return this.actData.special_act;
  }

  protected draw(record: this["actData"]): void {
    const { own } = this;
    // A count that the record lacks reads as 0.
    this.normalDiceCount.text = `雪球骰子：${own.normal_lottery_count ?? 0}个`;
    this.advanceDiceCount.text = `七彩骰子：${own.advance_lottery_count ?? 0}个`;
    this.labLaps.text = `已完成：${own.lottery_round ?? 0}圈`;
    this.showBoard(own.lottery_array, own.cur_position ?? 0, own.lottery_task_array);

    this.pair.show(own.cp_uid, own.score);
    for (const dot of this.inviterRedPoints) dot.active = !!own.invite_uids?.length;
    // The table's rewards replace the task's own, matched by index: the first task shows 520
    // points and a 15-day title. A task without a row is skipped.
    for (const [at, task] of own.task_array.entries())
      this.ringTasks[at]?.render(
        { ...task, reward_array: withPoints(POINTS, TaskRewardConfig[at]) as ActReward[] },
        record,
        PREVIEWER,
      );
    this.rank.refresh();
  }

  /**
   * Only the invitation anchor is handled. It brings up the team tab, index 1, before the list
   * opens over it.
   */
  override anchorTo({ anchor }: { anchor: string }): void {
    if (anchor !== "beinvite") return;
    this.tabs.show(1);
    this.onOpenInviterList();
  }

  onOpenTaskList(): void {
    uiManager.open(UI.ActWinterAdventureTaskList, {
      taskList: this.own.lottery_task_array,
      actData: this.actData,
    });
  }

  onChooseSteps(): void {
    // With no special dice left, the chooser stays shut; otherwise the chosen steps go straight to
    // roll.
    if (!this.own.advance_lottery_count) uiManager.toast("七彩骰子不足");
    else uiManager.open(UI.ActWinterAdventureDiceRoll, { throwCallback: (steps) => this.roll(steps) });
  }

  onOpenInviteeList(): void {
    uiManager.open(UI.ActWinterAdventureInviteeList);
  }

  @noRepeat()
  async onOpenInviterList(): Promise<void> {
    const actId = this.actData.act_id;
    const inviters = await invitersNow(actId, this.own.invite_uids);
    // The page may have stopped running during the wait, and then no popup may open. A missing
    // answer also ends here, while an empty list gets its own notice.
    if (!inviters || !this.running) return;
    if (inviters.length) uiManager.open(UI.ActWinterAdventureInviterList, { actId, inviters });
    else uiManager.open(UI.ActWinterAdventureInviterEmpty);
  }

  onDismiss(): void {
    uiManager.open(UI.ActWinterAdventureConfirmJoin, { cpUid: this.own.cp_uid });
  }

  onOpenScoreRule(): void {
    const { today_game_score: todayScore, lottery_round: totalTurn } = this.own;
    uiManager.open(UI.ActWinterAdventureScoreRule, { todayScore, totalTurn });
  }

  onOpenScoreLog(): void {
    uiManager.open(UI.ActWinterAdventureScoreLog, { act_id: this.actData.act_id });
  }

  /**
   * Steps of 0 mean an ordinary roll: the request goes out without a number and the server's
   * rand_num is walked. With 4 chosen, 4 is sent and walked. A failed request passes its empty
   * answer on, so there is no move.
   */
  protected async requestMove(steps: number): Promise<Move | null> {
    const answer = await this.send(ApiAct.doLottery(this.actData.act_id, steps || undefined));
    return (
      answer && { steps: steps || (answer.rand_num ?? 0), rewards: withPoints(POINTS, answer.reward_array) }
    );
  }

  protected showWon(rewardArray: ShownReward[]): void {
    showReceived(rewardArray, PREVIEWER);
  }
}
