import { Sprite, SpriteFrame, type Node, type PrefabAsset } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import type { CardType } from "client/Scripts/Service/Constant";
import { GameStore } from "client/Scripts/Store/GameStore";
import { appendToScene, OverlayLayer, sceneCanvas } from "../Manager/overlays";

/** The anchor is the tip of the bubble's tail. The first one lies over the view that it explains. */
const HINTS = {
  zado_position: { anchor: [0.37, 1], x: 0, y: 0, layer: OverlayLayer.Top },
  zado_probability: { anchor: [0.17, 0], x: -278, y: 90, layer: OverlayLayer.Table },
  action_count: { anchor: [0.26, 0], x: -290, y: -110, layer: OverlayLayer.Table },
  round_not_change: { anchor: [0.23, 0], x: -290, y: -110, layer: OverlayLayer.Table },
} as const;

export type GuideTipsType = keyof typeof HINTS;

/** Bubbles that explain the table in the first live game on a device, each of them once. */
class FirstGameHints {
  /** Null outside that game, which turns the hints off. */
  private prefab: PrefabAsset | null = null;
  private node: Node | null = null;
  /** The hint that is shown or loading. */
  private current: GuideTipsType | null = null;
  private readonly shown = new Set<GuideTipsType | CardType>();

  async setup(): Promise<void> {
    if (StorageUtil.getItem(StorageType.ShowGuide)) return;
    StorageUtil.setItem(StorageType.ShowGuide, true);
    if (GameStore.isWatcher || GameStore.isTeamMode()) return;
    const canvas = sceneCanvas();
    const prefab = await AssetsHandler.loadPrefab("Game", "Prefab/NewbieGuide/GuideTips", canvas);
    if (!canvas.valid) return;
    this.prefab = prefab;
    canvas.whenGone(() => (this.prefab = this.node = null));
  }

  /** With a card as its `mark`, a hint shows once for each type of card. */
  async show(type: GuideTipsType, mark?: CardType): Promise<void> {
    if (!this.prefab) return;
    this.node?.destroy();
    this.current = type;
    const path = `Texture/UI/GuideTips/${type}`;
    const frame = await AssetsHandler.loadAssets("Game", path, SpriteFrame, sceneCanvas());
    if (!frame || !this.prefab || this.current !== type || this.shown.has(mark ?? type)) return;
    this.shown.add(mark ?? type);
    const { anchor, x, y, layer } = HINTS[type];
    this.node = appendToScene(this.prefab, layer);
    this.node.need(Sprite).frame = frame;
    this.node.anchor(anchor[0], anchor[1]);
    this.node.place(x, y);
  }

  hide(type: GuideTipsType): void {
    if (this.current !== type) return;
    this.current = null;
    this.node?.destroy();
  }
}

export const GuideTips = new FirstGameHints();
