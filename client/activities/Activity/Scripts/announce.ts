import { isPoints, type ActReward } from "client/Scripts/Service/ActReward";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import type { OpenArgs } from "client/Scripts/UI2/UIViews";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { showReceived } from "client/Scripts/Utils/showReceived";

export function playRewardSound(): void {
  AudioUtil.playAudio(AudioName.ActGetReward);
}

/** Shows what was granted, with the sound. While another view is opening it waits its turn, and is never dropped. */
export function announce<Name extends UIName>(popup: Name, ...args: OpenArgs<Name>): void {
  playRewardSound();
  uiManager.openInQueue(popup, ...args);
}

type Granted = Partial<Record<"reward_info" | "reward_array", ActReward | ActReward[]>>;

/** For an answer whose page has closed. The common previewer cannot draw an activity's own points, so they are left out. */
export function announceLate({ reward_info = [], reward_array = [] }: Granted): void {
  const rewardArray = [reward_info, reward_array].flat().filter((reward) => !isPoints(reward));
  if (rewardArray.length) showReceived(rewardArray);
}
