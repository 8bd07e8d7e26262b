/*
 * Shows gains with the shared PocketedRewardPopup script, in this activity's theme.
 */
import { prefab } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { PocketedRewardPopup } from "client/activities/TeamUp/Scripts/Popups/PocketedRewardPopup";

export default prefab(PocketedRewardPopup, {}, <Prizes theme="ActPlayPairs" />);
