import { TaskState } from "client/Scripts/Service/Constant";
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";

export function showWon({ reward_info = [] }: ClaimAnswer): void {
  const params = { rewardArray: [reward_info].flat(), taskState: TaskState.FINISHED };
  uiManager.openInQueue(UI.ActLoveActionRewardPreview, params);
}
