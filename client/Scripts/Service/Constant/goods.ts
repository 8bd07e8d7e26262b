import { Settings } from "client/FirstScene/scripts/Settings";
import { DisplayNames } from "../DisplayNames";

/** The host takes payments in a currency of its own, of which so many make one yuan. */
export const HOST_UNITS_PER_YUAN = 10;

/** Coin packs, bought with diamonds. A pack is found by its name: "Coin" and the amount. */
export enum CoinGoodsId {
  Coin500 = 101,
  Coin2500 = 102,
  Coin5000 = 103,
  Coin10000 = 104,
  Coin25000 = 105,
  Coin50000 = 106,
}

export enum DiamondGoodsId {
  Diamond60 = 1001,
  Diamond180 = 1002,
  Diamond300 = 1003,
  Diamond1280 = 1004,
  Diamond3280 = 1005,
  Diamond6480 = 1006,
}

export enum MonthlyCardGoodsId {
  GoodsMonthlyCardNormalAuto = 1101,
  GoodsMonthlyCardNormal1 = 1102,
  GoodsMonthlyCardNormal3 = 1103,
  GoodsMonthlyCardNormal12 = 1104,
  GoodsMonthlyCardSupremeAuto = 1105,
  GoodsMonthlyCardSupreme1 = 1106,
  GoodsMonthlyCardSupreme3 = 1107,
  GoodsMonthlyCardSupreme12 = 1108,
}

export enum SpecialGiftGoodsId {
  SignInGift = 2001,
  CarnivalGift = 2002,
  ActBattlePass_30 = 2003,
  ActBattlePass_68 = 2004,
  ActBPLevel_1 = 2005,
  ActBPLevel_5 = 2006,
  ActBPLevel_10 = 2007,
  LoveCarnivalGift2025 = 2501,
  NationalCarnivalGift2025 = 2506,
  /** Four festivals sell it, each at a price and under a name that it passes along. */
  HalloweenCarnivalGift2025 = 2507,
}

/** Prices of the coin packs in diamonds. */
export const Diamond2CoinMap: Readonly<Record<number, number>> = {
  [CoinGoodsId.Coin500]: 10,
  [CoinGoodsId.Coin2500]: 50,
  [CoinGoodsId.Coin5000]: 100,
  [CoinGoodsId.Coin10000]: 182,
  [CoinGoodsId.Coin25000]: 435,
  [CoinGoodsId.Coin50000]: 835,
};

/** Prices in the host's currency, of which ten make one yuan. */
export const GoodsId2Diamond: Readonly<Record<number, number>> = {
  [DiamondGoodsId.Diamond60]: 60,
  [DiamondGoodsId.Diamond180]: 180,
  [DiamondGoodsId.Diamond300]: 300,
  [DiamondGoodsId.Diamond1280]: 1280,
  [DiamondGoodsId.Diamond3280]: 3280,
  [DiamondGoodsId.Diamond6480]: 6480,
  [SpecialGiftGoodsId.SignInGift]: 60,
  [SpecialGiftGoodsId.CarnivalGift]: 300,
  [SpecialGiftGoodsId.ActBattlePass_30]: 300,
  [SpecialGiftGoodsId.ActBattlePass_68]: 680,
  [SpecialGiftGoodsId.ActBPLevel_1]: 60,
  [SpecialGiftGoodsId.ActBPLevel_5]: 300,
  [SpecialGiftGoodsId.ActBPLevel_10]: 600,
  [SpecialGiftGoodsId.LoveCarnivalGift2025]: 80,
  [SpecialGiftGoodsId.NationalCarnivalGift2025]: 80,
  [SpecialGiftGoodsId.HalloweenCarnivalGift2025]: 120,
};

/** What a bill calls the goods. */
export const GoodsId2Desc: Readonly<Record<number, string>> = {
  [DiamondGoodsId.Diamond60]: "6元钻石",
  [DiamondGoodsId.Diamond180]: "18元钻石",
  [DiamondGoodsId.Diamond300]: "30元钻石",
  [DiamondGoodsId.Diamond1280]: "128元钻石",
  [DiamondGoodsId.Diamond3280]: "328元钻石",
  [DiamondGoodsId.Diamond6480]: "648元钻石",
  [MonthlyCardGoodsId.GoodsMonthlyCardNormal1]: "1个月月卡",
  [MonthlyCardGoodsId.GoodsMonthlyCardNormal3]: "3个月月卡",
  [MonthlyCardGoodsId.GoodsMonthlyCardNormal12]: "12个月月卡",
  [MonthlyCardGoodsId.GoodsMonthlyCardSupreme1]: "1个月至尊月卡",
  [MonthlyCardGoodsId.GoodsMonthlyCardSupreme3]: "3个月至尊月卡",
  [MonthlyCardGoodsId.GoodsMonthlyCardSupreme12]: "12个月至尊月卡",
  [SpecialGiftGoodsId.SignInGift]: "签到礼包",
  [SpecialGiftGoodsId.CarnivalGift]: "夏日狂欢豪华礼包",
  [SpecialGiftGoodsId.ActBattlePass_30]: `${DisplayNames.battlePass}高级礼包`,
  [SpecialGiftGoodsId.ActBattlePass_68]: `${DisplayNames.battlePass}限定礼包`,
  [SpecialGiftGoodsId.ActBPLevel_1]: `${DisplayNames.battlePass}1级`,
  [SpecialGiftGoodsId.ActBPLevel_5]: `${DisplayNames.battlePass}5级`,
  [SpecialGiftGoodsId.ActBPLevel_10]: `${DisplayNames.battlePass}10级`,
  [SpecialGiftGoodsId.LoveCarnivalGift2025]: "甜蜜七夕豪华礼包",
  [SpecialGiftGoodsId.NationalCarnivalGift2025]: "国庆豪华礼包",
  [SpecialGiftGoodsId.HalloweenCarnivalGift2025]: "新春豪华礼包",
};

/** What a multiplied reward is for. */
export enum CoinMultipleType {
  CHECK_IN = 1,
  FLIP_CARD = 2,
}

export enum OrderError {
  /** The balance at the host does not cover the goods. */
  BalanceNotEnough = 501,
}

export enum MonthlyCardType {
  Normal = 1,
  Supreme = 2,
}

export enum PayPlatform {
  Android = 1,
  IOS = 2,
}

/** The host payment's id of this deployment. */
export const PayId = { MidasId: Settings.paymentOfferId };
