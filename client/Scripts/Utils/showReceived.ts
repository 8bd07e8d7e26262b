import type { RewardPreview } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";

/** Queues the popup for rewards that the player has just got. An activity may name a `previewer` in its own look. */
export async function showReceived(
  rewardArray: readonly ShownReward[],
  previewer: UIName = UI.ActRewardPreviewer,
  extra?: RewardPreview["extra"],
): Promise<void> {
  await uiManager.openInQueue(previewer, { rewardArray, taskState: TaskState.FINISHED, extra });
}
