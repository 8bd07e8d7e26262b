import { host } from "engine";
import type { RealtimeLogger } from "client/FirstScene/scripts/Log";
import type { HostOrigin } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { AdType } from "client/Scripts/Service/Constant";

type PlatformName = "WECHAT" | "QQ" | "BYTE_DANCE" | "OPPO" | "android" | "IOS" | "preview";

/** The flags that say which host this is and what it can do. */
export abstract class PlatformFlags {
  abstract readonly platform_name: PlatformName;
  /** Which app of its family the host is, where there are several. */
  readonly appName: string = "";
  abstract readonly appId: string;
  /** The host's id of each place for ads. */
  abstract readonly adUnitIdMap: Partial<Record<AdType, string>>;

  get isWeChat(): boolean {
    return this.platform_name === "WECHAT";
  }

  get isQQ(): boolean {
    return this.platform_name === "QQ";
  }

  get isByteDance(): boolean {
    return this.platform_name === "BYTE_DANCE";
  }

  get isDouyin(): boolean {
    return this.isByteDance && this.appName === "DOUYIN";
  }

  get isOPPO(): boolean {
    return this.platform_name === "OPPO";
  }

  get isAndroid(): boolean {
    return this.platform_name === "android";
  }

  get isIOS(): boolean {
    return this.platform_name === "IOS";
  }

  /** The browser. */
  get isPreview(): boolean {
    return this.platform_name === "preview";
  }

  get isNative(): boolean {
    return this.isAndroid || this.isIOS;
  }

  get isMiniGame(): boolean {
    return !this.isNative;
  }

  get isTencent(): boolean {
    return this.isWeChat || this.isQQ;
  }

  /** Sells for money. The others show rewarded videos instead. */
  get isPaymentPlatform(): boolean {
    return this.isPreview || this.isAndroid || this.isWeChat;
  }

  get isAdPlatform(): boolean {
    return !this.isPaymentPlatform;
  }

  /** Can send a card to friends. */
  get canShare(): boolean {
    return !this.isOPPO;
  }

  /** Can lead to another mini program. */
  get canJump(): boolean {
    return !this.isByteDance && !this.isOPPO;
  }

  /** Lets players pick pictures and videos of theirs. */
  get canPickMedia(): boolean {
    return !this.isByteDance && !this.isOPPO;
  }

  /** Asks players before it hands out their profile. */
  get hasPermissionSystem(): boolean {
    return this.isTencent || this.isByteDance;
  }

  /** Draws friends' rankings itself. */
  get hasOpenContext(): boolean {
    return this.isTencent || this.isByteDance;
  }

  /** The device's operating system, whichever host runs on it. */
  get isIOSSystem(): boolean {
    return /iphone|ipad|ipod/i.test(host().userAgent);
  }

  get isAndroidSystem(): boolean {
    return /android/i.test(host().userAgent);
  }

  get isIPadSystem(): boolean {
    return false;
  }

  get realtimeLogger(): RealtimeLogger {
    return console;
  }

  /** The platform name that the analytics report. */
  get origin(): HostOrigin {
    if (this.isWeChat) return { platform: "wechat" };
    return { platform: this.isAndroid ? "android" : "unknown" };
  }

  getAdUnitId(adType: AdType): string | undefined {
    return this.adUnitIdMap[adType];
  }
}
