/*
 * Carries the common interface over to WeChat and serves as the base for QQ. Sign-in fetches a
 * code from the host, with repeated attempts, and hands it to `Api.login`; payments come back from
 * `paid` as a pair of failure and answer. Members that callers test for are added in the
 * constructor according to what the API object has. The log is opened on first use, kept in
 * `gameLog`, and falls back to the console.
 */
import type { Node } from "engine";
import type { Lenient } from "engine/mini/lenient";
import { ask, errorOf, hostFlag } from "engine/mini/runtime";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import type { RealtimeLogger } from "client/FirstScene/scripts/Log";
import { describeError } from "client/FirstScene/scripts/LoginTracker";
import { Settings } from "client/FirstScene/scripts/Settings";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import { PayId } from "client/Scripts/Service/Constant";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { retry } from "client/Scripts/Utils/decorators";
import { withPresentCompany } from "../deployment";
import type * as Host from "../hostTypes";
import type { Listener } from "../PlatformExtras";
import type { GameLogLevel, WechatApi } from "./api";
import { answered, chosenFiles, FROM_ALBUM } from "./MiniFiles";
import { loginInTime, voiceAnswer } from "./MiniGame";
import { buttonOver, SocialHost } from "./SocialHost";

/** This host signs in without asking the player anything. Three attempts end before the guard of the start loses patience. */
const LOGIN_MS = 6000;

type GameLogTarget = (level: GameLogLevel, value: string) => void;
/**
 * Without the plain text that the shared type also allows, so that a failure from `paid` is a
 * record.
 */
type PaymentFailure = Exclude<Host.PaymentError, string>;

export class Wechat extends SocialHost {
  declare protected readonly api: Lenient<WechatApi>;
  /**
   * Typed as both names because QQ overrides it; the literal alone would forbid that.
   */
  readonly platform_name: "WECHAT" | "QQ" = "WECHAT";
  protected readonly tag: string = "wechat";
  private gameLog: RealtimeLogger | null = null;

  constructor(api: Lenient<WechatApi>) {
    super(api);
    // Callers test for these, so each is there only where the host has it.
    if ("onNeedPrivacyAuthorization" in api)
      this.onNeedPrivacyAuthorization = (ask) => api.onNeedPrivacyAuthorization(ask);
    if ("requirePrivacyAuthorize" in api)
      this.requirePrivacyAuthorize = (options) => api.requirePrivacyAuthorize(options);
    if ("openPrivacyContract" in api)
      this.openPrivacyContract = (options = {}) => api.openPrivacyContract(options);
    // `answered` puts an end to the wait when the host stays silent, and `paid` turns that end
    // into a failure record. The promise therefore resolves in both cases.
    if ("checkIsSupportMidasPayment" in api)
      this.checkPaymentSupport = () => paid(answered(ask(api, "checkIsSupportMidasPayment", {})));
  }

  /** Rejects when the host has failed three times. */
  async login(options: Host.LoginOptions): Promise<Host.LoginResult> {
    // `getLoginToken` repeats only the host's part. A failure of `Api.login` starts no new
    // attempt, and an answer without a code is returned as an error without asking the server.
    const { code } = await this.getLoginToken();
    return code ? Api.login({ code, ...options }) : [new Error("wx.login失败"), null];
  }

  /**
   * The decorator repeats the method when it rejects, so the catch below must throw again.
   * Returning the error would end the attempts after the first.
   */
  @retry()
  async getLoginToken(): Promise<{ code?: string }> {
    try {
      // Without `await` a rejection would pass this `try` by, and the failed attempt would not be
      // logged.
      return await loginInTime(ask(this.api, "login", {}), LOGIN_MS);
    } catch (failure) {
      aliLogger.log(LogScope.ERROR, { call: "wx.login", msg: failure });
      throw this.warning("login", errorOf(failure))(failure);
    }
  }

