/*
 * Works out what a grid does to the player on turn. Coins, cards and bombs change here at once,
 * but the phase does not: the answer names it, and the caller adds its own showing time, enters
 * the phase and puts the changes into its push. With bombs underfoot `land` is needed twice, first
 * to ask about them and again once they are gone.
 */
import { BASE_MAX_LEVEL, getTriggerBaseCost } from "client/games/DiziVive/Scripts/Define/rules";
import { tmproom } from "client/Scripts/Service/protobuf";
import { draw, enchant, pickUp, shared, transfer } from "./effects";
import { bombsUnder, gridAt, isWon, partnerOf, playerOf, type Game, type GameStep, type Phase } from "./game";
import { pace } from "./pace";

const { BCGridEventType: Event, BCGridType: Grid } = tmproom;

const CARDS_PER_GRID = 2;
/** Coins come as often as the other two together. */
const EVENTS = [Event.BCGE_GatherCoin, Event.BCGE_GatherCoin, Event.BCGE_DoubleDamage, Event.BCGE_Rampage];

export interface Landing {
  phase: Phase;
  /** Seconds that the screens need to show it. */
  seconds: number;
  changes?: Partial<Pick<tmproom.PushBCMove, "coinChange" | "cardChange" | "zadoChange">>;
}

/** What the grid does to the player who has come to stand on it. Other players' bombs come first. */
export function land(game: Game, step: GameStep): Landing {
  // Coins may have moved just before, by a carried bomb on the way or by an explosion, so a win is
  // looked for before the grid does anything more.
  if (isWon(game)) return { phase: "won", seconds: 0 };
  if (bombsUnder(game, game.turn).length) return { phase: "bombs", seconds: 0 };
  const grid = gridAt(game, game.turn.gridId);
  if (grid.gridType === Grid.BCUserBase) return onBase(game, grid);
  if (grid.gridType === Grid.BCFireZado) return { phase: "count", seconds: 0 };
  if (grid.gridType === Grid.BCGatherCoin) return onEvent(game, grid);
  // The one type left is the card grid.
  const cardChange = shared(game, (player) => draw(game, player, CARDS_PER_GRID, step));
  return { phase: "turn over", seconds: forBoth(game, pace.cardGrid + pace.deal()), changes: { cardChange } };
}

/** Seconds for something that a partner repeats. */
export function forBoth(game: Game, seconds: number): number {
  // A toll of 2.5 seconds becomes 2 * 2.5 + 0.8 = 5.8 with a partner.
  return partnerOf(game) ? 2 * seconds + pace.bind : seconds;
}

function onBase(game: Game, { ownerUid }: tmproom.BCGridItem): Landing {
  const owner = playerOf(game, ownerUid);
  // The base of an empty seat has owner 0, so no player is found and nobody pays.
  if (!owner) return { phase: "turn over", seconds: 0 };
  if (owner === game.turn)
    return owner.baseLevel < BASE_MAX_LEVEL
      ? { phase: "upgrade", seconds: 0 }
      : { phase: "turn over", seconds: pace.toll };
  // Paid before `isWon` is asked below, as the toll may lift the owner to `maxCoin`.
  const coinChange = shared(game, (payer) => transfer(payer, owner, getTriggerBaseCost(owner.baseLevel)));
  return {
    phase: isWon(game) ? "won" : "turn over",
    seconds: forBoth(game, pace.toll),
    changes: { coinChange },
  };
}

function onEvent(game: Game, { gridEvent }: tmproom.BCGridItem): Landing {
  // The amount depends on a throw still to come, so only the name is shown now.
  if (gridEvent === Event.BCGE_GatherCoin) return { phase: "gather", seconds: pace.eventName };
  const isFire = gridEvent === Event.BCGE_DoubleDamage;
  const zadoChange = {
    changeType: isFire ? 1 : 2,
    ...shared(game, (player) => (isFire ? enchant : pickUp)(game, player)),
  };
  // The name is shown once, and only the effect is repeated: 2 + 2.5 seconds alone, 2 + 5.8 with a
  // partner.
  return { phase: "turn over", seconds: pace.eventName + forBoth(game, pace.event), changes: { zadoChange } };
}

/** Gives each event grid a new event; called for every turn. */
export function drawEvents(game: Game, { chance }: GameStep): void {
  for (const grid of game.grids)
    if (grid.gridType === Grid.BCGatherCoin) grid.gridEvent = chance.pick(EVENTS);
}
