/*
 * Joins the shared prize layout, in this activity's theme, to the popup's script.
 */
import { prefab } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { ActLunarYearPrayerRewardPopup } from "../Scripts/ActLunarYearPrayerRewardPopup";

export default prefab(ActLunarYearPrayerRewardPopup, {}, <Prizes theme="ActLunarYearPrayer" />);
