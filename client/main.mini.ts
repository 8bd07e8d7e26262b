import "engine/mini/polyfills";
import { installBundles, loadScene, runScene } from "engine";
import { startGame } from "engine/mini/boot";
import { loadSubpackage } from "engine/mini/files";
import { isWechat, runtime } from "engine/mini/runtime";
import sources from "virtual:bundles";

// The build makes each late import wait for this, with the subpackages that its scripts lie in.
Object.assign(globalThis, { loadSubpackages: (names: string[]) => Promise.all(names.map(loadSubpackage)) });
installBundles(sources);
void start();

async function start(): Promise<void> {
  const [, scene] = await Promise.all([startGame(), loadScene("First", undefined, "FirstScene")]);
  if (isWechat()) await offerCustomerService();
  runScene(scene);
}

/** Until the adapter has loaded, for a player who does not get that far. Its modules need the host. */
async function offerCustomerService(): Promise<void> {
  const { registerCustomerServicePlatform } = await import("./Scripts/CustomerService/CustomerService");
  registerCustomerServicePlatform((options) => runtime().openCustomerServiceConversation?.(options));
}
