import { installBundles, loadScene, runScene } from "engine";
import { startGame } from "engine/web/boot";
import { exposeClient, tellReady } from "engine/web/debug";
import sources from "virtual:bundles";

installBundles(sources);
// Not awaited: the first scene shares this script file, and cannot load before the file has run to its end.
start().catch((error: unknown) => {
  console.error("The game did not start:", error);
  // The page then offers another try, unless it says already that this browser cannot show the game.
  document.querySelector("#game")?.dispatchEvent(new Event("error"));
});

async function start(): Promise<void> {
  const canvas = document.querySelector<HTMLCanvasElement>("#game")!;
  exposeClient(canvas);
  const query = new URLSearchParams(location.search);
  const wanted = query.has("gallery") ? "Gallery|Gallery" : query.get("shot");
  if (wanted) {
    await startGame({ canvas });
    const { showAlone } = await import("./preview/showAlone");
    await showAlone(wanted);
    await tellReady();
  } else {
    const [, scene] = await Promise.all([startGame({ canvas }), loadScene("First", undefined, "FirstScene")]);
    runScene(scene);
  }
}
