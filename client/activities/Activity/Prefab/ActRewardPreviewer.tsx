/*
 * Makes a prefab of the common reward preview without an activity's theme.
 */
import { prefab } from "engine";
import { RewardPreview } from "client/Common/Blocks/rewards";
import { ActRewardPreviewer } from "client/Common/Scripts/Reward/ActRewardPreviewer";

export default prefab(ActRewardPreviewer, {}, <RewardPreview />);
