/*
 * Builds the reward preview in the activity's own theme.
 */
import { rewardPreview } from "client/activities/Activity/Blocks/popups";

export default rewardPreview("ActMidAutumn");
