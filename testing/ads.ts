import type { RewardedVideoAd } from "client/Scripts/MiniPlatform/hostTypes";

type HostError = { errCode: number; errMsg: string };

const VIDEO_MS = 1000;

/** A host that shows videos where others sell: `const ads = scriptedAds(); play({ host: ads.host })`. */
export function scriptedAds() {
  const ads = {
    /** How the next videos end. Each runs for a second. */
    outcome: "watched" as "watched" | "skipped" | HostError,
    shown: 0,
    destroyed: 0,
    host: { isPaymentPlatform: false, createRewardedVideoAd },
  };

  function createRewardedVideoAd(): RewardedVideoAd {
    let closed: ((result: { isEnded: boolean }) => void) | undefined;
    let failed: ((error: HostError) => void) | undefined;
    return {
      onClose: (listener) => void (closed = listener),
      onError: (listener) => void (failed = listener),
      async load() {
        if (typeof ads.outcome === "string") return;
        failed?.(ads.outcome);
        throw ads.outcome;
      },
      async show() {
        ads.shown++;
        setTimeout(() => closed?.({ isEnded: ads.outcome === "watched" }), VIDEO_MS);
      },
      destroy: () => void ads.destroyed++,
    };
  }

  return ads;
}
