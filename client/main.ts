import { installBundles, loadScene, runScene } from "engine";
import { startGame } from "engine/web/boot";
import sources from "virtual:bundles";

installBundles(sources);
await startGame({ canvas: document.querySelector<HTMLCanvasElement>("#game")! });

const query = new URLSearchParams(location.search);
const wanted = query.has("gallery") ? "Gallery|Gallery" : query.get("shot");
if (wanted) {
  const { showAlone } = await import("./preview/showAlone");
  await showAlone(wanted);
} else {
  runScene(await loadScene("First", undefined, "FirstScene"));
}
