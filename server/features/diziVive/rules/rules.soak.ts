/*
 * Plays whole games from a seed, without a server, and checks what comes out. The first test keeps
 * its own ledger from the changes in the pushes and compares it with the coins that each push
 * shows, so a change that is left out or told twice makes it fail. The second measures how long
 * games last.
 */
import { expect, test } from "vitest";
import { baseGridIdList, CARD_MAX, MAX_ZADO_LEVEL } from "client/games/DiziVive/Scripts/Define/rules";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Chance } from "server/chance";
import { playOut, type Onlooker } from "server/table/playOut";
import { seatsOf, WATCHER } from "server/table/rules";
import { soak } from "testing/soak";
import { Lobby } from "../lobby";
import { rules } from ".";
import { newGame, START_COINS, type Push } from "./game";

type Body = Partial<tmproom.PushBCMove & tmproom.PushBCDealZado & tmproom.PushBCNextGamer>;

function playGame(
  seed: number,
  places: number[],
  onlooker: Onlooker<Push>,
  condition = new Lobby().condition,
) {
  // Seats are made only for the uids that are not 0, but the full list goes along as owners, so
  // that everybody keeps their corner.
  const game = newGame(
    1,
    seatsOf(
      places.filter(Boolean).map((uid) => [uid]),
      [],
    ),
    places,
    condition,
  );
  // The length comes in milliseconds; 60,000 make a minute.
  return { game, minutes: playOut(rules, game, new Chance(seed), onlooker) / 60_000 };
}

soak("the pushes account for every coin, and show nobody another's cards", (seed) => {
  const chance = new Chance(seed);
  // Two to four players in shuffled corners; 0 leaves a corner empty.
  const places = chance.shuffled([1, 2, chance.pick([0, 3]), chance.pick([0, 4])]);
  // Without a round limit (-1) only coins can end the game.
  const condition = {
    maxRound: chance.pick([-1, 10]),
    maxCoin: chance.pick([8000, 50_000]),
    baseLevel: chance.between(1, 5),
  };
  const coins = new Map(places.map((uid) => [uid, START_COINS]));
  const add = (uid: number, change: number) => coins.set(uid, coins.get(uid)! + change);
  const onPush = (viewer: number, push: Push) => {
    const { gameInfo, coinChange, cardChange, rampageTriggerInfo: hit } = push.body as Body;
    // Viewers get their own copies of a push, so counting more than one viewer's would add the
    // same coins again. The final ranking has no `gameInfo` and is skipped.
    if (viewer !== WATCHER || !gameInfo) return;
    for (const { uid, change } of Object.values(coinChange ?? {}).flat() as tmproom.CoinItem[])
      add(uid, change);
    // A rampage is told apart from `coinChange`, so it is booked separately, once for each side.
    if (hit) add(hit.addCoinUid, hit.coinChange);
    if (hit) add(hit.loseCoinUid, -hit.coinChange);
    const gamers = gameInfo.gamers.filter(({ uid }) => uid);
    expect(gamers.map(({ curCoin }) => curCoin)).toEqual(gamers.map(({ uid }) => coins.get(uid)));
    // The watcher holds no cards, so every card it sees must be blank, with a skillType of 0.
    expect(JSON.stringify([gamers, cardChange])).not.toMatch(/"skillType":[1-9]/);
    expect(gamers.filter(({ cards }) => cards.length > CARD_MAX)).toEqual([]);
    // A player has at most one bomb on a grid, and bases have none.
    const isSound = ({ gridId, bombs }: tmproom.BCGridItem) =>
      new Set(bombs.map(({ uid }) => uid)).size === bombs.length &&
      bombs.every(({ zadoLevel }) => zadoLevel <= MAX_ZADO_LEVEL && !baseGridIdList.includes(gridId));
    expect(gameInfo.grids.filter((grid) => !isSound(grid))).toEqual([]);
  };
  const { game } = playGame(seed, places, { onPush, sleepiness: 0.1 }, condition);
  expect(game.round === game.maxRound || game.seats.some(({ curCoin }) => curCoin >= game.maxCoin)).toBe(
    true,
  );
});

test("a game of four bots lasts about ten minutes", () => {
  // Eleven games, an odd number, so the sorted entry at 5 is the exact middle.
  const lengths = Array.from({ length: 11 }, (_, seed) => playGame(seed, [1, 2, 3, 4], {}).minutes);
  const median = lengths.toSorted((a, b) => a - b)[5];
  expect(median).toBeGreaterThan(8);
  expect(median).toBeLessThan(12);
});
