/*
 * Turns the host's own API object into the promises and plain values that the game works with, for
 * what the mini-game hosts have in common. Calls that are answered later go through `ask`; some
 * failures become a value such as false, null or -1, others reach the caller as a rejection.
 * Events are handed on to `this.api`, mostly with the caller's own listener. The state that
 * changes here is the wrapped error listener, shared by `onError` and `offError`. Subclasses add
 * the sign-in, limited by `loginInTime`, and voice calls answered through `voiceAnswer`.
 */
import { host, inTime } from "engine";
import { ask, errorOf } from "engine/mini/runtime";
import { describeError } from "client/FirstScene/scripts/LoginTracker";
import { Settings } from "client/FirstScene/scripts/Settings";
import { miniVoice } from "client/Scripts/Lib/gme/gme-mini";
import { Unit } from "client/Scripts/Utils/util/nodes";
import { adUnitIds } from "../deployment";
import type { KeyboardOptions, LaunchOptions, ModalOptions, NetworkStatus, VoiceAnswer } from "../hostTypes";
import type { Listener } from "../PlatformExtras";
import type { CommonApi, ScriptError } from "./api";
import { MiniFiles, reported } from "./MiniFiles";

/** Milliseconds for a sign-in that the player may have to allow. After 30 s the start offers a repair. */
const LOGIN_MS = 25_000;

/** A host's answer to `login`, which may never come. */
export function loginInTime<Answer>(login: Promise<Answer>, ms = LOGIN_MS): Promise<Answer> {
  // A promise cannot be cancelled, so the host may still answer after this error; by then the
  // caller has moved on.
  return inTime(login, ms, () => new Error("登录超时，请重试"));
}

/** Ads, dialogs, the keyboard and the life of the app, which all mini-game hosts do alike. */
export abstract class MiniGame extends MiniFiles {
  readonly appId = Settings.appId;
  readonly adUnitIdMap = adUnitIds();
  override createVoiceEngine = miniVoice();
  private errorListener: Listener<ScriptError | string> | null = null;

  getLaunchOptionsSync(): LaunchOptions | null {
    return this.api.getLaunchOptionsSync() ?? null;
  }

  override getSystemInfoSync() {
    return this.api.getSystemInfoSync() ?? null;
  }

  override getBottomSafeAreaHeight(): number {
    const info = this.getSystemInfoSync();
    // The strip below the safe area, or 0 where the host names none. A screen 800 high whose safe
    // area ends at 766 leaves 34, which is then converted.
    return info?.safeArea ? Unit.toRpx(info.screenHeight - info.safeArea.bottom) : 0;
  }

  relaunch(): void {
    host().restart();
  }

  onShow = (listener: Listener) => this.api.onShow(listener);
  offShow = (listener: Listener) => this.api.offShow(listener);
  onHide = (listener: Listener) => this.api.onHide(listener);
  offHide = (listener: Listener) => this.api.offHide(listener);

  /**
   * Holds one listener at a time: registering a second takes the first off. The host gets a
   * wrapper, which must be kept because `offError` has to hand over that same function. An error
   * with message "no hand" and stack "at game.js:3:7" arrives as two lines; without a stack the
   * filter leaves just the message.
   */
  onError(listener: Listener<string>): void {
    this.offError();
    this.errorListener = (error) => {
      if (typeof error === "string") return listener(error);
      listener([describeError(error.message), error.stack].filter(Boolean).join("\n"));
    };
    this.api.onError(this.errorListener);
  }

  override offError(): void {
    // Without a registered wrapper the host is not called, so `onError` can run this before its
    // first registration.
    if (this.errorListener) this.api.offError(this.errorListener);
    this.errorListener = null;
  }

  override onUnhandledRejection(listener: Listener<{ reason: unknown }>): void {
    this.api.onUnhandledRejection(listener);
  }

  override offUnhandledRejection(listener: Listener<{ reason: unknown }>): void {
    this.api.offUnhandledRejection(listener);
  }

  onNetworkStatusChange(listener: Listener<NetworkStatus>): void {
    this.api.onNetworkStatusChange(listener);
  }

  override offNetworkStatusChange(listener: Listener<NetworkStatus>): void {
    this.api.offNetworkStatusChange(listener);
  }

  override getNetworkType(): Promise<boolean> {
    return ask(this.api, "getNetworkType", {}).then(
      ({ networkType }) => networkType !== "none",
      this.warning("getNetworkType", false),
    );
  }

