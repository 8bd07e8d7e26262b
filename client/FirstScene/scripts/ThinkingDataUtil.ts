import { AnalyticsClient } from "./AnalyticsClient";
import { Enviroment } from "./Enviroment";
import { Settings } from "./Settings";
import { StorageType } from "./StorageType";
import { StorageUtil } from "./StorageUtil";

export const TDEvent = {
  ReplaceHandCard: "ReplaceHandCard",
  FlipCard: "FlipCard",
  RecoverFailScore: "RecoverFailScore",
  CheckIn: "CheckIn",
  GetStrength: "GetStrength",
  LoginStep: "LoginStep",
  GameLaunch: "GameLaunch",
  AppClick: "AppClick",
  AppViewScreen: "AppViewScreen",
  ViewActivity: "ViewActivity",
  ClickActivity: "ClickActivity",
} as const;
export type TDEvent = (typeof TDEvent)[keyof typeof TDEvent];

/** The host, and the mini program that sent the player here. */
export interface HostOrigin {
  platform: "wechat" | "android" | "unknown";
  /** The app id of the mini program that sent the player here. */
  appid?: string;
}

class ThinkingDataUtil {
  private readonly client = new AnalyticsClient(
    Settings.analytics.collector,
    StorageUtil.getItem(StorageType.isDev)
      ? Settings.analytics.developmentProject
      : Settings.analytics.onlineProject,
  );
  /** Told by the platform adapter when it loads. */
  origin: HostOrigin = { platform: "unknown" };

  init(userInfo: Record<string, unknown>): void {
    this.client.login(String(userInfo["uid"]));
    this.client.setUserProperties(this.cleanUserInfoObject(userInfo));
    this.client.setSuperProperties({
      game_version: Enviroment.clientVersion,
      dev: Enviroment.dev,
      ...this.origin,
    });
  }

  track(eventName: TDEvent, properties: Record<string, unknown> = {}): void {
    this.client.track(eventName, properties);
  }

  /** Also the device id of every request. */
  getDistinctId(): string {
    return this.client.getDistinctId() || "-1";
  }

  /** Keeps plain values only, and leaves out phone numbers and identity data. */
  cleanUserInfoObject(record: object): Record<string, unknown> {
    const kept = Object.entries(record).filter(
      ([name, value]) => typeof value !== "object" && !isPrivate(name),
    );
    return Object.fromEntries(kept);
  }
}

function isPrivate(name: string): boolean {
  return /phone|mobile|real_?name|id_?card/i.test(name);
}

export const thinkingDataUtil = new ThinkingDataUtil();
