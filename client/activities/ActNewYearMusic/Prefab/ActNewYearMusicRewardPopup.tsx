/*
 * Builds the prize popup that the music view announces after a draw or a claim.
 */
import { prefab } from "engine";
import { TriggeredPrizes } from "client/activities/Activity/Blocks/popups";
import { ActNewYearMusicRewardPopup } from "../Scripts/rewardPopups";

export default prefab(
  ActNewYearMusicRewardPopup,
  { crowdedScale: 0.9 },
  <TriggeredPrizes theme="ActNewYearMusic" source="新年音乐派对" />,
);
