import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { VipStore } from "../VipStore";
import type { ById, GiftConfig } from "./ConfigInfo";

interface Offer {
  payment_platform?: boolean;
  ad_platform?: boolean;
}

/** Only what the host lets players buy, or earn by ads. */
export function offeredHere<T extends Offer>(list: T[]): T[] {
  const { isPaymentPlatform, isAdPlatform } = platform;
  return list.filter(
    (one) => (isPaymentPlatform && one.payment_platform) || (isAdPlatform && one.ad_platform),
  );
}

export function newestFirst<T extends { id: number }>(section: ById<T>): T[] {
  return Object.values(section).toSorted((a, b) => b.id - a.id);
}

export function heaviestFirst<T extends { weight: number }>(list: T[]): T[] {
  return list.toSorted((a, b) => b.weight - a.weight);
}

export interface GiftEntry extends GiftConfig {
  tag: string;
  /** The VIP level that unlocks the gift; 0 when everyone may send it. */
  vip_level: number;
  locked: boolean;
  isWeeklyGift: boolean;
}

/** This week's gifts are inserted as one block at this index. */
const WEEKLY_GIFTS_FROM = 6;

/** The gift panel's gifts in their order. */
export function giftList(gifts: ById<GiftConfig>, vipLevel: number, thisWeek: number[]): GiftEntry[] {
  const entries = Object.values(gifts)
    .map((gift) => {
      const unlockedAt = VipStore.VIP_GIFT_CONIFG.find((vip) => vip.giftId === gift.id)?.vipLevel ?? 0;
      const isWeeklyGift = thisWeek.includes(gift.id);
      const tag = isWeeklyGift ? "便利店" : (gift.tag ?? "");
      return { ...gift, tag, vip_level: unlockedAt, locked: unlockedAt > vipLevel, isWeeklyGift };
    })
    .filter((gift) => gift.payment_platform && (!gift.shop_gift || gift.isWeeklyGift))
    .toSorted(byRank);
  const others = entries.filter((gift) => !gift.isWeeklyGift);
  const weekly = entries.filter((gift) => gift.isWeeklyGift);
  return others.toSpliced(WEEKLY_GIFTS_FROM, 0, ...weekly);
}

function byRank(a: GiftEntry, b: GiftEntry): number {
  return (
    Number(a.locked) - Number(b.locked) ||
    (a.locked ? a.vip_level - b.vip_level : 0) ||
    a.access - b.access ||
    a.price - b.price ||
    a.order - b.order
  );
}
