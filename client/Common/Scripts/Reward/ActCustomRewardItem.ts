import { component } from "engine";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { ActRewardItem } from "./ActRewardItem";
import type { RewardPreview } from "./ActRewardPreviewer";

/** A reward cell that may have its reward from the prefab, and shows it large when tapped. */
@component("ActCustomRewardItem")
export class ActCustomRewardItem extends ActRewardItem {
  /** The view that all cells open on a tap. An activity with its own previewer sets it while the activity is shown. */
  static rewardPreviewer: UINameFor<RewardPreview> = "ActRewardPreviewer";

  reward: ShownReward = { type: RewardType.UNDEFINED, id: 0, num: 0, days: 0 };
  canPreview = true;

  override onLoad(): void {
    if (!this.rewardData) this.setReward();
  }

  setReward(reward = this.reward): void {
    this.reward = reward;
    this.render(reward);
  }

  override onRewardClick(): void {
    super.onRewardClick();
    if (this.canPreview && this.rewardData) previewReward(this.rewardData);
  }
}

export function previewReward(reward: ShownReward): void {
  const params = { rewardArray: [reward], taskState: TaskState.UNFINISHED };
  uiManager.open(ActCustomRewardItem.rewardPreviewer, params);
}
