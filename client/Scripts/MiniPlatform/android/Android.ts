/*
 * Serves the game's platform calls inside the native Android app. Most go over `jsBridge`, which
 * answers with an error and a value; the methods turn that into what their callers expect, be it a
 * pair, a rejection or a fallback. Files go to `nativeFiles`, ads to the one
 * `AndroidAdSdkComponent`, and voice to `nativeVoice`. Calls with nothing behind them in the app
 * get fixed answers at the end of the class.
 */
import { randomHex, stage } from "engine";
import { AndroidAdSdkComponent } from "client/FirstScene/scripts/AndroidAdSdkComponent";
import { jsBridge } from "client/FirstScene/scripts/JsBridge";
import { nativeFiles } from "client/FirstScene/scripts/native/files";
import { shell } from "client/FirstScene/scripts/native/shell";
import { nativeBridge, NativeMethod } from "client/FirstScene/scripts/NativeBridge";
import { Settings } from "client/FirstScene/scripts/Settings";
import type { Customer } from "client/Scripts/CustomerService/customer";
import { nativeVoice } from "client/Scripts/Lib/gme/gme-android";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { retry } from "client/Scripts/Utils/decorators";
import { Unit } from "client/Scripts/Utils/util/nodes";
import { adUnitIds, withPresentCompany } from "../deployment";
import type * as Host from "../hostTypes";
import { PlatformBase } from "../PlatformBase";
import { notImplemented, type Listener } from "../PlatformExtras";
import { nativeRewardedVideo } from "./rewardedVideo";

/**
 * Stands in the error's place of a `VoiceAnswer`, where anything but an empty value means failure.
 */
const NOT_IMPLEMENTED = "not implemented";

/** The native app, over its bridge. */
export class Android extends PlatformBase {
  readonly platform_name = "android";
  readonly appId = Settings.appId;
  readonly adUnitIdMap = adUnitIds();

  /** Rejects after three answers of the shell that hold neither an error nor a token. */
  @retry()
  async login(): Promise<Host.LoginResult> {
    const [error, answer] = await jsBridge.login(false);
    // Returned, not thrown, so that `retry` does not repeat a login that the shell has refused.
    // Only a missing token throws.
    if (error) return [new Error(error), null];
    if (!answer?.token) throw new Error("登录信息为空");
    return [null, { uid: Number(answer.uid), sid: answer.token, sid_new: answer.sid_new }];
  }

  /**
   * An error is dropped: without an answer the app counts as a release build with an empty
   * version.
   */
  override async getEnvInfo(): Promise<Host.EnvInfo> {
    const [, app] = await jsBridge.getAppInfo();
    return { isDev: app?.hostType === "debug", version: app?.appVersionName ?? "" };
  }

  async getSetting(): Promise<Host.HostSettings> {
    const [error, answer] = await jsBridge.request<{ record: boolean; camera: boolean }>("checkPermission");
    if (error) console.warn("检查权限失败:", error);
    const granted = error ? null : answer;
    // Both keys are always there. A permission that was never asked for, a refused one and a
    // failed check all read as false.
    return { authSetting: { "scope.record": !!granted?.record, "scope.camera": !!granted?.camera } };
  }

  /**
   * Rejects unless the permission is granted. A plain refusal carries no error from the shell,
   * hence the words of its own.
   */
  async authorize(permission: string): Promise<unknown> {
    const [error, answer] = await jsBridge.request<{ granted: boolean }>("requestPermission", { permission });
    if (!error && answer?.granted) return answer;
    console.warn("authorize error:", error);
    throw new Error(error || "Permission denied");
  }

  async openSetting(): Promise<Host.HostSettings> {
    const [error] = await jsBridge.request("openAppSettings");
    if (error) console.warn("打开设置页面失败:", error);
    // Read whether or not the page opened, so the caller gets the current state in either case.
    return this.getSetting();
  }

  async requestPayment(request: Host.PaymentRequest): Promise<Host.Pair<object, string>> {
    const { goodsId, payType, onPaidLate } = request;
    // This callback is for an answer that comes after the request was given up. Only a late
    // success is passed on; a late failure changes nothing, since the caller already counts the
    // payment as failed.
    const [error, answer] = await jsBridge.pay(String(goodsId), payType, ([failure]) => {
      if (!failure) onPaidLate?.();
    });
    // Success needs no value: an empty answer becomes `{}`, so the error alone decides.
    return error ? [error, null] : [null, answer ?? {}];
  }

  /** The app has no menu button. Layouts get a rectangle 70 design units below the status bar instead. */
  getMenuButtonBoundingClientRect(): Host.MenuButton {
    const top = Unit.toPx(jsBridge.getSafeArea().top + 70);
    const right = stage.size.width - 20;
    return {
      top,
      bottom: top + 32,
      left: Unit.toPx(right - 100),
      right: Unit.toPx(right),
      width: 100,
      height: 32,
    };
  }

  override getBottomSafeAreaHeight = jsBridge.getBottomSafeAreaHeight;
  /**
   * Builds a new query for each call, so a field that one caller sets to 0 is not seen by the
   * next.
   */
  getLaunchOptionsSync = (): Host.LaunchOptions => ({ scene: 0, query: {} });
  relaunch = () => shell()!.restart();
  override agreementCompanyEntityReplace = withPresentCompany;
  override createVoiceEngine = nativeVoice;

  onNetworkStatusChange(listener: Listener<{ isConnected: boolean }>): void {
    // The shell sends a number: 0 gives `isConnected: false`, 1 gives true. The kind of network is
    // not passed on.
    nativeBridge.on(NativeMethod.NetworkStatusChanged, (params) =>
      listener({ isConnected: (params as { status: number }).status > 0 }),
    );
  }

