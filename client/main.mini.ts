import "engine/mini/polyfills";
import { installBundles, loadScene, runningScene, runScene, stage, type PrefabAsset } from "engine";
import { loadAllLetters, startGame } from "engine/mini/boot";
import { BEYOND, loadSubpackage } from "engine/mini/files";
import { ask, isWechat, runtime } from "engine/mini/runtime";
import sources from "virtual:bundles";

const WAY_IN = ["FirstScene|First", "LoadScene|Loading"];

// The build makes each late import wait for this, with the subpackages that its scripts lie in.
globalThis.packageScripts!.load = (names) => Promise.all(names.map(loadSubpackage));
installBundles(sources);
void start();

async function start(): Promise<void> {
  const [, scene] = await Promise.all([startGame(), loadFirstScene()]);
  if (isWechat()) await offerCustomerService();
  runScene(scene);
  stage.events.on("scene", () => {
    if (!WAY_IN.includes(runningScene()!)) void loadMore();
  });
}

/** The game has no dialog of its own before its first scene, so the host asks. */
async function loadFirstScene(): Promise<PrefabAsset> {
  try {
    return await loadScene("First", undefined, "FirstScene");
  } catch (error) {
    console.warn("The first scene does not load:", error);
    const question = {
      title: "提示",
      content: "没能进入游戏，请重试",
      confirmText: "重试",
      showCancel: false,
    };
    await ask(runtime(), "showModal", question);
    return loadFirstScene();
  }
}

/** What the first taps need, then most of the typeface's weight. What fails now comes with the next scene. */
async function loadMore(): Promise<void> {
  await Promise.allSettled(Object.values(BEYOND).map(loadSubpackage));
  await loadAllLetters();
}

/** Until the adapter has loaded, for a player who does not get that far. Its modules need the host. */
async function offerCustomerService(): Promise<void> {
  const { registerCustomerServicePlatform } = await import("./Scripts/CustomerService/CustomerService");
  registerCustomerServicePlatform((options) => runtime().openCustomerServiceConversation?.(options));
}
