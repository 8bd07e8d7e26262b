/*
 * Builds games of the classic mode by feeding snapshots to fresh `ClassicGame` objects, then
 * checks what the getters give back: known bomb places, seat order, hand cards and card counts.
 * `gameOf` is the common start; it also fixes who the viewer is, through a spy on `Account.getUid`
 * that the next call sets anew. No server or table is involved.
 */
import { expect, test, vi } from "vitest";
import type { CardInfo, Gamer, Snapshot } from "client/Scripts/Service/classicWire";
import { CardType, MatchType } from "client/Scripts/Service/Constant";
import { GamerState, GameState } from "client/Scripts/Service/Enums";
import { Account } from "./Account";
import { ClassicGame } from "./GameStore";

const card = (id: number, type: CardType): CardInfo => ({ id, type, skin: 0 });

/** The players are 1, 2, 3 and so on, in these parties. */
function gameOf(viewer: number, parties: number[], more: Partial<Snapshot> = {}, each: Partial<Gamer> = {}) {
  vi.spyOn(Account, "getUid").mockReturnValue(viewer);
  const game = new ClassicGame();
  const gamers = parties.map((party_id, index) => ({
    uid: index + 1,
    state: GamerState.Gaming,
    cards_number: 3,
    party_id,
    ...each,
  }));
  // `more` is spread last, so a test's own fields win over these defaults, as `each` does for the
  // players.
  game.syncGameState({
    ...{ mode: MatchType.Single, game_type: 1, bet_level: 1, start_time: 0, is_anonymous_mode: false },
    ...{ current_gamer: 1, state: GameState.Play, last_time: 20, action_direction: 1, total_cards_num: 10 },
    ...{ gamers, my_cards: [], last_cards_num: {}, ...more },
  });
  return game;
}

const ALONE = [-1, -1, -1];

// The columns are the name, the places known before, the change, the places known after and the
// size of the pile, 10 unless given. `toEqual` minds the order, so the put-back must yield 10
// before 9.
test.each<[string, number[], (game: ClassicGame) => void, number[], number?]>([
  ["a bomb put in pushes the deeper ones down", [3, 5], (game) => game.addZadoIndex(3, true), [3, 4, 6]],
  ["one that is seen again is known once", [3], (game) => game.addZadoIndex(3), [3]],
  ["one that is drawn pulls the deeper ones up", [1, 2, 4], (game) => game.removeZadoIndex(2), [1, 3]],
  ["a harmless draw pulls all up", [2, 4], (game) => game.reduceZadoIndex(), [1, 3]],
  [
    "a hidden put-back spares the runs at both ends",
    [1, 2, 5, 8, 9],
    (game) => game.defZadoIndex(),
    [1, 2, 10, 9],
  ],
  ["and nothing else", [3, 5], (game) => game.defZadoIndex(), []],
  ["a shuffle forgets", [3], (game) => game.clearZadoIndex(), []],
  ["unless only bombs are left", [1], (game) => game.clearZadoIndex(), [1], 2],
  ["which are all known", [], (game) => game.allBombs(), [1, 2], 2],
  [
    "but not while one is drawn and a harmless card may be left",
    [1],
    (game) => {
      // Three living players mean two bombs, so a pile of 2 is all bombs in the row above. In this
      // state `allBombs` must add nothing.
      game.state = GameState.Diru;
      game.allBombs();
    },
    [1],
    2,
  ],
])("known bombs: %s", (_, before, change, after, total_cards_num = 10) => {
  const game = gameOf(1, ALONE, { total_cards_num });
  // Without a card counter the known places read as empty after each of these changes.
  const withoutCounter = gameOf(1, ALONE, { total_cards_num, last_cards_num: null });
  game.zadoIndex = before;
  change(game);
  change(withoutCounter);
  expect([game.getZadoIndex(), withoutCounter.getZadoIndex()]).toEqual([after, []]);
});

// In the single and 3v3 rows the circle starts at the viewer; in the team row the viewer's party
// comes first, so player 4 sees 3, 4, 1, 2. For an outsider, 9, the single game has no seats and
// the team game keeps the given order.
test.each<[MatchType, number[], viewer: number, seats: number[]]>([
  [MatchType.Single, ALONE, 2, [2, 3, 1]],
  [MatchType.Team, [0, 0, 1, 1], 4, [3, 4, 1, 2]],
  [MatchType.Team3v3, [0, 0, 0, 1, 1, 1], 5, [5, 6, 1, 2, 3, 4]],
  [MatchType.Single, ALONE, 9, []],
  [MatchType.Team, [0, 0, 1, 1], 9, [1, 2, 3, 4]],
])("seats of mode %i with parties %j for viewer %i", (mode, parties, viewer, seats) => {
  expect(
    gameOf(viewer, parties, { mode })
      .getGamerSeat()
      .map(({ uid }) => uid),
  ).toEqual(seats);
});

test("the super card stands in front in 3v3 only, and a watcher sees it as one more back", () => {
  const skip = [card(7, CardType.Skip)];
  const withSuper = (mode: MatchType, my_cards: CardInfo[] | undefined) =>
    gameOf(1, [0, 1], { mode, my_cards }, { super_card_type: CardType.SuperDemand });
  expect(withSuper(MatchType.Team, skip).getHandCards()).toEqual(skip);
  const game = withSuper(MatchType.Team3v3, skip);
  expect(game.getHandCards()).toEqual([card(-1, CardType.SuperDemand), card(7, CardType.Skip)]);
  game.setWatcher(2);
  // Three cards from `cards_number` and one for the super card make four backs of type 0.
  expect(game.getHandCards().map(({ type }) => type)).toEqual([0, 0, 0, 0]);
  expect(withSuper(MatchType.Team3v3, undefined).getHandCards()).toEqual([card(-1, CardType.SuperDemand)]);
});

test("a push changes only the fields of the game that it carries", () => {
  const game = gameOf(1, ALONE);
  // `JSON.parse` makes `__proto__` an ordinary own key, which an object literal would not. The 0
  // must replace the 20 of the snapshot, so a falsy value counts as sent.
  game.updatePushMessage(
    JSON.parse(`{"last_time": 0, "reset": 1, "rid": 5, "__proto__": {"isWatcher": true}}`),
  );
  expect(game).toMatchObject({ last_time: 0, current_gamer: 1, rid: 0, reset: expect.any(Function) });
});

test("the counter takes the viewer's cards off once, however often it is read", () => {
  const game = gameOf(1, ALONE, {
    last_cards_num: { [CardType.Skip]: 4 },
    my_cards: [card(7, CardType.Skip)],
  });
  game.countLastCardsNum();
  // 4 less the one in hand is 3, on the second read too; three living players leave 2 for `Diru`.
  expect(game.countLastCardsNum()).toEqual({ [CardType.Skip]: 3, [CardType.Diru]: 2 });
});

test("a reset leaves nothing of the game", () => {
  const game = gameOf(1, ALONE);
  game.addZadoIndex(2);
  game.takeZadoUid = 2;
  game.reset();
  // A reset writes the default game type, so the fresh game is given 0 before the two are
  // compared.
  expect(game).toEqual(Object.assign(new ClassicGame(), { game_type: 0 }));
});
