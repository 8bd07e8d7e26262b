/*
 * Builds the popup that the travel view announces after a claim.
 */
import { rewardPopup } from "client/activities/Activity/Blocks/popups";

export default rewardPopup("ActNationalTravel", 0.9);
