/*
 * Joins the shared prize block to the shared PocketedRewardPopup script, without a class of its
 * own.
 */
import { prefab } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { PocketedRewardPopup } from "client/activities/Activity/Scripts/ActRewardPopup";

export default prefab(PocketedRewardPopup, {}, <Prizes theme="ActHeartbeat" />);