  requestPayment(request: Host.PaymentRequest) {
    // Takes out the game's own three fields so that the host does not receive them. `offerId` is
    // written after the rest and so wins over one in the request.
    const { goodsId: _goods, uid: _player, payType: _channel, ...order } = request;
    return paid(ask(this.api, "requestMidasPayment", { ...order, offerId: PayId.MidasId }));
  }

  override get realtimeLogger(): RealtimeLogger {
    // Opened at the first reading and then kept, so later readings share one logger.
    // `Enviroment.dev` is looked at only that once.
    return (this.gameLog ??= this.openGameLog());
  }

  override get isIOSHighPerformanceMode(): boolean {
    return hostFlag("isIOSHighPerformanceMode");
  }

  override get isIOSHighPerformanceModePlus(): boolean {
    return hostFlag("isIOSHighPerformanceModePlus");
  }

  override getEnvInfo(): Host.EnvInfo {
    return { isDev: !!StorageUtil.getItem(StorageType.isDev), version: "1.0.0" };
  }

  override getWechatVersion(): string {
    return this.getSystemInfoSync()?.version ?? "";
  }

  override getEnterOptionsSync() {
    return this.api.getEnterOptionsSync() ?? null;
  }

  getMenuButtonBoundingClientRect(): Host.MenuButton {
    return this.api.getMenuButtonBoundingClientRect() ?? this.usualMenuButton;
  }

  override agreementCompanyEntityReplace = withPresentCompany;
  override getAccountInfoSync = () => this.api.getAccountInfoSync();
  override getGameServerManager = () => this.api.getGameServerManager() ?? null;
  override triggerGC = () => this.api.triggerGC();
  override canSaveAppToDesktop = () => "saveAppToDesktop" in this.api;

  override async saveAppToDesktop(): Promise<void> {
    // The failure is caught, so the promise resolves and does not tell whether the shortcut was
    // made.
    await ask(this.api, "saveAppToDesktop", {}).catch(this.warning("saveAppToDesktop", null));
  }

  exitMiniProgram(): void {
    this.api.exitMiniProgram();
  }

  navigateToMiniProgram(program: Host.OtherMiniProgram): void {
    this.api.navigateToMiniProgram(program);
  }

  openCustomerService(options: object = {}): void {
    this.api.openCustomerServiceConversation(options);
  }

  override createGameClubButton(node: Node): Host.HostButton | undefined {
    // Uses the node's box in the world, whereas QQ's friend button is computed from its own width
    // and height.
    return this.api.createGameClubButton({ icon: "", ...buttonOver(node.worldBox) });
  }

  // Sharing
  override onShareAppMessage(card: () => Host.SharedCard): void {
    // The menu is shown before the card is registered. QQ inherits this, and reaches the API
    // directly rather than its own empty `showShareMenu`.
    this.api.showShareMenu();
    super.onShareAppMessage(card);
  }

  override showShareMenu(): void {
    this.api.showShareMenu({ withShareTicket: false, menus: ["shareAppMessage", "shareTimeline"] });
  }

  override onShareTimeline(): void {
    // The picture is read once, when this method is called; the title is put together anew for
    // each share.
    const { imageUrl, imageUrlId } = Settings.timelineImage;
    this.api.onShareTimeline(() => ({
      title: `${DisplayNames.product}桌游，策略与运气兼具的“拆弹”大作战，活到最后就是赢家！`,
      imagePreviewUrl: imageUrl,
      imagePreviewUrlId: imageUrlId,
    }));
  }

  override setMessageToFriendQuery(shareMessageToFriendScene: number): void {
    this.api.setMessageToFriendQuery({ shareMessageToFriendScene });
  }

  override onShareMessageToFriend(listener: Listener<{ success: boolean }>): void {
    this.api.onShareMessageToFriend(listener);
  }

  override postMessage(message: object): void {
    this.api.postMessage(message);
  }

  // Media
  override chooseMedia(count = 1, options: object = {}) {
    // Later spreads win, so `options` can replace any of the defaults, `count` included.
    const wanted = { count, mediaType: ["image", "video"], ...FROM_ALBUM, ...options };
    return chosenFiles(ask(this.api, "chooseMedia", wanted));
  }

