import { CardType, MatchType } from "client/Scripts/Service/Constant";
import type { AskedPlayer, CardInfo, Peek, Push } from "client/Scripts/Service/classicWire";
import { GameState } from "client/Scripts/Service/Enums";
import type { Chance } from "server/chance";
import type { Terms } from "server/table/hooks";
import type { Payout, Seat, Step as TableStep, TableState } from "server/table/rules";

export type Card = CardInfo & { type: CardType };
export type Step = TableStep<Push>;

export interface Player extends Seat {
  hand: Card[];
  /** In 3v3, until it is played. It is no part of the hand: nobody can take it. */
  superCard: CardType | 0;
  isAlive: boolean;
  /** Left while still alive. */
  isDeserter: boolean;
  /** Under a super transfer, until the owed cards are drawn. */
  isBound: boolean;
  hasCounter: boolean;
  hasReplaced: boolean;
  /** The ids of the cards in the pile of which the player knows whether they are bombs. */
  knows: Set<number>;
  /** What a card has last shown the player of the pile, until that changes. */
  peek: Peek | null;
}

export interface Game extends TableState<Player> {
  matchType: MatchType;
  betLevel: number;
  /** Seconds since the epoch. */
  startTime: number;
  phase: GameState;
  /** The top card first. It holds one bomb fewer than there are living players. */
  pile: Card[];
  /** Played cards, and what the dead left. */
  discards: Card[];
  /** While its target is being chosen, this is the card in question. */
  lastCard: Card | null;
  /** Drawn, and not defused yet. */
  bomb: Card | null;
  current: number;
  direction: 1 | -1;
  /** Draws that transfers have put on the current player; 0 in an ordinary turn, which takes one. */
  owed: number;
  /** By a demand or a super demand. */
  asked: AskedPlayer[];
  /** Of the sides that are out, the best first. */
  results: (Payout & { uid: number; rank: number })[];
}

export type Move =
  | { kind: "draw" }
  | { kind: "replace" }
  | { kind: "play"; cardId: number }
  | { kind: "choose"; targets: number[] }
  | { kind: "give"; cardId: number }
  | { kind: "defuse"; cardId: number; order: number };

/** Cards that each player is dealt beside one defuse. */
const DEALT = 4;

/** The deck of five players, without their own defuses and the bombs. Other tables scale it. */
const DECK_OF_FIVE: [CardType, count: number][] = [
  [CardType.DefZado, 1],
  [CardType.Shuffle, 4],
  [CardType.BottomCard, 4],
  [CardType.Perspect, 5],
  [CardType.Prediction, 3],
  [CardType.Skip, 6],
  [CardType.Reverse, 5],
  [CardType.Demand, 4],
  [CardType.Exchange, 3],
  [CardType.Transfer, 6],
  [CardType.TransferDouble, 3],
];
const SUPER_CARDS = [CardType.SuperExchange, CardType.SuperDemand, CardType.SuperTransfer];

/** Shuffled and dealt, waiting for its players. */
export function newGame({ seats, matchType, betLevel }: Terms, chance: Chance): Game {
  let lastId = 0;
  const make = (type: CardType, count: number) =>
    Array.from({ length: count }, (): Card => ({ id: ++lastId, type, skin: 0 }));
  const deck = chance.shuffled(
    DECK_OF_FIVE.flatMap(([type, count]) => make(type, Math.ceil((count * seats.length) / 5))),
  );
  const players = seats.map((seat): Player => ({
    ...seat,
    hand: [...make(CardType.DefZado, 1), ...deck.splice(0, DEALT)],
    superCard: 0,
    isAlive: true,
    isDeserter: false,
    isBound: false,
    hasCounter: false,
    hasReplaced: false,
    knows: new Set(),
    peek: null,
  }));
  for (const side of new Set(seats.map((seat) => seat.side))) {
    const mates = players.filter((player) => player.side === side);
    if (mates.length !== SUPER_CARDS.length) continue;
    for (const [i, type] of chance.shuffled(SUPER_CARDS).entries()) mates[i]!.superCard = type;
  }
  return {
    seats: players,
    clock: null,
    isOver: false,
    matchType,
    betLevel,
    startTime: 0,
    phase: GameState.NotStart,
    pile: chance.shuffled([...deck, ...make(CardType.Diru, seats.length - 1)]),
    discards: [],
    lastCard: null,
    bomb: null,
    current: chance.pick(seats).uid,
    direction: 1,
    owed: 0,
    asked: [],
    results: [],
  };
}

export function playerOf(game: Game, uid: number): Player {
  const player = game.seats.find((seat) => seat.uid === uid);
  if (!player) throw new Error(`${uid} has no seat`);
  return player;
}

export function currentOf(game: Game): Player {
  return playerOf(game, game.current);
}

export function living(game: Game): Player[] {
  return game.seats.filter(({ isAlive }) => isAlive);
}

/** The others of the player's side, dead or alive. */
export function matesOf(game: Game, player: Player): Player[] {
  return game.seats.filter((other) => other !== player && other.side === player.side);
}

/** Those who are alive. */
export function opponentsOf(game: Game, player: Player): Player[] {
  return living(game).filter(({ side }) => side !== player.side);
}

export function isBomb({ type }: Card): boolean {
  return type === CardType.Diru;
}

export function cardOf(player: Player, type: CardType): Card | undefined {
  return player.hand.find((card) => card.type === type);
}
