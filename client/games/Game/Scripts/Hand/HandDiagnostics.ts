import type { CardInfo } from "client/Scripts/Service/classicWire";
import type { CardPutArea } from "client/Scripts/Service/Constant";
import { GameStore } from "client/Scripts/Store/GameStore";
import { logGame } from "client/Scripts/Utils/logGame";
import type { CardControl } from "./CardControl";

// Records for the remote log, by which a hand that has drifted from the model can be traced.

export interface HandSnapshot {
  handIds: number[];
  controlIds: (number | null)[];
  controlIndexes: (number | null)[];
  layoutBusy: boolean;
  /** A dragged draw awaits its push. */
  dragging: boolean;
  drawNodeValid: boolean;
  takeVisible: boolean | null;
  giveVisible: boolean | null;
  giveEnabled: boolean | null;
}

export function fieldsOf({ id, type }: CardInfo) {
  return { cardId: id, cardType: type };
}

export function logHand(msg: string, fields: object): void {
  const data = { rid: GameStore.getRid(), startTime: GameStore.getStartTime(), ...fields };
  logGame("handCardSyncDiag", msg, data);
}

export function turnFields() {
  return { state: GameStore.getState(), selfRound: GameStore.getIsSelfRound() };
}

export function logDragEnd(
  { cardInfo, cardIndex, isCardScale }: CardControl,
  cardPutArea: CardPutArea,
): void {
  const inSuperTransfer = GameStore.selfInSuperTransfer();
  const card = { ...fieldsOf(cardInfo), cardIndex, cardPutArea, isCardScale };
  logHand("hand_drag_end", { ...card, ...turnFields(), inSuperTransfer });
}

/** Reports a hand at rest whose gaps are uneven, and answers whether it did. */
export function reportUnevenGaps(hand: readonly CardControl[]): boolean {
  const cards = hand.map(({ node: { x, y, scale } }) => ({ x, y, scale }));
  if (cards.some(({ scale }) => scale !== 1)) return false;
  const gaps = cards.slice(1).map(({ x }, index) => Math.abs(x - cards[index]!.x));
  if (gaps.slice(1).every((gap, index) => Math.abs(gap - gaps[index]!) <= 1)) return false;
  const data = { rid: GameStore.getRid(), cards };
  logGame("checkCardPos", "手牌间距异常", data);
  console.log("手牌间距异常>>>>");
  return true;
}
