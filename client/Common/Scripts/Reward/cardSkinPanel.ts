import type { Node } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import type {
  CardSkinPreview,
  CardSkinPreviewPopup,
} from "client/shop/Dress/Scripts/CardSkin/CardSkinPreviewPopup";

/** A card skin brings its own panel, which stands in a popup in place of its content. */
export async function showCardSkinPanel(popup: Node, params: CardSkinPreview): Promise<void> {
  const prefab = await AssetsHandler.loadPrefab("Dress", "Prefab/CardSkinPreviewPopup", popup);
  if (!prefab || !popup.valid) return params.onClose();
  const panel = prefab.create();
  popup.append(panel);
  panel.get<CardSkinPreviewPopup>("CardSkinPreviewPopup")!.init(params);
}