  setKeepScreenOn(keepScreenOn: boolean): Promise<boolean> {
    return ask(this.api, "setKeepScreenOn", { keepScreenOn }).then(
      () => true,
      () => false,
    );
  }

  protected vibrateShort(): void {
    this.api.vibrateShort({ type: "medium" });
  }

  protected vibrateLong(): void {
    this.api.vibrateLong();
  }

  override setUserCloudStorage(KVDataList: object[]): void {
    // The promise is not returned to the caller, so the catch here is what keeps a failure from
    // becoming an unhandled rejection.
    ask(this.api, "setUserCloudStorage", { KVDataList }).catch(this.warning("setUserCloudStorage", null));
  }

  override getUserInteractiveStorage(keyList: string[]): Promise<object | null> {
    return ask(this.api, "getUserInteractiveStorage", { keyList }).catch(
      this.warning("getUserInteractiveStorage", null),
    );
  }

  override createRewardedVideoAd(adUnitId?: string) {
    return this.api.createRewardedVideoAd({ adUnitId, multiton: true }) ?? null;
  }

  override createBannerAd(options: object = {}) {
    return this.api.createBannerAd(options) ?? null;
  }

  override createInterstitialAd(adUnitId: string) {
    return this.api.createInterstitialAd({ adUnitId }) ?? null;
  }

  override createImage() {
    return this.api.createImage();
  }

  override createInnerAudioContext() {
    return this.api.createInnerAudioContext() ?? null;
  }

  showModal(options: ModalOptions): Promise<boolean> {
    // A cancelled dialog, an answer without `confirm` and a failure all give false, so a caller
    // cannot tell them apart.
    return ask(this.api, "showModal", options).then(
      ({ confirm }) => !!confirm,
      this.warning("showModal", false),
    );
  }

  showLoading(title: string): void {
    this.api.showLoading({ title, mask: true });
  }

  hideLoading(): void {
    this.api.hideLoading();
  }

  showActionSheet(itemList: string[]): Promise<number> {
    // Indexes count from 0, so the first item is falsy: compare with -1 to learn that nothing was
    // chosen.
    return ask(this.api, "showActionSheet", { itemList }).then(
      ({ tapIndex }) => tapIndex,
      () => -1,
    );
  }

  async setClipboardData(data: string): Promise<unknown> {
    try {
      // The `await` is needed: a promise returned without it would reject outside this `try`, and
      // the failure would not be reported before it is thrown on.
      return await ask(this.api, "setClipboardData", { data });
    } catch (error) {
      reported("setClipboardData", "复制失败")(error);
      throw error;
    }
  }

  override showKeyboard(options: KeyboardOptions): Promise<unknown> {
    return ask(this.api, "showKeyboard", options).catch(this.failing("showKeyboard"));
  }

  /** Nobody waits for it, so a failure is only a warning. */
  override hideKeyboard(): void {
    ask(this.api, "hideKeyboard", {}).catch(this.warning("hideKeyboard", null));
  }

  override onKeyboardConfirm: CommonApi["onKeyboardConfirm"] = (listener) =>
    this.api.onKeyboardConfirm(listener);
  override offKeyboardConfirm: CommonApi["offKeyboardConfirm"] = (listener) =>
    this.api.offKeyboardConfirm(listener);
  override onKeyboardComplete: CommonApi["onKeyboardComplete"] = (listener) =>
    this.api.onKeyboardComplete(listener);
  override offKeyboardComplete: CommonApi["offKeyboardComplete"] = (listener) =>
    this.api.offKeyboardComplete(listener);
  override onTouchEnd = (listener: Listener<object>) => this.api.onTouchEnd(listener);
  override offTouchEnd = (listener: Listener<object>) => this.api.offTouchEnd(listener);

  override onKeyboardHeightChange(listener: Listener<{ height: number }>): void {
    this.api.onKeyboardHeightChange(listener);
  }

  override offKeyboardHeightChange(listener: Listener<{ height: number }>): void {
    this.api.offKeyboardHeightChange(listener);
  }
}

/**
 * A failed call resolves too, with its message as the one element of the answer. Callers must look
 * at that element, since a `catch` would not see the failure.
 */
export function voiceAnswer(call: Promise<unknown>): Promise<VoiceAnswer> {
  return call.then(
    () => [""],
    (failure: unknown) => [errorOf(failure).message],
  );
}
