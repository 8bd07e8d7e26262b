import { stage, type Node, type Size } from "engine";
import { services } from "client/FirstScene/scripts/services";
import type { CreateVoiceEngine } from "client/Scripts/Lib/gme/VoiceEngine";
import type {
  BannerAd,
  ChosenMedia,
  Download,
  GameRecorder,
  GameServerManager,
  HostButton,
  HostSettings,
  LaunchOptions,
  LoginOptions,
  LoginResult,
  MenuButton,
  ModalOptions,
  NetworkStatus,
  OtherMiniProgram,
  Pair,
  PaymentError,
  PaymentRequest,
  RewardedVideoAd,
  SharedCard,
  SharedVideo,
  UpdateManager,
  UploadRequest,
  UserInfoButton,
} from "./hostTypes";
import { PlatformExtras } from "./PlatformExtras";

/** Launch scenes from which an invitation may be acted on. */
const inviteAllowScene = ["1007", "1008", "1036", "1044"];

/**
 * All that the client asks of its host. Operations that every host must have are abstract. Those that only some
 * hosts have do nothing here, or are optional members where callers must test for them.
 */
export abstract class PlatformBase extends PlatformExtras {
  private options: LaunchOptions | null = null;
  /** The link of the last start or return, as the host told it. */
  private link = "";
  private capsule: { window: Size; button: MenuButton } | null = null;

  /** Read from the host once. A return through another link replaces it. */
  get launchOptions(): LaunchOptions | null {
    if (!this.options) this.noteStart(this.getLaunchOptionsSync());
    return this.options;
  }

  /** A copy, since whoever follows a link crosses it out. Hosts may leave out the query. */
  set launchOptions(options: Partial<LaunchOptions> | null | undefined) {
    if (options) this.options = { ...options, scene: options.scene ?? 0, query: { ...options.query } };
  }

  /**
   * Of a start or a return. False for the link of the last one, which stays crossed out: some hosts repeat it at each
   * ordinary return.
   */
  noteStart(options: Partial<LaunchOptions> | null): boolean {
    const link = JSON.stringify(options?.query ?? {});
    const isNew = !this.options || link !== this.link;
    const before = this.options?.query;
    if (isNew) this.launchOptions = options;
    // A return without a link leaves the one before, which may still wait for the home page.
    if (before && link === "{}") this.options!.query = before;
    this.link = link;
    return isNew;
  }

  get isAllowedInviteScene(): boolean {
    if (!this.isTencent) return true;
    return inviteAllowScene.includes(String(this.getLaunchOptionsSync()?.scene));
  }

  /** Drawn by the host over the upper right corner of every screen. It moves with the window. */
  get menuButton(): MenuButton {
    if (this.capsule?.window === stage.host) return this.capsule.button;
    const button = this.getMenuButtonBoundingClientRect();
    // A host that has not drawn it yet reports zeros, and is asked again.
    if (!button.width) return this.usualMenuButton;
    this.capsule = { window: stage.host, button };
    return button;
  }

  /** For a host that does not report its own. */
  protected get usualMenuButton(): MenuButton {
    const right = this.screenWidth - 10;
    return { top: 8, bottom: 40, left: right - 87, right, width: 87, height: 32 };
  }

  /** In the host's pixels, like `screenHeight`. */
  get screenWidth(): number {
    return stage.host.width;
  }

  get screenHeight(): number {
    return stage.host.height;
  }

  /** What the device's home bar covers, in design units. */
  getBottomSafeAreaHeight(): number {
    return 0;
  }

  getFileNameFromPath(path: string): string {
    return path.slice(path.lastIndexOf("/") + 1);
  }

  /** Vibrates only if the player has switched vibration on. */
  vibrate(long: boolean): void {
    if (!services.account.getUserSetting().isOpenShake) return;
    if (long) this.vibrateLong();
    else this.vibrateShort();
  }

  // Start and end
  abstract getLaunchOptionsSync(): LaunchOptions | null;
  abstract getMenuButtonBoundingClientRect(): MenuButton;
  abstract relaunch(): void;
  abstract exitMiniProgram(): void;
  abstract onShow(listener: () => void): void;
  abstract offShow(listener: () => void): void;
  abstract onHide(listener: () => void): void;
  abstract offHide(listener: () => void): void;
  /** Reports uncaught script errors. There is one listener; a new one replaces it. */
  abstract onError(listener: (message: string) => void): void;
  abstract onNetworkStatusChange(listener: (status: NetworkStatus) => void): void;
  onMemoryWarning(_listener: () => void): void {}
  triggerGC(): void {}
  /** False if the host cannot keep the screen on. */
  abstract setKeepScreenOn(on: boolean): Promise<boolean>;
  protected abstract vibrateShort(): void;
  protected abstract vibrateLong(): void;

  getUpdateManager(): UpdateManager | null {
    return null;
  }

