import { expect, test } from "vitest";
import { nextTurnTo, stageDuverIzu } from "server/features/duverIzu/testing";
import { game, openPage } from "./harness";

const [ANN, BOB] = [10_000_001, 10_000_002];
const HANDS = "Canvas/Table/CardEffect/HandArea/Own";

test("two windows play a card each, by dragging it out of the hand", async () => {
  const pages = await Promise.all([ANN, BOB].map((uid) => openPage({ query: { uid } })));
  for (const page of pages) await page.appears("Canvas/BaseLayer/TabRoot");
  const hands = [
    [3, 0, 0, 0],
    [7, 0, 0, 0],
  ];
  const { state } = stageDuverIzu(game.world, [ANN, BOB], { hands, puppets: true });
  await pages[0]!.until(async () => state.phase === "flip", "the first card");
  nextTurnTo(state, 0);
  const { anger } = state;

  for (const [seat, page] of pages.entries()) {
    await page.appears(`${HANDS}/fingerGuide`);
    await page.drag(`${HANDS}/hand/slot0/card`, { x: 0, y: -130 });
    await page.until(async () => state.seats[seat]!.cards[0]!.score === 0, "the play");
  }
  expect(state.anger).toBe(anger + 10);
});
