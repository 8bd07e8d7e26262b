import { expect, test } from "vitest";
import { CardType } from "client/Scripts/Service/Constant";
import { stageClassic } from "server/features/classic/testing";
import { game, openPage } from "./harness";

const [ANN, BOB] = [10_000_003, 10_000_004];
const { Skip, Reverse, Diru } = CardType;

test("in two windows one player drags a card onto the pile, and the next drags one off the other", async () => {
  const [ann, bob] = await Promise.all([
    openPage({ query: { uid: ANN } }),
    openPage({ query: { uid: BOB } }),
  ]);
  for (const page of [ann, bob]) await page.appears("Canvas/BaseLayer/TabRoot");
  const staging = { hands: [[Skip], []], pile: [Reverse, Diru, Diru, Diru, Diru], first: 0, puppets: true };
  const { state } = stageClassic(game.world, [ANN, BOB], staging);
  await ann.appears("Canvas/GameUIManager/ReplaceHandCard");

  await ann.appears("Canvas/GiveCard");
  await ann.drag("Canvas/HandCardArea/CardPrefab", { x: 60, y: -220 });
  await bob.appears("Canvas/Desk/DiscardPile/CardPrefab");
  await bob.appears("Canvas/TakeCard");
  await bob.drag("Canvas/Desk/Desk/DrawDeck_w", { x: 0, y: 180 });
  await bob.appears("Canvas/HandCardArea/CardPrefab");
  expect(state.seats.slice(0, 2).map(({ hand }) => hand.map(({ type }) => type))).toEqual([[], [Reverse]]);
});