  // Sign-in and permissions
  abstract login(options: LoginOptions): Promise<LoginResult>;
  /** Null when the player refuses. */
  abstract getUserInfo(): Promise<{ encryptedData: string; iv: string } | null>;
  abstract getSetting(withSubscriptions?: boolean): Promise<HostSettings>;
  /** Opens the host's permission settings, and resolves to the settings afterwards. */
  abstract openSetting(): Promise<HostSettings>;
  /** Rejects when the player refuses. */
  abstract authorize(name: string, prefix?: string): Promise<unknown>;
  /** Maps each template id to the player's choice; "accept" means subscribed. */
  abstract requestSubscribeMessage(templateIds: string[]): Promise<Record<string, string>>;

  createUserInfoButton(_style?: object): UserInfoButton | null {
    return null;
  }

  agreementCompanyEntityReplace(text: string): string {
    return text;
  }

  onNeedPrivacyAuthorization?(handler: (resolve: (answer: { event: string }) => void) => void): void;
  requirePrivacyAuthorize?(options: { success?(): void; fail?(): void; complete?(): void }): void;
  openPrivacyContract?(options?: { success?(): void; fail?(): void; complete?(): void }): void;

  // Friends
  abstract shareAppMessage(card: SharedCard | SharedVideo): void;
  /** For the share entry of the host's own menu. */
  onShareAppMessage(_card: () => SharedCard): void {}
  showShareMenu(): void {}
  onShareTimeline(): void {}
  setMessageToFriendQuery(_scene: number): void {}
  onShareMessageToFriend(_listener: (result: { success: boolean }) => void): void {}
  setUserCloudStorage(_pairs: { key: string; value: string }[]): void {}

  /** Where friends' rankings are drawn. */
  getOpenDataContext(): { postMessage(message: object): void } | null {
    return null;
  }

  getGameServerManager(): GameServerManager | null {
    return null;
  }

  createInvitePanel?(room: { gid: number; title: string }, onInvited: () => void): void;
  addRecentColorSign?(query?: string): Promise<unknown>;
  createAddFriendButton?(node: Node, openid?: string): HostButton | undefined;
  createGameClubButton?(node: Node): HostButton | undefined;

  // Money and ads
  abstract requestPayment(request: PaymentRequest): Promise<Pair<object, PaymentError>>;
  /** Whether the device allows virtual payment. Only a host that can tell has it. */
  checkPaymentSupport?(): Promise<Pair<{ data?: { allow_pay?: unknown } }, Exclude<PaymentError, string>>>;

  /** For the records of a payment. Empty on other hosts, and where WeChat does not say. */
  getWechatVersion(): string {
    return "";
  }

  createRewardedVideoAd(_adUnitId?: string): RewardedVideoAd | null {
    return null;
  }

  createBannerAd(_options?: { adUnitId?: string; style: object }): BannerAd | null {
    return null;
  }

  /** Closes the banner on a host that hands out no banner object. */
  hideBannerAd(): void {}

  /** The host's own statistics. */
  reportAnalytics(_event: string, _data: object): void {}

  // Files. Paths begin with the user data path; the two user-file calls put it there themselves.
  abstract getUserDataPath(): string;
  abstract access(path: string): boolean;
  abstract makeDir(path: string): boolean;
  abstract readDir(path: string): string[];
  abstract rmdirSync(path: string, recursive?: boolean): void;
  abstract readFile(path: string): string;
  abstract readUserFile(path: string): string;
  abstract writeUserFile(path: string, text: string): boolean;
  /** Null when it failed. */
  abstract downloadFile(url: string, path?: string): Promise<Download | null>;
  abstract unzip(archive: string, folder: string): Promise<boolean>;
  abstract uploadFile(request: UploadRequest): Promise<Pair<string>>;
  /** An address for pictures, where files have no readable path. */
  getFileBlobUrl?(path: string): Promise<string | null>;

  // Pictures, clips, the game on video
  abstract chooseMedia(count?: number, options?: object): Promise<Pair<ChosenMedia[]>>;
  abstract previewMedia(media: { sources: { url: string }[]; current?: number }): void;

  getGameRecorderManager(): GameRecorder | null {
    return null;
  }

  // Dialogs and other programs
  /** True only when the player confirmed. */
  abstract showModal(options: ModalOptions): Promise<boolean>;
  abstract showLoading(title: string): void;
  abstract hideLoading(): void;
  /** The index of the tapped one, or -1. */
  abstract showActionSheet(items: string[]): Promise<number>;
  onKeyboardHeightChange(_listener: (event: { height: number }) => void): void {}
  offKeyboardHeightChange(_listener: (event: { height: number }) => void): void {}
  /** Rejects when the text did not get there. */
  abstract setClipboardData(text: string): Promise<unknown>;
  abstract openCustomerService(options?: object): void;
  abstract navigateToMiniProgram(program: OtherMiniProgram): void;

  /** Where the host brings a voice service of its own. */
  createVoiceEngine?: CreateVoiceEngine;

  /** Whether this host supports voice chat. */
  isSupportedVoIPChat(): boolean {
    return true;
  }
}
