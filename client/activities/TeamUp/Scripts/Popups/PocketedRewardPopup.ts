import { component } from "engine";
import { ActRewardPopup } from "client/activities/Activity/Scripts/ActRewardPopup";
import { playRewardSound } from "client/activities/Activity/Scripts/announce";

/** A reward popup whose sound comes when the player pockets the rewards, not when it opens. */
@component("PocketedRewardPopup")
export class PocketedRewardPopup extends ActRewardPopup {
  override close(): void {
    playRewardSound();
    super.close();
  }
}
