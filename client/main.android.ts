import "engine/mini/polyfills";
import { installBundles, loadScene, runScene } from "engine";
import { startGame } from "engine/web/boot";
import sources from "virtual:bundles";

installBundles(sources);
start().catch((error: unknown) => console.error("The game did not start:", error));

async function start(): Promise<void> {
  const canvas = document.querySelector<HTMLCanvasElement>("#game")!;
  const [, scene] = await Promise.all([startGame({ canvas }), loadScene("First", undefined, "FirstScene")]);
  // Late, since its modules need the host.
  (await import("./Scripts/CustomerService/inShell")).offerCustomerService();
  runScene(scene);
}
