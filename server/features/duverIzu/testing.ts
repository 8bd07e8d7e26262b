import { CardType, REDUCE_SCORE } from "client/games/Zoz/Scripts/net/wire";
import { BetLevel, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Games, lineupOf } from "server/features/match/games";
import { Teams } from "server/features/match/teams";
import type { World } from "server/world";
import { rules } from "./rules";
import type { CatState, Face } from "./state";
import { CatTables, type CatTable } from "./table";

const named = {
  reduce: { type: CardType.CardTypeReduce, score: REDUCE_SCORE },
  reverse: { type: CardType.CardTypeReverse, score: 0 },
  exchange: { type: CardType.CardTypeExchange, score: 0 },
  two: { type: CardType.CardTypeAddTwo, score: 0 },
};

/** A number card is written as its number. */
export type CardName = number | keyof typeof named;

export function faceOf(name: CardName): Face {
  return typeof name === "number" ? { type: CardType.CardTypeNum, score: name } : named[name];
}

export interface Staging {
  matchType?: MatchType;
  /** By seat, four cards each; the first person has seat 0. All other cards are ones. */
  hands?: CardName[][];
  /** The bots wait for `moveFor`, or until their time is up. */
  puppets?: boolean;
}

/**
 * Seats these people at once: in a match with bots on the other seats, in a custom room by themselves. Their clients go
 * to the table without a tap.
 */
export function stageDuverIzu(world: World, people: number[], staging: Staging = {}): CatTable {
  const { matchType = MatchType.Single, hands, puppets } = staging;
  const isRoom = matchType === MatchType.SingleRoom || matchType === MatchType.TeamRoom;
  const table = world.part(CatTables).get((isRoom ? beginRoom : beginMatch)(world, people, matchType));
  if (hands) stackDeck(table.state, hands);
  if (puppets) for (const seat of table.state.seats) seat.isBot = false;
  return table;
}

function beginMatch(world: World, people: number[], matchType: MatchType): number {
  const teams = people.map((uid) =>
    world.part(Teams).create(uid, GamePlayType.Angry, matchType, BetLevel.Level2),
  );
  const { players } = lineupOf(teams[0]!);
  const sides: number[][] = [];
  for (const [index, uid] of people.entries()) (sides[Math.floor(index / players)] ??= []).push(uid);
  return world.part(Games).beginMatch(teams, sides);
}

function beginRoom(world: World, [owner, ...guests]: number[], matchType: MatchType): number {
  const teams = world.part(Teams);
  const room = teams.create(owner!, GamePlayType.Angry, matchType, 0);
  for (const uid of guests) teams.join(room.tid, uid);
  teams.mark(room, guests, kmatch.UserState.Ready);
  return world.part(Games).beginRoom(room);
}

function stackDeck(state: CatState, hands: CardName[][]): void {
  state.deck = [...hands.flat(), ...Array.from({ length: 99 }, () => 1)].map(faceOf).toReversed();
}

/** Between two turns: the next one goes to that seat. Play must run clockwise. */
export function nextTurnTo(state: CatState, seat: number): void {
  state.player = state.seats.at(seat - 1)!.uid;
}

/** Whoever has the turn plays such a card, which is slipped into the hand, or swaps with that seat. */
export function moveFor(table: CatTable, move: CardName | { swapWith: number }): void {
  const { state } = table;
  const card = state.seats.find(({ uid }) => uid === state.player)!.cards[0]!;
  if (typeof move !== "object") Object.assign(card, faceOf(move));
  const made = typeof move === "object" ? { swapWith: state.seats[move.swapWith]!.uid } : { play: card.id };
  table.step((step) => rules.act(state, state.player, made, step));
}
