import { component, Component } from "engine";
import { ActCustomRewardItem } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";

/** While its poster is shown, tapped rewards open in the activity's own previewer. */
@component("OwnPreviewer")
export class OwnPreviewer extends Component {
  previewer: UIName = UI.ActRewardPreviewer;

  override onEnable(): void {
    ActCustomRewardItem.rewardPreviewer = this.previewer;
  }

  override onDisable(): void {
    ActCustomRewardItem.rewardPreviewer = UI.ActRewardPreviewer;
  }
}
