import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";

const LOVE_ACTION = 26;

/** Two activities reward blessings. The answer names neither, so the ids that the home page has stored decide. */
export function showBlessingRewards(rewards: ActReward[]): void {
  const running: unknown = StorageUtil.getItem(StorageType.ActSort);
  if (Array.isArray(running) && running.includes(LOVE_ACTION)) {
    const extra = { showDecoration: true };
    uiManager.openInQueue(UI.ActLoveActionRewardPreview, {
      rewardArray: rewards,
      taskState: TaskState.FINISHED,
      extra,
    });
  } else uiManager.openInQueue(UI.ActNewYearMusicRewardPopup, { rewardList: rewards, tiggerAct: true });
}
