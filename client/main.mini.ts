import "engine/mini/polyfills";
import { installBundles, loadScene, runningScene, runScene, stage } from "engine";
import { loadAllLetters, startGame } from "engine/mini/boot";
import { BEYOND, loadSubpackage } from "engine/mini/files";
import { isWechat, runtime } from "engine/mini/runtime";
import sources from "virtual:bundles";

const WAY_IN = ["FirstScene|First", "LoadScene|Loading"];

// The build makes each late import wait for this, with the subpackages that its scripts lie in.
globalThis.packageScripts!.load = (names) => Promise.all(names.map(loadSubpackage));
installBundles(sources);
void start();

async function start(): Promise<void> {
  const [, scene] = await Promise.all([startGame(), loadScene("First", undefined, "FirstScene")]);
  if (isWechat()) await offerCustomerService();
  runScene(scene);
  stage.events.on("scene", () => {
    if (!WAY_IN.includes(runningScene()!)) void loadMore();
  });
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
