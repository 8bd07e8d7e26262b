import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  /** What requests need of the modules that load after them. */
  interface Services {
    platform: {
      readonly platform_name: string;
      readonly appId: string;
      readonly isIOSSystem: boolean;
      readonly isOPPO: boolean;
      readonly isByteDance: boolean;
      readonly isAdPlatform: boolean;
      readonly isPaymentPlatform: boolean;
      relaunch(): void;
    };
  }
}
