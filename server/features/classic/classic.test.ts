/*
 * Plays staged classic games against a fake clock and checks turns, refusals, payment, props,
 * replays and what each player is told. `begin` seats the players, lets them enter and runs the
 * clock to the first turn; `moveFor` then moves for a seat. Pushes are decoded into `heard`, by
 * uid, so a test can compare what different players saw. Seats count from 0, whereas uids are what
 * the table's own methods take, and `ME` sits at seat 0.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Push, Snapshot } from "client/Scripts/Service/classicWire";
import { BombPlace, CardType, MatchType } from "client/Scripts/Service/Constant";
import { GameState, PushEvent } from "client/Scripts/Service/Enums";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { Backpacks } from "server/economy";
import { Choices } from "server/features/matchProps/routes";
import { reckon, settle } from "server/table/settling";
import { World } from "server/world";
import { Recording } from "./replays";
import type { ClassicTable } from "./table";
import { moveFor, stageClassic, type Scripted, type Staging } from "./testing";

const { DefZado, BottomCard, Skip, Reverse, Demand, Exchange, Transfer, TransferDouble, Diru } = CardType;
const { SuperDemand, SuperTransfer } = CardType;
const ME = 1;
/**
 * Long enough for the opening to end, so that the first turn has begun when `begin` returns.
 */
const UNTIL_TURNS = 6500;

let world: World;
let heard: Record<number, Push[]>;

beforeEach(() => {
  // Set before the world is made, so that clocks and timers it starts are already the fake ones.
  vi.useFakeTimers();
  world = new World();
  heard = {};
  // Keeps game pushes alone, in the order they were sent. It must be in place before anybody
  // enters, since entering already sends some.
  world.push = (uid, action, message) => {
    if (action !== "cgame.PushGameAction") return;
    (heard[uid] ??= []).push(DataSerializer.buffer2Obj((message as { data: Uint8Array }).data) as Push);
  };
});
afterEach(() => void vi.useRealTimers());

/** At the first turn, which is mine. */
function begin(staging: Staging, people = [ME]): ClassicTable {
  // `staging` is spread last, so a test can override the defaults, as the one about running away
  // does with `puppets`.
  const table = stageClassic(world, people, { first: 0, puppets: true, ...staging });
  for (const uid of people) table.enter(uid);
  vi.advanceTimersByTime(UNTIL_TURNS);
  return table;
}

/**
 * The seat whose turn it is, and how many draws that seat still owes.
 */
const turnOf = ({ state }: ClassicTable) => [
  state.seats.findIndex(({ uid }) => uid === state.current),
  state.owed,
];
const handsOf = ({ state }: ClassicTable) => state.seats.map(({ hand }) => hand.map(({ type }) => type));
const eventsOf = (uid: number) => heard[uid]!.map(({ event }) => event);

// Each row gives a name, the moves seat by seat, and the turn expected afterwards. In "transfers
// add up", seat 2 owes 2 draws and passes them on with 1 more, so seat 4 owes 3. A skip or a
// defused bomb then settles one draw of 2, and the same seat goes on with 1.
test.each<[string, [seat: number, ...Scripted[]][], turn: [seat: number, owed: number]]>([
  ["a draw passes the turn", [[0, "draw"]], [1, 0]],
  ["a reverse turns it round", [[0, { play: Reverse }]], [4, 0]],
  ["a card from the bottom is a draw", [[0, { play: BottomCard }]], [1, 0]],
  [
    "transfers add up",
    [
      [0, { play: TransferDouble }, { choose: [2] }],
      [2, { play: Transfer }, { choose: [4] }],
    ],
    [4, 3],
  ],
  [
    "a skip dodges one owed draw",
    [
      [0, { play: TransferDouble }, { choose: [2] }],
      [2, { play: Skip }],
    ],
    [2, 1],
  ],
  [
    "so does a defused bomb",
    [
      [0, "draw"],
      [1, { play: TransferDouble }, { choose: [3] }],
      [3, "draw", { defuse: 2 }],
    ],
    [3, 1],
  ],
])("%s", (_, script, turn) => {
  const hand = [DefZado, Reverse, BottomCard, Skip, Transfer, TransferDouble];
  // The pile is listed from the top. Its first card is a harmless draw for seat 0 and its last one
  // for the bottom card; the bombs between them serve the defusing row.
  const table = begin({
    hands: Array.from({ length: 5 }, () => hand),
    pile: [Skip, Diru, Diru, Diru, Diru, Skip],
  });
  for (const [seat, ...moves] of script) moveFor(table, seat, ...moves);
  expect(turnOf(table)).toEqual(turn);
});

