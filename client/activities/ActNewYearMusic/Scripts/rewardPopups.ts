/*
 * Both popups pass their rewards through withPoints with NOTES before drawing them, so the musical
 * notes are presented the same way in each. One extends the shared triggered popup; the other
 * fills a plain row with the list it is opened with.
 */
import { component } from "engine";
import { TriggeredRewardPopup, type Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { UIView } from "client/Scripts/UI2/UIView2";
import { NOTES } from "./record";

@component("ActNewYearMusicRewardPopup")
export class ActNewYearMusicRewardPopup extends TriggeredRewardPopup {
  protected override show(rewards: Rewards): void {
    super.show(withPoints(NOTES, rewards));
  }
}

/** All that the lottery can give. */
@component("ActNewYearMusicRewardDetailsPopup")
export class ActNewYearMusicRewardDetailsPopup extends UIView<{ rewardList: Rewards }> {
  /**
   * Must be wired by the prefab before init runs, because init draws into it at once.
   */
  prizes!: ActRewardRow;

  override init({ rewardList }: { rewardList: Rewards }): void {
    this.prizes.show(withPoints(NOTES, rewardList));
  }
}
