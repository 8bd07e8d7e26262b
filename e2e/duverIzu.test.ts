/*
 * Plays a game of cards in two browser windows, once at a matched table with bots and once in a
 * custom room. The teams are made on the server before the windows open. The test then asks the
 * server who has the turn, lets that window drag its card out, and changes cards, time and anger
 * in the server's state to bring the game to its end quickly. Both tests go through the settlement
 * and begin again from there.
 */
import { expect, test } from "vitest";
import { BetLevel, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { rules } from "server/features/duverIzu/rules";
import { playerOf } from "server/features/duverIzu/state";
import { CatTables, type CatTable } from "server/features/duverIzu/table";
import { faceOf, nextTurnTo } from "server/features/duverIzu/testing";
import { Matching } from "server/features/match/matching";
import { Teams } from "server/features/match/teams";
import { AMPLE_TIME } from "server/table/patient";
import type { GamePage } from "./gamePage";
import { game, openPage } from "./harness";

const START = "Canvas/BaseLayer/Match/footer/operation/start";
const ROOM = "Canvas/BaseLayer/Room/footer";
const CARD = "Canvas/Table/CardEffect/HandArea/Own/hand/slot0/card";
const SETTLEMENT = "Canvas/Dialogs/views/GameSettle";
const AGAIN = `${SETTLEMENT}/content/buttons/againHolder/again`;

/**
 * The real function is kept, as its replacement below calls it. The replacement holds for every
 * game that starts in this file.
 */
const { start } = rules;
rules.start = (state, step) => {
  // Has to run first: the time and the turn set afterwards replace what it has put into the state.
  start(state, step);
  state.endsAt = step.now + AMPLE_TIME * 1000;
  // The people have the first seats, and play before any bot does.
  nextTurnTo(state, 0);
};

interface Window {
  uid: number;
  page: GamePage;
}

/** The player is in a team already, so the start ends in its lobby. */
async function openWindow(uid: number): Promise<Window> {
  const page = await openPage({ query: { uid } });
  await page.page.evaluate(`localStorage.setItem("zozPlayed", "true")`);
  await page.appears("Canvas/BaseLayer");
  await page.disappears("Transition");
  return { uid, page };
}

function tableOf({ uid, page }: Window): Promise<CatTable> {
  // As long as the player sits at no table the search yields nothing, and `until` asks again.
  const find = async () => game.world.part(CatTables).find(game.world.whereabouts(uid).game_info.rid);
  return page.until(find, "a table");
}

/** The window whose player has the turn, once that is somebody else than `last`. */
function onTurn(windows: Window[], table: CatTable, last?: Window): Promise<Window> {
  // Between turns there may be no clock, and then no window matches. Leaving out `last` keeps the
  // player who has just played from being taken for the next one.
  const hasTurn = (window: Window) => window !== last && table.state.clock?.on.includes(window.uid);
  // The answer comes from the server's state, so any window's page will do for the waiting.
  return windows[0]!.page.until(async () => windows.find(hasTurn), "a turn");
}

/** Turns the first card of the hand into that number, and drags it out. */
async function playNumber({ uid, page }: Window, { state }: CatTable, score: number): Promise<void> {
  const player = playerOf(state, uid);
  // The card is changed in place, so it remains the very object in the player's hand, and the last
  // line can watch for it to leave.
  const card = Object.assign(player.cards[0]!, faceOf(score));
  // The drag has to wait until the card lies open, with its cover gone.
  await page.appears(`${CARD}/face`);
  await page.disappears(`${CARD}/cover`);
  await page.drag(CARD, { x: 0, y: -130 });
  await page.until(async () => !player.cards.includes(card), "the play");
}

/** The button has no width until it pops up, a second after the settlement has opened. */
async function tapAgain(page: GamePage): Promise<void> {
  // A missing button and one of width 0 both count as not yet there.
  await page.until(async () => (await page.place(AGAIN))?.width, "the settlement's buttons");
  await page.tap(AGAIN);
}

test("two windows are matched with three bots, play a card each and match again", async () => {
  const uids = [10_000_001, 10_000_002] as const;
  for (const uid of uids)
    game.world.part(Teams).create(uid, GamePlayType.Angry, MatchType.Single, BetLevel.Level2);
  const windows = await Promise.all([openWindow(uids[0]), openWindow(uids[1])]);
  const [ann, bob] = windows;
  // Ann waits for Bob, however long he takes. Bots then fill the table at once.
  game.world.part(Matching).patience = AMPLE_TIME * 1000;
  await ann.page.tap(START);
  // The button's going shows that Ann is being matched. Only then may the patience drop, or bots
  // could fill her table without Bob.
  await ann.page.disappears(START);
  game.world.part(Matching).patience = 0;
  await bob.page.tap(START);
  const table = await tableOf(ann);
  expect(table.state.seats.filter(({ isBot }) => !isBot)).toHaveLength(2);

  const first = await onTurn(windows, table);
  // Noted before the first card. The two plays add 3 and 7, hence the 10 expected below.
  const { anger } = table.state;
  await playNumber(first, table, 3);
  const second = await onTurn(windows, table, first);
  // The time runs out only once the second player has the turn; any earlier, the game could be
  // over before that card is played.
  table.state.endsAt = 0;
  await playNumber(second, table, 7);
  expect(table.state.anger).toBe(anger + 10);

  for (const { page } of windows) {
    await tapAgain(page);
    await page.appears(START);
  }
});

test("two windows play in a custom room until the cat explodes, and play once more", async () => {
  const [teams, uids] = [game.world.part(Teams), [10_000_003, 10_000_004] as const];
  // `create` returns the new team, and its `tid` is what the second player joins by.
  teams.join(teams.create(uids[0], GamePlayType.Angry, MatchType.SingleRoom, 0).tid, uids[1]);
  const [ann, bob] = await Promise.all([openWindow(uids[0]), openWindow(uids[1])]);
  await bob.page.tap(`${ROOM}/ready`);
  await bob.page.appears(`${ROOM}/cancel`);
  await ann.page.tap(`${ROOM}/start`);
  const table = await tableOf(ann);

  const winner = await onTurn([ann, bob], table);
  await playNumber(winner, table, 3);
  const loser = await onTurn([ann, bob], table, winner);
  // The card of 10 lifts the anger from 95 to 105, which is too much for the cat: whoever played
  // it comes second, the other one first.
  table.state.anger = 95;
  await playNumber(loser, table, 10);
  expect([winner, loser].map(({ uid }) => playerOf(table.state, uid).rank)).toEqual([1, 2]);

  for (const { page } of [ann, bob]) await tapAgain(page);
  // Both settlements must have gone before the next card is dragged.
  for (const { page } of [ann, bob]) await page.disappears(SETTLEMENT);
  // No `last` is given, since either may begin the new game. It runs at the same table object, so
  // `isOver` must be false again.
  await playNumber(await onTurn([ann, bob], table), table, 1);
  expect(table.state.isOver).toBe(false);
});
