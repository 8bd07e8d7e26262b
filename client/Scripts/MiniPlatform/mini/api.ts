/*
 * Describes, for the type checker alone, the functions that the adapters use on each mini-game
 * host. The operations shared by all are extended with the social ones, and WeChat and ByteDance
 * build on those; OPPO adds voice chat to the shared part instead, and QQ's own interface stands
 * by itself. `Call` pairs the options of a request with its result, while `Told` types the
 * registering and removing of listeners. Nothing here exists at run time, so a declared function
 * is no proof that the running host has it.
 */
import type { Call, FileManager, Told } from "engine/mini/runtime";
import type { RtcEngine } from "client/Scripts/Lib/ByteDanceAdapter/RTCEngine";
import type * as Host from "../hostTypes";

// What the adapters call of each host. Any of it may be missing or fail on one device or another: see `lenient`.

export interface HostGlobals {
  /**
   * All are optional, so a global has to be tested before its use, and its type does not tell
   * which host is running.
   */
  wx?: WechatApi;
  qq?: QQApi;
  tt?: ByteDanceApi;
  qg?: OppoApi;
}

/**
 * Comes out as `{}`, which names no keys. It fills the options place of `Call` where there is
 * nothing to ask for, as in `hideKeyboard`.
 */
type Nothing = Record<never, never>;
/**
 * For functions that are not typed as a `Call`: the outcome comes only through these, and `fail`
 * is given no reason.
 */
type Callbacks = { success?(): void; fail?(): void; complete?(): void };
type Typed = { value: string };
type Scope = { scope: string };
export type ScriptError = { message: string; stack?: string };

/** The operations that all four hosts have. */
export interface CommonApi {
  env: { USER_DATA_PATH: string };
  getFileSystemManager(): FileManager;
  /**
   * `filePath` may be undefined but not left out, so each caller has to decide about it; `header`
   * can be nothing but null.
   */
  downloadFile: Call<{ url: string; header: null; filePath: string | undefined }, Host.Download>;
  /**
   * The status comes with the result, so an upload that ended still has to be checked for it.
   * `data` is plain text, and JSON in it has to be parsed; numbers in `formData` have to be made
   * strings first.
   */
  uploadFile: Call<
    { url: string; filePath: string; name: string; formData: Record<string, string> },
    { statusCode: number; data: string }
  >;
  chooseImage: Call<
    { count: number; sizeType: string[]; sourceType: string[] },
    { tempFiles: { path: string; size: number }[] }
  >;
  /**
   * Typed as a bare `object`, so the caller has to cast it before any property can be used.
   */
  createImage(): object;
  createInnerAudioContext(): object;

  createRewardedVideoAd(options: { adUnitId: string | undefined; multiton: boolean }): Host.RewardedVideoAd;
  createBannerAd(options: object): Host.BannerAd;
  createInterstitialAd(options: { adUnitId: string }): object;
  setUserCloudStorage: Call<{ KVDataList: object[] }>;
  getUserInteractiveStorage: Call<{ keyList: string[] }, object>;

  /**
   * A refusal is an ordinary result with `confirm` false, not a failure of the call.
   */
  showModal: Call<Host.ModalOptions, { confirm: boolean }>;
  showLoading(options: { title: string; mask: boolean }): void;
  hideLoading(): void;
  /**
   * The index counts from 0: with the items "A" and "B", a tap on "B" gives 1. A test for truth
   * would therefore miss the first item.
   */
  showActionSheet: Call<{ itemList: string[] }, { tapIndex: number }>;
  setClipboardData: Call<{ data: string }>;
  showKeyboard: Call<Host.KeyboardOptions>;
  hideKeyboard: Call<Nothing>;
  /**
   * The `off` functions take the same listener as their `on` twins, so whoever registers one has
   * to keep the function in order to remove it.
   */
  onKeyboardConfirm: Told<Typed>;
  offKeyboardConfirm: Told<Typed>;
  onKeyboardComplete: Told<Typed>;
  offKeyboardComplete: Told<Typed>;
  onKeyboardHeightChange: Told<{ height: number }>;
  offKeyboardHeightChange: Told<{ height: number }>;
  onTouchEnd: Told<object>;
  offTouchEnd: Told<object>;

