/*
 * Adapts the common reward and task cells to this activity, and animates the cells of the wheel.
 * The reward cell gives coins, which come without a kind, a picture and a name before the common
 * cell renders them. The milestone shows what it gave in the activity's own reward popup. The
 * animation returns each cell to the place it came from, so the next draw starts from an intact
 * ring.
 */
import { component, stopTweens, tween, type Node } from "engine";
import { ShiningTask } from "client/activities/Activity/Scripts/Task/ShiningTask";
import { whileSeen } from "client/activities/Activity/Scripts/whileSeen";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { Mode } from "client/Common/Scripts/Reward/rewardIcon";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { COIN_OPTION, LOTTERY_AVATAR } from "./record";

/** A reward cell that can draw return coins. */
@component("ReturnRewardItem")
export class ReturnRewardItem extends ActRewardItem {
  /** A golden edge, shown around the rewards that can be bound. */
  glory: Node | null = null;

  override render(reward: ShownReward, mode?: Mode): Promise<void> {
    const { type, id = 0, num = 0 } = reward;
    const isCoins = type === RewardType.UNDEFINED;
    // Coins get the edge only at the amount of the option that can be bound: 10000 has it, the 100
    // coins of a ten-draw do not. Other rewards are judged by their id. Cells built without an
    // edge skip this.
    if (this.glory) this.glory.active = isCoins ? num === COIN_OPTION.num : LOTTERY_AVATAR.includes(id);
    const coins = { img: "ActLimiteStore|Texture/icon_returnCoin2", name: "返场币", num };
    return super.render(isCoins ? coins : reward, mode);
  }
}

/** A reward for so many draws. */
@component("ReturnMilestone")
export class ReturnMilestone extends ShiningTask {
  override async onTaskClick(): Promise<void> {
    // A tap on an unreached milestone does nothing. One that was already claimed is still passed
    // on, so the player is told that it has been taken.
    if (this.taskData.state !== TaskState.UNFINISHED) await super.onTaskClick();
  }

  protected override async claim(): Promise<void> {
    const { reward_array: rewardList = [] } = this.taskData;
    const [error] = await this.takeTaskReward();
    // The popup opens after the claim has succeeded, and not for a milestone without rewards.
    if (!error && rewardList.length) uiManager.openInQueue(UI.ActLimiteStoreRewardPopup, { rewardList });
  }
}

/** The cell spirals once into its parent's origin, and springs back to its place. */
export async function swirl(prize: ActRewardItem): Promise<void> {
  const cell = prize.node;
  // The place to return to. It must be read before the flight starts, because the spiral ends at
  // the origin with a scale of 0.
  const { x, y, scale } = cell;
  // The place as an angle and a distance from the parent's origin: the top cell at (0, 206) gives
  // a quarter turn and 206.
  const [start, radius] = [Math.atan2(y, x), Math.hypot(x, y)];
  const flight = tween(cell)
    .to(0.3, { scale: 0 }, { easing: "quadIn" })
    .onStep((way) => {
      // The angle makes one full turn while the distance shrinks to 0. For the cell at (0, 206), a
      // way of 0.5 gives half a turn and half the distance, which is (0, -103).
      const [angle, distance] = [start + way * 2 * Math.PI, radius * (1 - way)];
      cell.place(Math.cos(angle) * distance, Math.sin(angle) * distance);
    })
    .to(0.3, { x, y, scale }, { easing: "backOut" })
    .promise();
  await whileSeen(prize, flight);
  // The cell may have been destroyed during the wait.
  if (!cell.valid) return;
  // Ends what may be left of the flight, which would otherwise go on moving the cell after the
  // next line.
  stopTweens(cell);
  // Restores the exact place and size, even where the flight was cut short.
  Object.assign(cell, { x, y, scale });
}
