/*
 * Leads a new player through the guided first game with real mouse moves, and checks that the
 * newbie tasks open and the server no longer counts the player as new. The steps follow the
 * guide's order, and each waits for its highlight or stroke.
 */
import { expect, test } from "vitest";
import { game, openPage } from "./harness";

const NEWCOMER = 30_000_001;
const GUIDE = "Canvas/NewbieGuide";
const X_RAY_BUTTON = "Canvas/XRay/btn_confirm";

test("a new player plays the first game with the mouse, and goes on to the newbie tasks", async () => {
  const page = await openPage({ query: { uid: NEWCOMER } });
  const { mouse } = page.page;
  /** By design units from the middle of a 375 by 667 page. */
  const moveTo = (x: number, y: number) => mouse.move((375 + x) / 2, (667 - y) / 2, { steps: 8 });
  // For places without a node to tap by name: (100, 430) becomes the page point (237.5, 118.5).
  const tapAt = async (x: number, y: number) => {
    await moveTo(x, y);
    await mouse.down();
    await mouse.up();
  };
  // Waits for the guide's stroke before the drag and for its end after it, so that the next step
  // doesn't start on the old one. `x` is where the card lies in the hand.
  const dragCard = async (x: number) => {
    await page.shows(`${GUIDE}/stroke`);
    await page.appears("Canvas/GiveCard");
    await moveTo(x, -430);
    await mouse.down();
    await moveTo(150, 30);
    await mouse.up();
    await page.disappears(`${GUIDE}/stroke`);
  };

  for (const part of ["PlayerList", "DrawDeck_w", "TakeCard", "拆除@2x", "4@2x"])
    await page.tap(`${GUIDE}/highlights/${part}`);
  await dragCard(170);
  // The button grows from nothing.
  await page.until(async () => (await page.place(X_RAY_BUTTON))?.width, "the x-ray");
  await page.tap(X_RAY_BUTTON);
  await dragCard(120);
  await dragCard(70);
  await page.appears("Canvas/PlayerList/ChoosePlayerMask");
  await tapAt(100, 430);
  await page.tap(`${GUIDE}/highlights/TakeCard`);
  await page.disappears("Canvas/TakeCard");
  await tapAt(70, -430);
  await page.tap(`${GUIDE}/highlights/NotRid`);

  await page.appears("Canvas/BaseLayer/NewbieTaskList/content/panel");
  expect(game.world.players.get(NEWCOMER).is_tyro).toBe(false);
});
