/*
 * Fits OPPO's API to the interface that the other mini-game hosts share. Sign-in passes the host's
 * token to `Api.login`, while settings, payment and sharing are answered here without asking the
 * host. Voice calls look for the host's member first and then report through `voiceAnswer`, with
 * the loudspeaker's muting derived by `withSpeaker`.
 */
import type { Lenient } from "engine/mini/lenient";
import { ask, errorOf } from "engine/mini/runtime";
import { services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import type * as Host from "../hostTypes";
import { notImplemented, type Listener } from "../PlatformExtras";
import type { OppoApi } from "./api";
import { loginInTime, MiniGame, voiceAnswer } from "./MiniGame";

/** OPPO's quick games: no permissions, no friends, no sharing and no payment. */
export class Oppo extends MiniGame {
  /**
   * Narrows the type and nothing more: `declare` creates no field, so the object that the base
   * classes stored stays in place.
   */
  declare protected readonly api: Lenient<OppoApi>;
  readonly platform_name = "OPPO";
  protected readonly tag = "oppo";

  async login(options: Host.LoginOptions): Promise<Host.LoginResult> {
    // `errorOf` turns a rejection into an Error value, which the next line tells from a real
    // answer. Unlike WeChat's login this makes one attempt and resolves with the failure as the
    // first of the pair.
    const answer = await loginInTime(ask(this.api, "login", {})).catch(errorOf);
    if (answer instanceof Error) return [this.warning("login", answer)(answer), null];
    // The token lies inside `data`, and either may be missing. Then the pair holds an error and
    // the server is not asked.
    const code = answer.data?.token;
    return code ? Api.login({ code, ...options }) : [new Error("登录凭证为空"), null];
  }

  /** This host gives no encrypted profile that the server could read. */
  async getUserInfo(): Promise<null> {
    return null;
  }

  async authorize(): Promise<void> {}

  /** The host asks for nothing, so nothing may wait for a permission. */
  async getSetting(): Promise<Host.HostSettings> {
    return { authSetting: { "scope.userInfo": true, "scope.record": true, "scope.camera": true } };
  }

  openSetting(): Promise<Host.HostSettings> {
    notImplemented();
    return this.getSetting();
  }

  async requestSubscribeMessage(): Promise<never> {
    throw notImplemented();
  }

  async requestPayment(): Promise<Host.Pair<object, Host.PaymentError>> {
    return ["Oppo not supported IAP", null];
  }

  override getLaunchOptionsSync(): Host.LaunchOptions {
    // Callers on this host may read `scene` and `query` without testing for null.
    return super.getLaunchOptionsSync() ?? { scene: 0, query: {} };
  }

  /** The host does not tell where its button is across the screen: layouts take it for the right corner. */
  getMenuButtonBoundingClientRect(): Host.MenuButton {
    // On a screen 750 wide the button spans 650 to 750. Its top is the height of the status bar,
    // or 0 while the host gives no system info.
    const [top, right] = [this.getSystemInfoSync()?.statusBarHeight ?? 0, this.screenWidth];
    return { width: 100, height: 100, top, bottom: 0, left: right - 100, right };
  }

  override getBottomSafeAreaHeight = () => 0;
  override triggerGC = () => this.api.triggerGC();
  override createGameClubButton = (options: object) => this.api.createGameClubButton(options);
  exitMiniProgram = () => this.api.exitApplication();
  openCustomerService = (options: object = {}) => this.api.openCustomerServiceConversation(options);
  /** Tasks and activities keep their share buttons on this host too. */
  shareAppMessage = () => services.uiUtil.toast("当前平台暂不支持分享");
  navigateToMiniProgram = notImplemented;

  override async saveAppToDesktop(): Promise<void> {
    // The install is asked for only when the first answer is falsy. Neither call has a catch, so a
    // failure of either reaches the caller, whereas WeChat's version just warns.
    if (!(await ask(this.api, "hasShortcutInstalled", {}))) await ask(this.api, "installShortcut", {});
  }

  override async joinVoIPChat(entry: Host.VoiceChatEntry): Promise<Host.VoiceAnswer> {
    // Looked for before it is called, so that joining on a host without this member resolves
    // instead of failing.
    if (!("joinVoIPChat" in this.api)) return [""];
    return voiceAnswer(
      ask(this.api, "joinVoIPChat", { ...entry, muteConfig: withSpeaker(entry.muteConfig) }),
    );
  }

  override async updateVoIPChatMuteConfig(config: Host.MuteConfig): Promise<Host.VoiceAnswer> {
    if (!("updateVoIPChatMuteConfig" in this.api)) return [""];
    return voiceAnswer(ask(this.api, "updateVoIPChatMuteConfig", { muteConfig: withSpeaker(config) }));
  }

  override async exitVoIPChat(): Promise<Host.VoiceAnswer> {
    return "exitVoIPChat" in this.api ? voiceAnswer(ask(this.api, "exitVoIPChat", {})) : [""];
  }

  override onVoIPChatSpeakersChanged(listener: Listener<Host.VoiceChatPeople>): void {
    this.api.onVoIPChatSpeakersChanged(listener);
  }

  override onVoIPChatMembersChanged(listener: Listener<Host.VoiceChatPeople>): void {
    this.api.onVoIPChatMembersChanged(listener);
  }

  override onVoIPChatInterrupted(listener: Listener<Host.VoiceInterruption>): void {
    this.api.onVoIPChatStatusChanged(listener);
  }
}

/** The loudspeaker follows the earphone. */
function withSpeaker(config: Host.MuteConfig) {
  // A copy, so the caller's config stays as it was. With `muteEarphone` true the speaker is muted
  // too, whatever the config said of it.
  return { ...config, muteSpeakerPhone: config.muteEarphone };
}
