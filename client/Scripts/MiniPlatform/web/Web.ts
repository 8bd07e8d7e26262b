/*
 * Lets the game run in a plain browser tab by answering the calls it makes to its host. Browser
 * access goes mostly through `page`, while the file calls share one `UserFiles`, which `login`
 * fills from the disk before the game reads it synchronously. Operations that a browser cannot
 * offer end in `lacks`, which logs them and tells the player. Messages take the toast once
 * `uiUtil` has loaded, and a popup event before that.
 */
import { bufferOf, gameEvents, host, stage } from "engine";
import { describeError } from "client/FirstScene/scripts/LoginTracker";
import { hasLoaded, services } from "client/FirstScene/scripts/services";
import { Settings } from "client/FirstScene/scripts/Settings";
import { ECustomPopupEvent } from "client/FirstScene/scripts/UI/events";
import { AdType } from "client/Scripts/Service/Constant";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import type {
  HostSettings,
  LaunchOptions,
  LoginResult,
  MenuButton,
  ModalOptions,
  OtherMiniProgram,
  SharedCard,
} from "../hostTypes";
import { PlatformBase } from "../PlatformBase";
import { notImplemented } from "../PlatformExtras";
import { loginPreview, previewUid } from "./loginPreview";
import { chooseImage, chooseMedia } from "./media";
import { page } from "./page";
import { payInPreview } from "./payInPreview";
import { uploadFile } from "./upload";
import { TEMP_DOWNLOAD_PATH, USER_DATA_PATH, UserFiles } from "./UserFiles";

/** The launch scene of a start that followed no link. */
const PLAIN_START = 1001;
/** The spinner hides itself after a time; this one outlasts any upload. */
const LONGEST_LOADING_MS = 600_000;

/** The browser as a host. An operation that it lacks shows a toast and returns at once. */
export class Web extends PlatformBase {
  readonly platform_name = "preview";
  readonly appId = Settings.appId;
  readonly adUnitIdMap = { [AdType.Banner]: "" };
  /** Each player has a folder, since two windows may be signed in as different players. */
  private readonly files = new UserFiles(() => `player-${previewUid()}`);

  /**
   * Resolves the promise that the current spinner waits for. Null while no loading is shown.
   */
  private endLoading: (() => void) | null = null;

  getLaunchOptionsSync(): LaunchOptions {
    return { scene: PLAIN_START, query: page.query() };
  }

  getMenuButtonBoundingClientRect(): MenuButton {
    return { top: 8, bottom: 40, left: 278, right: 365, width: 87, height: 32 };
  }

  /** Phones may give the page the whole screen. */
  override getBottomSafeAreaHeight(): number {
    // `homeBar` is a fraction of the page's width, so the stage's width turns it into stage units.
    // A bar of 34 pixels on a page 390 wide gives about 65 on a stage 750 wide.
    return page.homeBar() * stage.size.width;
  }

  relaunch(): void {
    host().restart();
  }

  exitMiniProgram(): void {
    this.lacks("自动退出，请关闭页面");
  }

  onShow(listener: () => void): void {
    gameEvents.on("show", listener);
  }

  offShow(listener: () => void): void {
    // Takes effect only for the same function that `onShow` was given.
    gameEvents.off("show", listener);
  }

  onHide(listener: () => void): void {
    gameEvents.on("hide", listener);
  }

  offHide(listener: () => void): void {
    gameEvents.off("hide", listener);
  }

  onError(listener: (message: string) => void): void {
    // This also takes over unhandled rejections. Call `onUnhandledRejection` after it, since
    // whichever comes last holds the page's single rejection handler.
    page.onError((error) => listener(describeError(error)));
  }

  override onUnhandledRejection(listener: (event: { reason: unknown }) => void): void {
    page.onUnhandledRejection(listener);
  }

