/*
 * Shows a couple's notes and rank together with a lottery that is paid with tickets, and runs the
 * draw. `draw` spreads the record over both tabs: `task_array_2` holds the ticket tasks,
 * `task_array_1` the ring tasks. A touch on the lottery asks the server first, then tumbles the
 * balls and announces the prize. Claims announce their rewards through the same popup.
 */
import { component, type Label, type Node } from "engine";
import { untilText } from "client/activities/Activity/Scripts/ActView";
import { announce } from "client/activities/Activity/Scripts/announce";
import { bringIntoView } from "client/activities/Activity/Scripts/bringIntoView";
import type { PairRank } from "client/activities/TeamUp/Scripts/PairRank";
import type { PairTask } from "client/activities/TeamUp/Scripts/PairTask";
import { PairView } from "client/activities/TeamUp/Scripts/PairView";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import { RING_TASKS } from "client/activities/TeamUp/Scripts/rules";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { RewardType } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { sleep } from "client/Scripts/Utils/util/time";
import type { ActNewYearLotteryAnimation } from "./ActNewYearLotteryAnimation";
import { NOTES, type MusicRecord } from "./record";

/**
 * In seconds, while the delay below is in milliseconds: the prize appears 400 ms before the balls
 * come to rest.
 */
const TUMBLE_SECONDS = 1.6;
/** The delay before the prize is shown; the balls are still moving then. */
const PRIZE_AFTER_MS = 1200;

/** A couple collects notes for a rank; tasks pay the tickets of a lottery. */
@component("ActNewYearMusicView")
export class ActNewYearMusicView extends PairView<MusicRecord> {
  labTime!: Label;
  labLotteryCount!: Label;
  prizes!: ActRewardRow;
  taskRedPoint!: Node;
  lotteryAnimation!: ActNewYearLotteryAnimation;
  rings: PairTask[] = [];
  blessRewards!: ActRewardRow;
  /** The second button that leads to the nest, shown without a partner. */
  btnBind2!: Node;
  rankLayer!: PairRank;

  protected draw(record: this["actData"]): void {
    const own = record.special_act;
    this.labTime.text = untilText(record, "YYYY年MM月DD日");
    this.labLotteryCount.text = `新年抽奖券：${own.lottery_count}`;
    // Coins are left out of the machine's row, whatever else the lottery offers.
    this.prizes.show(withPoints(NOTES, own.lottery_rewards).filter(({ type }) => type !== RewardType.Coin));
    // Lights up while at least one ticket task is finished but not yet claimed.
    this.taskRedPoint.active = own.task_array_2.some(({ state }) => state === TaskState.FINISHED);
    for (const [at, row] of this.rings.entries()) {
      // The row's index selects a ring task id, and the id finds the task, so the order of the
      // server's array does not matter. A task that is absent gives undefined.
      const task = own.task_array_1.find(({ task_id }) => task_id === RING_TASKS[at]);
      row.show(task, withPoints(NOTES, task?.reward_array));
    }
    this.blessRewards.show(withPoints(NOTES, own.bless_rewards));
    // A `cp_uid` of 0 counts as no partner.
    this.btnBind2.active = !own.cp_uid;
    this.pair.show(own.cp_uid, own.score);
    this.rankLayer.refresh();
  }

  /** The prize is timed by a plain timer, so that it is shown even if the player changes the tab meanwhile. */
  @noRepeat()
  async onTouchLottery(): Promise<void> {
    const answer = await this.send(ApiAct.doLottery(this.actData.act_id));
    // Without an answer from the server nothing moves and no prize is shown.
    if (!answer) return;
    // The player may have scrolled the machine away, so it is brought back before the balls start.
    bringIntoView(this.lotteryAnimation.node);
    // Not awaited yet, because the timer below has to run alongside the balls.
    const tumbling = this.lotteryAnimation.playAnimation(TUMBLE_SECONDS);
    await sleep(PRIZE_AFTER_MS);
    announce(UI.ActNewYearMusicRewardPopup, { rewardList: answer.reward_array });
    // Keeps the method running until the balls lie still. It cannot hang when the tab changes, as
    // disabling the balls ends the run and resolves this promise.
    await tumbling;
  }

  onTouchRewardDetail(): void {
    // Hands over the list as the record holds it, without the coin filter that `draw` applies to
    // the machine's row.
    uiManager.open(UI.ActNewYearMusicRewardDetailsPopup, {
      rewardList: this.actData.special_act.lottery_rewards,
    });
  }

  onTouchTask(): void {
    const { actData } = this;
    // The popup works on the ticket tasks alone; the ring tasks have their own rows in the view.
    uiManager.open(UI.ActNewYearMusicTaskPopup, { taskList: actData.special_act.task_array_2, actData });
  }

  protected override onClaimed({ reward_info }: ClaimAnswer): void {
    announce(UI.ActNewYearMusicRewardPopup, { rewardList: reward_info });
  }
}
