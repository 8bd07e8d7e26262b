/*
 * Checks that a team whose members complete a contest in the same game ends up as one entry at the
 * head of the peaks. Runs are staged directly in Contests, and the last game then goes through the
 * table hooks.
 */
import { expect, test } from "vitest";
import { MatchType } from "client/Scripts/Service/Constant";
import type { FinishedGame } from "server/table/hooks";
import { World } from "server/world";
import { Contests } from "./contests";
import { tableHooks } from "./tableHooks";
import { stageRun } from "./testing";

test("who clears a contest together is praised together", () => {
  const world = new World();
  const [kind, team] = [MatchType.Team3v3Challenge, [10_000_001, 10_000_002]];
  const contests = world.part(Contests);
  contests.isAlwaysOpen = true;
  const before = contests.peaks.length;
  for (const uid of team) stageRun(world, uid, kind, 1, 1, 1, 1, 1);

  const game: FinishedGame = {
    rid: 1,
    mode: "classic",
    matchType: kind,
    betLevel: 0,
    seats: [],
    companies: [team],
    startedAt: 0,
    outcomes: team.map((uid) => ({
      uid,
      rank: 1,
      isDeserter: false,
      coin: 0,
      xp: 0,
      totalReward: 0,
      torchLevel: 0,
    })),
  };
  // Settling must come first: it completes each run and replaces the zero totalReward that the
  // expectation reads afterwards, while praise skips runs that are not cleared.
  for (const outcome of game.outcomes) tableHooks.settling!(world, game, outcome);
  tableHooks.ended!(world, game);
  expect(contests.peaks.length).toBe(before + 1);
  expect(contests.peaks[0]).toMatchObject({
    uid_array: team,
    coin_array: game.outcomes.map(({ totalReward }) => totalReward),
  });
});
