import { BetLevel, CardType, GamePlayType, MatchType, SUPER_CARD_ID } from "client/Scripts/Service/Constant";
import { Games, lineupOf } from "server/features/match/games";
import { Teams } from "server/features/match/teams";
import type { World } from "server/world";
import { rules } from "./rules";
import { cardOf, type Card, type Game, type Move } from "./rules/game";
import { tableOf, type ClassicTable } from "./table";

/** Lists go by seat, in the order of play; the first person has seat 0. What is left out stays as dealt. */
export interface Arrangement {
  hands?: (CardType[] | undefined)[];
  /** The whole pile, its top card first. A real one holds one bomb fewer than there are players. */
  pile?: CardType[];
  superCards?: (CardType | 0)[];
  /** The seat that begins. */
  first?: number;
  /** Everybody has a card counter. */
  counter?: boolean;
  /** The bots wait for `moveFor`, or until their time is up. */
  puppets?: boolean;
}

const FIRST_ARRANGED_ID = 1001;

export function arrange(game: Game, { hands, pile, superCards, first, counter, puppets }: Arrangement): void {
  let id = FIRST_ARRANGED_ID;
  const cards = (types: CardType[]) => types.map((type): Card => ({ id: id++, type, skin: 0 }));
  if (pile) game.pile = cards(pile);
  if (first !== undefined) game.current = game.seats[first]!.uid;
  for (const [seat, player] of game.seats.entries()) {
    if (hands?.[seat]) player.hand = cards(hands[seat]);
    player.superCard = superCards?.[seat] ?? player.superCard;
    player.hasCounter = counter ?? player.hasCounter;
    if (puppets) player.isBot = false;
  }
}

export interface Staging extends Arrangement {
  matchType?: MatchType;
  betLevel?: BetLevel | 0;
}

/**
 * Matches these people at once, bots on the other seats; their clients go to the table by themselves.
 * Mates are the people who stand next to each other in the list.
 */
export function stageClassic(world: World, people: number[], staging: Staging = {}): ClassicTable {
  const { matchType = MatchType.Single, betLevel = BetLevel.Level2 } = staging;
  const teams = people.map((uid) => world.part(Teams).create(uid, GamePlayType.Diru, matchType, betLevel));
  const { players } = lineupOf(teams[0]!);
  const sides: number[][] = [];
  for (const [i, uid] of people.entries()) (sides[Math.floor(i / players)] ??= []).push(uid);
  world.part(Games).beginMatch(teams, sides);
  const table = tableOf(world, people[0]!);
  arrange(table.state, staging);
  return table;
}

/** A move as a script writes it: cards by their type, players by their seat, a defuse by its place. */
export type Scripted =
  | "draw"
  | { play: CardType }
  | { choose: number[] }
  | { give: CardType }
  | { defuse: number };

/** Makes the move for whoever has that seat. */
export function moveFor(table: ClassicTable, seat: number, ...script: Scripted[]): void {
  const { state } = table;
  for (const line of script)
    table.step((step) => rules.act(state, state.seats[seat]!.uid, moveOf(state, seat, line), step));
}

function moveOf({ seats }: Game, seat: number, line: Scripted): Move {
  const player = seats[seat]!;
  const idOf = (type: CardType) =>
    type === player.superCard ? SUPER_CARD_ID : (cardOf(player, type)?.id ?? 0);
  if (line === "draw") return { kind: "draw" };
  if ("play" in line) return { kind: "play", cardId: idOf(line.play) };
  if ("give" in line) return { kind: "give", cardId: idOf(line.give) };
  if ("choose" in line) return { kind: "choose", targets: line.choose.map((target) => seats[target]!.uid) };
  return { kind: "defuse", cardId: idOf(CardType.DefZado), order: line.defuse };
}
