import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  /** What requests need of the modules that load after them. */
  interface Services {
    account: {
      getUid(): number;
      getSid(): string;
      getSidNew(): string;
      getAuthInfo(): { uid: number; sid: string; sid_new: string } | null;
    };
    appContext: { readonly matchType: number };
    platform: {
      readonly platform_name: string;
      readonly appId: string;
      readonly isIOSSystem: boolean;
      readonly isOPPO: boolean;
      readonly isAdPlatform: boolean;
      relaunch(): void;
    };
  }
}
