import { expect, test } from "vitest";
import { Board } from "server/features/diziVive/board";
import { stageLobby } from "server/features/diziVive/testing";
import { game, openPage } from "./harness";
import { openRoom } from "./openRoom";

const [ANN, BOB] = [10_000_003, 10_000_004];
const LAYERS = "Canvas/BaseLayer/Party/Main/VEzevGameView/layers";

test("in two windows each player moves once, and both see the piece land", async () => {
  const pages = await Promise.all([ANN, BOB].map((uid) => openPage({ query: { uid }, patience: 40_000 })));
  for (const page of pages) await page.appears("Canvas/BaseLayer/TabRoot");
  const room = stageLobby(game.world, ANN, { bots: 0 });
  for (const page of pages) await openRoom(page, room.rid);
  const [ann, bob] = pages as [(typeof pages)[0], (typeof pages)[0]];
  await bob.tap(`${LAYERS}/pendingLayer/btnJoin`);
  await bob.tap(`${LAYERS}/pendingLayer/btnReady`);
  await bob.appears(`${LAYERS}/pendingLayer/btnUnready`);
  await ann.tap(`${LAYERS}/pendingLayer/btnStart`);
  const { state } = await ann.until(async () => room.part(Board).table, "the game");
  state.loadedDice.push(3, 3);

  for (const page of state.first.uid === ANN ? [ann, bob] : [bob, ann]) {
    const { x, y, width, height } = await page.until(
      () => page.place(`${LAYERS}/btnLayer/btnMove/button`),
      "the turn",
    );
    await page.page.mouse.click(x + width / 2, y + height / 2, { delay: 40 });
    await page.tap("Canvas/PopupLayer/VEzevMoveTipPopup/confirm");
    await Promise.all(
      pages.map((one) =>
        one.until(() => one.place(`${LAYERS}/centerLayer/VEzevTriggerCardCenter/lab2`), "the grid"),
      ),
    );
  }
  expect(state.seats.map(({ gridId }) => gridId)).toEqual([4, 8]);
}, 150_000);
