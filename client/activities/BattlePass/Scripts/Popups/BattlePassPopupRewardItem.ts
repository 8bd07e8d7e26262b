/*
 * Shows one reward in a popup cell and opens its preview on touch. Both the loop lists and the
 * fixed cells of the unlock popup use it through initShow.
 */
import { component } from "engine";
import { previewReward } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { isPoints, type ActReward } from "client/Scripts/Service/ActReward";

/** A name of more characters is broken into lines of that width. */
const LINE = { characters: 5, width: 112 };

@component("BattlePassPopupRewardItem")
export class BattlePassPopupRewardItem extends ShowNode<ActReward> {
  rewardItem!: ActRewardItem;

  private reward: ActReward | null = null;

  override onLoad(): void {
    this.listen(this.node, "touch-end", this.onTouch);
  }

  initShow(reward: ActReward): void {
    this.reward = reward;
    this.rewardItem.render(reward);
    const name = this.rewardItem.rewardName;
    if (!name) return;
    const isLong = name.text.length > LINE.characters;
    // Set in both cases, since a cell can be given another reward later. Five characters stay on
    // one line; six wrap within 112 units.
    name.overflow = isLong ? "grow" : "none";
    if (isLong) name.node.width = LINE.width;
  }

  private onTouch(): void {
    // Points have no preview, and a cell not yet filled ignores the touch.
    if (this.reward && !isPoints(this.reward)) previewReward(this.reward);
  }
}
