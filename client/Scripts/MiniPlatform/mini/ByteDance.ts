/*
 * Adapts the game to the mini-game API of Douyin and its sister apps. Login gets a code from the
 * host and trades it for an account through `Api`. The voice calls all go to one
 * `ByteDanceVoIPChat`, which the listeners are attached to as well. Calls that the game does not
 * offer here, such as payment, end in a refusal or a toast.
 */
import type { Lenient } from "engine/mini/lenient";
import { ask, errorOf } from "engine/mini/runtime";
import { ByteDanceVoIPChat } from "client/Scripts/Lib/ByteDanceAdapter/ByteDanceVoIPChat";
import { services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import type * as Host from "../hostTypes";
import { notImplemented, type Listener } from "../PlatformExtras";
import type { ByteDanceApi } from "./api";
import { loginInTime } from "./MiniGame";
import { SocialHost } from "./SocialHost";

/** Douyin and its sister apps. */
export class ByteDance extends SocialHost {
  /**
   * Only narrows the type. Without `declare`, a standard class field would reset to undefined what
   * the base constructor has assigned.
   */
  declare protected readonly api: Lenient<ByteDanceApi>;
  readonly platform_name = "BYTE_DANCE";
  protected readonly tag = "bytedance";
  override readonly appName = this.getSystemInfoSync()?.appName?.toUpperCase() ?? "";
  /**
   * Takes functions, not values, so that the engine and the player's id are fetched when they are
   * needed and not while the adapter is being created.
   */
  private readonly voice = new ByteDanceVoIPChat(
    () => this.api.getRtcEngine(),
    () => services.account.getOpenId() ?? "",
  );

  /** Outside Douyin a player may stay anonymous. */
  async login(options: Host.LoginOptions): Promise<Host.LoginResult> {
    const login = ask(this.api, "login", { force: this.isDouyin });
    // A rejection or a timeout becomes an ordinary value here, so that login answers with a pair
    // and does not reject.
    const answer = await loginInTime(login).catch(errorOf);
    if (answer instanceof Error) return [answer, null];
    const { code, anonymousCode } = answer;
    // A real code goes before an anonymous one. With neither, the server is not asked at all.
    if (code) return Api.login({ code, ...options });
    return anonymousCode
      ? Api.login({ anonymous_code: anonymousCode, ...options })
      : [new Error("登录凭证为空"), null];
  }

  getMenuButtonBoundingClientRect(): Host.MenuButton {
    return this.api.getMenuButtonLayout() ?? this.usualMenuButton;
  }

  override createInvitePanel({ gid, title }: { gid: number; title: string }, onInvited: () => void): void {
    // The query keeps the number while the room needs text: group 12 gives `gid: 12` and `roomId:
    // "12"`.
    const panel = { query: { isInvited: true, gid }, roomId: String(gid), extra: { title } };
    ask(this.api, "createInvitePanel", panel).catch(this.warning("createInvitePanel", null));
    // The listener of a panel that is still open would count each invitation twice.
    this.api.offInviteStateChange();
    // One panel can bring several invitations, so a success leaves the listener in place and only
    // "close" takes it off.
    this.api.onInviteStateChange(({ state }) => {
      if (state === "inviteSuccess") onInvited();
      else if (state === "close") this.api.offInviteStateChange();
    });
  }

  override reportAnalytics(event: string, data: object): void {
    // Outside Douyin the event is dropped without notice.
    if (this.isDouyin) this.api.reportAnalytics(event, data);
  }

  override getGameRecorderManager(): Host.GameRecorder | null {
    return this.api.getGameRecorderManager() ?? null;
  }

  async requestPayment(): Promise<Host.Pair<object, Host.PaymentError>> {
    notImplemented();
    // Comes back as the error of a pair, so callers treat it like any failed payment.
    return ["Method not implemented.", null];
  }

  exitMiniProgram = notImplemented;
  navigateToMiniProgram = notImplemented;
  /** The settings, the shop and the notices offer it on every host. */
  openCustomerService = () => services.uiUtil.toast("当前平台暂不支持联系客服");

  override isSupportedVoIPChat = () => this.voice.isSupported();
  override joinVoIPChat = (entry: Host.VoiceChatEntry) => this.voice.joinVoIPChat(entry);
  override updateVoIPChatMuteConfig = (config: Host.MuteConfig) =>
    this.voice.updateVoIPChatMuteConfig(config);
  override exitVoIPChat = () => this.voice.exitVoIPChat();

  override onVoIPChatSpeakersChanged(listener: Listener<Host.VoiceChatPeople>): void {
    // There is room for one listener: a second call replaces the first.
    this.voice.onSpeakersChanged = listener;
  }

  override onVoIPChatMembersChanged(listener: Listener<Host.VoiceChatPeople>): void {
    this.voice.onMembersChanged = listener;
  }

  override onVoIPChatInterrupted(listener: Listener<Host.VoiceInterruption>): void {
    this.voice.onInterrupted = listener;
  }

  /**
   * Clears whichever listener is set, since no particular one can be named.
   */
  override offVoIPChatSpeakersChanged = () => void (this.voice.onSpeakersChanged = null);
  override offVoIPChatMembersChanged = () => void (this.voice.onMembersChanged = null);
  override offVoIPChatInterrupted = () => void (this.voice.onInterrupted = null);
}
