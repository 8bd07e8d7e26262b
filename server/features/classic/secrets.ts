import type { CardInfo } from "client/Scripts/Service/classicWire";
import type { Game } from "./rules/game";

/**
 * For tests: the cards in a push or an answer that this viewer has no right to. It knows nothing of how messages are
 * made, and judges by where each card lies now.
 */
export function leaksIn(message: object, viewer: number, game: Game): CardInfo[] {
  const me = game.seats.find(({ uid }) => uid === viewer);
  const side = game.seats.filter((seat) => seat.side === me?.side);
  const open = [...game.discards, game.bomb, ...side.flatMap(({ hand }) => hand)].map((one) => one?.id);
  const { be_ask_uid, card } = message as { be_ask_uid?: number; card?: CardInfo };
  const hasGiven = side.some(({ uid }) => uid === be_ask_uid);
  if (me?.peek?.xray_cards) open.push(...game.pile.slice(0, 3).map(({ id }) => id));
  if (hasGiven && card) open.push(card.id);
  return cardsIn(message).filter(({ id }) => !open.includes(id));
}

function cardsIn(value: unknown): CardInfo[] {
  if (!value || typeof value !== "object") return [];
  return "id" in value && "type" in value ? [value as CardInfo] : Object.values(value).flatMap(cardsIn);
}
