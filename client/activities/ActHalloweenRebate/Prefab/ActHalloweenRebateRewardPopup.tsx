/*
 * Builds the rebate's reward popup from the shared block.
 */
import { rewardPopup } from "client/activities/Activity/Blocks/popups";

export default rewardPopup("ActHalloweenRebate", 0.7);
