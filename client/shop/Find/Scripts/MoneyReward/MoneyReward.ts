/*
 * Runs a board of two timed tasks that can be accepted, claimed or swapped for others. The board's
 * answer is the source for both panels and for the swap's price, and each panel keeps the task it
 * last drew, which its button then acts on. Accepting or claiming ends with a new fetch of the
 * board, while a swap puts the board it receives in place of the old answer and draws it midway
 * through a slide.
 */
import { component, stopTweens, tween, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { AdType, MoneyTaskStatus, PRIZE_TYPE, TaskLevel } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { BountyStep, type Bounty, type BountyBoard } from "client/Scripts/Service/freeRewards";
import { firstOf } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { RewardVideo } from "client/Scripts/Utils/RewardVideo";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { pulse } from "../Reward/pulse";
import { stateOf, type BountyPanel } from "./BountyPanel";

const SLIDE = { seconds: 0.3, distance: 590 };

/** Two timed tasks: the player pays to take one, and gets its bounty when it is done in time. */
@component("MoneyReward")
export class MoneyReward extends UIView {
  coinPanel!: BountyPanel;
  diamondPanel!: BountyPanel;
  swapButton!: Node;
  swapIcon!: Sprite;
  swapIcons!: [video: SpriteFrame, plain: SpriteFrame];
  free!: Label;
  /** The swap's price. Its parent also holds the diamond icon. */
  cost!: Label;
  private readonly board = new Need(this, () => Api.getMoneyTaskInfo(), this.draw, {
    tells: true,
    changesAt: ({ task_infos = [] }) => firstOf(task_infos.map(({ expire_time }) => expire_time)),
  });
  private rewardVideo!: RewardVideo;

  override start(): void {
    this.rewardVideo = RewardVideo.of(this, AdType.Task, "看完视频才能更换任务哦~");
    pulse(this.swapButton, 3);
  }

  onCoinBtnClick(): void {
    this.inTurn(() => this.advance(this.coinPanel.task));
  }

  onDiamondBtnClick(): void {
    this.inTurn(() => this.advance(this.diamondPanel.task));
  }

  onChangeTask(): void {
    // After a failed fetch the swap's price is unknown, so the button only fetches again.
    const { answer } = this.board;
    this.inTurn(() => (answer ? this.swap(answer) : this.board.ask()));
  }

  /** Accepting, claiming and swapping share one guard, since each changes the tasks that the others act on. */
  @noRepeat()
  private inTurn(action: () => Promise<void>): Promise<void> {
    return action();
  }

  /**
   * One button serves both steps: a completed task is claimed, another is accepted. The task is
   * null until its panel has been drawn, and the click then does nothing.
   */
  private async advance(task: Bounty | null): Promise<void> {
    if (!task) return;
    const isClaim = task.status === MoneyTaskStatus.Completed;
    const [error] = await withSpinner(
      Api.receiveMoneyTask(task.id, isClaim ? BountyStep.Claim : BountyStep.Accept),
      0,
    );
    if (error) return void UIView.checkApiError(error);
    // Taken from the task as it was at the click, since the board is not fetched again until the
    // end.
    const { amount, currency_type } = isClaim ? task.reward : task.price;
    const isCoin = currency_type === CurrencyType.Coin;
    if (isClaim) {
      uiManager.openWhenFree(UI.RewardAlert, {
        count: amount,
        type: isCoin ? PRIZE_TYPE.COIN : PRIZE_TYPE.DIAMOND,
      });
      Emitter.fire(CustomMessage.UpdateHomeStatus);
    } else if (isCoin) Account.addCoin(-amount);
    else Account.addDiamond(-amount);
    // Awaited, so the shared action lasts until the new board has been asked for and not just
    // until the server has accepted the step.
    await this.board.ask();
  }

  private async swap({ refresh_price: price, task_infos: tasks = [] }: BountyBoard): Promise<void> {
    // A finished task counts as well, since its bounty is still unclaimed and would be given up.
    // Offered, failed and claimed tasks are swapped without asking.
    if (tasks.some((task) => ["running", "done"].includes(stateOf(task)))) {
      if (!(await uiManager.confirm({ title: "更换提示", desc: "当前有正在进行的任务，更换后视为放弃" })))
        return;
    }
    // A price of 0 means a video on an ad platform. Elsewhere it goes through buy, which then
    // takes 0 diamonds.
    const isForVideo = platform.isAdPlatform && !price;
    const board = await (isForVideo
      ? this.rewardVideo.earn(() => Api.swapMoneyTasks())
      : buy(Api.swapMoneyTasks(), price));
    if (!this.valid || (isForVideo && !board)) return;
    this.board.answer = board ?? this.board.answer;
    const { seconds, distance } = SLIDE;
    // Each panel leaves to x -590, jumps unseen to 590 and comes in to 0, with 0.3 seconds for
    // each way. Earlier tweens are stopped first, or they would pull at the same x.
    for (const { node } of [this.coinPanel, this.diamondPanel]) {
      stopTweens(node);
      tween(node).to(seconds, { x: -distance }).set({ x: distance }).to(seconds, { x: 0 }).start();
    }
    // Timed for the moment between the two ways, so the old tasks slide out and the new ones slide
    // in.
    this.after(seconds, () => this.draw(this.board.answer!));
  }

  private draw({ refresh_price: price, task_infos: tasks = [] }: BountyBoard): void {
    // Any tag but Simple goes to the diamond panel. A panel for which the board has no task keeps
    // what it showed before.
    for (const task of tasks) (task.tag === TaskLevel.Simple ? this.coinPanel : this.diamondPanel).draw(task);
    this.swapIcon.frame = this.swapIcons[platform.isAdPlatform && !price ? 0 : 1];
    this.free.text = platform.isAdPlatform ? "看视频免费更换" : "今日首次免费";
    this.free.node.active = !price;
    this.cost.text = String(price);
    // Hiding the parent takes the diamond icon away with the number, leaving the free text alone
    // when the price is 0.
    this.cost.node.parent!.active = price > 0;
  }
}

/** Null after a refusal. One for want of diamonds leads to more. */
async function buy(swap: ReturnType<typeof Api.swapMoneyTasks>, price: number): Promise<BountyBoard | null> {
  const [error, board] = await withSpinner(swap, 0);
  if (error) UIView.checkApiError(error);
  else Account.addDiamond(-price);
  return board;
}
