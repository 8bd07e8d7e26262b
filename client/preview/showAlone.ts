import {
  BlockInput,
  bundles,
  Canvas,
  hold,
  Node,
  PrefabAsset,
  runScene,
  Sprite,
  SpriteFrame,
  stage,
} from "engine";
import { hasLoaded } from "client/FirstScene/scripts/services";

interface Fillable {
  beforeEnter?(from: undefined, to: object): unknown;
  init?(params: unknown): unknown;
}

/**
 * Shows one scene, or one prefab on a plain background. `address` is "Bundle|path"; a prefab finds a signed-in player, and gets `params`
 * as if the game had opened it.
 */
export async function showAlone(address: string, params: unknown = {}): Promise<void> {
  const [bundle = "", path = ""] = address.split("|");
  await bundles.load("Scripts");
  const asset = await (await bundles.load(bundle)).load(path, PrefabAsset);
  const node = asset.create();
  if (node.first(Canvas)) return void runScene(asset);
  const scene = await backdrop();
  if (!hasLoaded("uiUtil")) await (await import("./inGame")).enterAlone(scene);
  hold(node, asset);
  const view = node.components.find((one) => "init" in one) as Fillable | undefined;
  await view?.beforeEnter?.(undefined, { name: path, params });
  scene.append(node);
  await view?.init?.(params);
}

async function backdrop(): Promise<Node> {
  const scene = new Node("Canvas");
  scene.add(Canvas);
  scene.add(BlockInput);
  const picture = new Node("background");
  picture.resize(750, 1624);
  const sprite = picture.add(Sprite);
  sprite.sizeMode = "fixed";
  sprite.frame = await (await bundles.load("Common")).load("Texture/background", SpriteFrame);
  scene.append(picture);
  stage.run(scene);
  return scene;
}
