import type { RewardPreview } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import { provide } from "client/FirstScene/scripts/services";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { UINameFor } from "client/Scripts/UI2/UIViews";

/** Queues the popup for rewards that the player has just got. An activity may name a `previewer` in its own look. */
export async function showReceived(
  rewardArray: readonly ShownReward[],
  previewer: UINameFor<RewardPreview> = UI.ActRewardPreviewer,
  extra?: RewardPreview["extra"],
): Promise<void> {
  await uiManager.openInQueue(previewer, { rewardArray, taskState: TaskState.FINISHED, extra });
}

declare module "client/FirstScene/scripts/services" {
  interface Services {
    showReceived: typeof showReceived;
  }
}
provide("showReceived", showReceived);
