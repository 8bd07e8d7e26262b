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
import type { Client } from "engine/web/debug";

interface Fillable {
  beforeEnter?(from: undefined, to: object): unknown;
  init?(params: unknown): unknown;
}

/** Scenes that come before the sign-in, or do without one. */
const PUBLIC = ["FirstScene", "LoadScene", "Gallery"];

/**
 * Shows one scene, or one prefab on a plain background, as a signed-in player sees it, for `npm run shot`.
 * `address` is "Bundle|path"; views get the page's `params` as if the game had opened them.
 */
export async function showAlone(address: string): Promise<void> {
  const [bundle = "", path = ""] = address.split("|");
  await bundles.load("Scripts");
  const asset = await (await bundles.load(bundle)).load(path, PrefabAsset);
  const node = asset.create();
  if (node.first(Canvas)) {
    if (!PUBLIC.includes(bundle)) {
      await (await import("./inGame")).enterAlone(await backdrop());
      // By now the overlays outlive the scene that brought them.
      await stage.nextFrameEnd();
    }
    runScene(asset);
  } else {
    const scene = await backdrop();
    await (await import("./inGame")).enterAlone(scene);
    hold(node, asset);
    const params = JSON.parse(new URLSearchParams(location.search).get("params") ?? "{}") as object;
    const view = node.components.find((one) => "init" in one) as Fillable | undefined;
    await view?.beforeEnter?.(undefined, { name: path, params });
    scene.append(node);
    await view?.init?.(params);
  }
  // Layouts settle within a frame, fonts and pictures within a few.
  for (let frames = 0; frames < 10; frames++) await stage.nextFrameEnd();
  await document.fonts.ready;
  for (let frames = 0; frames < 5; frames++) await stage.nextFrameEnd();
  (globalThis as unknown as { client: Client }).client.ready = true;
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
