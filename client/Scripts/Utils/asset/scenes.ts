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
import { withResolvers, type Resolvers } from "../SyncPromise";
import { pauseAfter, sleep } from "../util/time";
import { preloadSkins, type TableSkins } from "./skins";

/** A scene, and what it is to show. */
export interface Visit {
  name: string;
  /** Tells apart what one scene can show: for another subject it is entered anew. */
  subject?: string;
  /** What a game scene is drawn in. */
  skins?: () => TableSkins;
  /** Hands the scene its subject, when the scene before is gone and has cleared its stores. */
  begin?: () => void;
}

/** The name of the running scene; "" before the first one after sign-in. */
export let curScene = "";

/** Loaded with the scene's bundle, before the scene. */
const preloadPrefabConfig: Record<string, string[]> = { Home: ["Prefab/Tab/Tab"] };

/** How often a scene is tried before the player is asked. */
const ATTEMPTS = 3;
const FIRST_PAUSE_MS = 1000;
/** Seconds on screen until a change that still lasts offers the player a way on. */
const PATIENCE = 20;
/** A game waits no longer for backpack and skins, since its players wait for each other. */
const PREPARATION_MS = 8000;

/** A change of scene that is under way. It ends with its scene (null), or when another one takes its place. */
interface Change extends Resolvers<null | undefined> {
  visit: Visit;
}

let change: Change | null = null;
/** What the running scene shows. */
let shown: Visit | null = null;
let isStopped = false;

/** The player stays where they are until the client restarts. A change that is under way is given up. */
export function stopSwitching(): void {
  isStopped = true;
  change?.resolve(undefined);
  change = null;
}

export function isSwitching(): boolean {
  return !!change;
}

/** What is on screen, or about to be. */
export function presentVisit(): Visit | null {
  return change?.visit ?? shown;
}

/** To another scene, whatever it shows. A call during another change answers at once. */
export async function switchScene(name: string): Promise<null | undefined> {
  const isBusy = isSwitching();
  const entered = enterScene({ name });
  return isBusy ? undefined : await entered;
}

/**
 * Behind the loading overlay, which is up already during the start. Resolves to null once the scene runs. The newest
 * call takes the place of a change that is under way, except for a way home without a subject: whoever still calls for
 * that belongs to the scene that is being left.
 */
export async function enterScene(visit: Visit): Promise<null | undefined> {
  const { name, subject } = visit;
  const present = presentVisit();
  if (isStopped) return undefined;
  if (present?.name === name && (!subject || subject === present.subject)) return await change?.promise;
  if (change && name === "Home" && !subject) return undefined;
  change?.resolve(undefined);
  const mine: Change = (change = { ...withResolvers(), visit });
  enter(mine).catch((error: unknown) => {
    if (change === mine) change = null;
    mine.reject(error);
  });
  return await mine.promise;
}

async function enter(mine: Change): Promise<void> {
  const { visit } = mine;
  const overlay = TransitionUtil.getInstance();
  runHooks("hideBanners");
  uiManager.clear({ keepsReceipts: true });
  platform.triggerGC();
  // The overlay of the start is up, and the guard of the start has a question of its own.
  if (curScene) {
    overlay.show();
    overlay.hideCopyRight();
    overlay.updateProgressText("正在加载游戏...");
    offerWayOn(mine, overlay);
  }
  const preparation = Promise.race([prepare(visit), sleep(PREPARATION_MS)]);
  const scene = await loadPatiently(mine, overlay);
  await preparation;
  if (change === mine) await overlay.completed();
  if (!scene || change !== mine) return;
  try {
    console.log("[场景切换]", "before runScene");
    runScene(scene, () => {
      change = null;
      curScene = visit.name;
      shown = visit;
      visit.begin?.();
    });
  } catch (error) {
    console.error("场景切换", error);
    throw error;
  } finally {
    // The new scene may have led on already.
    if (!change || change === mine) overlay.hide();
  }
  mine.resolve(null);
  EnterGuardMgr.ins.stopCountDown(true);
  console.log("[场景切换]", "after runScene");
}

/** A failure does not stop the change: views that need the backpack fetch it again. */
async function prepare({ name, skins }: Visit): Promise<void> {
  if (!Account.getUserBackpackInfo()) await Account.refreshBackpack();
  await preloadSkins(name, skins?.());
}

/**
 * Retries with growing pauses. After every third failure the player chooses between another try and a restart. Null
 * when another change has taken over.
 */
async function loadPatiently(mine: Change, overlay: TransitionUtil): Promise<PrefabAsset | null> {
  const isWanted = () => change === mine;
  // During the start the bar already knows what has been loaded ahead.
  const report = (progress: number) =>
    isWanted() && progress > overlay.loadingProgress && overlay.updateProgress(progress);
  for (let attempt = 1; isWanted(); attempt++) {
    const [, scene] = await loadScene(mine.visit.name, report);
    if (scene) return scene;
    if (attempt % ATTEMPTS) await sleep(pauseAfter(attempt % ATTEMPTS, FIRST_PAUSE_MS));
    else if (isWanted()) await askToRetry(mine);
  }
  return null;
}

/** For a download that neither comes nor fails. */
async function offerWayOn(mine: Change, overlay: TransitionUtil): Promise<void> {
  for (;;) {
    await overlay.wait(PATIENCE);
    if (change !== mine) return;
    await askToRetry(mine);
  }
}

let asking: { of: Change; answer: Promise<void> } | null = null;

/** The question goes when the change is over. */
function askToRetry(mine: Change): Promise<void> {
  if (asking?.of === mine) return asking.answer;
  const answer = new Promise<void>((resolve) => {
    const popup: CustomPopupOptions = {
      desc: "网络连接失败\n请检查网络状况后重试",
      confirmTxt: "重试",
      cancelTxt: "重启游戏",
      modal: true,
      until: mine.promise,
      success: ({ confirm }) => {
        asking = null;
        if (confirm) resolve();
        else platform.relaunch();
      },
    };
    gameEvents.emit(ECustomPopupEvent.SHOW, popup);
  });
  asking = { of: mine, answer };
  return answer;
}

/** Loads a scene from the bundle of the same name, without leaving the present one. */
export async function loadScene(
  name: string,
  onProgress?: (progress: number) => void,
): Promise<[error: Error, scene: null] | [error: null, scene: PrefabAsset]> {
  try {
    const bundle = await AssetsHandler.loadSubpackage(name);
    for (const path of preloadPrefabConfig[name] ?? []) await AssetsHandler.loadPrefab(name, path);
    onProgress?.(0.5);
    const scene = await bundle.load(name, PrefabAsset, (done, total) =>
      onProgress?.(0.5 + (0.5 * done) / total),
    );
    onProgress?.(1);
    return [null, scene];
  } catch (error) {
    Log.error("load scene error", name, error);
    return [error as Error, null];
  }
}
