import { Canvas, stage, type Component, type ComponentClass, type Node, type Prefab } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import type { Template } from "../seams";

/** Within a layer the later overlay lies above. */
export enum OverlayLayer {
  Table = 0,
  Normal = 1,
  Middle = 2,
  Top = 3,
}

/** What overlays and requests ask of the table below them. */
interface OwnTable extends Component {
  readonly isOpen: boolean;
  onExitGame(): void;
  quit(): void;
  resetSceneOneMoreGame(): void;
}

export function sceneCanvas(): Node {
  return stage.scene!.first(Canvas)!.node;
}

/** The table of the running scene. Whoever awaits something takes it before, and so never acts on another game's. */
export function currentTable(): OwnTable {
  return sceneCanvas().get<OwnTable>("Game")!;
}

export function appendToScene(what: Template | Node, layer = OverlayLayer.Normal): Node {
  const node = "create" in what ? what.create() : what;
  node.zIndex = layer;
  sceneCanvas().append(node);
  return node;
}

/** As `appendToScene`, and answers the prefab's own component. */
export function openOverlay<View extends Component>(prefab: Prefab<View>, layer = OverlayLayer.Normal): View {
  return appendToScene(prefab, layer).get(prefab.type)!;
}

/** Closes every overlay of that kind. */
export function destroyPrefabNode(type: ComponentClass): void {
  for (const { node } of sceneCanvas().all(type)) node.destroy();
}

/** For an overlay that takes over the table: what the player has opened over it must go. */
export function hideOtherView(): void {
  uiManager.clear();
  UIUtil.getInstance().hideGiftPanel();
  for (const { node } of sceneCanvas().all("QuitConfirm")) node.destroy();
}
