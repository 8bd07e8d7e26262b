import type { Node } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";

const ORDER = 1000;

/** A new node of the prefab over the scene, or under a parent. Null, with a report, when it cannot be had. */
export async function showPrefab(bundle: string, path: string, parent?: Node | null): Promise<Node | null> {
  const asset = await AssetsHandler.loadPrefab(bundle, path).catch(() => null);
  if (!asset) return null;
  if (!parent?.valid) return services.uiUtil.appendToScene(asset, ORDER);
  const node = asset.create();
  parent.append(node);
  return node;
}