  onNetworkStatusChange(listener: (status: { isConnected: boolean }) => void): void {
    // Reports changes only; the listener is not called with the state at the time of registration.
    page.onNetworkChange((isConnected) => listener({ isConnected }));
  }

  async setKeepScreenOn(): Promise<boolean> {
    return false;
  }

  protected vibrateShort(): void {
    page.vibrate(15);
  }

  protected vibrateLong(): void {
    page.vibrate(400);
  }

  /** Also loads the player's files, so that they can be read synchronously afterwards. */
  async login(): Promise<LoginResult> {
    // The two run side by side, and both must end before the game goes on. A refused sign-in comes
    // back inside `result`, so the files are still loaded then. `open` keeps its promise, so a
    // second login does not read the disk again.
    const [result] = await Promise.all([loginPreview(), this.files.open()]);
    return result;
  }

  async getUserInfo(): Promise<null> {
    return null;
  }

  /** The browser itself asks when the microphone is first used. */
  async getSetting(): Promise<HostSettings> {
    return { authSetting: { "scope.record": true, "scope.camera": true, "scope.userInfo": true } };
  }

  openSetting(): Promise<HostSettings> {
    this.lacks("权限设置");
    return this.getSetting();
  }

  async authorize(): Promise<void> {}

  override onNeedPrivacyAuthorization = notImplemented;
  override requirePrivacyAuthorize = succeedAtOnce;
  override openPrivacyContract = succeedAtOnce;

  async requestSubscribeMessage(): Promise<Record<string, string>> {
    this.lacks("订阅消息");
    return {};
  }

  /** Copies the link to the clipboard, in place of a share sheet. */
  async shareAppMessage({ query }: SharedCard): Promise<void> {
    // Only the query is used; the card's title and picture have no place in a copied link.
    const link = `${page.address()}?${query}`;
    try {
      await this.setClipboardData(link);
      this.tell("链接已复制，快发给好友吧");
    } catch (error) {
      // The log keeps the link within reach when the browser refuses access to the clipboard.
      console.warn("The link to share:", link, error);
      this.tell("链接复制失败");
    }
  }

  requestPayment = payInPreview;

  getUserDataPath = () => USER_DATA_PATH;
  access = (path: string) => this.files.exists(path);
  makeDir = (path: string) => this.files.makeFolder(path);
  readDir = (path: string) => this.files.list(path);
  rmdirSync = (path: string) => void this.files.remove(path);
  removeDir = (path: string) => this.files.remove(path);
  /**
   * The store removes files and folders alike, so the three removing calls share one method. It
   * answers false when nothing was there.
   */
  removeFile = (path: string) => this.files.remove(path);
  writeFile = (path: string, text: string) => this.files.write(path, text);
  /**
   * `path` is relative to the user data folder and may lack its leading slash: "a.json" becomes
   * "/user-dataa.json", from which the store cuts the prefix again. A path that already has the
   * prefix would name a folder "user-data" inside it.
   */
  readUserFile = (path: string) => this.files.readText(USER_DATA_PATH + path);
  writeUserFile = (path: string, text: string) => this.files.write(USER_DATA_PATH + path, text);
  /**
   * Without a `path` the store puts the file under the temporary folder, which is kept in memory
   * only.
   */
  downloadFile = (url: string, path?: string) => this.files.download(url, path);
  unzip = (archive: string, folder: string) => this.files.unzip(archive, folder);
  override getFileBlobUrl = (path: string) => this.files.address(path);
  uploadFile = uploadFile;
  chooseMedia = chooseMedia;

  readFile(path: string): string;
  readFile(path: string, encoding: "arraybuffer"): ArrayBuffer;
  readFile(path: string, encoding?: "arraybuffer"): ArrayBuffer | string {
    // A missing file does not throw: its text is the empty string, and its bytes are an empty
    // array.
    return encoding ? bufferOf(this.files.readBytes(path)) : this.files.readText(path);
  }

