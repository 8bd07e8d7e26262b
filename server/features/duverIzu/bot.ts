import type { Chance } from "server/chance";
import { CardType, MAX_ANGER, type ZozCard } from "client/games/Zoz/Scripts/net/wire";
import { angerAfter, playerOf, type CatState, type Move } from "./state";

/** From this anger on a number card can be fatal. */
const DANGER = MAX_ANGER - 10;
/** The share of moves that a stand-in makes without a plan, so that it can be beaten. */
const WHIMSY = 0.2;

/** Gets rid of high numbers while that is safe, and keeps the other cards for when it is not. */
export function advise(state: CatState, uid: number, chance: Chance): Move {
  const { cards, side } = playerOf(state, uid);
  if (state.phase === "exchange") {
    const rivals = state.seats.filter((seat) => !seat.isOut && seat.side !== side);
    return { swapWith: chance.pick(rivals).uid };
  }
  const safe = cards.filter((card) => angerAfter(state.anger, card) < MAX_ANGER);
  if (!safe.length) return { play: chance.pick(cards).id };
  if (chance.happens(WHIMSY)) return { play: chance.pick(safe).id };
  const [best] = safe.toSorted((one, other) => appeal(other, state) - appeal(one, state));
  return { play: best!.id };
}

function appeal(card: ZozCard, { anger, owed }: CatState): number {
  // The first of two cards has to leave room for the second.
  if (owed === 2 && angerAfter(anger, card) >= DANGER) return -card.score;
  if (card.type === CardType.CardTypeNum) return card.score;
  if (card.type === CardType.CardTypeReduce) return -2;
  return anger >= DANGER && card.type === CardType.CardTypeAddTwo ? 5 : -1;
}
