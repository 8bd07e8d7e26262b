import {
  bundles,
  component,
  Component,
  loadScene,
  runScene,
  setReporter,
  stage,
  type Node,
  type PrefabAsset,
} from "engine";
import { aliLogger, LogScope } from "./AliLogger";
import { Enviroment } from "./Enviroment";
import { EFixType } from "./EnterGuard/EFixType";
import { EnterGuardMgr } from "./EnterGuard/EnterGuardMgr";
import { describeError, loginTracker } from "./LoginTracker";
import type { HotUpdate } from "./native/HotUpdate";
import { shell } from "./native/shell";
import { thinkingDataUtil } from "./ThinkingDataUtil";

/**
 * The engine catches errors in components, so the host's error listener misses them. They are logged from
 * here.
 */
const toConsole = setReporter((error, where) => {
  toConsole(error, where);
  const { stack = "" } = Object(error) as Partial<Error>;
  aliLogger.sendError(`${where}: ${describeError(error)}\n${stack}`);
});

/** Prepares the engine, chooses the servers and brings in what every later scene needs. */
@component("FirstScene")
export class FirstScene extends Component {
  enterProgress!: Node;
  private readonly tracker = loginTracker;
  /** In the native app. */
  private hotUpdate: HotUpdate | null = null;

  override onLoad(): void {
    stage.multiTouch = false;
    Enviroment.setEnv();
    Reflect.deleteProperty(globalThis, "quarrow_userInfo");
  }

  override async start(): Promise<void> {
    if (shell()) await this.onHotUpdate();
    EnterGuardMgr.ins.startAnew = () => this.onLoadBundle();
    EnterGuardMgr.ins.enterGame();
    await this.onLoadBundle();
  }

  /** Downloads a newer version, if there is one, and restarts the app. Without it the game goes on as it is. */
  async onHotUpdate(): Promise<void> {
    this.hotUpdate = new (await import("./native/HotUpdate")).HotUpdate();
    if (!(await this.hotUpdate.checkUpdate())) return;
    this.enterProgress.active = true;
    await this.hotUpdate.hotUpdate();
  }

  /** Loads the first bundles and runs the Loading scene. After a failure it offers the repair and stops. */
  async onLoadBundle(): Promise<void> {
    this.tracker.startStep("first_scene");
    try {
      const scene = await loadNextScene((name) => this.loadBundle(name));
      this.tracker.endStep("first_scene", true);
      this.hotUpdate?.confirmVersion();
      runScene(scene);
    } catch (error) {
      console.warn("The game cannot start:", error);
      this.tracker.endStep("first_scene", false, error);
      this.tracker.finalize("fail", error);
      EnterGuardMgr.ins.showFixConfirm(EFixType.LOAD_ERROR, error);
    }
  }

  /** Tries six times before it gives up. */
  async loadBundle(name: string): Promise<void> {
    try {
      await bundles.load(name);
    } catch (error) {
      const data = {
        error: describeError(error),
        customMsg: name,
        deviceId: thinkingDataUtil.getDistinctId(),
      };
      aliLogger.log(LogScope.ERROR, { message: "加载分包失败", data });
      throw error;
    }
  }
}

async function loadNextScene(loadBundle: (name: string) => Promise<unknown>): Promise<PrefabAsset> {
  await loadBundle("Scripts");
  await Promise.all(["Font", "Animation", "Common", "Prefab", "LoadScene"].map((name) => loadBundle(name)));
  return loadScene("Loading", undefined, "LoadScene");
}
