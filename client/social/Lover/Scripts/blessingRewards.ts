import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { LOVE_ACTION } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { showReceived } from "client/Scripts/Utils/showReceived";

/** Two activities reward blessings. The answer names neither, so the ids that the home page has stored decide. */
export function showBlessingRewards(rewards: ActReward[]): void {
  const running: unknown = StorageUtil.getItem(StorageType.ActSort);
  if (Array.isArray(running) && running.includes(LOVE_ACTION)) {
    const extra = { showDecoration: true };
    showReceived(rewards, UI.ActLoveActionRewardPreview, extra);
  } else uiManager.openInQueue(UI.ActNewYearMusicRewardPopup, { rewardList: rewards, tiggerAct: true });
}
