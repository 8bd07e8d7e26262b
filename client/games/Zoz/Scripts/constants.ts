import { CardType, PlayerState, type ZozCard } from "./net/wire";

/** The badge beside a seat. */
export enum eCardState {
  None,
  /** Must play two cards. */
  Double,
  /** Picks whom to swap hands with. */
  Swap,
}

export enum PlayWatchState {
  playGame,
  gameOut,
  watch,
}

/** A card whose face is not known yet. */
export const BACK: ZozCard = { id: 0, type: CardType.CardTypeBack, score: 0 };

export const CardTips: Partial<Record<CardType, string>> = {
  [CardType.CardTypeNum]: "增加猫猫的愤怒值",
  [CardType.CardTypeReduce]: "减少猫猫的愤怒值",
  [CardType.CardTypeReverse]: "改变出牌方向",
  [CardType.CardTypeExchange]: "和一名玩家交换手牌",
  [CardType.CardTypeAddTwo]: "下个玩家出两张",
};

export const PlayerStateUrls: Partial<Record<PlayerState, string>> = {
  [PlayerState.Escape]: "ui/game/state_escape",
  [PlayerState.GameOut]: "ui/game/state_out",
  [PlayerState.Offline]: "ui/game/state_offline",
};

export const CardStateUrls: Partial<Record<eCardState, string>> = {
  [eCardState.Double]: "ui/game/state_two",
  [eCardState.Swap]: "ui/game/state_swap",
};

export const DANMU_COLOR = [0xb4ff40, 0xff5733, 0xe440ff, 0x40c7ff, 0xffc840];

/** In the sped-up phase skeletons play so much faster, and delays and tweens take this share of their time. */
export const speedUpSpineValue = 1.5;
export const speedUpDelayTimeValue = 0.66;

/** The seat at the lower right, in the table's units. The one at the lower left is its mirror. */
export const SELF_POS = { x: 380, y: -390 };
