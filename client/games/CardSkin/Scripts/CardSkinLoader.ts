import { PrefabAsset, SoundClip, SpriteFrame, type Asset } from "engine";
import type { SkinVariant } from "client/games/Game/Scripts/seams";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { CardType, CardTypeName } from "client/Scripts/Service/Constant";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { bundleOf } from "./designs";

interface SkinAssets {
  face: SpriteFrame;
  /** Of the double transfer, which a transfer skin dresses too. */
  doubleFace: SpriteFrame | null;
  /** Where there are two: what the others see, then what the card's target sees. */
  effects: PrefabAsset[];
  audio: SoundClip;
}

/** Any other card has one effect, of its own name. */
const TWO_EFFECTS: Partial<Record<CardType, string[]>> = {
  [CardType.Demand]: ["demand_line", "demand_hand"],
  [CardType.Transfer]: ["transfer_other", "transfer_self"],
};

/** Holds the assets of the skins of one card type, each once however many players wear it. */
export class CardSkinLoader {
  readonly cardName: string;
  private readonly cardResMap = new Map<number, SkinAssets>();

  constructor(readonly cardType: CardType) {
    this.cardName = CardTypeName[cardType - 1]!;
  }

  /** Rejects, and holds nothing of the skin, when a part of it is missing. */
  async preload(propId: number): Promise<void> {
    if (this.cardResMap.has(propId)) return;
    const assets = await this.load(propId);
    // Another player's skin may be the same, and have come first.
    if (this.cardResMap.has(propId)) return;
    for (const asset of partsOf(assets)) asset.retain();
    this.cardResMap.set(propId, assets);
  }

  getDefaultCardImage(propId: number, { isDouble = false } = {}): SpriteFrame | null {
    return this.cardResMap.get(propId)?.[isDouble ? "doubleFace" : "face"] ?? null;
  }

  getAnimPrefab(propId: number, variant?: SkinVariant): PrefabAsset | null {
    const isForTarget = variant === "hand" || variant === true;
    return this.cardResMap.get(propId)?.effects.at(isForTarget ? -1 : 0) ?? null;
  }

  getAudioClip(propId: number): SoundClip | null {
    return this.cardResMap.get(propId)?.audio ?? null;
  }

  clear(): void {
    for (const assets of this.cardResMap.values()) for (const asset of partsOf(assets)) asset.release();
    this.cardResMap.clear();
  }

  private async load(propId: number): Promise<SkinAssets> {
    const bundle = bundleOf(propId);
    const audioUrl = ConfigStore.getGameCardInfo(propId)?.extra?.audio_url;
    if (!audioUrl) throw new Error(`${bundle} has no sound in the config`);
    const faceOf = (type: CardType) =>
      AssetsHandler.loadAssets(bundle, `cardTexture/${CardTypeName[type - 1]}`, SpriteFrame);
    const names = TWO_EFFECTS[this.cardType] ?? [this.cardName];
    const [face, doubleFace, effects, audio] = await Promise.all([
      faceOf(this.cardType),
      this.cardType === CardType.Transfer ? faceOf(CardType.TransferDouble) : null,
      Promise.all(names.map((name) => AssetsHandler.loadPrefab(bundle, `prefab/${name}`))),
      AssetsHandler.loadRemoteAsset(audioUrl),
    ]);
    if (!face || !effects.every((effect) => effect !== null) || !(audio instanceof SoundClip))
      throw new Error(`${bundle} did not load whole`);
    return { face, doubleFace, effects, audio };
  }
}

function partsOf({ face, doubleFace, effects, audio }: SkinAssets): Asset[] {
  return [face, doubleFace, ...effects, audio].filter((asset) => asset !== null);
}