  // Other people and programs
  /** The shell shares a screenshot; the card is ignored. */
  shareAppMessage(): void {
    jsBridge.snapshotShare();
  }

  openCustomerService({ user }: { user?: Customer } = {}): void {
    // The shell's page is opened for a named customer, so without one the call does nothing.
    if (!user) return;
    const { uid, avatar, nickname } = user;
    jsBridge.openCustomerService({ title: `${DisplayNames.product}客服`, uid, avatar, nickname });
  }

  async navigateToMiniProgram({ appRawId, path, envVersion, success }: Host.OtherMiniProgram): Promise<void> {
    // The shell's `appId` is filled from `appRawId`; the request's own `appId` is not used. A
    // failure is not reported, so the caller can tell it only by `success` not being called.
    const [error] = await jsBridge.launchMiniProgram({ appId: appRawId, path, miniProgramType: envVersion });
    if (!error) success?.();
  }

  async setClipboardData(text: string): Promise<void> {
    const [error] = await jsBridge.copyText(text);
    if (error) throw new Error(error);
  }

  // Ads
  override createRewardedVideoAd = nativeRewardedVideo;
  /**
   * The component is looked up at the call, not when the adapter is created.
   */
  override hideBannerAd = () => AndroidAdSdkComponent.Instance.closeBannerAd();

  /** Shows it at once; `hideBannerAd` ends it. */
  override createBannerAd(): null {
    AndroidAdSdkComponent.Instance.showBannerAd();
    // There is no ad object to hand out, so callers must accept null and use `hideBannerAd`.
    return null;
  }

  // Files
  getUserDataPath = nativeFiles.getUserDataPath;
  access = nativeFiles.access;
  makeDir = nativeFiles.makeDir;
  readDir = nativeFiles.readDir;
  /**
   * One function serves folders and files, so these three names differ only for callers.
   */
  removeDir = nativeFiles.remove;
  rmdirSync = nativeFiles.remove;
  removeFile = nativeFiles.remove;
  readFile = nativeFiles.readFile;
  writeFile = nativeFiles.writeFile;
  unzip = nativeFiles.unzip;
  /**
   * The path is appended as it is and must begin with "/": "/skin/sub/a.json" lies in `skin` in
   * the user's folder.
   */
  readUserFile = (path: string) => this.readFile(this.getUserDataPath() + path);
  writeUserFile = (path: string, text: string) => this.writeFile(this.getUserDataPath() + path, text);

  createTempDownloadPath(): string {
    const folder = `${this.getUserDataPath()}/temp_download`;
    if (!this.access(folder)) this.makeDir(folder);
    return folder;
  }

  async downloadFile(url: string, path?: string): Promise<Host.Download | null> {
    // The query and the fragment are cut off first, so "fox.png?v=2" is saved as "fox.png". A name
    // that is empty or only dots, such as "..", would mean a folder and becomes "download".
    const name = this.getFileNameFromPath(url.replace(/[?#].*/, "")).replace(/^\.*$/, "download");
    const tempFilePath = path ?? `${this.createTempDownloadPath()}/${name}`;
    // Addresses that end in the same name share a temporary path, so an earlier file makes way. It
    // is gone even if the new download fails.
    if (this.access(tempFilePath)) this.removeFile(tempFilePath);
    const [error] = await nativeFiles.downloadFile(url, tempFilePath);
    // The shell tells only whether it failed, so 200 stands for every success.
    return error ? null : { statusCode: 200, tempFilePath };
  }

  async uploadFile({ url, filePath: file, formData }: Host.UploadRequest): Promise<Host.Pair<string>> {
    // The shell uploads only files, so bytes go into a temporary one.
    const filePath = typeof file === "string" ? file : `${this.createTempDownloadPath()}/${randomHex(8)}`;
    // The random name keeps uploads that run at the same time out of each other's files.
    if (typeof file !== "string") nativeFiles.writeDataFile(filePath, file);
    const [error, answer] = await jsBridge.uploadFile({ filePath, url, name: "file", formData });
    // The two differ only when bytes were given, so the caller's own file is never removed.
    if (filePath !== file) this.removeFile(filePath);
    const { code = 200, key = "" } = answer ?? {};
    // An answer without a code counts as 200. One with code 403 fails even though the shell
    // reported no error.
    return error || code >= 300 ? [new Error(error || "上传失败，请重试"), null] : [null, key];
  }

  // oxlint-disable-next-line no-restricted-globals -- the shell shows the game in a web view
  override createImage = () => new Image();

  async chooseMedia(count = 1, options: object = {}): Promise<Host.Pair<Host.ChosenMedia[]>> {
    // `count` comes last, so that the options cannot override it.
    const [error, answer] = await jsBridge.picSelect({ ...options, count });
    return error ? [new Error(error), null] : [null, answer?.data ?? []];
  }

  // What the shell lacks
  getUserInfo = async () => null;
  showModal = async () => false;
  showActionSheet = async () => -1;
  setKeepScreenOn = async () => true;
  requestSubscribeMessage = () => Promise.reject(notImplemented());
  override joinVoIPChat = async (): Promise<Host.VoiceAnswer> => [NOT_IMPLEMENTED];
  /**
   * Fields are set in the order written, so `joinVoIPChat` must stay above this line and the next.
   */
  override updateVoIPChatMuteConfig = this.joinVoIPChat;
  override exitVoIPChat = this.joinVoIPChat;
  exitMiniProgram(): void {}
  /**
   * A listener given to these calls is never called.
   */
  onShow(): void {}
  offShow(): void {}
  onHide(): void {}
  offHide(): void {}
  onError(): void {}
  previewMedia(): void {}
  showLoading(): void {}
  hideLoading(): void {}
  protected vibrateShort(): void {}
  protected vibrateLong(): void {}
}
