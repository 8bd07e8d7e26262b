import { Button, component, Component, gameEvents, type Prefab } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { EFixType } from "client/FirstScene/scripts/EnterGuard/EFixType";
import { EnterGuardMgr } from "client/FirstScene/scripts/EnterGuard/EnterGuardMgr";
import { jsBridge } from "client/FirstScene/scripts/JsBridge";
import { loginTracker } from "client/FirstScene/scripts/LoginTracker";
import { hasLoaded, provide } from "client/FirstScene/scripts/services";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { TransitionUtil } from "client/Scripts/Component/TransitionUtil";
import { runHooks } from "client/Scripts/hooks";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { enterGame } from "./enterGame";
import { LaunchUtil } from "./LaunchUtil";
import { fetchHomeAhead, fetchRequiredAssetsAhead, loadRequiredAssets } from "./resources";
import { signIn } from "./signIn";
import { handleOnHide, handleOnShow } from "./visibility";

/** Leads every run from the first scene to where the player belongs, and tells how far it is. */
@component("Loading")
export class Loading extends Component {
  /**
   * Prefabs that outlive this scene: the loading overlay, toasts and confirms. Only the first Loading scene
   * makes them.
   */
  companions: Prefab[] = [];
  /** What holds for the whole run. A sign-in that failed is tried again in the same scene. */
  private static isPrepared = false;

  override start(): void {
    // The scene's buttons lie over the loading overlay, except for a banned player.
    if (!LaunchUtil.isForbidden) this.node.zIndex = 0.75;
  }

  override async onLoad(): Promise<void> {
    if (!hasLoaded("uiUtil")) for (const { create } of this.companions) this.node.append(create());
    if (LaunchUtil.isForbidden) return;
    provide("loading", this);
    EnterGuardMgr.ins.startAnew = () => this.onLoad();
    const overlay = TransitionUtil.getInstance();
    overlay.enableProgress(platform.isMiniGame);
    overlay.updateProgress(0.1);
    fetchRequiredAssetsAhead();
    // Who has signed in on this device before is most likely on the way home.
    if (Account.isLogin()) fetchHomeAhead();
    try {
      await step("login", async () => {
        this.initializeEnvironment();
        await signIn();
      });
      // Beside the socket's handshake. A new player needs the tutorial's table first.
      const home = Account.isNewbie() ? undefined : fetchHomeAhead();
      overlay.enableProgress(true);
      overlay.updateProgress(0.3);
      await step("resource", loadRequiredAssets);
      overlay.updateProgress(0.5);
      // The bar's last run need not wait for the server to say where the player belongs.
      void home?.then((isThere) => isThere && overlay.updateProgress(1));
      await step("socket", () => enterGame(home));
      overlay.setInitState(true);
      loginTracker.finalize("success");
    } catch (error) {
      loginTracker.finalize("fail", error);
      Loading.handleLoadingError(error);
    }
  }

  /** Offers the repair, unless the error is a ban, which the player has been told about already. */
  static handleLoadingError(error: unknown): void {
    const message = error instanceof Error ? error.message : String(error);
    if (!message.includes("您的账号涉嫌")) EnterGuardMgr.ins.showFixConfirm(EFixType.LOAD_ERROR, error);
  }

  private initializeEnvironment(): void {
    if (Loading.isPrepared) return;
    Loading.isPrepared = true;
    gameEvents.on("show", handleOnShow);
    gameEvents.on("hide", handleOnHide);
    jsBridge.setRequestInterceptor((params) => ({ ...params, token: Account.getSid() }));
    platform.showShareMenu();
    platform.onShareTimeline();
    platform.onError((message) => aliLogger.sendError(message));
    platform.setKeepScreenOn(true);
    aliLogger.log(LogScope.LOGIN, { call: "launchOptions", msg: platform.launchOptions });
    thinkingDataUtil.track(TDEvent.GameLaunch, { action: "小游戏开始加载" });
    BgmMgr.register();
    Button.onClick = () => AudioUtil.playClickedAudio();
    runHooks("started");
  }
}

async function step(name: string, run: () => Promise<void>): Promise<void> {
  loginTracker.startStep(name);
  try {
    await run();
    loginTracker.endStep(name, true);
  } catch (error) {
    loginTracker.endStep(name, false, error);
    throw error;
  }
}

declare module "client/FirstScene/scripts/services" {
  interface Services {
    /** The latest Loading scene; no longer `valid` once another scene runs. */
    loading: Loading;
  }
}
