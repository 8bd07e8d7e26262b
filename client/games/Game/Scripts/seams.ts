import type { Node, SoundClip, SpriteFrame } from "engine";
import type { CardType } from "client/Scripts/Service/Constant";

// What the table asks of the card skins. They import the table; the table does not import them.

/** A prefab, or the loaded asset of one. */
export interface Template {
  create(): Node;
}

/** A demand has a "hand" and a "line". A transfer has true for the effect on the player, false for that at a seat. */
export type SkinVariant = "hand" | "line" | boolean;

export interface SkinController {
  propId: number;
  loader: {
    getAnimPrefab(propId: number, variant?: SkinVariant): Template | null;
    getAudioClip(propId: number): SoundClip | null;
  };
}

export interface CardSkins {
  getCardImage(uid: number, type: CardType): SpriteFrame | null;
  getCardSkinController(uid: number, type: CardType): SkinController | null;
  clear(): void;
}

export const seams: { cardSkins?: CardSkins } = {};
