/*
 * Swaps the previewer that all custom reward items share through a static field, and puts the
 * common one back when disabled.
 */
import { component, Component } from "engine";
import { ActCustomRewardItem } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import type { RewardPreview } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { UINameFor } from "client/Scripts/UI2/UIViews";

/** While its poster is shown, tapped rewards open in the activity's own previewer. */
@component("OwnPreviewer")
export class OwnPreviewer extends Component {
  previewer: UINameFor<RewardPreview> = UI.ActRewardPreviewer;

  override onEnable(): void {
    ActCustomRewardItem.rewardPreviewer = this.previewer;
  }

  override onDisable(): void {
    // The old poster must be disabled before the next is enabled, or this reset would undo the
    // next one's choice.
    ActCustomRewardItem.rewardPreviewer = UI.ActRewardPreviewer;
  }
}
