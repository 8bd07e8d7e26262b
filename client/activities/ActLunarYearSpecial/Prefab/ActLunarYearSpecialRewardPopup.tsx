/*
 * Lays out the reward popup, naming the activity as the source of prizes won elsewhere.
 */
import { prefab } from "engine";
import { TriggeredPrizes } from "client/activities/Activity/Blocks/popups";
import { TriggeredRewardPopup } from "client/activities/Activity/Scripts/ActRewardPopup";

export default prefab(
  TriggeredRewardPopup,
  {},
  <TriggeredPrizes theme="ActLunarYearSpecial" source="新春特别企划活动" />,
);
