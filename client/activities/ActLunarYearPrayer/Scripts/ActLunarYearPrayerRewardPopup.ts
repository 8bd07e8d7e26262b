/*
 * Shows the reward it is opened with and calls back when it goes away.
 */
import { component } from "engine";
import { ActRewardPopup, type Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";

interface Params {
  reward: Rewards;
  onClose?: () => void;
}

@component("ActLunarYearPrayerRewardPopup")
export class ActLunarYearPrayerRewardPopup extends ActRewardPopup<Params> {
  override init({ reward }: Params): void {
    this.show(reward);
  }

  /**
   * The send popup uses this to hold back the lantern until now.
   */
  override onDestroy(): void {
    this.route.params.onClose?.();
  }
}
