import { ClipPlayer, Skeleton, type Node, type SoundClip } from "engine";
import type { CardType } from "client/Scripts/Service/Constant";
import { GameStore } from "client/Scripts/Store/GameStore";
import { seams, type SkinVariant, type Template } from "../seams";

/** What a card skin plays in place of the default effect. */
export interface SkinEffect {
  propId: number;
  prefab: Template;
  sound: SoundClip | null;
}

/** Null where the player has no such skin, or where it may not be shown at this table. */
export function skinEffectOf(uid: number, type: CardType, variant?: SkinVariant): SkinEffect | null {
  const skin = GameStore.canShowCardSkin(uid) ? seams.cardSkins?.getCardSkinController(uid, type) : null;
  const prefab = skin?.loader.getAnimPrefab(skin.propId, variant);
  return skin && prefab
    ? { propId: skin.propId, prefab, sound: skin.loader.getAudioClip(skin.propId) }
    : null;
}

export function isAnimated(node: Node): boolean {
  return !!(node.get(ClipPlayer) ?? node.get(Skeleton));
}

/** The node's clip, else its skeleton. Resolves at the end, when the node goes, or at once if it has neither. */
export async function playOnce(node: Node, clip?: string): Promise<void> {
  await (node.get(ClipPlayer)?.play(clip) ?? node.get(Skeleton)?.play("animation"));
}

export async function playAndDestroy(node: Node): Promise<void> {
  await playOnce(node);
  node.destroy();
}
