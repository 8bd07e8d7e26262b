/*
 * Plays seeded games to their end by the real rules and checks what must hold in each of them:
 * hands, anger, length and places.
 */
import { expect } from "vitest";
import { MAX_ANGER } from "client/games/Zoz/Scripts/net/wire";
import { Chance } from "server/chance";
import { playOut } from "server/table/playOut";
import { seatsOf } from "server/table/rules";
import { soak } from "testing/soak";
import { GAME_TIME, rules } from "./rules";
import { newGame } from "./state";

// oxfmt-ignore
const LINEUPS = [[[1], [2]], [[1], [2], [3], [4], [5]], [[1, 2], [3, 4]], [[1, 2], [3, 4], [5, 6]]];

soak(
  "every game ends in time with a place for each side, and nobody is ever short of a card",
  (seed) => {
    // The four lineups go round by seed: seed 5 gets five single players.
    const sides = LINEUPS[seed % LINEUPS.length]!;
    const state = newGame(seatsOf(sides, []), { matchType: 1, betLevel: 0, skin: "" });
    const endedAt = playOut(rules, state, new Chance(seed), {
      sleepiness: seed % 3 ? 0 : 0.2,
      onStep() {
        // A played card is replaced within the same step, while a player who explodes is left one
        // short.
        expect(state.seats.filter(({ isOut, cards }) => !isOut && cards.length !== 4)).toEqual([]);
        expect(state.anger).toBeLessThan(MAX_ANGER);
      },
    });
    // The last move is still shown.
    expect(endedAt / 1000).toBeLessThan(GAME_TIME + 20);
    const places = new Set(state.seats.map(({ rank }) => rank));
    expect(places).toEqual(new Set(sides.map((_, index) => index + 1)));
  },
  { seeds: 2000, always: 12 },
);
