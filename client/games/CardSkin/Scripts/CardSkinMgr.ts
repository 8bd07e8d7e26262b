import type { SpriteFrame } from "engine";
import { Trace } from "client/FirstScene/scripts/Trace";
import { seams, type CardSkins } from "client/games/Game/Scripts/seams";
import { QuarrowRecordMgr } from "client/Scripts/RecordManager/QuarrowRecordMgr";
import { CardSkinToType, CardType } from "client/Scripts/Service/Constant";
import { backpackStore } from "client/Scripts/Store/BackpackStore";
import { CardSkinLoader } from "./CardSkinLoader";

interface WornSkin {
  propId: number;
  loader: CardSkinLoader;
}

/** Who wears which card skin in the classic game that runs now. The table decides whether one may be shown. */
class CardSkinRegistry implements CardSkins {
  private readonly loaderMap = new Map(
    Object.values(CardSkinToType).map((type) => [type, new CardSkinLoader(type)]),
  );
  /** A new one for each game. */
  private uid2CardTypes = new Map<number, Map<CardType, WornSkin>>();

  /** One skin after another. The first that does not load rejects, and those before it stay. */
  async preload(uids: number | number[], fromRecord = false): Promise<void> {
    const players = this.uid2CardTypes;
    for (const uid of [uids].flat()) {
      const propIds = await this.getCardSkinPropIdList(uid, fromRecord);
      if (!propIds.length) Trace.cardSkintrace("不存在卡牌皮肤", uid);
      const worn = players.get(uid) ?? new Map<CardType, WornSkin>();
      players.set(uid, worn);
      for (const propId of propIds) {
        const isGameOver = players !== this.uid2CardTypes;
        if (isGameOver) return;
        const loader = this.loaderMap.get(CardSkinToType[propId]!);
        if (!loader) {
          Trace.cardSkintrace("未实现该加载器", propId);
          continue;
        }
        await loader.preload(propId);
        Trace.cardSkintrace("卡牌皮肤加载完成", uid, loader.cardName);
        if (!worn.has(loader.cardType)) worn.set(loader.cardType, { propId, loader });
      }
    }
  }

  hasCardSkin(uid: number, type: CardType): boolean {
    return this.getCardSkinPropId(uid, type) !== -1;
  }

  /** -1 without a skin of exactly that type. */
  getCardSkinPropId(uid: number, type: CardType): number {
    return this.uid2CardTypes.get(uid)?.get(type)?.propId ?? -1;
  }

  /** A double transfer wears the skin of the transfer. */
  getCardSkinController(uid: number, type: CardType): WornSkin | null {
    return (
      this.uid2CardTypes.get(uid)?.get(type === CardType.TransferDouble ? CardType.Transfer : type) ?? null
    );
  }

  getCardImage(uid: number, type: CardType): SpriteFrame | null {
    const skin = this.getCardSkinController(uid, type);
    return (
      skin?.loader.getDefaultCardImage(skin.propId, { isDouble: type === CardType.TransferDouble }) ?? null
    );
  }

  clear(): void {
    for (const loader of this.loaderMap.values()) loader.clear();
    this.uid2CardTypes = new Map();
  }

  private async getCardSkinPropIdList(uid: number, fromRecord: boolean): Promise<number[]> {
    if (fromRecord) return QuarrowRecordMgr.ins.getCardSkinPropIdList(uid);
    const [error, propIds] = await backpackStore.getCurrentGameCardIdList(uid);
    return error ? [] : propIds;
  }
}

export const CardSkinMgr = new CardSkinRegistry();
seams.cardSkins = CardSkinMgr;
