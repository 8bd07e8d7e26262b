import { SpriteFrame, type Sprite } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { GameSceneAssetKey, GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import { CardType, CardTypeName } from "client/Scripts/Service/Constant";
import { GameStore } from "client/Scripts/Store/GameStore";
import { sleep } from "client/Scripts/Utils/util/time";
import { seams } from "../seams";

/** Between the attempts of a preload. What is missing after the last one loads when it is shown. */
const PAUSES_MS = [1000, 3000, 9000];

const normalImageMap = new Map<string, SpriteFrame>();
/** The picture that a sprite waits for. */
const awaited = new WeakMap<Sprite, string>();

/** The picture of each card type, in its owner's skin where there is one to show. */
export const CardImageGetter = {
  async preload(): Promise<void> {
    for (const pause of PAUSES_MS) {
      if ((await Promise.all(CardTypeName.map(load))).every(Boolean)) return;
      await sleep(pause);
    }
  },

  /** Null while the picture is not in memory. */
  getCardImage(type: CardType, owner = 0): SpriteFrame | null {
    if (type === CardType.Back) return GameSceneUtil.getSpriteFrame(GameSceneAssetKey.CardBack) ?? null;
    const skinned = GameStore.canShowCardSkin(owner) ? seams.cardSkins?.getCardImage(owner, type) : null;
    return skinned ?? loaded(CardTypeName[type - 1]!);
  },

  async setCardImage(type: CardType, sprite: Sprite, owner = 0): Promise<void> {
    const name = CardTypeName[type - 1]!;
    awaited.set(sprite, name);
    const frame = this.getCardImage(type, owner) ?? (await load(name));
    if (frame && sprite.valid && awaited.get(sprite) === name) sprite.frame = frame;
  },
};

function loaded(name: string): SpriteFrame | null {
  const frame = normalImageMap.get(name);
  return frame?.valid ? frame : null;
}

async function load(name: string): Promise<SpriteFrame | null> {
  const frame = await AssetsHandler.loadAssets("Common", `Texture/Card/${name}`, SpriteFrame);
  if (frame && !loaded(name)) normalImageMap.set(name, frame.retain());
  return frame;
}
