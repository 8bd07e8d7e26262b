/*
 * Counts games and wins per match type and turns them into percentages for the profile. A player's
 * past is invented from his level, and finished games are then added to the same tallies.
 */
import { MatchType } from "client/Scripts/Service/Constant";
import type { WinRate } from "client/Scripts/Service/routes/profile";
import { Chance } from "server/chance";
import { PerPlayer } from "server/perPlayer";
import { isNewcomer } from "server/players";
import type { Deeds } from "server/progress";

interface Tally {
  games: number;
  wins: number;
}

/**
 * The order matters: a type's place here is the index of its tally in `classic`.
 */
const CLASSIC = [MatchType.Single, MatchType.Team, MatchType.Team3v3];

/** Matched games only: rooms and contests do not count. */
export class WinRates extends PerPlayer<{ classic: Tally[]; duverIzu: Tally[] }> {
  protected create(uid: number) {
    const chance = new Chance(uid);
    const level = isNewcomer(uid) ? 0 : this.world.players.get(uid).level;
    // Level 10 gives 20 to 90 games, of which 32 to 66 percent are won. Level 0 gives no games at
    // all.
    const past = (): Tally => {
      const games = chance.between(level * 2, level * 9);
      return { games, wins: Math.round((games * chance.between(32, 66)) / 100) };
    };
    return { classic: CLASSIC.map(past), duverIzu: [past()] };
  }

  count(uid: number, { mode, matchType, won }: Deeds["played"]): void {
    if (mode !== "classic" && mode !== "duverIzu") return;
    // A type outside the list has index -1 and finds no tally. duverIzu has one tally, so there
    // just the first type counts.
    const tally = this.of(uid)[mode][CLASSIC.indexOf(matchType)];
    if (!tally) return;
    tally.games++;
    if (won) tally.wins++;
  }

  groups(uid: number): { rate_item: WinRate[] }[] {
    const { classic, duverIzu } = this.of(uid);
    return [classic, duverIzu].map((tallies) => ({ rate_item: tallies.map(rateOf) }));
  }
}

function rateOf({ games, wins }: Tally): WinRate {
  // 20 wins in 45 games show as 44%. Without games the rate stays blank, as dividing by zero would
  // show NaN%.
  return { game_count: games, win_rate: games ? `${Math.round((100 * wins) / games)}%` : "" };
}
