/*
 * Checks the rules on small games, without a table or real time. The game helper builds a state, a
 * fake step and a play function that forces a chosen card; the tests then compare the state, the
 * ranks or the recorded pushes. The step's time stays at 0, so no game here runs out of time.
 */
import { expect, test } from "vitest";
import { CardType, GameOverType, PushEvent, type Push } from "client/games/Zoz/Scripts/net/wire";
import { Chance } from "server/chance";
import { seatsOf, WATCHER, type Step } from "server/table/rules";
import { rules } from "./rules";
import { snapshotOf } from "./snapshot";
import { newGame, playerOf } from "./state";
import { faceOf, type CardName } from "./testing";

const ALONE = [[1], [2], [3]];
// oxfmt-ignore
const IN_PAIRS = [[1, 2], [3, 4]];

/** In the turn of player 1. `pushes` are those that a watcher gets from then on. */
function game(sides: number[][], anger: number) {
  const state = newGame(seatsOf(sides, []), { matchType: 1, betLevel: 0, skin: "" });
  const pushes: Push[] = [];
  const step: Step<Push> = {
    chance: new Chance(1),
    now: 0,
    tell: (write) => void pushes.push(write(WATCHER) as Push),
    settle: () => ({ coin: 0, xp: 0, totalReward: 0, torchLevel: 0 }),
  };
  // A clock that waits for nobody is a pause, so timeUp is called until a player is asked to move
  // or no clock is left.
  const awaitTurn = () => {
    while (state.clock && !state.clock.on.length) rules.timeUp(state, step);
  };
  rules.start(state, step);
  // The last seat counts as the previous player, so the first passTurn goes round to player 1.
  // This must come after start, which picks a player at random.
  state.player = state.seats.at(-1)!.uid;
  awaitTurn();
  state.anger = anger;
  pushes.length = 0;
  const play = (name: CardName) => {
    const card = Object.assign(playerOf(state, state.player).cards[0]!, faceOf(name));
    rules.act(state, state.player, { play: card.id }, step);
    awaitTurn();
  };
  return { state, step, pushes, play };
}

// With "two", "two", 1, player 2 owes two cards, pays the first with another "two" and the second
// with the 1, and only then does player 3 owe two. After 10, 1, 1 the turn skips player 1, who
// went out at 100.
test.each<[number, CardName[], { anger: number; player: number; owed: number }]>([
  [50, [7], { anger: 57, player: 2, owed: 0 }],
  [4, ["reduce"], { anger: 0, player: 2, owed: 0 }],
  [50, ["reverse", 1], { anger: 51, player: 2, owed: 0 }],
  [50, ["two"], { anger: 50, player: 2, owed: 2 }],
  [50, ["two", 1], { anger: 51, player: 2, owed: 1 }],
  [50, ["two", "two", 1], { anger: 51, player: 3, owed: 2 }],
  [90, [9], { anger: 99, player: 2, owed: 0 }],
  // The fatal card does not count, and what its player still owed is forgotten.
  [90, ["two", 10], { anger: 90, player: 3, owed: 0 }],
  [90, [10, 1, 1], { anger: 92, player: 2, owed: 0 }],
])("at %i the cards %j lead to %j", (anger, cards, expected) => {
  const { state, play } = game(ALONE, anger);
  for (const card of cards) play(card);
  expect(state).toMatchObject(expected);
});

test("an exchange swaps whole hands, with a player who is still in", () => {
  const { state, step, play } = game(ALONE, 95);
  expect(() => rules.act(state, 2, { play: playerOf(state, 2).cards[0]!.id }, step)).toThrow("还没轮到你");
  expect(() => rules.act(state, 1, { play: playerOf(state, 2).cards[0]!.id }, step)).toThrow("你没有这张牌");
  play(10);
  play("exchange");
  // Player 1 is out, 2 is the one choosing and 9 has no seat.
  for (const swapWith of [1, 2, 9]) expect(() => rules.act(state, 2, { swapWith }, step)).toThrow("不能和");
  const before = [2, 3].map((uid) => playerOf(state, uid).cards);
  rules.act(state, 2, { swapWith: 3 }, step);
  expect([3, 2].map((uid) => playerOf(state, uid).cards)).toEqual(before);
});

test("a pair is out with its second player, and both share the place", () => {
  const { state, pushes, play } = game(IN_PAIRS, 95);
  // The anger is still 95 after the first explosion, so the partner's 10 is fatal too.
  play(10);
  play(10);
  const fails = pushes.filter(({ event }) => event === PushEvent.PushEventPlayerFail);
  expect(fails).toMatchObject([{ message: { is_team_fail: false } }, { message: { is_team_fail: true } }]);
  expect(pushes.at(-1)!.message).toMatchObject({ type: GameOverType.Elimination });
  expect(state.seats.map(({ rank }) => rank)).toEqual([2, 2, 1, 1]);
});

test("only a side sees its own cards", () => {
  const { state, pushes, play } = game(IN_PAIRS, 0);
  const open = (viewer: number) =>
    snapshotOf(state, viewer, 0).gamers.map(({ cards }) => cards.some(({ type, score }) => type || score));
  expect(open(1)).toEqual([true, true, false, false]);
  expect(open(WATCHER)).not.toContain(true);
  play(1);
  // The discard is push 0, and the draw that refills the hand is push 1.
  expect(pushes[1]!.message).toMatchObject({ grab_uid: 1, card: { type: CardType.CardTypeBack, score: 0 } });
});
