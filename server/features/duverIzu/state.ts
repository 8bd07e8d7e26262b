import type { Chance } from "server/chance";
import type { Payout, Seat, TableState } from "server/table/rules";
import {
  CardType,
  Direction,
  MAX_ANGER,
  REDUCE_SCORE,
  type ZozCard,
} from "client/games/Zoz/Scripts/net/wire";

export interface Player extends Seat {
  cards: ZozCard[];
  isOut: boolean;
  /** Walked out while still in the game. */
  hasFled: boolean;
  /** Has never played this game before. */
  isNew: boolean;
  /** Of the player's side, once it is certain; 0 before. */
  rank: number;
  payout: Payout | null;
  /** Has asked for one more game. */
  wantsMore: boolean;
}

/** In "deal", "flip" and "show" the screens catch up, and nobody has the turn. */
export type Phase = "waiting" | "deal" | "flip" | "turn" | "exchange" | "show" | "over";

export interface CatState extends TableState<Player> {
  matchType: number;
  betLevel: number;
  skin: string;
  phase: Phase;
  /** Drawn from the end. */
  deck: Face[];
  lastCardId: number;
  anger: number;
  direction: Direction;
  /** Who has the turn, or had it last. */
  player: number;
  /** The cards that this player still has to play of two; 0 in an ordinary turn. */
  owed: number;
  nextPlaysTwo: boolean;
  /** Milliseconds since the epoch. */
  endsAt: number;
  isSpeedUp: boolean;
}

export type Face = Omit<ZozCard, "id">;

export type Move = { play: number } | { swapWith: number };

export function newGame(
  seats: readonly Seat[],
  terms: Pick<CatState, "matchType" | "betLevel" | "skin">,
  isNew: (uid: number) => boolean = () => false,
): CatState {
  return {
    ...terms,
    seats: seats.map(({ uid, side, isBot }) => ({
      uid,
      side,
      isBot,
      hasLeft: false,
      isAuto: false,
      cards: [],
      isOut: false,
      hasFled: false,
      isNew: isNew(uid),
      rank: 0,
      payout: null,
      wantsMore: false,
    })),
    clock: null,
    isOver: false,
    phase: "waiting",
    deck: [],
    lastCardId: 0,
    anger: 0,
    direction: Direction.Clockwise,
    player: 0,
    owed: 0,
    nextPlaysTwo: false,
    endsAt: 0,
    isSpeedUp: false,
  };
}

const copies = (count: number, type: CardType, score = 0): Face[] =>
  Array.from({ length: count }, () => ({ type, score }));

export const DECK: readonly Face[] = [
  ...[3, 4, 4, 4, 4, 4, 4, 4, 4, 4, 5].flatMap((count, score) => copies(count, CardType.CardTypeNum, score)),
  ...copies(6, CardType.CardTypeReduce, REDUCE_SCORE),
  ...copies(5, CardType.CardTypeReverse),
  ...copies(3, CardType.CardTypeExchange),
  ...copies(4, CardType.CardTypeAddTwo),
];

/** A card gets its id when it is drawn, so the id of a hidden card tells nothing. An empty deck is replaced. */
export function draw(state: CatState, chance: Chance): ZozCard {
  if (!state.deck.length) state.deck = chance.shuffled(DECK);
  return { id: ++state.lastCardId, ...state.deck.pop()! };
}

export function angerAfter(anger: number, { score }: Face): number {
  return Math.min(MAX_ANGER, Math.max(0, anger + score));
}

export function playerOf(state: CatState, uid: number): Player {
  return state.seats.find((seat) => seat.uid === uid)!;
}

export function isTeamGame({ seats }: CatState): boolean {
  return new Set(seats.map(({ side }) => side)).size < seats.length;
}

export function sidesAlive({ seats }: CatState): number[] {
  return [...new Set(seats.filter(({ isOut }) => !isOut).map(({ side }) => side))];
}
