import type { Component, Node } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import type { TaskState } from "client/Scripts/Service/Constant";
import type { GameCardConfig } from "client/Scripts/Store/ConfigStore";

interface CardSkinPanel {
  gameCardInfo: GameCardConfig;
  /** Only where the skin is a reward. */
  taskState?: TaskState;
  expire?: number;
  inUse?: boolean;
  ToolBtnFun(): void;
}

/** A card skin brings its own panel, which stands in a popup in place of its content. */
export async function showCardSkinPanel(popup: Node, params: CardSkinPanel): Promise<void> {
  const prefab = await AssetsHandler.loadPrefab("Dress", "Prefab/CardSkinPreviewPopup", popup);
  if (!prefab || !popup.valid) return;
  const panel = prefab.create();
  popup.append(panel);
  panel.get<Component & { init(params: CardSkinPanel): void }>("CardSkinPreviewPopup")!.init(params);
}