test("a move that is not due, not mine or not possible changes nothing", () => {
  const table = begin({ hands: [[DefZado, Demand], [], [Skip]], pile: [Diru, Skip] });
  expect(() => moveFor(table, 2, "draw")).toThrow("还没有轮到你");
  expect(() => moveFor(table, 0, { play: Skip })).toThrow("你没有这张牌");
  expect(() => moveFor(table, 0, { play: DefZado })).toThrow("摸到炸弹时");
  expect(() => table.act(99, { kind: "draw" })).toThrow("你不在这局游戏中");
  // The demand may not be aimed at seat 0, which played it, nor at seat 1, whose hand is empty.
  moveFor(table, 0, { play: Demand });
  for (const seat of [0, 1]) expect(() => moveFor(table, 0, { choose: [seat] })).toThrow("不能选择");
  moveFor(table, 0, { choose: [2] });
  moveFor(table, 2, { give: Skip });
  moveFor(table, 0, "draw");
  // Of two cards one has just been drawn, so place 3 lies beyond what is left of the pile.
  expect(() => moveFor(table, 0, { defuse: 3 })).toThrow("不能放在这个位置");
  // The refused defusing left the defuse card in hand. The demand has been played, and seat 2's
  // skip has arrived.
  expect(handsOf(table).slice(0, 3)).toEqual([[DefZado, Skip], [], []]);
});

test("a mate may defuse or give up; the side is out and paid when its last player is", () => {
  const pile = [Diru, Diru, Diru, Diru, Diru, Skip];
  // Seats 0 and 1 are mates, in a game of three sides with two players each.
  const table = begin({ matchType: MatchType.Team, hands: [[], [DefZado, DefZado, Exchange]], pile }, [
    ME,
    2,
  ]);
  moveFor(table, 0, "draw");
  // Seat 0 has no defuse card, so the mate, and not the player who drew, is asked.
  expect([ME, 2].map((uid) => eventsOf(uid).includes(PushEvent.MateGetZado))).toEqual([false, true]);
  moveFor(table, 1, { defuse: BombPlace.GiveUp });
  // Rank 0 means that the side is still in the game. The mate's three cards show that giving up
  // cost none of them, and the dead player may now see them.
  expect(heard[ME]!.slice(-2)).toMatchObject([
    { event: PushEvent.ZadoDead, message: { dead_uid: ME, rank: 0 } },
    { event: PushEvent.MateHandCards, message: { party_uid: 2, cards: { length: 3 } } },
  ]);
  expect(table.outcomes.size).toBe(0);

  // Without cards the next bomb cannot be defused, so the second mate is out as well.
  table.state.seats[1]!.hand = [];
  moveFor(table, 1, "draw");
  // Lets the explosion run its course before the results are read.
  vi.advanceTimersByTime(4000);
  expect(heard[ME]!.at(-1)).toMatchObject({ message: { dead_uid: 2, rank: 3, get_coin: -100 } });
  // Both end at 20,000 - 24 - 100, so the loss of 100 also falls on the mate who died first.
  expect([ME, 2].map((uid) => world.players.get(uid).coin)).toEqual([19_876, 19_876]);
});

test("super cards: everybody opposite gives, and a bound player cannot dodge", () => {
  // Seats 3 to 5 are opposite seat 0. Seat 5 has nothing to give, so the demand must not wait for
  // a card from it.
  const table = begin({
    matchType: MatchType.Team3v3,
    hands: [[Skip], [], [], [Reverse, Skip], [Demand], []],
    superCards: [SuperDemand, SuperTransfer],
  });
  moveFor(table, 0, { play: SuperDemand });
  moveFor(table, 3, { give: Reverse });
  // Seat 4 has not given yet, so the choice is still open. When time runs out, its one card is
  // taken.
  expect(table.state.phase).toBe(GameState.SelectSuperAskCard);
  vi.advanceTimersByTime(11_000);
  expect(handsOf(table)[0]).toEqual([Skip, Reverse, Demand]);
  moveFor(table, 0, { play: Skip });
  moveFor(table, 1, { play: SuperTransfer }, { choose: [3] });
  // Seat 3 still holds its skip, so the refusal comes from the super transfer and not from a
  // missing card.
  expect(() => moveFor(table, 3, { play: Skip })).toThrow("超级甩锅下");
});

