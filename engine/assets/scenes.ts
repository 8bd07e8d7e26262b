import type { Node } from "../core/node";
import { stage } from "../core/stage";
import { hold, type Address } from "./asset";
import type { Progress } from "./bundle";
import { bundles } from "./bundles";
import { PrefabAsset } from "./prefabAsset";

/** A scene is a prefab at the top of its bundle, which mostly has the same name. */
export async function loadScene(name: string, progress?: Progress, bundle = name): Promise<PrefabAsset> {
  return (await bundles.load(bundle)).load(name, PrefabAsset, progress);
}

let running: PrefabAsset | null = null;
const outliving = new WeakSet<Node>();

// A node that outlives its scene still shows the scene's pictures.
stage.events.on("persist", (node: Node) => {
  if (!running || outliving.has(node)) return;
  outliving.add(node);
  hold(node, running);
});

/** The prefab of the scene that runs. */
export function runningScene(): Address | null {
  return running?.address ?? null;
}

/**
 * Puts the scene in place of the present one. Its pictures stay in memory as long as it does. `between` runs when the
 * one is gone and the other has not woken.
 */
export function runScene(scene: PrefabAsset, between?: () => void): Node {
  const node = scene.create();
  running = scene;
  hold(node, scene);
  stage.run(node, between);
  return node;
}
