/*
 * Presents the rewards that DailyTask has just been granted and adds them to the local account
 * when the player accepts. Until that tap the balance in Account stays unchanged.
 */
import { component } from "engine";
import { DailyRewardKind, type DailyReward } from "client/Scripts/Service/dailyRewards";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import type { DailyRewardSlot } from "./DailyRewardSlot";

const { Coin, Key, Diamond, Point } = DailyRewardKind;
const names = { [Coin]: "金币", [Key]: "钥匙", [Diamond]: "钻石", [Point]: "活跃值" };

@component("DailyTaskReward")
export class DailyTaskReward extends UIView<{ reward: DailyReward[] }> {
  slots: DailyRewardSlot[] = [];

  override init({ reward }: { reward: DailyReward[] }): void {
    for (const [index, slot] of this.slots.entries())
      slot.show(reward[index], ({ type, num }) => `${names[type]} +${num}`);
  }

  onClickButton(): void {
    // Only coins and diamonds are added to Account here; keys and activity points are shown
    // without being booked.
    for (const { type, num } of this.route.params.reward) {
      if (type === Coin) Account.addCoin(num);
      if (type === Diamond) Account.addDiamond(num);
    }
    this.close();
  }
}
