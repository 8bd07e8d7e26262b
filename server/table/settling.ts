import { GAME_RATE_COIN } from "client/Scripts/Service/GameConfig";
import { forfeit, gainXp, goods, grant } from "server/economy";
import type { World } from "server/world";
import { hooks, type Terms } from "./hooks";
import type { Outcome, Standing } from "./rules";

/** Experience for playing to the end, and for each side that a player outlasted. */
const [XP_FOR_PLAYING, XP_PER_PLACE] = [1, 1];

/** Pays one player, and tells whoever counts games. Bots keep no books. */
export function settle(world: World, terms: Terms, standing: Standing): Outcome {
  const { seats, matchType, betLevel, mode, companies = [] } = terms;
  const outcome = reckon(terms, standing);
  const { uid, rank, isDeserter } = outcome;
  const seat = seats.find((other) => other.uid === uid)!;
  for (const hook of hooks) hook.settling?.(world, terms, outcome);
  if (seat.isBot) return outcome;

  if (!outcome.isPoints) {
    if (outcome.coin > 0) grant(world, uid, goods.coins(outcome.coin));
    // Who has spent the stake meanwhile loses, and reads, no more than he has.
    else if (outcome.coin < 0) outcome.coin = 0 - forfeit(world, uid, goods.coins(-outcome.coin));
  }
  gainXp(world, uid, outcome.xp);
  const others = seats.filter((other) => other !== seat);
  world.report(uid, "played", {
    mode,
    matchType,
    betLevel,
    rank,
    won: rank === 1 && !isDeserter,
    mates: others.filter(({ side }) => side === seat.side).map((other) => other.uid),
    opponents: others.filter(({ side }) => side !== seat.side).map((other) => other.uid),
    companions: companies.find((company) => company.includes(uid))?.filter((other) => other !== uid) ?? [],
    coins: outcome.isPoints ? 0 : outcome.coin,
  });
  return outcome;
}

/** The outcome of a standing before the hooks change it. Nothing is paid. */
export function reckon({ seats, betLevel }: Terms, standing: Standing): Outcome {
  const { uid, rank, isDeserter = seats.some((seat) => seat.uid === uid && seat.hasLeft) } = standing;
  const sides = new Set(seats.map(({ side }) => side)).size;
  const coin = standing.coin ?? stakeAt(isDeserter ? sides : rank, sides, betLevel);
  const xp = isDeserter ? 0 : XP_FOR_PLAYING + XP_PER_PLACE * (sides - rank);
  return { uid, rank, isDeserter, coin, xp, totalReward: 0, torchLevel: 0 };
}

/** The last side loses half the coins that the stake asks a player to hold, better ones less; the first takes it all. */
function stakeAt(rank: number, sides: number, betLevel: number): number {
  const most = (GAME_RATE_COIN[betLevel] ?? 0) / 2;
  const loss = (place: number) => Math.round((most * (place - 1)) / (sides - 1));
  if (rank > 1) return 0 - loss(rank);
  return Array.from({ length: sides }, (_, i) => loss(i + 1)).reduce((sum, lost) => sum + lost);
}
