/*
 * Plays one rigged round in three browser pages against a room on the test server, with two
 * players seated and a third looking on. The pages act in turns, and each tap waits for what the
 * tap before it brought about on the server. At the end both the pages and the server's state are
 * checked.
 */
import { expect, test } from "vitest";
import { rules } from "server/features/rodUro/rules";
import { puppetsOf, stageRodUro, startRigged } from "server/features/rodUro/testing";
import { withoutTimeLimit } from "server/table/patient";
import { game, openPage } from "./harness";
import { openRoom } from "./openRoom";

const [ANN, BOB, CLEO] = [10_000_003, 10_000_004, 10_000_005];
const VIEW = "Canvas/BaseLayer/Party/Main/RodUroGameView";
const HEARTS = `client.stage.root.first("RodUroGamerLayer").panelOf(${ANN}).labHeart.text`;

test("two windows lie, challenge and cut a wire while a third one watches", async () => {
  const pages = await Promise.all([ANN, BOB, CLEO].map((uid) => openPage({ query: { uid } })));
  for (const page of pages) await page.appears("Canvas/BaseLayer/TabRoot");
  // Staged after all pages have reached the start view, so they enter through `openRoom`. Cleo is
  // not among the seated players.
  const { room, cardRoom } = stageRodUro(game.world, ANN, [ANN, BOB]);
  for (const page of pages) {
    await openRoom(page, room.rid);
    await page.appears(`${VIEW}/PendingLayer/costPanel`);
  }
  // On a busy machine a page can need longer than a turn lasts to show it.
  cardRoom.rules = withoutTimeLimit(rules);
  // Comes after the rules are replaced, so the game has no time limit from its first turn.
  startRigged(cardRoom, { hands: [[2]] });
  const { state } = puppetsOf(cardRoom);
  const [ann, bob] = [pages[0]!, pages[1]!];

  await ann.appears(`${VIEW}/btnLayer/btnPlayCard`);
  await ann.tap(`${VIEW}/cardLayer/tray/slot0/card`);
  await ann.tap(`${VIEW}/btnLayer/btnPlayCard`);
  await bob.tap(`${VIEW}/btnLayer/btnQuestion`);
  await ann.tap(`${VIEW}/centerLayer/CutLeadsCenter/touchs/green`);
  // The watcher's page has to show Ann's loss as well.
  for (const page of pages) await page.until(() => page.page.evaluate(`${HEARTS} === "2/3"`), "the cut");
  expect([state.wasLie, state.seats[0]!.wireIds]).toEqual([true, [1, 3]]);
});
