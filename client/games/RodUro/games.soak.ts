/*
 * Plays one random game per seed from start to ranking, and compares the screen with the server's
 * own table state whenever the screen has had time to catch up. A loop moves the clock on by one
 * tick, taps at random or sends the player away, and lets BOB leave at some point. Two times steer
 * the comparison: when a game push was last sent, and when the view's queue was last empty.
 * Afterwards the popup's coins are checked against the server's outcomes.
 */
import { expect, onTestFinished, vi } from "vitest";
import { beAway, noteCases } from "client/games/RoomGame/testing";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { BOTS } from "server/bots";
import { Chance } from "server/chance";
import type { Game } from "server/features/rodUro/game";
import { stageRodUro } from "server/features/rodUro/testing";
import { Connection } from "server/socket";
import { play, type TestGame } from "testing";
import { soak } from "testing/soak";
import type { RodUroThemeLayer } from "./Scripts/Layer/RodUroThemeLayer";
import type { RodUroGameView } from "./Scripts/RodUroGameView";
import { OFFERS, shownHand, shownTable } from "./testing";

const BOB = 10_000_002;
const TICK = 250;
/** Milliseconds without a push after which the screen must have caught up, and within which any queue is empty. */
const [REST, LONGEST_BACKLOG] = [1200, 45_000];
const LONGEST_GAME = 30 * 60_000;

const outcomesOfMoves = {
  wanted: ["played 1", "played 2", "played 3", "lie", "truth", "explosion", "safe cut"],
  // The first field that is set decides, so one push gives at most one outcome: a cardCount of 2
  // gives "played 2", and a wireId without isDie gives "safe cut". A push with none of the three
  // fields gives an empty list.
  of(push: Partial<tmproom.PushLCPlayCard & tmproom.PushLCQuery & tmproom.PushLCTriggerZado>): string[] {
    if (push.cardCount) return [`played ${push.cardCount}`];
    if (push.beQueryUid) return [push.isSuccess ? "lie" : "truth"];
    return push.wireId ? [push.isDie ? "explosion" : "safe cut"] : [];
  },
};

/** Any card, button or wire that is on offer, wise or not. */
async function tapSomething(game: TestGame, chance: Chance): Promise<void> {
  // With nothing on offer the tick passes without a tap. The ranking popup is left alone, because
  // the test itself closes it at the end.
  const nodes = OFFERS.flatMap((offer) => game.findAll(offer));
  if (nodes.length && game.top !== "RodUroGameOverPopup")
    await game.tapAt(chance.pick(nodes).worldPosition, { settle: false });
}

function compare(game: TestGame, { seats, phase, current, subject }: Game): void {
  const own = seats.findIndex(({ uid }) => uid === game.uid);
  // The screen lists the user first and the others in seat order: with own = 2 the seats come as
  // 2, 3, 0, 1. A watcher has own = -1 and gets the unturned order.
  const round = [...seats.slice(Math.max(0, own)), ...seats.slice(0, Math.max(0, own))];
  const isWaiting = ["turn", "played", "punish"].includes(phase);
  const isMine = isWaiting && current === game.uid;
  // For a watcher the first seat's hand must show as that many zeros, so its size is checked but
  // no card is given away. The play button belongs to the user's turn, the wires to the user's
  // punishment.
  expect(
    {
      table: shownTable(game),
      hand: shownHand(game).map(({ cardType }) => cardType),
      subject: game.component<RodUroThemeLayer>("RodUroThemeLayer").themeCardType,
      offers: [game.shows("btnPlayCard"), game.shows("touchs")],
    },
    `in ${phase}`,
  ).toEqual({
    table: round.map(({ uid, hand, wireIds, rank }) => ({
      uid,
      cards: String(hand.length),
      hearts: `${wireIds.length}/3`,
      isOut: rank > 1,
      isAwaited: isWaiting && uid === current,
    })),
    hand: round[0]!.hand.map(({ cardType }) => (own < 0 ? 0 : cardType)),
    subject,
    offers: [isMine && phase !== "punish", isMine && phase === "punish"],
  });
}

soak(
  "a game of RodUro reaches its end through cuts, a hidden tab and a leaver, and the screen agrees with the server",
  async (seed, meta) => {
    const chance = new Chance(seed);
    const game = await play({ seed, latency: chance.pick([0, 40, 200]) });
    await game.other(BOB);
    // Seeds 0, 3, 6 and so on watch the game without a seat.
    const isWatcher = seed % 3 === 0;
    const { room, cardRoom } = stageRodUro(game.world, BOTS[0]!, isWatcher ? [BOB] : [BOB, game.uid]);
    await game.open("Party", { rid: room.rid });
    await game.until("PendingLayer");
    const view = game.component<RodUroGameView>("RodUroGameView");
    noteCases(view, meta, outcomesOfMoves);
    const { coin } = game.me;

    let [heardAt, idleAt, compared] = [Date.now(), Date.now(), 0];
    const { send } = Connection.prototype;
    // The spy sits on the prototype, so it also catches connections that are opened after an
    // absence. It passes the call on with the right `this`.
    const spy = vi.spyOn(Connection.prototype, "send").mockImplementation(function (
      this: Connection,
      ...args
    ) {
      if (args[0].action.startsWith("tmproom.PushLC")) heardAt = Date.now();
      send.apply(this, args);
    });
    // The prototype is shared, so the spy has to go even when the test fails.
    onTestFinished(() => spy.mockRestore());

    cardRoom.ready(BOB, true);
    await game.advance(1000);
    cardRoom.start(BOB);
    // Both are taken now because cardRoom.table is gone once the game is over.
    const { state, outcomes } = cardRoom.table!;
    const [deadline, leavesAt] = [Date.now() + LONGEST_GAME, Date.now() + chance.between(1000, 50_000)];
    const haste = chance.pick([0.03, 0.3, 0.8]);
    while (!state.isOver) {
      expect([Date.now() < deadline, Date.now() - idleAt < LONGEST_BACKLOG]).toEqual([true, true]);
      if (Date.now() > leavesAt) room.leave(BOB);
      // The last seconds are disturbed more often: the ranking must come all the same.
      if (chance.happens(TICK / (state.phase === "over" ? 8000 : 40_000))) {
        // At 250 ms a tick this happens about once in 40 s, and about once in 8 s in the last
        // phase.
        await beAway(game, chance, chance.pick([300, 4000, 15_000]));
        // Both times are set 1.5 s ahead, so without a new push the next comparison comes 2.7 s
        // after the return at the earliest.
        heardAt = idleAt = Date.now() + 1500;
      } else if (chance.happens(haste)) await tapSomething(game, chance);
      await game.advance(TICK);
      if (!view.queue.isIdle) continue;
      idleAt = Date.now();
      if (Date.now() - heardAt < REST || state.isOver) continue;
      compare(game, state);
      compared++;
    }

    await game.until(() => game.top === "RodUroGameOverPopup", { within: 20_000 });
    await game.advance(1000);
    const ranked = [...outcomes.values()].toSorted((a, b) => a.rank - b.rank);
    expect(game.findAll("lab_coin").flatMap((label) => game.texts(label))).toEqual(
      ranked.map((one) => String(one.coin)),
    );
    // A watcher has no outcome, so the coins must not have changed.
    expect(game.me.coin - coin).toBe(outcomes.get(game.uid)?.coin ?? 0);
    await game.tap("确定");
    await game.until("PendingLayer");
    // Without this, a run whose queue hardly ever came to rest would pass almost unchecked.
    expect(compared).toBeGreaterThan(20);
  },
  { seeds: 60 },
);
