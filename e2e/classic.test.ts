/*
 * Plays two whole games of cards between two browser windows, one found by matching and one in a
 * custom room. The windows are worked by taps and drags, while the test reaches into the server's
 * world to lay out the cards, to set how long matching waits and to read the results. Each step
 * waits for a node in the window that has to act next, which keeps the two players in turn.
 */
import { expect, onTestFinished, test } from "vitest";
import { CardType } from "client/Scripts/Service/Constant";
import { tableOf } from "server/features/classic/table";
import { arrange, type Arrangement } from "server/features/classic/testing";
import { Matching } from "server/features/match/matching";
import { hooks, type TableHooks } from "server/table/hooks";
import { AMPLE_TIME } from "server/table/patient";
import type { GamePage } from "./gamePage";
import { game, openPage } from "./harness";

const { Skip, Reverse, Transfer, Diru } = CardType;
const HOME = "Canvas/BaseLayer/TabRoot/TabContent/Home/New ScrollView/content/own";
const HAND_CARD = "Canvas/HandCardArea/CardPrefab";
/** In page pixels. */
const [ONTO_THE_PILE, NEXT_SEAT] = [
  { x: 60, y: -220 },
  { x: 42, y: 143 },
];

function openWindows(first: number, second: number): Promise<[GamePage, GamePage]> {
  const open = (uid: number) => openPage({ query: { uid } });
  return Promise.all([open(first), open(second)]);
}

/** The next game that starts has these cards, and its first seat begins. */
function stackDeck(arrangement: Arrangement): void {
  // `first: 0` stands before the spread, so an arrangement that names its own first seat would
  // win.
  const stack: TableHooks = {
    started: (world, { seats }) => arrange(tableOf(world, seats[0]!.uid).state, { first: 0, ...arrangement }),
  };
  hooks.push(stack);
  // The list of hooks is shared, so this one is taken out again even when the test fails. Its
  // index is looked up only then, as other hooks may have come or gone.
  onTestFinished(() => void hooks.splice(hooks.indexOf(stack), 1));
}

test("two windows find each other by matching, and one blows the other up", async () => {
  const [ANN, BOB] = [10_000_003, 10_000_004];
  const [ann, bob] = await openWindows(ANN, BOB);
  const { world } = game;
  // One hand for each of the five seats: Ann's single card is the one she plays, and with four
  // equal cards in the pile Bob can only draw a Diru.
  stackDeck({ hands: [[Transfer], [], [], [], []], pile: [Diru, Diru, Diru, Diru] });
  await Promise.all(
    [ann, bob].map(async (page) => {
      await page.tap(`${HOME}/ModeZado`);
      await page.tap("Canvas/BaseLayer/Mode/content/modes/mode1v1/Content/stake2");
    }),
  );
  // Bob waits for Ann, however long she takes. Bots then fill the table at once.
  world.part(Matching).patience = AMPLE_TIME * 1000;
  // Bob must be waiting before the patience falls to 0, or bots could take the seat meant for Ann.
  // That his button has gone is the sign for it.
  await bob.tap("Canvas/BaseLayer/Match/footer/operation/start");
  await bob.disappears("Canvas/BaseLayer/Match/footer/operation/start");
  world.part(Matching).patience = 0;
  await ann.tap("Canvas/BaseLayer/Match/footer/operation/start");

  await ann.appears("Canvas/GiveCard");
  await ann.drag(HAND_CARD, ONTO_THE_PILE);
  await ann.appears("Canvas/PlayerList/ChoosePlayerMask");
  // The seat is hit by its place on the page. That it was Bob's shows in the next step, where he
  // is the one who can draw.
  await ann.page.mouse.click(NEXT_SEAT.x, NEXT_SEAT.y);
  await bob.tap("Canvas/TakeCard");
  await bob.shows("Canvas/Dead");

  const { state } = tableOf(world, ANN);
  await Promise.all([ann, bob].map((page) => page.appears("Canvas/GameOver")));
  // The results stand in the order of places: Ann is the first of five, and Bob, who drew, the
  // last.
  expect([state.results[0], state.results[4]]).toMatchObject([
    { uid: ANN, coin: 250 },
    { uid: BOB, coin: -100 },
  ]);
});

test("two windows meet in a custom room, play by dragging, and return to the room", async () => {
  const [CLEO, DAN] = [10_000_005, 10_000_006];
  const [cleo, dan] = await openWindows(CLEO, DAN);
  const { world } = game;
  // Cleo plays her Skip and so need not draw. Dan draws the Reverse and keeps it, then Cleo draws
  // the Diru and loses. That is why the end expects Dan before Cleo, and a Reverse in his hand.
  stackDeck({ hands: [[Skip], []], pile: [Reverse, Diru] });
  await Promise.all([cleo, dan].map((page) => page.tap(`${HOME}/modes/ModeFriendGame`)));
  await cleo.tap("Canvas/BaseLayer/FriendGame/content/ways/create");
  await cleo.tap("Canvas/PopupLayer/FriendGameModeSelect/panel/classic");
  await cleo.appears("Canvas/BaseLayer/Room");
  await dan.tap("Canvas/BaseLayer/FriendGame/content/ways/join");
  // The room's number is read from the server and typed digit by digit; each tap is awaited, so
  // the digits keep their order.
  for (const digit of String(world.whereabouts(CLEO).team_info.tid))
    await dan.tap(`Canvas/PopupLayer/JoinRoomAlert/panel/key${digit}`);
  await dan.tap("Canvas/PopupLayer/JoinRoomAlert/panel/join");
  await dan.tap("Canvas/BaseLayer/Room/footer/ready");
  // Dan's button to cancel shows that he is ready, which has to be so before Cleo starts.
  await dan.appears("Canvas/BaseLayer/Room/footer/cancel");
  await cleo.tap("Canvas/BaseLayer/Room/footer/start");

  await cleo.appears("Canvas/GiveCard");
  await cleo.drag(HAND_CARD, ONTO_THE_PILE);
  await dan.appears("Canvas/Desk/DiscardPile/CardPrefab");
  await dan.appears("Canvas/TakeCard");
  await dan.drag("Canvas/Desk/Desk/DrawDeck_w", { x: 0, y: 180 });
  await dan.appears(HAND_CARD);
  // Fetched while the game runs, so that the check after the return to the room need not look for
  // the table again.
  const { state } = tableOf(world, CLEO);
  await cleo.tap("Canvas/TakeCard");

  await Promise.all(
    [cleo, dan].map(async (page) => {
      await page.tap("Canvas/GameOver/ways/ReturnRoom");
      await page.appears("Canvas/BaseLayer/Room");
    }),
  );
  expect([state.results.map(({ uid }) => uid), state.seats[1]!.hand]).toMatchObject([
    [DAN, CLEO],
    [{ type: Reverse }],
  ]);
});
