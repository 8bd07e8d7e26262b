import { CurrencyType } from "../Enums";

export enum CardType {
  DefZado = 1,
  Shuffle = 2,
  BottomCard = 3,
  Perspect = 4,
  Prediction = 5,
  Skip = 6,
  Reverse = 7,
  Demand = 8,
  Exchange = 9,
  Transfer = 10,
  TransferDouble = 11,
  Diru = 12,
  SuperExchange = 13,
  SuperDemand = 14,
  SuperTransfer = 15,
  Back = 16,
  BackNoShadow = 17,
  WatcherBack = 18,
}

/** In place of a card's id where the super card is played or shown: it is no part of a hand on the server. */
export const SUPER_CARD_ID = -1;

/** What a defuse may say instead of the bomb's new place, which counts from 1 at the top of the pile. */
export const BombPlace = {
  Anywhere: -1,
  /** A team mate is not saved. */
  GiveUp: -999,
} as const;

/** Texture names in the order of `CardType`, which counts from 1. */
export const CardTypeName = [
  "defbomb",
  "shuffle",
  "bottomcard",
  "persp",
  "prediction",
  "skip",
  "reverse",
  "demand",
  "exchange",
  "flge",
  "doubleflge",
  "zado",
  "super_exchange",
  "super_demand",
  "super_flge",
  "back",
  "back_no_shadow",
  "watcher_back",
] as const;

/** The face that a card skin's prop id dresses. */
export const CardSkinToType: Readonly<Record<number, CardType>> = {
  14001: CardType.Exchange,
  14002: CardType.Skip,
  14003: CardType.Demand,
  14004: CardType.Prediction,
  14005: CardType.Shuffle,
  14006: CardType.Reverse,
  14007: CardType.Perspect,
  14008: CardType.Transfer,
  14009: CardType.DefZado,
  14010: CardType.Exchange,
  14011: CardType.Transfer,
  14012: CardType.Demand,
  14013: CardType.BottomCard,
  14014: CardType.Perspect,
  14015: CardType.DefZado,
  14016: CardType.Prediction,
  14017: CardType.Skip,
  14018: CardType.Reverse,
  14019: CardType.Shuffle,
  14020: CardType.BottomCard,
  14021: CardType.Transfer,
  14022: CardType.Exchange,
  14023: CardType.Demand,
  14024: CardType.Perspect,
  14025: CardType.Prediction,
  14026: CardType.Skip,
};

/** Where a dragged card is dropped. */
export enum CardPutArea {
  Empty = 0,
  DrawDesk = 1,
  DisCardPile = 2,
  HandCard = 3,
  AskForArea = 4,
}

interface Price {
  amount: number;
  currency_type: CurrencyType;
}
const coins = (amount: number): Price => ({ amount, currency_type: CurrencyType.Coin });
const diamonds = (amount: number): Price => ({ amount, currency_type: CurrencyType.Diamond });

/** What another hand costs: by the coming round of a challenge, else by bet level. */
export const ReplaceHandCardCostConfig: Readonly<
  Record<"challenge" | "normal", Readonly<Record<number, Price>>>
> = {
  challenge: {
    1: diamonds(2),
    2: diamonds(4),
    3: diamonds(8),
    4: diamonds(16),
    5: diamonds(32),
    6: diamonds(64),
  },
  normal: { 1: coins(20), 2: diamonds(1), 3: diamonds(2), 4: diamonds(8) },
};

/** What players call each card. */
export const CardTitle: Readonly<Partial<Record<CardType | 0, string>>> = {
  [CardType.DefZado]: "拆除",
  [CardType.Shuffle]: "洗牌",
  [CardType.BottomCard]: "抽底",
  [CardType.Perspect]: "透视",
  [CardType.Prediction]: "预言",
  [CardType.Skip]: "跳过",
  [CardType.Reverse]: "转向",
  [CardType.Demand]: "索要",
  [CardType.Exchange]: "交换",
  [CardType.Transfer]: "甩锅",
  [CardType.TransferDouble]: "双倍甩锅",
  [CardType.Diru]: "炸弹",
  [CardType.SuperExchange]: "超级交换",
  [CardType.SuperDemand]: "超级索要",
  [CardType.SuperTransfer]: "超级甩锅",
};

/** What a card of the classic game does. */
export const CardTipText: Readonly<Partial<Record<CardType, string>>> = {
  [CardType.BottomCard]: "摸起底牌最下方一张牌",
  [CardType.DefZado]: "拆除炸弹，化解危机",
  [CardType.Demand]: "指定一名玩家，给你一张牌",
  [CardType.TransferDouble]: "结束本回合，指定玩家回合+2",
  [CardType.Exchange]: "指定一名玩家，与Ta交换手牌",
  [CardType.Transfer]: "结束本回合，指定玩家回合+1",
  [CardType.Perspect]: "查看底牌最上方三张牌",
  [CardType.Prediction]: "查看最近一张炸弹位置",
  [CardType.Reverse]: "结束本回合，改变出牌方向",
  [CardType.Shuffle]: "打乱底牌顺序",
  [CardType.Skip]: "结束本回合，到下一玩家",
  [CardType.SuperDemand]: "向所有对手使用索要",
  [CardType.SuperExchange]: "选择两人，交换手牌",
  [CardType.SuperTransfer]: "选择一个玩家强制摸牌，详见说明",
};
