/*
 * Lets two players in separate browser pages act on one room of the test server, and checks in one
 * page what the other has done. The room is filled on the server before the pages open, since
 * `comeBack` counts on finding a bubble to return through.
 */
import { test } from "vitest";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import type { GamePage } from "./gamePage";
import { game, openPage } from "./harness";

const [ANN, BOB] = [10_000_001, 10_000_002];
const ROOM = "Canvas/BaseLayer/Party";
const SEAT = `${ROOM}/Main/PartySeatList/seat1`;
const BUBBLE = "Canvas/PartyHangUp/Rest/Place/DragNode";

/** The server has that player in a room already, so the start ends at its bubble. */
async function comeBack(uid: number): Promise<GamePage> {
  const page = await openPage({ query: { uid } });
  await page.appears(BUBBLE);
  await page.disappears("Transition");
  await page.tap(BUBBLE);
  return page;
}

test("two windows meet in a room: a seat, a typed line, and a way out by dragging", async () => {
  const room = stageRoom(game.world, ANN);
  game.world.part(Rooms).enter(BOB, room);
  const [ann, bob] = await Promise.all([comeBack(ANN), comeBack(BOB)]);

  await bob.tap(`${SEAT}/empty`);
  await ann.appears(`${SEAT}/user`);

  await bob.tap(`${ROOM}/Footer/ground/input`);
  await bob.page.keyboard.type("hello");
  await bob.page.keyboard.press("Enter");
  // Reads the message list as the page sees it. The check looks for a text message node, not for
  // the words typed.
  const lines = () => ann.page.evaluate<string>(`client.tree("${ROOM}/Messages")`);
  await ann.until(async () => (await lines()).includes("TextMsg"), "the other's line");

  await bob.tap(`${ROOM}/Header/icon_back`);
  // The back button leaves the bubble on the screen. Only after it is dragged away does the test
  // expect the seat to be empty for Ann.
  await bob.drag(BUBBLE, { x: -100, y: 300 });
  await ann.appears(`${SEAT}/empty`);
  await bob.disappears(BUBBLE);
});
