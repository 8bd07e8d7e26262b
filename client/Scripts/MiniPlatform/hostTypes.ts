import type { AuthInfo } from "client/Scripts/Store/account/SignIn";

/** Never rejects: the error, or null and the value. */
export type Pair<T, E = Error> = [error: E, value: null] | [error: null, value: T];

export interface LaunchOptions {
  /** The host's number for the place that the game was started from. */
  scene: number;
  /** The query of the link that started the game. Code that has acted on `rid`, `tid` or `clanId` sets it to 0. */
  query: Record<string, string | number | undefined>;
}

export interface LoginOptions {
  act_id: number;
  inviter: number;
}

export interface LoginError {
  message: string;
  code?: number | undefined;
  /** Which step failed, where there is more than the host's own. */
  stage?: string;
}

export type LoginResult = Pair<AuthInfo, LoginError>;

export interface NetworkStatus {
  isConnected: boolean;
  /** "wifi", "4g", "none" and others, from hosts that know. */
  networkType?: string;
}

/** In the host's screen pixels. */
export interface MenuButton {
  top: number;
  bottom: number;
  left: number;
  right: number;
  width: number;
  height: number;
}

export interface HostSettings {
  /** By permission, such as "scope.record". One that was never asked for is missing. */
  authSetting: Record<string, boolean>;
  subscriptionsSetting?: { mainSwitch?: boolean; itemSettings?: Record<string, string> };
}

export interface SharedCard {
  title: string;
  imageUrl: string;
  /** The host's id of the same picture. */
  imageUrlId?: string;
  /** What whoever opens the card starts with: "key=value" joined by "&". */
  query: string;
}

/** A recorded clip, on the host that shares those. */
export interface SharedVideo {
  channel: string;
  extra: object;
  /** The share is complete. */
  success?(): void;
}

export interface ModalOptions {
  title?: string;
  content?: string;
  confirmText?: string;
  cancelText?: string;
  showCancel?: boolean;
}

export interface PaymentRequest {
  mode?: string;
  env?: number;
  currencyType?: string;
  platform?: string;
  buyQuantity?: number;
  goodsId: number;
  uid?: number;
  payType?: number;
  /** The native app: the money was taken after all, when the request had already failed for want of an answer. */
  onPaidLate?(): void;
}

export type PaymentError = string | { errCode?: number; errno?: number; errMsg?: string };

export interface UploadRequest {
  url?: string;
  /** A file on the device, or its bytes. */
  filePath: string | Uint8Array<ArrayBuffer>;
  formData?: Record<string, string>;
  token?: string;
}

export interface Download {
  statusCode: number;
  tempFilePath: string;
}

export interface ChosenMedia {
  tempFilePath: string;
  thumbTempFilePath: string;
  fileType: "image" | "video";
  /** In bytes. */
  size: number;
  duration: number;
  width: number;
  height: number;
}

export interface OtherMiniProgram {
  appId: string;
  appRawId?: string;
  path?: string;
  envVersion?: string;
  success?(): void;
}

/** Lies over the game, invisible or drawn by the host. */
export interface HostButton {
  show(): void;
  hide(): void;
  destroy(): void;
}

export interface UserInfoButton {
  onTap(listener: (result: { errMsg: string }) => void): void;
  offTap(listener: (result: { errMsg: string }) => void): void;
  destroy(): void;
}

export interface RewardedVideoAd {
  onError(listener: (error: { errCode: number; errMsg: string }) => void): void;
  onClose(listener: (result?: { isEnded: boolean }) => void): void;
  load(): Promise<void>;
  show(): Promise<void>;
  destroy(): void;
}

export interface BannerAd extends HostButton {
  style: { left: number; top: number };
  onError(listener: (error: { errCode: number; errMsg: string }) => void): void;
  offError(listener: (error: { errCode: number; errMsg: string }) => void): void;
  onResize(listener: (size: { width: number; height: number }) => void): void;
}

export interface UpdateManager {
  onUpdateReady(listener: () => void): void;
  applyUpdate(): void;
}

export interface GameServerManager {
  login(): Promise<unknown>;
  logout(): void;
  onLogout(listener: () => void): void;
  onInvite(listener: (invitation: { data: string }) => void): void;
  setState(state: { userState: string }): Promise<unknown>;
  setInviteData(data: string): void;
}

export interface GameRecorder {
  onStart(listener: () => void): void;
  onStop(listener: (result: { videoPath: string }) => void): void;
  onError(listener: (error: { errMsg: string }) => void): void;
  onInterruptionBegin(listener: () => void): void;
  start(options: { duration: number }): void;
  recordClip(options: {
    timeRange: [before: number, after: number];
    success?(result: { index: number }): void;
  }): void;
  clipVideo(options: {
    path: string;
    /** The clips' indexes. */
    clipRange: number[];
    success?(result: { videoPath: string }): void;
  }): void;
  stop(): void;
}

/** True means muted. */
export interface MuteConfig {
  muteEarphone: boolean;
  muteMicrophone: boolean;
}

/** Empty on success, else the host's error message. */
export type VoiceAnswer = [error: string | null];

/** With the fields of the server's signature. */
export interface VoiceChatEntry {
  groupId: string;
  muteConfig: MuteConfig;
}

/** OPPO names speakers by `uIdList`. */
export interface VoiceChatPeople {
  openIdList?: string[];
  uIdList?: string[];
}

export type VoiceInterruption = { errCode?: number } | undefined;

export interface KeyboardOptions {
  defaultValue: string;
  maxLength: number;
  multiple: boolean;
  /** The keyboard stays after the return key. */
  confirmHold: boolean;
  confirmType: string;
}

export interface SystemInfo {
  screenWidth: number;
  screenHeight: number;
  platform: string;
  system: string;
  model?: string;
  /** Of the host's app. */
  version?: string;
  SDKVersion?: string;
  statusBarHeight?: number;
  appName?: string;
  /** From the top, in the host's pixels. */
  safeArea?: { top: number; bottom: number };
}

export interface EnvInfo {
  isDev: boolean;
  version: string;
}
