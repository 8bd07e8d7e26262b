import { CardType, SUPER_CARD_ID } from "client/Scripts/Service/Constant";
import { GameState } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { reqAskFor, reqSuperAsk } from "../zado_req";

const { Reverse, Skip, Shuffle, Transfer, TransferDouble, SuperTransfer } = CardType;
const BARRED_BY_SUPER_TRANSFER = new Set([Reverse, Skip, Shuffle, Transfer, TransferDouble, SuperTransfer]);

/** False, and the player reads why, for a card that a super transfer bars. */
export function checkPlayable(type: CardType | 0): boolean {
  const isBarred = !!type && GameStore.selfInSuperTransfer() && BARRED_BY_SUPER_TRANSFER.has(type);
  if (isBarred) uiManager.toast("超级甩锅下无法使用转向、跳过、洗牌、甩锅");
  return !isBarred;
}

/** False, and the player reads why, for the super card. */
export function checkGivable(cardId: number): boolean {
  if (cardId === SUPER_CARD_ID) uiManager.toast("超级牌不能被索要");
  return cardId !== SUPER_CARD_ID;
}

/** Answers a demand or a super demand. Resolves to whether the server took the card. */
export function giveCard(cardId: number): Promise<boolean> {
  const isSuper = GameStore.getState() === GameState.SelectSuperAskCard;
  return (isSuper ? reqSuperAsk(cardId) : reqAskFor(0, cardId)).then(
    () => true,
    () => false,
  );
}
