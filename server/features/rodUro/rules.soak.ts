/*
 * Plays whole four-player games from seeds and checks that their pushes agree with each other.
 * playOut runs the rules, the pushes for WATCHER are collected, and a second pass reads them in
 * order, with lastPlay, loser and out carrying what earlier pushes said into the checks of later
 * ones.
 */
import { expect } from "vitest";
import { Chance } from "server/chance";
import { playOut } from "server/table/playOut";
import { seatsOf, WATCHER } from "server/table/rules";
import { soak } from "testing/soak";
import { newGame, WILD, type Push } from "./game";
import { rules } from "./rules";

soak("the pushes of a game tell one story, and it ends with one survivor", (seed) => {
  const chance = new Chance(seed);
  const game = newGame(1, 2, seatsOf([[1], [2], [3], [4]], []), chance);
  const told: Push[] = [];
  playOut(rules, game, chance, {
    sleepiness: 0.1,
    onPush: (viewer, push) => viewer === WATCHER && told.push(push),
  });

  const out: number[] = [];
  let [lastPlay, loser] = [{ uid: 0, cardCount: 0 }, 0];
  for (const { name, body } of told) {
    if (name === "tmproom.PushLCPlayCard") {
      lastPlay = body;
      // By the time a play is announced the turn has already passed on, and only to somebody who
      // still holds cards.
      expect(body.gameInfo!.curGamer!.uid).not.toBe(body.uid);
      expect(body.gameInfo!.curGamer!.cardCount).toBeGreaterThan(0);
    } else if (name === "tmproom.PushLCQuery") {
      const isLie = body.cards.some(
        ({ cardType }) => ![body.gameInfo!.subjectCardType, WILD].includes(cardType),
      );
      expect([body.beQueryUid, body.cards.length, body.isSuccess]).toEqual([
        lastPlay.uid,
        lastPlay.cardCount,
        isLie,
      ]);
      loser = isLie ? body.beQueryUid : body.uid;
    } else if (name === "tmproom.PushLCTriggerZado") {
      const { uid, wireIds, cardCount } = body.gameInfo!.gamers.find((gamer) => gamer.uid === body.uid)!;
      expect([uid, wireIds.includes(body.wireId)]).toEqual([loser, false]);
      // out.push returns the new length, so the first player out must have rank 5 - 1 = 4, the
      // next 3 and the last 2.
      if (body.isDie) expect([body.rank, cardCount]).toEqual([5 - out.push(uid), 0]);
      else expect(wireIds).not.toEqual([]);
    }
    // Only a challenge turns cards up. The search is for cardId, since gameInfo rightly contains
    // cardCount.
    if (name !== "tmproom.PushLCQuery") expect(JSON.stringify(body)).not.toContain("cardId");
  }
  expect([out.length, told.at(-1)!.name]).toEqual([3, "tmproom.PushLCGameOver"]);
  expect(game.seats.find(({ uid }) => !out.includes(uid))!.rank).toBe(1);
});
