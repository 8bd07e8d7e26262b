import { deviceNow, stage, systemEvents } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { TransitionUtil } from "client/Scripts/Component/TransitionUtil";
import type { LaunchOptions } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { QQPlayAgainstScene } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { followLink, offerLink } from "client/Scripts/Whereabouts/links";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { GameServerManager } from "./GameServerManager";

const LOCK_MS = 1000;
/** A share counts only if the player was away for longer than this many milliseconds. */
const SHARE_MS = 3000;
/** While the progress bar is below this value, the sign-in has not finished. */
const SIGNED_IN = 0.2;

/** Handles the player's return to the app: reconnects, follows the launch link and judges a pending share. */
export class LaunchUtil {
  /** When a share was started; 0 when none is on its way. */
  static shareStartTime = 0;
  /** The activity that the share is for. */
  static act_id = 0;
  /** The account was banned during this run. */
  static isForbidden = false;
  private static lock = false;

  static setForbiddenState(flag: boolean): void {
    this.isForbidden = flag;
  }

  static async onShow(options?: LaunchOptions): Promise<void> {
    platform.setKeepScreenOn(true);
    if (platform.isAndroid) return;
    if (platform.isDouyin && platform.isIOSSystem && !TransitionUtil.getInstance().initState) {
      this.recoverLoading();
      return;
    }
    if (!stage.scene || this.isForbidden || Account.hasMultipleAccount()) return;
    const signingIn = services.loading.valid;
    const isRepeated = !!options && !platform.noteStart(options);
    if ((platform.isQQ || platform.isByteDance) && signingIn) return;
    GameServerManager.ins.login();
    // The sign-in connects and follows the link itself.
    if (signingIn || this.lock) return;
    this.lock = true;
    setTimeout(() => this.releaseUserReqLock(), LOCK_MS);
    if (Account.isNewbie() && !this.playsAtOnce(options)) return;
    // A scripted game has no connection to renew, and a real one would replace its script.
    if (!zozSocket.isMock || Number(platform.launchOptions?.query["tid"])) await zozSocket.connect();
    if (options?.query) await followLink();
    this.checkShare();
    if (isRepeated) await offerLink(options.query);
  }

  /** The next return to the app is handled in full, however soon it comes. */
  static releaseUserReqLock(): void {
    this.lock = false;
  }

  private static playsAtOnce(options?: LaunchOptions): boolean {
    const { isDouyin, isQQ } = platform;
    return isDouyin || (isQQ && !!options && !!QQPlayAgainstScene[options.scene]);
  }

  private static checkShare(): void {
    if (this.shareStartTime <= 0) return;
    const isLong = deviceNow() - this.shareStartTime > SHARE_MS;
    // The player has been told already where the host cannot share.
    if (platform.canShare && isLong) systemEvents.emit(CustomMessage.DaylyShare);
    else if (platform.canShare) uiManager.toast("分享失败，请重试");
    this.shareStartTime = this.act_id = 0;
  }

  /** Douyin on iOS breaks off the sign-in when it hides the app, so the sign-in starts again. */
  static recoverLoading(): void {
    if (TransitionUtil.getInstance().loadingProgress < SIGNED_IN) services.loading.onLoad();
  }
}
