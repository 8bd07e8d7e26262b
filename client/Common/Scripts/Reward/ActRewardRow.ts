import { component, Component } from "engine";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { previewReward } from "./ActCustomRewardItem";
import { ActRewardItem } from "./ActRewardItem";

/** Any number of rewards, in copies of the cell that is its first child. */
@component("ActRewardRow")
export class ActRewardRow extends Component {
  /** Shows a tapped reward large. Without it "RewardClick" travels on to the row's owner. */
  canPreview = true;

  override onLoad(): void {
    if (!this.canPreview) return;
    this.listen(this.node, "RewardClick", (event) => {
      event.stop();
      previewReward(event.data);
    });
  }

  show(rewards: readonly ShownReward[] = []): void {
    showRows(this.node, ActRewardItem, rewards, (cell, reward) => cell.render(reward));
  }
}
