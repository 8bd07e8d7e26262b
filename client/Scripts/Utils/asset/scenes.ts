import { gameEvents, PrefabAsset, runScene } from "engine";
import { EnterGuardMgr } from "client/FirstScene/scripts/EnterGuard/EnterGuardMgr";
import { Log } from "client/FirstScene/scripts/Log";
import { ECustomPopupEvent, type CustomPopupOptions } from "client/FirstScene/scripts/UI/events";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { TransitionUtil } from "client/Scripts/Component/TransitionUtil";
import { runHooks } from "client/Scripts/hooks";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { sleep } from "../util/time";
import { preloadSkins } from "./skins";

type OnProgress = (progress: number) => void;

/** The scene entered last; "" before the first one after sign-in. */
export let curScene = "";

/** Loaded with the scene's bundle, before the scene. */
const preloadPrefabConfig: Record<string, string[]> = { Home: ["Prefab/Tab/Tab"] };

/** How often a scene is tried before the player is asked. */
const ATTEMPTS = 3;
const FIRST_PAUSE_MS = 1000;

let switching = false;
/** The scene that was asked for during a switch; it is entered next. */
let wanted: { name: string; onProgress: OnProgress | undefined } | null = null;
let isStopped = false;

/** The player stays where they are until the client restarts. A switch that is under way is given up. */
export function stopSwitching(): void {
  isStopped = true;
}

/**
 * To another scene, behind the loading overlay; resolves to null once it runs. Only one switch runs at a time: a
 * call during one resolves at once, and the last scene asked for that way comes next.
 */
export async function switchScene(
  name: string,
  showOverlay = true,
  onProgress?: OnProgress,
): Promise<null | undefined> {
  if (switching) {
    wanted = { name, onProgress };
    return undefined;
  }
  if (isStopped || name === curScene) return undefined;
  switching = true;
  try {
    await enter(name, showOverlay, onProgress);
    return null;
  } finally {
    switching = false;
    const next = wanted;
    wanted = null;
    if (next) switchScene(next.name, true, next.onProgress);
  }
}

export function isSwitching(): boolean {
  return switching;
}

async function enter(name: string, showOverlay: boolean, onProgress?: OnProgress): Promise<void> {
  const overlay = TransitionUtil.getInstance();
  runHooks("hideBanners");
  if (showOverlay) {
    overlay.show();
    overlay.hideCopyRight();
    overlay.updateProgressText("正在加载游戏...");
  }
  // A failure does not stop the switch: views that need the backpack fetch it again.
  if (!Account.getUserBackpackInfo()) await Account.updateUserBackpackInfo().catch(console.warn);
  await preloadSkins(name);
  const before = curScene;
  const scene = await loadPatiently(name, onProgress ?? ((progress) => overlay.updateProgress(progress)));
  if (isStopped) return;
  await overlay.completed();
  try {
    console.log("[场景切换]", "before runScene");
    runScene(scene);
  } catch (error) {
    // The scene did not start, so a later switch to it must not be skipped.
    curScene = before;
    console.error("场景切换", error);
    throw error;
  }
  EnterGuardMgr.ins.stopCountDown(true);
  console.log("[场景切换]", "after runScene");
}

/**
 * Retries with growing pauses. After every third failure the player chooses between another try and a
 * restart.
 */
async function loadPatiently(name: string, onProgress: OnProgress): Promise<PrefabAsset> {
  for (let attempt = 1; ; attempt++) {
    const [, scene] = await loadScene(name, onProgress);
    if (scene) return scene;
    if (attempt % ATTEMPTS === 0) await askToRetry();
    else await sleep(FIRST_PAUSE_MS * 2 ** ((attempt % ATTEMPTS) - 1));
  }
}

function askToRetry(): Promise<void> {
  return new Promise((resolve) => {
    const popup: CustomPopupOptions = {
      desc: "网络连接失败\n请检查网络状况后重试",
      confirmTxt: "重试",
      cancelTxt: "重启游戏",
      modal: true,
      success: ({ confirm }) => (confirm ? resolve() : platform.relaunch()),
    };
    gameEvents.emit(ECustomPopupEvent.SHOW, popup);
  });
}

/**
 * Loads a scene from the bundle of the same name. `keepViews` loads it ahead without leaving the present one.
 */
export async function loadScene(
  name: string,
  onProgress?: OnProgress,
  keepViews = false,
): Promise<[error: Error, scene: null] | [error: null, scene: PrefabAsset]> {
  try {
    const bundle = await AssetsHandler.loadSubpackage(name);
    for (const path of preloadPrefabConfig[name] ?? []) await AssetsHandler.loadPrefab(name, path);
    onProgress?.(0.5);
    if (!keepViews && name !== curScene) {
      uiManager.clear();
      platform.triggerGC();
    }
    const scene = await bundle.load(name, PrefabAsset, (done, total) =>
      onProgress?.(0.5 + (0.5 * done) / total),
    );
    if (!keepViews) curScene = name;
    onProgress?.(1);
    return [null, scene];
  } catch (error) {
    Log.error("load scene error", name, error);
    return [error as Error, null];
  }
}