  getSystemInfoSync(): Host.SystemInfo;
  getLaunchOptionsSync(): Host.LaunchOptions;
  onShow: Told;
  offShow: Told;
  onHide: Told;
  offHide: Told;
  /**
   * A listener has to handle both forms: a bare string has neither `message` nor `stack`.
   */
  onError: Told<ScriptError | string>;
  offError: Told<ScriptError | string>;
  onUnhandledRejection: Told<{ reason: unknown }>;
  offUnhandledRejection: Told<{ reason: unknown }>;
  onNetworkStatusChange: Told<Host.NetworkStatus>;
  offNetworkStatusChange: Told<Host.NetworkStatus>;
  /**
   * Asks for the present state, whereas `onNetworkStatusChange` tells of later changes. The type
   * is an open string, so a reader needs a way out for values that it does not know.
   */
  getNetworkType: Call<Nothing, { networkType: string }>;
  setKeepScreenOn: Call<{ keepScreenOn: boolean }>;
  vibrateShort(options: { type: "heavy" | "medium" | "light" }): void;
  vibrateLong(): void;
}

/** The operations of hosts that have friends and permissions: WeChat, QQ and ByteDance. */
export interface SocialApi extends CommonApi {
  /**
   * The two strings belong together: data from one answer cannot be decrypted with the `iv` of
   * another.
   */
  getUserInfo: Call<{ lang: string; withCredentials: boolean }, { encryptedData: string; iv: string }>;
  createUserInfoButton(options: object): Host.UserInfoButton;
  authorize: Call<Scope>;
  getSetting: Call<{ withSubscriptions: boolean }, Host.HostSettings>;
  openSetting: Call<Nothing, Host.HostSettings>;
  /**
   * The answer has an entry for each template, since a player can accept some and refuse others.
   * Look up each id rather than take the whole as a yes.
   */
  requestSubscribeMessage: Call<{ tmplIds: string[] }, Record<string, string>>;
  shareAppMessage(card: Host.SharedCard | Host.SharedVideo): void;
  /**
   * Takes a function, so the card is made when the player shares and can show the state of that
   * moment; `shareAppMessage` takes a finished card.
   */
  onShareAppMessage(card: () => Host.SharedCard): void;
  /**
   * Messages go one way only: `postMessage` returns nothing, and what the other side draws is seen
   * through the canvas.
   */
  getOpenDataContext(): { postMessage(message: object): void; canvas: { width: number; height: number } };
  getUpdateManager(): Host.UpdateManager & {
    onCheckForUpdate: Told<{ hasUpdate: boolean }>;
    onUpdateFailed: Told;
  };
  onMemoryWarning: Told;
}

/**
 * WeChat and OPPO share these, but each tells of an interruption by an event of its own, with the
 * same payload type.
 */
interface VoiceChatApi {
  joinVoIPChat: Call<Host.VoiceChatEntry & { roomType?: string }>;
  updateVoIPChatMuteConfig: Call<{ muteConfig: Host.MuteConfig }>;
  exitVoIPChat: Call<Nothing>;
  onVoIPChatSpeakersChanged: Told<Host.VoiceChatPeople>;
  onVoIPChatMembersChanged: Told<Host.VoiceChatPeople>;
}

export type GameLogLevel = "debug" | "info" | "warn" | "error";

/** No console: it takes records, and a tag's log takes one value for each line. */
interface GameLogManager {
  log(line: { level: GameLogLevel; key: string; value: string }): void;
  /**
   * The tag can be undefined, so callers need another way to log, such as `log` with the key in
   * the record.
   */
  tag(key: string): Record<GameLogLevel, (value: string) => void> | undefined;
  updateCommonInfo(info: object): void;
}

