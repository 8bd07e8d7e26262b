/*
 * Gives a regular player a past of seven classic games. For each planned result, seeds are tried
 * until a simulated game ends that way; the game is then played again from that seed, this time
 * with its real starting time and a recording for replays. All of it rests on a seed giving the
 * same game each time.
 */
import { BetLevel, MatchType } from "client/Scripts/Service/Constant";
import { BOTS } from "server/bots";
import { Chance } from "server/chance";
import { matchGame } from "server/features/classic/matchGame";
import { Recording, Replays } from "server/features/classic/replays";
import { rules } from "server/features/classic/rules";
import { newGame } from "server/features/classic/rules/game";
import { PerPlayer } from "server/perPlayer";
import { isNewcomer } from "server/players";
import type { FinishedGame, Terms } from "server/table/hooks";
import { playOut } from "server/table/playOut";
import { seatsOf, type Outcome } from "server/table/rules";
import { reckon } from "server/table/settling";

const HOUR_MS = 3_600_000;

/**
 * The latest first, as histories list them. A bet level of 0 stands where there is none.
 */
const PAST: [MatchType, BetLevel | 0, hoursAgo: number, isWon: boolean][] = [
  [MatchType.Single, BetLevel.Level2, 14, true],
  [MatchType.Team, BetLevel.Level2, 15, false],
  [MatchType.Team3v3, BetLevel.Level3, 38, true],
  [MatchType.Single, BetLevel.Level3, 40, false],
  [MatchType.SingleRoom, 0, 63, true],
  [MatchType.Team, BetLevel.Level2, 111, true],
  [MatchType.Single, BetLevel.Level2, 112, false],
];

/** What a regular played before the server started. The games are really played, so they can be replayed. */
export class EarlierGames extends PerPlayer<FinishedGame[]> {
  /** Below the ids of live rooms. */
  private lastRid = 0;

  /**
   * Chance is seeded with the uid, so opponents and seeds are drawn the same way for the same
   * player.
   */
  protected create(uid: number): FinishedGame[] {
    if (isNewcomer(uid)) return [];
    const chance = new Chance(uid);
    return PAST.map(([matchType, betLevel, hoursAgo, isWon]) => {
      const { sides, players } = matchGame.lineups[matchType]!;
      const uids = [uid, ...chance.shuffled(BOTS.filter((bot) => bot !== uid))];
      const seats = seatsOf(
        Array.from({ length: sides }, () => uids.splice(0, players)),
        [],
      );
      // Up to half an hour is added to the planned age: 14 hours becomes something between 14 and
      // 14.5.
      const startedAt = this.world.calendar.now - hoursAgo * HOUR_MS - chance.between(0, HOUR_MS / 2);
      // The counter is shared by all players, so no two earlier games get the same id.
      const terms: Terms = { rid: ++this.lastRid, mode: "classic", matchType, betLevel, seats };
      let seed = chance.fork().seed;
      // The winning side fills the last `players` outcomes, so this looks at its first member; in
      // a game of pairs that is `at(-2)`. The player is dealt the first place of the first side.
      // Trial games are not recorded.
      while ((outcomesOf(terms, seed).at(-players)!.uid === uid) !== isWon) seed++;
      return this.record(terms, seed, startedAt);
    });
  }

  private record(terms: Terms, seed: number, startedAt: number): FinishedGame {
    const recording = new Recording();
    const outcomes = outcomesOf(terms, seed, startedAt, recording);
    this.world.part(Replays).keep(terms, recording);
    return { ...terms, startedAt, outcomes };
  }
}

/** Of the game that this seed gives; the winners come last. */
function outcomesOf(terms: Terms, seed: number, now = 0, recording?: Recording): Outcome[] {
  // Setup and play draw from this one source in a fixed order. An extra draw in between would
  // change the game that a seed gives.
  const chance = new Chance(seed);
  const game = newGame(terms, chance);
  const outcomes: Outcome[] = [];
  playOut(rules, game, chance, {
    now,
    onRecord: recording && ((push, time) => recording.add(game, push, time)),
    settle(standing) {
      const outcome = reckon(terms, standing);
      outcomes.push(outcome);
      return outcome;
    },
  });
  return outcomes;
}
