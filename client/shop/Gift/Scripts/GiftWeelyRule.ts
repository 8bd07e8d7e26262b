/*
 * Fills the weekly gift popup from what the account has stored. onLoad shows that at once, and the
 * Need is given the account's update together with show, so show may run again and sets both
 * labels anew.
 */
import { component, type Label } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { RewardType } from "client/Scripts/Service/ActReward";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";

/** This week's shop gifts, and how far the player has got with them. */
@component("GiftWeelyRule")
export class GiftWeelyRule extends UIView {
  hitLabel!: Label;
  sendLabel!: Label;
  slots: ActRewardItem[] = [];
  /** The gift panel has fetched it. */
  private readonly shop = new Need(this, () => Account.updateUserWeeklyGiftInfo(), this.show, {
    known: true,
  });

  override onLoad(): void {
    this.show();
  }

  private show(): void {
    const { hitCount, hitCountMax, sendCount, giftList } = Account.getUserWeeklyGiftInfo();
    this.hitLabel.text = `已暴击：${hitCount}/${hitCountMax}`;
    this.sendLabel.text = `本周已送新礼物：${sendCount}`;
    // The index of a gift is the index of its cell. Gifts beyond the last cell are skipped, and
    // with fewer gifts the remaining cells stay as they are.
    for (const [index, id] of giftList.entries())
      this.slots[index]?.render({ id, type: RewardType.GiftCard, num: 1, days: 0 });
  }
}
