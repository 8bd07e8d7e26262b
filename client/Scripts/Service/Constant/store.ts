/*
 * Holds what monthly cards and treasure keys cost and yield, and works out the bonus diamonds of a
 * recharge. getDiscount reduces a player's rebate state to a fraction, the form in which
 * extraDiamonds takes its discount; neither keeps any state.
 */
import { MonthlyCardGoodsId as Id, MonthlyCardType } from "./goods";

export const MONTH_DAYS = 31;

export interface MonthlyPlan {
  goodsId: Id;
  months: number;
  yuan: number;
}

interface MonthlyCard {
  daily: { coin: number; diamond: number; keys: number };
  /** Shortest first. */
  plans: readonly MonthlyPlan[];
}

/**
 * Keyed by the whole enum, so a new MonthlyCardType does not compile until it has its entry here.
 */
export const MonthlyCards: Readonly<Record<MonthlyCardType, MonthlyCard>> = {
  [MonthlyCardType.Normal]: {
    daily: { coin: 500, diamond: 8, keys: 0 },
    plans: [
      { goodsId: Id.GoodsMonthlyCardNormal1, months: 1, yuan: 30 },
      { goodsId: Id.GoodsMonthlyCardNormal3, months: 3, yuan: 88 },
      { goodsId: Id.GoodsMonthlyCardNormal12, months: 12, yuan: 360 },
    ],
  },
  [MonthlyCardType.Supreme]: {
    daily: { coin: 1200, diamond: 30, keys: 6 },
    plans: [
      { goodsId: Id.GoodsMonthlyCardSupreme1, months: 1, yuan: 88 },
      { goodsId: Id.GoodsMonthlyCardSupreme3, months: 3, yuan: 270 },
      { goodsId: Id.GoodsMonthlyCardSupreme12, months: 12, yuan: 1080 },
    ],
  },
};

/** Treasure keys for diamonds. */
export const KeyPacks: readonly { keys: number; price: number; badge?: "9zhe" | "8zhe" }[] = [
  { keys: 1, price: 2 },
  { keys: 10, price: 18, badge: "9zhe" },
  { keys: 100, price: 160, badge: "8zhe" },
];

interface Rebates {
  vip_level?: number;
  extra_rate?: number;
  cur_rebate_count?: number;
  max_rebate_count?: number;
}

export const VIP_REBATE = { fromLevel: 5, rate: 0.1 };

/** The share of diamonds that comes on top of a recharge: the VIP's or an activity's, never both. */
export function getDiscount(state: Rebates | null): number {
  const { vip_level = 0, extra_rate = 0, cur_rebate_count = 0, max_rebate_count = 0 } = state ?? {};
  const vip = vip_level >= VIP_REBATE.fromLevel ? VIP_REBATE.rate : 0;
  // With VIP level 5 and an extra_rate of 0.2, 1 of 3 rebates used gives 0.2, and 3 of 3 used
  // gives 0.1.
  return Math.max(vip, cur_rebate_count < max_rebate_count ? extra_rate : 0);
}

/** In hundredths of a percent, as 180 × 0.35 falls just short of 63. */
export function extraDiamonds(diamonds: number, discount: number): number {
  // The rate is made whole before it multiplies: 0.35 becomes 3500, and 180 × 3500 / 10,000 is
  // exactly 63. Any fraction left is dropped.
  return Math.floor((diamonds * Math.round(discount * 10_000)) / 10_000);
}
