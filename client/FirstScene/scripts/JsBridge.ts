import { stage, systemEvents } from "engine";
import type { ChosenMedia } from "client/Scripts/MiniPlatform/hostTypes";
import { decodeMessage, listenToShell, ResCode, shell } from "./native/shell";
import { Settings } from "./Settings";

/** Never rejects. The value may be missing, also on success. */
export type ShellAnswer<T = unknown> = Promise<[error: string | null, value: T | null]>;

interface Answer {
  code: unknown;
  message?: string;
  callback: string | number;
  params?: unknown;
}

type Settle = (answer: [error: string | null, value: never]) => void;

/** Stands in for a missing error message, since an empty one would read as success. */
const UNEXPLAINED = "操作失败，请重试";
/** It may have been done all the same. */
const UNANSWERED = "还没有收到结果，请稍后查看";
/** Milliseconds for an answer: usually, and where the player has something to do first. */
const [PATIENCE_MS, PLAYERS_MS] = [5000, 300_000];
const playerActs = new Set(
  [
    "login bindPhone pay restorePurchases picSelect uploadFile snapshotShare inviteWechatFriend",
    "requestPermission openAppSettings datePicker timePicker cityPicker cascadePicker",
  ].flatMap((names) => names.split(" ")),
);
const MP4 = 5;
/** In design units; stands in where the shell reports no status bar. */
const USUAL_STATUS_BAR = 40;

/** The client's requests to the native shell. On any other host they succeed at once, without a value. */
class JsBridge {
  private nextId = 0;
  private readonly pending = new Map<number, Settle>();
  private interceptor = (params: object) => params;

  constructor() {
    listenToShell("onResponse", (message) => this.onResponse(message));
  }

  /** Every request ends in time: one without an answer counts as failed. `onLate` gets the answer that still comes. */
  async request<T>(methodName: string, params: object = {}, onLate?: Settle): ShellAnswer<T> {
    const app = shell();
    if (!app) return ["", null];
    const id = this.nextId++;
    return new Promise((resolve) => {
      const giveUp = () => {
        console.warn("The shell does not answer:", methodName);
        if (onLate) this.pending.set(id, onLate);
        else this.pending.delete(id);
        resolve([UNANSWERED, null]);
      };
      const timer = setTimeout(giveUp, playerActs.has(methodName) ? PLAYERS_MS : PATIENCE_MS);
      this.pending.set(id, (answer) => {
        clearTimeout(timer);
        resolve(answer);
      });
      app.onRequest(JSON.stringify({ methodName, params: this.interceptor(params), callback: String(id) }));
    });
  }

  setRequestInterceptor(interceptor: (params: object) => object): void {
    this.interceptor = interceptor;
  }

  /** What the system's bars cover of the screen, in design units. */
  getSafeArea(): { top: number; bottom: number } {
    const { top = 0, bottom = 0 } = JSON.parse(shell()?.getSafeArea() ?? "{}") as Record<string, number>;
    return { top: top * stage.size.width, bottom: bottom * stage.size.width };
  }
  getTopSafeAreaHeight = () => this.getSafeArea().top || USUAL_STATUS_BAR;
  getBottomSafeAreaHeight = () => this.getSafeArea().bottom;

  // The account
  login = (touristLogin = false) =>
    this.request<{ uid: string | number; token: string; sid_new: string }>("login", { touristLogin });
  logout = () => void this.request("logout");
  bindPhone = () => this.request("bindPhone");
  revokePrivacy = () => void this.request("revokePrivacy");
  getMobSecToken = () => this.request("getMobSecToken");
  /** `type` is the channel: 1 for Alipay, 2 for WeChat. */
  pay = (goodsId: string | number, type = 0, onLate?: Settle) =>
    this.request<object>("pay", { type, goodsId }, onLate);
  restorePurchases = () => void this.request("restorePurchases");

  // Files and media
  uploadFile = (options: object) =>
    this.request<{ code?: number; key?: string; url?: string; credentialExpired?: boolean }>(
      "uploadFile",
      options,
    );
  picSelect = (options: object) => this.request<{ data: ChosenMedia[] }>("picSelect", options);
  preDownload = (urlList: string[], type = 1) => this.request("preDownload", { type, urlList });
  playAnimation = (options: {
    url: string;
    audioUrl?: string;
    type?: number | null;
    x?: number;
    y?: number;
  }) => this.request("playAnimation", { ...options, type: options.type ?? MP4 });

  // Sharing, customer service and other apps
  async snapshotShare(qrCodeLink = Settings.native.siteUrl): ShellAnswer {
    const answer = await this.request("snapshotShare", { qrCodeLink });
    if (!answer[0]) systemEvents.emit("dayly_share");
    return answer;
  }
  inviteWechatFriend(extra: object = {}): ShellAnswer {
    const { officialAccount: userName, siteUrl: webpageUrl } = Settings.native;
    return this.request("inviteWechatFriend", { userName, webpageUrl, ...extra });
  }
  openCustomerService = (options: object) => this.request("openCustomerService", options);
  logoutCustomerService = () => void this.request("logoutCustomerService");
  launchMiniProgram = (options: object) => this.request("launchMiniProgram", options);
  isAppInstalled = (types: unknown) => this.request("isAppInstalled", { types });

  // Pickers
  datePicker = (defaultDate?: string) => this.request("datePicker", { defaultDate });
  timePicker = () => this.request("timePicker");
  cityPicker = (defaultProvince?: string, defaultCity?: string) =>
    this.request("cityPicker", { defaultProvince, defaultCity });
  cascadePicker = (type: unknown, data: unknown, defaultSelectedIndex?: unknown) =>
    this.request("cascadePicker", { type, data, defaultSelectedIndex });

  // The app and the device
  getAppInfo = () => this.request<{ hostType?: string; appVersionName?: string }>("getAppInfo");
  hostTypeChange = (hostType: "release" | "debug") => this.request("hostTypeChange", { hostType });
  copyText = (text: string) => this.request("copyText", { text });
  safeArea = () => this.request("safeArea");
  networkStatus = () => this.request("networkStatus");
  longVibrate = () => void this.request("longVibrate");
  shortVibrate = () => void this.request("shortVibrate");
  hideLaunchBg = () => void this.request("hideLaunchBg");
  jumpAppSetting = () => void this.request("jumpAppSettings");
  remoteNotificationStatus = () => this.request("remoteNotificationStatus");
  localNotification = (options: object) => void this.request("localNotification", options);

  private onResponse(text: string): void {
    let answer: Answer | null;
    try {
      answer = decodeMessage<Answer>(text);
    } catch (error) {
      return console.warn("onResponse message error", error);
    }
    if (!answer) return;
    const { code, message, callback, params = null } = answer;
    const id = Number.parseInt(String(callback));
    const settle = this.pending.get(id);
    this.pending.delete(id);
    settle?.([code === ResCode.Success ? null : message || UNEXPLAINED, params as never]);
  }
}

export const jsBridge = new JsBridge();
