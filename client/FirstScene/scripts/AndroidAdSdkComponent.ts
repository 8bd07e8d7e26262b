import { shell } from "./native/shell";
import { Settings } from "./Settings";

/** Milliseconds that the ad's own screen takes to close. */
const REWARD_DELAY_MS = 1000;

const AdPosMap = Settings.native.adPlacements;

/** The ad SDK inside the native shell, which has a channel of its own. */
export class AndroidAdSdkComponent {
  static readonly Instance = new AndroidAdSdkComponent();

  private onReward: ((watchedToEnd: boolean) => void) | null = null;

  /** Called by the shell. */
  static onNative(command: string, argument: string): void {
    const { onReward } = this.Instance;
    if (command !== "onRewardAdCallback" || !onReward) return;
    this.Instance.onReward = null;
    console.log("视频广告回调", argument);
    setTimeout(() => onReward(argument === "true"), REWARD_DELAY_MS);
  }

  /** A second call before the shell has answered replaces the first callback. */
  showRewardVideoAd(onReward: (watchedToEnd: boolean) => void): void {
    this.onReward = onReward;
    this.sendToNative("showRewardVideoAd", AdPosMap.RewardVideo);
  }

  loadRewardVideoAd = () => this.sendToNative("loadRewardVideoAd", AdPosMap.RewardVideo);
  loadSplashAd = () => this.sendToNative("loadSplashAd", AdPosMap.Splash);
  showSplashAd = () => this.sendToNative("showSplashAd", AdPosMap.Splash);
  loadInterstitialAd = () => this.sendToNative("loadInterstitialAd", AdPosMap.Interstitial);
  showInterstitialAd = () => this.sendToNative("showInterstitialAd", AdPosMap.Interstitial);
  loadBannerAd = () => this.sendToNative("loadBannerAd", AdPosMap.Banner);

  showBannerAd(): void {
    console.log("展示banner广告");
    this.sendToNative("showBannerAd", AdPosMap.Banner);
  }

  closeBannerAd(): void {
    console.log("关闭banner广告");
    this.sendToNative("closeBannerAd", "");
  }

  private sendToNative(command: string, placementId: string): void {
    shell()?.onScript(command, placementId);
  }
}

Object.assign(globalThis, { AndroidAdSdkComponent });
