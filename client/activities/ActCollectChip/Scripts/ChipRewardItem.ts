/*
 * Draws one prize cell of the wheel. showPrize hands the prize to the inherited render and then
 * sets the mask from receive_count, while formatRewardNum puts a name before the inherited count
 * text.
 */
import { component, type Node } from "engine";
import { ActCustomRewardItem } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import { rewardName } from "client/Common/Scripts/Reward/rewardIcon";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import type { ChipPrize } from "./records";

/**
 * A type without an entry here gets no name before its count.
 */
const kindEndings: Partial<Record<RewardType, string>> = {
  [RewardType.Coin]: "金币",
  [RewardType.Diamond]: "钻石",
  [RewardType.Prop]: "道具",
  [RewardType.GiftCard]: "礼物卡",
  [RewardType.AvatarBox]: "头像框",
  [RewardType.Title]: "称号",
  [RewardType.Scenes]: "场景",
};

/** A prize on the wheel. Its count label begins with the prize's name. */
@component("ChipRewardItem")
export class ChipRewardItem extends ActCustomRewardItem {
  receivedMask!: Node;

  showPrize(prize: ChipPrize): void {
    this.render(prize);
    this.receivedMask.active = !!prize.receive_count;
  }

  override formatRewardNum(reward: ShownReward): string {
    const [name, ending] = [rewardName(reward), reward.type && kindEndings[reward.type]];
    // The kind is not said twice: a coin reward named 金币 stays 金币, while a gift card named 玫瑰
    // becomes 玫瑰礼物卡.
    const kind = !ending ? "" : name.endsWith(ending) ? name : name + ending;
    return kind + super.formatRewardNum(reward);
  }
}
