/*
 * Makes the summer rebate's reward popup with the shared builder.
 */
import { rewardPopup } from "client/activities/Activity/Blocks/popups";

export default rewardPopup("ActRebateSummer");
