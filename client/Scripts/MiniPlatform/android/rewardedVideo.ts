import { AndroidAdSdkComponent } from "client/FirstScene/scripts/AndroidAdSdkComponent";
import type { RewardedVideoAd } from "../hostTypes";

/** The shell's rewarded video in the shape that the other hosts give theirs, so that callers know only one. */
export function nativeRewardedVideo(): RewardedVideoAd {
  let listeners: ((result: { isEnded: boolean }) => void)[] = [];
  return {
    // The shell loads when it shows, and tells a failure as a video that was not watched.
    async load() {},
    onError() {},
    onClose: (listener) => void listeners.push(listener),
    async show() {
      AndroidAdSdkComponent.Instance.showRewardVideoAd((isEnded) => {
        for (const listener of listeners) listener({ isEnded });
      });
    },
    destroy: () => void (listeners = []),
  };
}