test("the clock draws and defuses for a sleeper, then a stand-in plays until they move again", () => {
  const table = begin({ hands: [[DefZado, Skip]], pile: [Diru, Skip, Skip, Diru, Diru, Diru] });
  const me = table.state.seats[0]!;
  vi.advanceTimersByTime(20_000);
  expect([table.state.phase, me.isAuto]).toEqual([GameState.Diru, false]);
  vi.advanceTimersByTime(16_000);
  expect([me.isAlive, me.isAuto, handsOf(table)[0]]).toEqual([true, true, [Skip]]);
  // Gives the turn straight back to the sleeper, instead of playing a whole round until it
  // returns.
  table.state.clock!.on = [(table.state.current = ME)];
  table.act(ME, { kind: "play", cardId: me.hand[0]!.id });
  expect(me.isAuto).toBe(false);
});

test.each([
  ["who is back has time to move again", false, [true, false]],
  ["nobody waits for who is cut off", true, [false, false]],
])("%s", (_, isCutOff, isAwaited) => {
  const table = begin({ hands: [[]], pile: [Skip, Diru, Diru, Diru, Diru] });
  world.isCutOff = () => isCutOff;
  table.state.seats[0]!.isAuto = true;
  table.step(() => {});
  // Looks at 9 and at 10.5 seconds. A connected player still has the turn at the first look and
  // has lost it by the second; for one who is cut off it has passed by the first.
  const seen = [9000, 1500].map((ms) => {
    vi.advanceTimersByTime(ms);
    return table.state.current === ME;
  });
  expect(seen).toEqual(isAwaited);
});

test("chosen props are spent on the game: one counts the cards, one doubles the experience", () => {
  const { propCards } = world.part(Backpacks).of(ME);
  Object.assign(propCards, { 1: 1, 1204: 1, 1205: 1 });
  for (const id of [1, 1204, 1205]) world.part(Choices).of(ME).chosen.add(id);
  const table = begin({ hands: [[]], pile: [Diru, Diru, Diru, Diru] }, [ME, 2]);
  // The first push is the snapshot of the table, and the count of the cards left is in the
  // snapshot of the player who chose the prop, not in the other's.
  expect([ME, 2].map((uid) => !!(heard[uid]![0]!.message as Snapshot).last_cards_num)).toEqual([true, false]);
  // Props 1 and 1205 are used up, while 1204 stays in the backpack although it was chosen too.
  expect(propCards).toEqual({ 1: 0, 1204: 1, 1205: 0 });
  moveFor(table, 0, "draw");
  vi.advanceTimersByTime(4000);
  // Doubled from 1.
  expect(table.outcomes.get(ME)?.xp).toBe(2);
});

test("one coin card adds a fifth to a win, the other halves a loss", () => {
  const { propCards } = world.part(Backpacks).of(ME);
  Object.assign(propCards, { 1202: 1, 1203: 1 });
  for (const id of [1202, 1203]) world.part(Choices).of(ME).chosen.add(id);
  const { seating: terms } = begin({ hands: [[]], pile: [Diru, Diru, Diru, Diru] }, [ME, 2]);
  // Dividing the settled coins by the reckoned ones leaves just the effect of the cards: 1.2 for
  // first place and 0.5 for fifth.
  const shareOf = (rank: number) =>
    settle(world, terms, { uid: ME, rank }).coin / reckon(terms, { uid: ME, rank }).coin;
  expect([shareOf(1), shareOf(5)]).toEqual([1.2, 0.5]);
});

test("a replay leaves out the seconds in which new hands were offered", () => {
  const { state } = begin({});
  const recording = new Recording();
  const push = (event: PushEvent) => ({ event, message: {} }) as Push;
  recording.add(state, push(PushEvent.Start), 10_000);
  recording.add(state, push(PushEvent.ReplaceHandCard), 13_000);
  recording.add(state, push(PushEvent.StartPlay), 16_500);
  recording.add(state, push(PushEvent.TakeCard), 20_000);
  // Each offer keeps 1.5 seconds. The first wait of 3 seconds loses 1.5 and the next of 3.5 loses
  // 2, so later times move up by 3.5 seconds: 20,000 becomes 16,500.
  expect(recording.actions.map(({ time }) => time)).toEqual([10_000, 11_500, 13_000, 16_500]);
});

test("who runs away is free at once and loses the most; a watcher sees the rest", () => {
  const table = begin({ puppets: false });
  // Player 7 has no seat and just watches.
  table.enter(7);
  table.leave(ME);
  // Counted after leaving, so that any later push to the runaway would show below.
  const told = heard[ME]!.length;
  expect(world.whereabouts(ME).game_info.rid).toBe(0);
  vi.runAllTimers();
  expect([heard[ME]!.length, eventsOf(7).at(-1)]).toEqual([told, PushEvent.GameOver]);
  expect(world.players.get(ME)).toMatchObject({ coin: 20_000 - 24 - 100, xp: 6 });
});
