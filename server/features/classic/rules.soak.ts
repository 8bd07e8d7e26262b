/*
 * Plays whole classic games from a seed and checks the rules' promises on the way. The seed picks
 * the line-up and feeds the chance for dealing and playing. Each push and each snapshot is
 * searched for secrets, the cards are counted again after each step, and the results are checked
 * once the game has ended.
 */
import { expect } from "vitest";
import { BetLevel, MatchType } from "client/Scripts/Service/Constant";
import { PushEvent } from "client/Scripts/Service/Enums";
import { Chance } from "server/chance";
import type { Terms } from "server/table/hooks";
import { playOut } from "server/table/playOut";
import { seatsOf, WATCHER } from "server/table/rules";
import { reckon } from "server/table/settling";
import { soak } from "testing/soak";
import { rules } from "./rules";
import { isBomb, living, newGame, type Game } from "./rules/game";
import { snapshotOf } from "./rules/views";
import { leaksIn } from "./secrets";

const LINEUPS: [MatchType, sides: number[][]][] = [
  [MatchType.Single, [[1], [2], [3], [4], [5]]],
  [MatchType.SingleRoom, [[1], [2]]],
  [
    MatchType.Team,
    [
      [1, 2],
      [3, 4],
      [5, 6],
    ],
  ],
  [
    MatchType.Team3v3,
    [
      [1, 2, 3],
      [4, 5, 6],
    ],
  ],
];
const FOR_MATES = [PushEvent.MateDefZado, PushEvent.MateXRay, PushEvent.MatePrediction];

/**
 * Dealt ids start at 1. A played super card lies among the discards under its own fixed id, and
 * counting it would upset the comparison with the deal.
 */
function cardIds({ pile, discards, bomb, seats }: Game): number[] {
  const cards = [...pile, ...discards, ...(bomb ? [bomb] : []), ...seats.flatMap(({ hand }) => hand)];
  return cards.flatMap(({ id }) => (id > 0 ? [id] : [])).toSorted((a, b) => a - b);
}

soak(
  "a classic game keeps its cards and its secrets, and its coins change hands",
  (seed) => {
    const chance = new Chance(seed);
    // Seed 6 gives 6 % 4 = 2, the three teams of two.
    const [matchType, sides] = LINEUPS[seed % LINEUPS.length]!;
    const terms: Terms = {
      rid: 1,
      mode: "classic",
      matchType,
      betLevel: BetLevel.Level3,
      seats: seatsOf(sides, []),
    };
    const game = newGame(terms, chance);
    const dealt = cardIds(game);
    const sideOf = (uid: number) => game.seats.find((seat) => seat.uid === uid)?.side;
    let playedBy = 0;
    playOut(rules, game, chance, {
      sleepiness: chance.pick([0, 0.1, 0.5]),
      settle: (standing) => reckon(terms, standing),
      onPush(viewer, { event, message }) {
        expect(leaksIn(message, viewer, game), `${PushEvent[event]} to ${viewer}`).toEqual([]);
        // Pushes for mates name no player, so this relies on the rules announcing the card first.
        if (event === PushEvent.GiveCard) playedBy = message.play_card_uid;
        if (FOR_MATES.includes(event)) expect(sideOf(viewer)).toBe(sideOf(playedBy));
        else expect(message).not.toHaveProperty("zado_position");
      },
      onStep(now) {
        expect(cardIds(game)).toEqual(dealt);
        // Five single players start with four bombs; an explosion takes away one bomb and one
        // player.
        expect(game.pile.filter(isBomb).length + Number(!!game.bomb)).toBe(living(game).length - 1);
        for (const viewer of [...sides.flat(), WATCHER])
          expect(leaksIn(snapshotOf(game, viewer, now), viewer, game)).toEqual([]);
      },
    });
    // The default sort compares as text, which is enough for one-digit uids.
    expect(game.results.map(({ uid }) => uid).toSorted()).toEqual(sides.flat());
    expect(sideOf(game.results[0]!.uid)).toBe(living(game)[0]!.side);
    expect(game.results.reduce((sum, { coin }) => sum + coin, 0)).toBe(0);
  },
  { seeds: 2000, always: 20 },
);
