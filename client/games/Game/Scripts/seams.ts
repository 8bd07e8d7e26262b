import type { Node, SoundClip, SpriteFrame } from "engine";
import type { CardType } from "client/Scripts/Service/Constant";

// What the table asks of the features around it. Each of them may import the table; the table imports none of them.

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

export type GuideTipsType = "zado_position" | "zado_probability" | "action_count" | "round_not_change";

/** What explains the table in the first live game on a device. */
export interface GuideTips {
  setup(): unknown;
  show(type: GuideTipsType, mark?: CardType): unknown;
  hide(type: GuideTipsType): void;
}

export const seams: { cardSkins?: CardSkins; guideTips?: GuideTips } = {};
