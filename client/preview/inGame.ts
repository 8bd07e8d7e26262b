import { bundles, hold, PrefabAsset, type Node } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { signIn } from "client/Scripts/Loading/signIn";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import "client/Scripts/index";

/** What a view finds in the game: a signed-in player with a connection, the catalogue, and toasts over the scene. */
export async function enterAlone(scene: Node): Promise<void> {
  const overlays = await (await bundles.load("LoadScene")).load("Prefab/Overlays", PrefabAsset);
  const node = overlays.create();
  hold(node, overlays);
  scene.append(node);
  await Enviroment.setEnv();
  await signIn();
  await zozSocket.connect();
  // The game does not wait for it.
  await ConfigStore.updateConfigInfo();
}
