import { component, type Node } from "engine";
import { ActRewardPopup, type Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { UIView } from "client/Scripts/UI2/UIView2";
import { NOTES } from "./record";

/** `tiggerAct` says that the rewards came by blessing a nest, away from the activity's page. */
type Won = { rewardList: Rewards; tiggerAct?: boolean };

@component("ActNewYearMusicRewardPopup")
export class ActNewYearMusicRewardPopup extends ActRewardPopup<Won> {
  iconTrigger!: Node;

  override init({ rewardList, tiggerAct = false }: Won): void {
    this.iconTrigger.active = tiggerAct;
    this.show(withPoints(NOTES, rewardList));
  }
}

/** All that the lottery can give. */
@component("ActNewYearMusicRewardDetailsPopup")
export class ActNewYearMusicRewardDetailsPopup extends UIView<{ rewardList: Rewards }> {
  prizes!: ActRewardRow;

  override init({ rewardList }: { rewardList: Rewards }): void {
    this.prizes.show(withPoints(NOTES, rewardList));
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ActNewYearMusicRewardPopup: ActNewYearMusicRewardPopup;
    ActNewYearMusicRewardDetailsPopup: ActNewYearMusicRewardDetailsPopup;
  }
}