  override saveFile(tempPath: string, name: string): string {
    return this.files.saveFileSync(tempPath, `${this.getUserDataPath()}/${name}`);
  }

  override previewMedia = (media: object) => this.api.previewMedia(media);
  override createCanvas = () => this.api.createCanvas();
  override createVideo = (options: object) => this.api.createVideo(options);
  override setInnerAudioOption = (options: object) => this.api.setInnerAudioOption(options);

  override createVideoDecoder(): object | undefined {
    return this.api.createVideoDecoder({ type: "wemedia" });
  }

  // Voice chat
  override joinVoIPChat(entry: Host.VoiceChatEntry) {
    // `entry` comes after the default and may bring a `roomType` of its own.
    return voiceAnswer(ask(this.api, "joinVoIPChat", { roomType: "voice", ...entry }));
  }

  override updateVoIPChatMuteConfig(muteConfig: Host.MuteConfig) {
    return voiceAnswer(ask(this.api, "updateVoIPChatMuteConfig", { muteConfig }));
  }

  override exitVoIPChat = () => voiceAnswer(ask(this.api, "exitVoIPChat", {}));
  override onVoIPChatSpeakersChanged = (listener: Listener<Host.VoiceChatPeople>) =>
    this.api.onVoIPChatSpeakersChanged(listener);
  override onVoIPChatMembersChanged = (listener: Listener<Host.VoiceChatPeople>) =>
    this.api.onVoIPChatMembersChanged(listener);
  override onVoIPChatInterrupted = (listener: Listener<Host.VoiceInterruption>) =>
    this.api.onVoIPChatInterrupted(listener);
  override offVoIPChatSpeakersChanged = (listener?: unknown) => this.api.offVoIPChatSpeakersChanged(listener);
  override offVoIPChatMembersChanged = (listener?: unknown) => this.api.offVoIPChatMembersChanged(listener);
  override offVoIPChatInterrupted = (listener?: unknown) => this.api.offVoIPChatInterrupted(listener);

  private openGameLog(): RealtimeLogger {
    // In development no manager is asked for. There, and where the host gives none, the console
    // takes the records.
    const log = Enviroment.dev ? null : this.api.getGameLogManager({ commonInfo: {} });
    if (!log) return console;
    // First takes the level and the target, then returns the function that callers use. Its
    // arguments are joined by spaces into one text.
    const write =
      (level: GameLogLevel, target: GameLogTarget) =>
      (...parts: unknown[]) =>
        target(level, parts.map(asText).join(" "));
    const levels = (target: GameLogTarget) => ({
      log: write("info", target),
      info: write("info", target),
      warn: write("warn", target),
      error: write("error", target),
    });
    return {
      ...levels((level, value) => log.log({ level, key: "game", value })),
      // The tagged log is fetched at each write, not when `tag` is called. If the host gives none,
      // `?.` drops that record and the caller goes on.
      tag: (name) => levels((level, value) => log.tag(name)?.[level](value)),
      setCommonInfo: (info) => log.updateCommonInfo(info),
    };
  }
}

function asText(part: unknown): string {
  // `JSON.stringify` would make `{}` of an Error. So ("load scene error", "Home", an Error
  // "offline") is logged as "load scene error Home offline", while `{ rid: "7" }` becomes its
  // JSON.
  if (part instanceof Error) return describeError(part);
  return typeof part === "string" ? part : JSON.stringify(part);
}

/** A failure is a record even where the host gives none: an empty one would read as paid. */
function paid<Answer>(call: Promise<Answer>): Promise<Host.Pair<Answer, PaymentFailure>> {
  // Both outcomes resolve, so callers test the first element. A cancelled payment gives a record
  // with its `errMsg` and null as the answer. Fields that the host left out stay undefined.
  return call.then(
    (answer) => [null, answer],
    (failure?: PaymentFailure) => [
      { errCode: failure?.errCode, errno: failure?.errno, errMsg: failure?.errMsg },
      null,
    ],
  );
}
