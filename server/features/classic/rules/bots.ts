import { BombPlace, CardType, SUPER_CARD_ID } from "client/Scripts/Service/Constant";
import { GameState } from "client/Scripts/Service/Enums";
import type { Chance } from "server/chance";
import { candidates, isBarred } from "./cards";
import { cardOf, currentOf, isBomb, living, opponentsOf, playerOf } from "./game";
import type { Card, Game, Move, Player } from "./game";
import { nextPlayer } from "./turns";

const { DefZado, Shuffle, BottomCard, Perspect, Prediction, Skip, Reverse, Demand, Exchange } = CardType;
const { Transfer, TransferDouble, SuperExchange, SuperDemand, SuperTransfer } = CardType;

/** The cards from the least to the most valuable. A bot gives away the least. */
const WORTH = [
  Shuffle,
  Prediction,
  BottomCard,
  Perspect,
  Demand,
  Reverse,
  Skip,
  Exchange,
  Transfer,
  TransferDouble,
  DefZado,
];

/** The odds of a bomb from which a bot would rather not draw. */
const FEAR = { withDefuse: 0.3, without: 0.12 };

/** A bot knows its own hand, the sizes of the others, and what its side has seen of the pile. */
export function advise(game: Game, uid: number, chance: Chance): Move {
  const me = playerOf(game, uid);
  switch (game.phase) {
    case GameState.Play:
      return turn(game, me, chance);
    case GameState.Diru:
      return { kind: "defuse", cardId: cardOf(me, DefZado)!.id, order: hidingPlace(game, me, chance) };
    case GameState.BeAsk:
    case GameState.SelectSuperAskCard:
      return { kind: "give", cardId: best(me.hand, ({ type }) => -WORTH.indexOf(type)).id };
    default:
      return { kind: "choose", targets: targets(game, me, chance).map((target) => target.uid) };
  }
}

function turn(game: Game, me: Player, chance: Chance): Move {
  const risk = riskOf(game, me, game.pile[0]!);
  const isAfraid = risk > (cardOf(me, DefZado) ? FEAR.withDefuse : FEAR.without) * (0.6 + chance.next());
  const richest = Math.max(...opponentsOf(game, me).map(({ hand }) => hand.length));
  const isDoomed = isAfraid && !cardOf(me, DefZado);

  const wishes: [CardType, boolean][] = [
    [Perspect, risk < 1 && (isAfraid || (risk > 0 && chance.happens(0.2)))],
    [Prediction, risk < 1 && (isAfraid || (risk > 0 && chance.happens(0.15)))],
    [SuperDemand, richest > 0 && (isAfraid || chance.happens(0.3))],
    [Demand, richest > 0 && (isDoomed || chance.happens(0.35))],
    [SuperTransfer, isAfraid],
    [Transfer, isAfraid || game.owed > 1],
    [TransferDouble, isAfraid || game.owed > 1],
    [Skip, isAfraid],
    [Reverse, isAfraid],
    [BottomCard, isAfraid && riskOf(game, me, game.pile.at(-1)!) < risk],
    [Shuffle, risk === 1 && !game.pile.every(isBomb)],
    [Exchange, richest >= me.hand.length + (isDoomed ? 0 : 2)],
    [SuperExchange, richest >= me.hand.length + (isDoomed ? 0 : 3)],
    // With nothing better to do, one end of the pile is as good as the other.
    [BottomCard, risk > 0 && chance.happens(0.15)],
  ];
  for (const [type, isWished] of wishes) {
    const cardId = me.superCard === type ? SUPER_CARD_ID : cardOf(me, type)?.id;
    if (isWished && cardId !== undefined && !isBarred(me, type)) return { kind: "play", cardId };
  }
  return { kind: "draw" };
}

/** The odds that this card of the pile is a bomb, as far as the player can tell. */
function riskOf({ pile }: Game, { knows }: Player, card: Card): number {
  if (knows.has(card.id)) return Number(isBomb(card));
  const unknown = pile.filter(({ id }) => !knows.has(id));
  return unknown.filter(isBomb).length / unknown.length;
}

/** Where a bot puts a bomb back: mostly where the next opponent will draw. */
function hidingPlace(game: Game, me: Player, chance: Chance): number {
  const bottom = game.pile.length + 1;
  const drawsOfMySide = Math.max(0, game.owed - 1) + (nextPlayer(game).side === me.side ? 1 : 0);
  if (chance.happens(0.55)) return Math.min(bottom, drawsOfMySide + 1);
  if (chance.happens(0.5)) return Math.min(bottom, drawsOfMySide + chance.between(2, living(game).length));
  return chance.pick([BombPlace.Anywhere, bottom]);
}

function targets(game: Game, me: Player, chance: Chance): Player[] {
  const all = chance.shuffled(candidates(game));
  const opponents = all.filter(({ side }) => side !== me.side);
  const victims = opponents.length ? opponents : all;
  const poorest = (players: Player[]) => best(players, ({ hand }) => -hand.length);
  const richest = best(victims, ({ hand }) => hand.length);
  switch (game.lastCard!.type) {
    case Exchange:
      return [richest];
    case SuperExchange:
      return [poorest(all.filter(({ side }) => side === currentOf(game).side)), richest];
    default:
      // A small hand has the least to spare, and the least to fight back with.
      return [chance.happens(0.6) ? poorest(victims) : victims[0]!];
  }
}

function best<Item>(items: Item[], score: (item: Item) => number): Item {
  return items.reduce((leader, item) => (score(item) > score(leader) ? item : leader));
}