export interface WechatApi extends SocialApi, VoiceChatApi {
  /**
   * Sign-in differs by host: a `code` here, a `code` or an `anonymousCode` on ByteDance, and a
   * token inside `data` on OPPO. Each is optional, so a call that succeeds can still bring no
   * credential.
   */
  login: Call<Nothing, { code?: string }>;
  getAccountInfoSync(): { miniProgram: { envVersion: string } };
  /**
   * Tells how the game was last entered, also on a return from the background, whereas
   * `getLaunchOptionsSync` keeps to the cold start.
   */
  getEnterOptionsSync(): Host.LaunchOptions;
  getMenuButtonBoundingClientRect(): Host.MenuButton;
  getGameServerManager(): Host.GameServerManager;
  getGameLogManager(options: { commonInfo: object }): GameLogManager;
  /**
   * The listener is handed a function and has to call it with the player's decision; the host call
   * that needed the consent waits until then.
   */
  onNeedPrivacyAuthorization: Told<(answer: { event: string }) => void>;
  requirePrivacyAuthorize(options: Callbacks): void;
  openPrivacyContract(options: Callbacks): void;

  showShareMenu(options?: { withShareTicket: boolean; menus: string[] }): void;
  onShareTimeline(card: () => object): void;
  setMessageToFriendQuery(query: { shareMessageToFriendScene: number }): void;
  onShareMessageToFriend: Told<{ success: boolean }>;
  postMessage(message: object): void;
  createGameClubButton(options: object): Host.HostButton;
  openCustomerServiceConversation(options: object): void;
  requestMidasPayment: Call<{ offerId: string }, object>;
  /**
   * Both levels are optional and the flag is `unknown`, so test its value rather than its
   * presence.
   */
  checkIsSupportMidasPayment: Call<Nothing, { data?: { allow_pay?: unknown } }>;

  chooseMedia: Call<object, { tempFiles: Host.ChosenMedia[] }>;
  previewMedia(options: object): void;
  createCanvas(): object;
  createVideo(options: object): { play(): unknown; destroy(): void };
  createVideoDecoder(options: { type: string }): object;
  setInnerAudioOption(options: object): void;

  triggerGC(): void;
  saveAppToDesktop: Call<Nothing>;
  exitMiniProgram(): void;
  navigateToMiniProgram(options: Host.OtherMiniProgram): void;

  onVoIPChatInterrupted: Told<Host.VoiceInterruption>;
  /**
   * Unlike those typed as `Told`, these three can be called without a listener.
   */
  offVoIPChatSpeakersChanged(listener?: unknown): void;
  offVoIPChatMembersChanged(listener?: unknown): void;
  offVoIPChatInterrupted(listener?: unknown): void;
}

/** What QQ does in its own name; the rest goes through its WeChat-like interface. */
export interface QQApi {
  getSetting: Call<Nothing, Host.HostSettings>;
  openSetting: Call<Nothing, Host.HostSettings>;
  authorize: Call<Scope>;
  subscribeAppMsg: Call<{ subscribe: boolean; tmplIds?: string[] }>;
  addRecentColorSign: Call<{ query: string }>;
  createAddFriendButton(options: object): Host.HostButton;
  exitMiniProgram(): void;
  navigateToMiniProgram(options: Host.OtherMiniProgram): void;
  onKeyboardComplete: Told<Typed>;
  offKeyboardComplete: Told<Typed>;
}

export interface ByteDanceApi extends SocialApi {
  login: Call<{ force: boolean }, { code?: string; anonymousCode?: string }>;
  getMenuButtonLayout(): Host.MenuButton;
  createInvitePanel: Call<{ query: object; roomId: string; extra: { title: string } }>;
  onInviteStateChange: Told<{ state: "inviteSuccess" | "inviteFail" | "close" }>;
  /**
   * Takes no listener, so a caller cannot pick out one of several to remove.
   */
  offInviteStateChange(): void;
  reportAnalytics(event: string, data: object): void;
  getGameRecorderManager(): Host.GameRecorder;
  getRtcEngine(): RtcEngine;
}

export interface OppoApi extends CommonApi, VoiceChatApi {
  login: Call<Nothing, { data?: { token?: string } }>;
  createGameClubButton(options: object): Host.HostButton;
  openCustomerServiceConversation(options: object): void;
  exitApplication(): void;
  /**
   * Resolves to a bare boolean and not to an object, so `false` is a valid answer.
   */
  hasShortcutInstalled: Call<Nothing, boolean>;
  installShortcut: Call<Nothing>;
  triggerGC(): void;
  onVoIPChatStatusChanged: Told<Host.VoiceInterruption>;
}
