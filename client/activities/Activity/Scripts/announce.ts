import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import type { OpenArgs } from "client/Scripts/UI2/UIViews";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";

export function playRewardSound(): void {
  AudioUtil.playAudio(AudioName.ActGetReward);
}

/** Shows what was granted, with the sound. While another view is opening it waits its turn, and is never dropped. */
export function announce<Name extends UIName>(popup: Name, ...args: OpenArgs<Name>): void {
  playRewardSound();
  uiManager.openInQueue(popup, ...args);
}
