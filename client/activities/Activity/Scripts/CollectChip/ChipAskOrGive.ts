/*
 * Shows one chip with the number the player holds, then hands over to the friend list. The count
 * comes first from the params and later from `held`; both pass through `showCount`, so the label
 * and the field agree.
 */
import { component, type Label } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { ChipConfig } from "client/Scripts/BundleScripts/Activity/ChipData";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import { countChip } from "./countChip";

interface Params {
  actId: number;
  chipId: number;
  count: number;
}

/** One cat's story, and the way to ask a friend for it or to give it away. */
@component("ChipAskOrGive")
export class ChipAskOrGive extends UIView<Params> {
  rewardItem!: ActRewardItem;
  catCount!: Label;
  story!: Label;

  private count = 0;
  /** Friends may send one meanwhile. */
  private readonly held = new Need(this, () => countChip(this.route.params.chipId), this.showCount, {
    known: true,
  });

  override init({ chipId, count }: Params): void {
    const chip = ChipConfig[chipId];
    // An id without a config leaves the cell, the count and the story unfilled.
    if (!chip) return;
    this.rewardItem.render(chip);
    this.showCount(count);
    this.story.text = chip.desc;
  }

  onAsk(): void {
    this.pickFriend(true);
  }

  onGive(): void {
    this.pickFriend(false);
  }

  private pickFriend(isAsk: boolean): void {
    // `count` follows the spread to replace the older one: opened with 2 and sent one more, the
    // list receives 3.
    this.replaceBy(UI.ActFriendList, { ...this.route.params, count: this.count, isAsk });
  }

  private showCount(count: number): void {
    this.count = count;
    this.catCount.text = `x${count}`;
  }
}