  createTempDownloadPath(): string {
    // Making a folder that exists already leaves its files alone, so this can be called before
    // each download.
    this.makeDir(TEMP_DOWNLOAD_PATH);
    return TEMP_DOWNLOAD_PATH;
  }

  override saveFile(tempPath: string, name: string): string {
    // One leading slash is dropped, so "/a.png" and "a.png" both give "/user-data/a.png".
    const path = `${USER_DATA_PATH}/${name.replace(/^\//, "")}`;
    // The copy is what makes a download last, as files in the temporary folder never reach the
    // disk.
    this.files.copy(tempPath, path);
    return path;
  }

  override chooseImage = chooseImage;
  /**
   * With "anonymous" the picture is requested under CORS, so a canvas that draws it stays
   * readable.
   */
  override createImage = () => Object.assign(new Image(), { crossOrigin: "anonymous" });
  override getEnvInfo = async () => ({ version: "1.0.0", isDev: true });
  override getAccountInfoSync = () => ({ miniProgram: { envVersion: "develop" } });

  override getSystemInfoSync() {
    return {
      screenWidth: this.screenWidth,
      screenHeight: this.screenHeight,
      platform: "window",
      system: "iOS",
    };
  }

  previewMedia(): void {
    this.lacks("查看大图");
  }

  async showModal({ title = "提示", content = "" }: ModalOptions): Promise<boolean> {
    return page.confirm(`${title}: ${content}`);
  }

  showLoading(title: string): void {
    // A second call while loading keeps the running spinner and shows just the new title, so one
    // `hideLoading` ends them all.
    if (!this.endLoading) {
      // The promise runs its callback at once, so `endLoading` is set before the spinner starts.
      const end = new Promise<void>((resolve) => (this.endLoading = resolve));
      void withSpinner(end, LONGEST_LOADING_MS);
    }
    this.tell(title);
  }

  hideLoading(): void {
    this.endLoading?.();
    // Null lets the next `showLoading` start a new spinner. Without a running one, this method
    // does nothing.
    this.endLoading = null;
  }

  /** The game's own sheet stands in for the host's. */
  async showActionSheet(options: string[]): Promise<number> {
    // Stays -1 if the sheet closes without a choice or does not open.
    let chosen = -1;
    const onSelect = (option: string, close: () => void) => {
      // Of options with equal text, the first one's index is answered.
      chosen = options.indexOf(option);
      close();
    };
    const sheet = await services.uiManager.open("ActionSheet", { options, onSelect });
    // The answer waits until the sheet's node is gone, by which time `onSelect` has stored the
    // choice.
    if (sheet?.valid) await new Promise<void>((gone) => sheet.node.whenGone(gone));
    return chosen;
  }

  async setClipboardData(text: string): Promise<void> {
    await page.copy(text);
  }

  openCustomerService(): void {
    this.lacks("联系客服");
  }

  /** Counts as a jump, so that the entry's red dot goes. */
  navigateToMiniProgram({ success }: OtherMiniProgram): void {
    this.lacks("打开其他小程序");
    success?.();
  }

  private lacks(what: string): void {
    console.warn("Method not implemented.", what);
    this.tell(`浏览器里不支持${what}`);
  }

  private tell(text: string): void {
    // Touching `services.uiUtil` has to wait for this check, as messages can come before it is
    // loaded.
    if (hasLoaded("uiUtil")) services.uiUtil.toast(text);
    // Before the Loading scene there are no toasts yet.
    else gameEvents.emit(ECustomPopupEvent.SHOW, { desc: text, showCancel: false, modal: true });
  }
}

/** The browser has no privacy dialog of its own, so consent counts as given. */
function succeedAtOnce({ success, complete }: { success?(): void; complete?(): void } = {}): void {
  // Both callbacks run before this returns, `success` first, so callers must be ready for them at
  // the time of the call.
  notImplemented();
  success?.();
  complete?.();
}
