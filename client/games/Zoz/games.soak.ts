/*
 * Plays whole seeded games against the simulated server, with reloads, hidden pages and cut
 * connections thrown in by chance, until the settlement page shows. One Chance made from the seed
 * decides the company, the disturbances and the player's moves. Each pass of the loop takes up the
 * server's current clock and either disturbs the game or waits for the screen to rest, compares it
 * with the server's state and perhaps moves. The coins on the settlement page and the way back
 * home are checked last.
 */
import { expect } from "vitest";
import { MatchType } from "client/Scripts/Service/Constant";
import { Chance } from "server/chance";
import { advise } from "server/features/duverIzu/bot";
import { playerOf, type CatState } from "server/features/duverIzu/state";
import { stageDuverIzu } from "server/features/duverIzu/testing";
import { play, type TestGame } from "testing";
import { soak } from "testing/soak";
import type { CardCtrl } from "./Scripts/Card/CardCtrl";
import { seen } from "./testing";

/** Milliseconds into a turn by which the screen has come to rest. No stand-in moves sooner. */
const REST_MS = 480;

const { Single, Team, SingleRoom, TeamRoom } = MatchType;
const FRIENDS = [10_000_002, 10_000_003, 10_000_004, 10_000_005, 10_000_006];
/** Each kind of game, with the numbers of other people that it may have. */
const KINDS = [
  [Team, [0, 1, 3]],
  [Single, [0, 2]],
  [TeamRoom, [3, 5]],
  [SingleRoom, [1, 2, 3, 4]],
] as const;

soak(
  "a game with cuts reaches its settlement, and at rest the table shows what the server has",
  async (seed) => {
    const chance = new Chance(seed);
    const game = await play({ seed, latency: chance.pick([0, 0, 40]) });
    // Neighbouring seeds run through the kinds in turn: seed 6 gives index 2, a TeamRoom with 3 or
    // 5 others.
    const [matchType, companies] = KINDS[seed % KINDS.length]!;
    const friends = FRIENDS.slice(0, chance.pick(companies));
    const table = stageDuverIzu(game.world, chance.shuffled([game.uid, ...friends]), { matchType });
    const { state } = table;
    // The friends have no clients, so stand-ins move for them.
    for (const uid of friends) {
      playerOf(state, uid).isBot = true;
      table.enter(uid);
    }
    await game.until(() => state.clock && game.scene === "Zoz");
    let compared = 0;

    while (!state.isOver) {
      const { clock } = state;
      // A show longer than five seconds is taken for the explosion and is disturbed ten times as
      // readily, 0.4 against 0.04.
      const isExploding = state.phase === "show" && clock!.seconds > 5;
      if (chance.happens(isExploding ? 0.4 : 0.04)) await disturb(game, chance);
      else if (clock!.on.length) {
        // Waits just for what is left of the rest time. If the clock started 600 ms ago, the
        // difference is -120 and the wait becomes 0.
        await game.advance(Math.max(0, clock!.startsAt + REST_MS - Date.now()));
        // The server may have moved on during the wait; the screen would then be in motion again,
        // so the pass starts over with the new clock.
        if (state.clock !== clock) continue;
        if (state.phase === "turn") compare(game, state, ++compared);
        // Now and then the player sleeps through a turn.
        if (state.player === game.uid && chance.happens(0.9)) await move(game, state, chance);
      }
      // Clocks are told apart by identity. If a disturbance has outlasted this one, the wait ends
      // at once.
      await game.until(() => state.clock !== clock);
    }

    if (chance.happens(0.3)) await disturb(game, chance);
    await game.until("GameSettle");
    await game.advance(2000);
    const coins = state.seats
      .toSorted((one, other) => one.rank - other.rank)
      .map(({ payout }) => payout!.coin);
    expect(game.findAll("player/coin").map((node) => Number(game.texts(node)[0]))).toEqual(coins);
    // Keeps a run from passing when hardly any turn was compared.
    expect(compared).toBeGreaterThan(1);
    await game.tap("退出");
    await game.until(() => game.scene === "Home");
    expect(table.has(game.uid)).toBe(false);
  },
  { seeds: 200, always: 2 },
);

function compare(game: TestGame, state: CatState, turn: number): void {
  const me = playerOf(state, game.uid);
  const partner = state.seats.find((seat) => seat.side === me.side && seat !== me);
  // Ids are sorted as in seen(), so the order within a hand doesn't matter; a player who is out
  // counts as holding nothing.
  const idsOf = (player = me) =>
    player.isOut ? [] : player.cards.map(({ id }) => id).toSorted((a, b) => a - b);
  // The stage is one more than the number of bounds that the anger exceeds: 60 is above 25 and 50
  // and gives 3, while 25 itself still gives 1.
  expect(seen(game), `turn ${turn}`).toMatchObject({
    anger: state.anger,
    stage: 1 + [25, 50, 69, 79, 88, 95].filter((highest) => state.anger > highest).length,
    turn: state.player,
    hand: idsOf(me),
    partnerHand: partner ? idsOf(partner) : [],
  });
}

async function move(game: TestGame, state: CatState, chance: Chance): Promise<void> {
  if (playerOf(state, game.uid).isAuto) return game.tap("取消托管", { settle: false });
  const advice = advise(state, game.uid, chance);
  if ("swapWith" in advice) {
    return game.tap(game.world.players.get(advice.swapWith).nickname, { in: "heads", settle: false });
  }
  const card = game
    .findAll("hand/card")
    .find((node) => node.get<CardCtrl>("CardCtrl")!.card.id === advice.play);
  await game.drag(card!, { by: { y: 220 }, ms: 50 });
}

/** At any point of what is being shown: the page is loaded anew, or it is hidden or offline for a while. */
async function disturb(game: TestGame, chance: Chance): Promise<void> {
  await game.advance(chance.between(0, 6000));
  // The second draw concerns only the 80 percent that the first leaves, so reloading and hiding
  // come to 20 percent each and a cut connection to 60.
  if (chance.happens(0.2)) await game.reload({ upTo: "greeted" });
  else if (chance.happens(0.25)) {
    game.hide();
    await game.advance(chance.between(1500, 12_000));
    await game.show();
  } else {
    game.cut();
    await game.advance(chance.between(100, 8000));
    await game.mend();
  }
  await game.advance(1000);
}
