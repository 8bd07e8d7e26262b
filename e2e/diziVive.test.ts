/*
 * Plays the opening of a board game in three browser windows: two players move once each, and a
 * third window only watches. The room is set up directly on the server, and the dice are fixed
 * there too, so the grids on which the pieces land are known beforehand. At the end the pieces'
 * places in every window and the server's own state have to agree.
 */
import { expect, test } from "vitest";
import { getGridPosition } from "client/games/DiziVive/Scripts/Define/geometry";
import { Board } from "server/features/diziVive/board";
import { stageLobby } from "server/features/diziVive/testing";
import { withoutTimeLimit } from "server/table/patient";
import { game, openPage } from "./harness";
import { openRoom } from "./openRoom";

const [ANN, BOB, CLEO] = [10_000_003, 10_000_004, 10_000_005];
const LAYERS = "Canvas/BaseLayer/Party/Main/VEzevGameView/layers";
/**
 * An expression to be evaluated in the page. It joins the places of all pieces into one text, such
 * as "10,20,30,40" for two of them.
 */
const PIECES = `client.stage.root.first("VEzevRoadLayer").icons.map(({ node }) => [node.x, node.y]).join()`;

test("in two windows each player moves once, while a third one watches the pieces land", async () => {
  const pages = await Promise.all([ANN, BOB, CLEO].map((uid) => openPage({ query: { uid } })));
  for (const page of pages) await page.appears("Canvas/BaseLayer/TabRoot");
  const room = stageLobby(game.world, ANN, { bots: 0 });
  const board = room.part(Board);
  // On a busy machine a page can need longer than a turn lasts to show it.
  board.rules = withoutTimeLimit(board.rules);
  for (const page of pages) await openRoom(page, room.rid);
  const [ann, bob] = [pages[0]!, pages[1]!];
  await bob.tap(`${LAYERS}/pendingLayer/btnJoin`);
  await bob.tap(`${LAYERS}/pendingLayer/btnReady`);
  await bob.appears(`${LAYERS}/pendingLayer/btnUnready`);
  await ann.tap(`${LAYERS}/pendingLayer/btnStart`);
  // The server has no table until the game starts, so this polls for it and hands it on.
  const { state } = await ann.until(async () => board.table, "the game");
  // Two throws for two moves, laid down before anybody presses the button.
  state.loadedDice.push(3, 3);

  // Whoever begins is up to the server, and only the player on turn has the button to press.
  for (const page of state.first.uid === ANN ? [ann, bob] : [bob, ann]) {
    // The button pulses, so `tap` would wait in vain for it to rest.
    const { x, y, width, height } = await page.shows(`${LAYERS}/btnLayer/btnMove/button`);
    await page.page.mouse.click(x + width / 2, y + height / 2, { delay: 40 });
    await page.tap("Canvas/PopupLayer/VEzevMoveTipPopup/confirm");
  }
  // Flattened to x, y, x, y, since the template below joins it with commas into the same form as
  // `PIECES`.
  const landed = [4, 8].map(getGridPosition).flatMap(({ x, y }) => [x, y]);
  for (const page of pages)
    await page.until(() => page.page.evaluate(`${PIECES} === "${landed}"`), "both pieces on their grids");
  expect(state.seats.map(({ gridId }) => gridId)).toEqual([4, 8]);
});
