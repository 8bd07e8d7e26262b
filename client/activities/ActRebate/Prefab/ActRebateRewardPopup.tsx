/*
 * Shows a collected gift in the shared prize layout.
 */
import { prefab } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { ActRebateRewardPopup } from "../Scripts/ActRebateView";

export default prefab(ActRebateRewardPopup, {}, <Prizes theme="ActRebate" />);
