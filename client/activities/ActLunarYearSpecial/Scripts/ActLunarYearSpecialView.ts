/*
 * Runs the new year dice board together with its daily boxes. The shared dice board does the
 * walking; this class supplies what differs: how a record is drawn, how a move is requested and
 * how winnings are shown. Everything on the page comes from the special_act part of the latest
 * record, so counts are read from there and not kept separately. Opening a box goes through the
 * same claim as a task, under an id of its own.
 */
import { component, type Label, type Node } from "engine";
import { untilText } from "client/activities/Activity/Scripts/ActView";
import { announce } from "client/activities/Activity/Scripts/announce";
import {
  DiceBoardView,
  type CellRewards,
  type Move,
} from "client/activities/DiceBoard/Scripts/DiceBoardView";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward, ShownReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";

/**
 * The counts of dice are kept apart: normal ones move a random number of steps, advance ones a
 * number the player chooses.
 */
export interface LunarBoard {
  cur_position: number;
  cur_round: number;
  /** Today's: rewards that likes have brought, games that earned a box, boxes not yet opened. */
  favour_count: number;
  game_count: number;
  /**
   * These boxes are included in game_count, so the difference of the two is the number already
   * opened.
   */
  remain_game_reward: number;
  normal_step_count: number;
  advance_step_count: number;
  step_rewards: CellRewards[];
  task_array: TaskItem[];
}

/** Claiming this task id opens a box. */
const A_BOX = -1;

/** A dice board for the new year, and three boxes a day for those who play. */
@component("ActLunarYearSpecialView")
export class ActLunarYearSpecialView extends DiceBoardView<ActivityItem & { special_act: LunarBoard }> {
  labTime!: Label;
  labCount!: Label;
  labRewardCount!: Label;
  openRedPoint!: Node;

  protected readonly pace = { beforeWalk: 500, step: 100, afterWalk: 500, beforeRewards: 0 };

  /**
   * Redraws the whole page from one record, so it can be called again with a newer one at any
   * time.
   */
  protected draw(record: this["actData"]): void {
    const own = record.special_act;
    this.labTime.text = untilText(record);
    // With three games played and two boxes left, this reads 1/3.
    this.labCount.text = `今日已拆盒：${own.game_count - own.remain_game_reward}/3`;
    this.labRewardCount.text = `今日点赞触发奖励：${own.favour_count}`;
    this.normalDiceCount.text = `普通骰子：${own.normal_step_count}个`;
    this.advanceDiceCount.text = `七彩骰子：${own.advance_step_count}个`;
    this.openRedPoint.active = own.remain_game_reward > 0;
    this.showBoard(own.step_rewards, own.cur_position, own.task_array);
  }

  /**
   * The decorator guards against a second tap while a box is being opened.
   */
  @noRepeat()
  async onTouchOpen(): Promise<void> {
    const answer = await this.claim(A_BOX);
    // The reward may be missing, single or a list. Wrapping it and flattening once gives an empty
    // list, a list of one or the list itself.
    if (answer) this.showWon([answer.reward_info ?? []].flat());
  }

  onOpenTaskList(): void {
    const { actData } = this;
    uiManager.open(UI.ActLunarYearSpecialGetStepPopup, { taskList: actData.special_act.task_array, actData });
  }

  /**
   * Without a chosen-step die the chooser stays closed and a toast says so. Otherwise the popup
   * gets a callback, and the roll starts only when that is called with the steps.
   */
  onChooseSteps(): void {
    if (this.actData.special_act.advance_step_count <= 0) uiManager.toast("暂无可用步数～");
    else
      uiManager.open(UI.ActLunarYearSpecialSpecifyStepPopup, { throwCallback: (steps) => this.roll(steps) });
  }

  /**
   * Translates the server's field names into the move that the board walks. A falsy answer is
   * passed on as it is, and a move without rewards gets an empty list.
   */
  protected async requestMove(steps: number): Promise<Move | null> {
    const answer = await this.send(ApiAct.doMoveStep(this.actData.act_id, steps));
    return answer && { steps: answer.move_step, rewards: answer.reward_array ?? [] };
  }

  /**
   * The tiggerAct flag is left out, so the popup hides the note on where the rewards come from.
   */
  protected showWon(rewardList: ShownReward[]): void {
    announce(UI.ActLunarYearSpecialRewardPopup, { rewardList });
  }
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/do_move_step": {
      /**
       * The steps asked for and the steps in the answer are separate fields; the walk uses the
       * answer.
       */
      fields: { act_id: number; move_num: number };
      answer: { move_step: number; reward_array?: ActReward[] };
    };
  }
}
