import { component, type Node } from "engine";
import { ActRewardPopup } from "client/activities/Activity/Scripts/ActRewardPopup";
import type { ShownReward } from "client/Scripts/Service/ActReward";

interface Params {
  rewardList: readonly ShownReward[];
  /** It was won outside the activity's page, by a like. */
  tiggerAct?: boolean;
}

@component("ActLunarYearSpecialRewardPopup")
export class ActLunarYearSpecialRewardPopup extends ActRewardPopup<Params> {
  /** Says where the rewards come from. */
  iconToggle!: Node;

  override init({ rewardList, tiggerAct = false }: Params): void {
    this.iconToggle.active = tiggerAct;
    this.show(rewardList);
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ActLunarYearSpecialRewardPopup: ActLunarYearSpecialRewardPopup;
  }
}
