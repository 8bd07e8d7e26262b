import { component, type Label } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { ChipConfig } from "client/Scripts/BundleScripts/Activity/ChipData";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";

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

  override init({ chipId, count }: Params): void {
    const chip = ChipConfig[chipId];
    if (!chip) return;
    this.rewardItem.render(chip);
    this.catCount.text = `x${count}`;
    this.story.text = chip.desc;
  }

  onAsk(): void {
    this.pickFriend(true);
  }

  onGive(): void {
    this.pickFriend(false);
  }

  private pickFriend(isAsk: boolean): void {
    const { actId, chipId } = this.route.params;
    this.replaceBy(UI.ActFriendList, { actId, chipId, isAsk });
  }
}
