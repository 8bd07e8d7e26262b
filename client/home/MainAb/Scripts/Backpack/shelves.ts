import { DressType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import type { Dress, OwnedCard } from "client/Scripts/Store/account/backpack";
import { ConfigStore, type Goods } from "client/Scripts/Store/ConfigStore";

export type BackpackTab = "dress" | "ring" | "gift" | "prop";

export interface Owned {
  goods: Goods & { weight?: number };
  /** How many the player has; only for cards and rings. */
  count?: number;
  /** When dress expires, in seconds since the epoch; -1 for never. */
  expire?: number;
  in_use?: boolean;
}

export interface Shelf {
  type: DressType;
  /** The heading; empty for cards, which have a tab to themselves. */
  title: string;
  items: Owned[];
}

/** What the player owns, by kind. What the catalogue does not know is left out, and so are empty shelves. */
export function shelvesOf(tab: BackpackTab): Shelf[] {
  return shelves[tab]().filter(({ items }) => items.length);
}

const shelves: Record<BackpackTab, () => Shelf[]> = {
  dress: () => [
    byWeight(dress(DressType.AvatarBox, "头像框", Account.getUserAvatarBoxList())),
    byWeight(dress(DressType.Title, "称号", Account.getUserTitleList())),
    dress(DressType.Scene, "场景", Account.getUserSceneList()),
    dress(DressType.GameCard, "卡牌", Account.getUserGameCardList()),
    dress(DressType.ChatBubble, "聊天气泡", Account.getUserChatBubbleList()),
    dress(DressType.EnterEffect, "派对房进场特效", Account.getUserEnterEffectList()),
    dress(DressType.CountDown, "倒计时特效", Account.getUserCountDownEffectList()),
  ],
  ring: () => [rings("婚戒", false), rings("单身戒", true)],
  gift: () => [
    cards(DressType.GiftCard, Account.getUserGiftCardsList(), (id) => ConfigStore.getGiftInfo(id)),
  ],
  prop: () => [cards(DressType.PropCard, Account.getUserPropsList(), (id) => ConfigStore.getPropInfo(id))],
};

/** Sorts the newest dress first. An entry without an expiry is only fragments, and is left out. */
function dress(type: DressType, title: string, list: Dress[]): Shelf {
  const items = list
    .toSorted((a, b) => b.dress_id - a.dress_id)
    .flatMap(({ dress_id, in_use = false, expire_time, expire = expire_time }) => {
      const goods = ConfigStore.getDressConfig(dress_id);
      return goods && expire ? { goods, expire, in_use } : [];
    });
  return { type, title, items };
}

function byWeight(shelf: Shelf): Shelf {
  return { ...shelf, items: shelf.items.toSorted((a, b) => (b.goods.weight ?? 0) - (a.goods.weight ?? 0)) };
}

function rings(title: string, isSingle: boolean): Shelf {
  const items = Account.getUserRingList().flatMap(({ ring_id, count }) => {
    const goods = ConfigStore.getRingConfig(ring_id);
    return goods && !!goods.is_single_ring === isSingle ? { goods, count } : [];
  });
  return { type: DressType.Ring, title, items };
}

function cards(type: DressType, list: OwnedCard[], lookUp: (id: number) => Goods | undefined): Shelf {
  const items = list.flatMap(({ id, num }) => {
    const goods = lookUp(id);
    return goods ? { goods, count: num } : [];
  });
  return { type, title: "", items };
}
