/*
 * Plays whole games through the client's screen against a server that runs in the test. A test
 * stages a table with chosen hands and a chosen pile, acts by taps and drags, lets the other seats
 * move with moveFor, and compares what is shown with the server's state. Seat 0 is the player
 * unless a test says otherwise. Time and network are under the test's control, so cuts, late
 * answers and refusals can be set between two moves. The order of these calls is often the very
 * thing tested.
 */
import { expect, test, vi } from "vitest";
import { BetLevel, CardType, MatchType } from "client/Scripts/Service/Constant";
import { GameState, PushEvent } from "client/Scripts/Service/Enums";
import { moveFor, stageClassic, type Scripted, type Staging } from "server/features/classic/testing";
import type { ClassicTable } from "server/features/classic/table";
import { Teams } from "server/features/match/teams";
import { CONTEST_NIGHT, stageRun } from "server/features/contests/testing";
import { play, type Game } from "testing";
import type { Player } from "./Seats/Player";
import { atTable, cardNode, dragFromPile, handOf, playCard, seatNode, tapCard, tapSeat } from "./testing";
import type { SecondsLeft } from "./Views/SecondsLeft";

const { DefZado, Shuffle, BottomCard, Perspect, Prediction, Skip, Reverse, Demand, Exchange } = CardType;
const { Transfer, TransferDouble, Diru, SuperExchange, SuperDemand, SuperTransfer } = CardType;

/**
 * The named cards lie on top, the first one drawn first, above eight shuffles and two bombs:
 * pileWith(Reverse, Diru) makes 12 cards with three bombs.
 */
const pileWith = (...top: CardType[]) => [...top, ...Array.from({ length: 8 }, () => Shuffle), Diru, Diru];
/**
 * The hand as the server has it, as a fresh list of types, so that a later move does not change a
 * list taken earlier.
 */
const held = ({ state }: ClassicTable, seat = 0) => state.seats[seat]!.hand.map(({ type }) => type);
const turnOf = ({ state }: ClassicTable) => state.seats.findIndex(({ uid }) => uid === state.current);
/**
 * The seats that show an arrow, in ascending order, the player's own included.
 */
const offered = (game: Game, table: ClassicTable) =>
  table.state.seats.flatMap((_, seat) =>
    game.shows("ChooseArrow", { in: seatNode(game, table, seat) }) ? [seat] : [],
  );

const ACTION = "cgame.GameActionRsp";

/** Has the server refuse the next move. */
function refuseNextMove(game: Game): void {
  // The plan is used up by one request, so the next try gets through.
  game.faults.plan("cgame.GameActionRsp", { refuse: { code: 500, msg: "不行" }, times: 1 });
}

/** A return to the app does not renew the connection, as in the native app. */
async function keepConnected(): Promise<void> {
  const { LaunchUtil } = await import("client/Scripts/Loading/LaunchUtil");
  // Has to be set before the app is shown again, since it replaces what the client does then.
  vi.spyOn(LaunchUtil, "onShow").mockResolvedValue();
}

/**
 * Listens from the call onwards and returns a reader of the messages so far. Called after the
 * table is set up, it leaves out what was logged on the way in.
 */
async function remoteLog() {
  const { aliLogger } = await import("client/FirstScene/scripts/AliLogger");
  const log = vi.spyOn(aliLogger, "log");
  return () =>
    log.mock.calls.filter(([scope]) => scope === "game").map(([, record]) => (record as { msg: string }).msg);
}

test("the dealt hand is replaced at its price, and the first turn begins only after the offer", async () => {
  const game = await play();
  const superCards = [SuperDemand];
  const table = stageClassic(game.world, [game.uid], {
    matchType: MatchType.Team3v3,
    superCards,
    puppets: true,
    first: 0,
  });
  await game.until("是否更换手牌？ 1");
  // Both are taken before the tap: the old cards to see that they change, the diamonds to see the
  // price.
  const [dealt, { diamond }] = [held(table), game.me];
  await game.tap("换牌");
  // Between the answer and the first turn nothing is on offer, neither a new hand nor a draw.
  expect([game.shows("ReplaceHandCard"), game.shows("TakeCard"), game.shows("TurnSelf")]).toEqual([
    false,
    false,
    false,
  ]);
  expect(held(table)).not.toEqual(dealt);
  // The super card stays at the front of the hand. The server keeps it apart from the dealt cards,
  // so it is added here by hand.
  expect([handOf(game), game.me.diamond]).toEqual([[SuperDemand, ...held(table)], diamond - 1]);
  await game.until("TurnSelf");
  await game.until("TakeCard");
});

test.each([
  { who: "a challenger in the third round", vip_level: 0, offer: ["是否更换手牌？ 8"], price: 8 },
  { who: "a VIP", vip_level: 5, offer: ["是否更换手牌？", "免费"], price: 0 },
])("$who pays for a new hand what the offer says", async ({ vip_level, offer, price }) => {
  const game = await play({
    date: CONTEST_NIGHT,
    // The level is set before the client enters, so the offer is worded for it from the start.
    prepare: (world, { uid }) => world.players.set(uid, { vip_level }),
  });
  stageRun(game.world, game.uid, MatchType.SingleChallenge, 1, 1);
  stageClassic(game.world, [game.uid], { matchType: MatchType.SingleChallenge, puppets: true });
  // The last text is the one that tells the price: the whole question for the challenger, the word
  // for free for the VIP.
  await game.until(offer.at(-1)!);
  const { diamond } = game.me;
  expect(game.texts("ReplaceHandCard/question")).toEqual(offer);
  await game.tap("换牌");
  expect([game.shows("ReplaceHandCard"), diamond - game.me.diamond]).toEqual([false, price]);
});

test("at an anonymous table nobody's picture can be tapped, unless he is offered as a target", async () => {
  const game = await play();
  const table = await atTable(game, { betLevel: BetLevel.Level4, hands: [[Demand]] });
  // Looks the button up again at each call, so that the second check does not rest on an old node.
  const picture = () => game.find("BtnAvatar", { in: seatNode(game, table, 1) }).need(game.engine.Button);
  expect(picture().interactable).toBe(false);
  await playCard(game, Demand);
  expect(picture().interactable).toBe(true);
});

test("cards are played by button and by drag, and drawn by button and by drag", async () => {
  const game = await play({ latency: 40 });
  // Each card serves a step below: the first is refused, the second looks into the pile, the last
  // is dragged about.
  const hand = [DefZado, Perspect, Prediction, Shuffle, Skip];
  const table = await atTable(game, { hands: [hand], pile: pileWith(Reverse, Diru), counter: true });
  expect(game.texts("Desk")).toEqual(expect.arrayContaining(["剩12张", "33%"]));

  await playCard(game, DefZado);
  // Neither button nor drag plays a defuse card without a bomb. The skip is pulled too short the
  // first time and the drag is cancelled the second time, so hand and server stay unchanged.
  await game.drag(cardNode(game, DefZado), { to: "DiscardPile" });
  await game.drag(cardNode(game, Skip), { by: { y: 60 } });
  await game.drag(cardNode(game, Skip), { to: "DiscardPile", cancel: true });
  expect([handOf(game), held(table), cardNode(game, Skip).y]).toEqual([hand, hand, 0]);

  await playCard(game, Perspect);
  // The three top cards of the pile, in order. The bomb is the second of them, hence the mark for
  // place 2 that follows.
  expect(game.findAll("spr_card").map((node) => node.get(game.engine.Sprite)!.frame!.address)).toEqual(
    ["reverse", "zado", "shuffle"].map((name) => `Common|Texture/Card/${name}`),
  );
  await game.tap("知道了");
  expect(game.texts("ZadoIndex")).toEqual(["第2张"]);

  // The drawn reverse lay above the bomb, which moves from place 2 to place 1, and the turn goes
  // to seat 1.
  await dragFromPile(game);
  await game.settle();
  expect([handOf(game), turnOf(table)]).toEqual([[DefZado, Prediction, Shuffle, Skip, Reverse], 1]);
  expect([game.texts("ZadoIndex"), game.shows("TakeCard")]).toEqual([["第1张"], false]);
  await tapCard(game, Skip);
  expect(game.texts("CardTip")).toEqual(["结束本回合，到下一玩家"]);

  // Seat 1 gets a transfer straight into its hand on the server and sends the turn back to the
  // player, without a draw that would take the bomb.
  table.state.seats[1]!.hand.push({ id: 900, type: Transfer, skin: 0 });
  moveFor(table, 1, { play: Transfer }, { choose: [0] });
  await game.advance(2000);
  await game.drag(cardNode(game, Shuffle), { to: "DiscardPile" });
  await game.settle();
  // The shuffle makes the marked place worthless. On the discard pile lie the look into the pile,
  // the transfer and the shuffle, which makes three.
  expect([game.shows("ZadoIndex"), game.find("DiscardPile").children.length]).toEqual([false, 3]);
  // After the shuffle the top card is left to chance, so a known one is laid on it before the
  // draw.
  table.state.pile.unshift({ id: 901, type: Demand, skin: 0 });
  await game.tap("TakeCard");
  expect(handOf(game)).toEqual([DefZado, Prediction, Skip, Reverse, Demand]);
  expect(handOf(game)).toEqual(held(table));
});

test("the remote log tells of the way back to the table", async () => {
  const game = await play();
  await atTable(game);
  const logged = await remoteLog();
  game.cut();
  await game.mend();
  await game.advance(5000);
  // The list is compared as a whole: one more message, or another order, fails the test.
  expect(logged()).toEqual([
    expect.stringMatching(/^重连开始 rid:\d+ state:\d+$/),
    expect.stringContaining("reqEnterGame success"),
    "重连开始 syncGameState success",
  ]);
});

test("a refused move leaves the hand as it was, and the player can move again", async () => {
  const game = await play();
  const table = await atTable(game, { hands: [[Skip]], pile: pileWith(Reverse) });
  const logged = await remoteLog();
  refuseNextMove(game);
  await game.drag(cardNode(game, Skip), { to: "DiscardPile" });
  // The dragged card has to lie in its old place again, and not where it was let go.
  expect(cardNode(game, Skip)).toMatchObject({ x: 0, y: 0 });
  expect(logged()).toEqual([
    "hand_drag_end",
    "drag_play_lookup",
    "play_request_start",
    "play_request_failed",
  ]);

  refuseNextMove(game);
  await dragFromPile(game);
  // The card that the drag took from the pile must go again after the refusal, or the hand would
  // show two.
  expect(game.find("HandCardArea").all("CardControl")).toHaveLength(1);
  await dragFromPile(game);
  expect([handOf(game), held(table)]).toEqual([
    [Skip, Reverse],
    [Skip, Reverse],
  ]);
  expect(logged()).toEqual(expect.arrayContaining(["push_received", "sync_applied", "round_updated"]));

  const gaps = () => logged().filter((msg) => msg === "手牌间距异常").length;
  // A second card is needed for a gap to measure. It is put into the server's hand alone, and the
  // renewed connection brings it to the client.
  table.state.seats[0]!.hand.push({ id: 900, type: Demand, skin: 0 });
  game.cut();
  await game.mend();
  await game.advance(4000);
  expect(gaps()).toBe(0);
  // Two units off is enough to be noticed. The time that follows leaves room for more than one
  // look, yet the fault is logged once.
  cardNode(game, Demand).x += 2;
  await game.advance(7000);
  expect(gaps()).toBe(1);
});

test("a card that is raised while another one's play is on its way stays in the hand", async () => {
  const game = await play({ latency: 400 });
  await atTable(game, { hands: [[Shuffle, Skip, Reverse]] });
  await game.until("GiveCard");
  // With a latency of 400 the answer is still on its way when the other card is raised.
  await playCard(game, Shuffle);
  await tapCard(game, Reverse);
  await game.advance(2000);
  expect(handOf(game)).toEqual([Skip, Reverse]);
});

test("a bomb is defused and put back, after a refusal and after a lost connection too", async () => {
  const game = await play();
  const table = await atTable(game, {
    hands: [[BottomCard, DefZado, Skip]],
    pile: [Skip, Diru, Skip, Skip, Skip, Skip, Diru],
    counter: true,
  });
  await playCard(game, BottomCard);
  await game.until("摸到炸弹啦！");
  game.cut();
  await game.mend();
  // The question comes back with the snapshot and must not lie over an older copy of itself.
  expect(game.findAll("ZadoSelf")).toHaveLength(1);

  await game.tap("拆除@2x");
  refuseNextMove(game);
  await game.tap("2@2x");
  // After the refusal the question stays, and the place that was not accepted is not marked.
  expect([game.shows("ZadoSelf"), game.shows("ZadoIndex")]).toEqual([true, false]);
  await game.tap("最底下");
  // Six cards are left and the bomb goes below them, to place 7. The cards for the draw and the
  // defuse are spent, so the skip remains.
  expect([game.shows("ZadoSelf"), game.texts("ZadoIndex"), handOf(game)]).toEqual([false, ["第7张"], [Skip]]);
  expect(table.state.pile.at(-1)!.type).toBe(Diru);

  game.cut();
  // Seat 1 draws from the top during the cut. The count falls from 7 to 6 and the bomb at the
  // bottom moves from place 7 to 6, though no push has told so.
  moveFor(table, 1, "draw");
  await game.mend();
  expect([game.texts("ZadoIndex"), game.shows("剩6张")]).toEqual([["第6张"], true]);
});

test("what a card has told of the pile outlasts a cut, a return and a restart, and is told once", async () => {
  const game = await play();
  const pile = pileWith(Skip, Diru, Shuffle, Skip, Diru);
  await atTable(game, { hands: [[Perspect, Prediction]], pile, counter: true });
  // The answer is held back for longer than the connection lasts, so the server has played the
  // card and the client does not know what it saw.
  game.device.network.holdAnswers(1000);
  await tapCard(game, Perspect);
  await game.tap("GiveCard", { settle: false });
  await game.advance(200);
  game.cut();
  await game.mend();
  await game.until("XRay");
  // The snapshot brings what was missed: the view, the mark for the second card, and a hand
  // without the played card.
  expect([game.texts("ZadoIndex"), handOf(game)]).toEqual([["第2张"], [Prediction]]);
  await game.tap("知道了");

  game.hide();
  await game.advance(300);
  await game.show();
  // The same knowledge comes with the next snapshot. The mark stays, but the view has been read
  // and does not open again.
  expect([game.shows("XRay"), game.texts("ZadoIndex")]).toEqual([false, ["第2张"]]);
  // A restart clears the client's memory, so the mark has to come from the server.
  await game.reload();
  await game.until("ZadoIndex");
  expect(game.texts("ZadoIndex")).toEqual(["第2张"]);
});

test.each<[told: string, shown: string, moves: Scripted[]]>([
  ["x-ray", "XRay", [{ play: Perspect }, { play: Skip }]],
  ["prediction", "第2张", [{ play: Prediction }, { play: Skip }]],
  ["defuse", "第3张", ["draw", { defuse: 3 }]],
])("what a mate's %s tells is shown to who was away", async (told, shown, moves) => {
  const game = await play();
  const hands = [[], [Perspect, Prediction, Skip, DefZado]];
  // To be defused the bomb must be drawn, so it lies on top in that case. Otherwise it is second,
  // and the skip leaves it there because nobody draws.
  const pile = told === "defuse" ? pileWith(Diru) : pileWith(Skip, Diru);
  const table = await atTable(game, { matchType: MatchType.Team, first: 1, hands, pile });
  game.cut();
  // All moves are made during the cut, so that no push can bring the news.
  moveFor(table, 1, ...moves);
  await game.mend();
  await game.until(shown, { within: 2000 });
});

const inTeams = { matchType: MatchType.Team3v3, superCards: [0, 0, 0, SuperDemand] as CardType[] };
// The third case has a bomb and no defuse card at seat 1, so the question goes to the mate at seat
// 0, who holds one.
test.each<[question: string, seat: number, staging: Staging, moves: Scripted[]]>([
  ["向你索要", 1, { hands: [[Skip], [Demand]] }, [{ play: Demand }, { choose: [0] }]],
  ["向你索要", 3, { ...inTeams, hands: [[Skip]] }, [{ play: SuperDemand }]],
  ["队友摸到炸弹", 1, { matchType: MatchType.Team, hands: [[DefZado], []], pile: pileWith(Diru) }, ["draw"]],
])(
  "who is asked “%s” by seat %i while he is away is asked at his return and after a restart",
  async (...all) => {
    const [question, first, staging, moves] = all;
    const game = await play();
    const table = await atTable(game, { first, ...staging });
    // The sockets are dropped without the client's doing, and the question is put while it is
    // away.
    game.device.network.dropSockets();
    moveFor(table, first, ...moves);
    await game.until(question, { within: 3000 });
    // The restart is followed only as far as the greeting; the question has to come on the way
    // from there to the table.
    await game.reload({ upTo: "greeted" });
    await game.until(question, { within: 3000 });
  },
);

test("a choice that got lost on the way is offered again before its time is up", async () => {
  const game = await play();
  const table = await atTable(game, { hands: [[Transfer]] });
  await playCard(game, Transfer);
  // The choice is sent and lost without a refusal, so nothing tells the client that it failed.
  game.device.network.lose("commands");
  await tapSeat(game, table, 2, false);
  game.device.network.lose(null);
  // The arrows go with the tap, before there is an answer. They return below although the client
  // has heard nothing.
  expect(offered(game, table)).toEqual([]);
  await game.advance(3500);
  expect(offered(game, table)).toEqual([0, 1, 2, 3, 4]);
});

test("a double tap on a target opens nobody's card", async () => {
  const game = await play();
  const table = await atTable(game, { hands: [[Transfer]] });
  await playCard(game, Transfer);
  // The second tap comes 200 later, when the seat is no target any more and a tap on it could open
  // the player's card.
  for (const _ of [1, 2]) {
    await tapSeat(game, table, 2, false);
    await game.advance(200);
  }
  await game.settle();
  expect([turnOf(table), game.top]).toEqual([2, ""]);
});

test("a target that the server refuses can be chosen again", async () => {
  const game = await play();
  const table = await atTable(game, { hands: [[Transfer]] });
  await playCard(game, Transfer);
  // Planned after the card is played, so that the refusal hits the choice and not the play.
  refuseNextMove(game);
  await tapSeat(game, table, 2);
  // A transfer may be aimed at any seat, the player's own too, hence five targets.
  expect(offered(game, table)).toEqual([0, 1, 2, 3, 4]);
  await tapSeat(game, table, 2);
  expect([turnOf(table), offered(game, table)]).toEqual([2, []]);
});

test("a new hand is offered when the dealt one lies, until it is taken or the time is up", async () => {
  const game = await play();
  const table = stageClassic(game.world, [game.uid], { puppets: true, first: 0 });
  await game.until(() => table.state.phase === GameState.ReplaceHandCard);
  // The server is in the phase of the offer already, but the cards are still being dealt on the
  // screen.
  await game.advance(800);
  expect(game.shows("ReplaceHandCard")).toBe(false);
  await game.until("（5）");
  await game.tap("换牌");
  game.hide();
  await game.advance(300);
  await game.show();
  // The phase is still running at the return, yet a hand that was replaced is not offered again.
  expect([table.state.phase, game.shows("ReplaceHandCard")]).toEqual([GameState.ReplaceHandCard, false]);

  await game.reload();
  // A second game, in which the player does not answer, shows that the offer goes by itself when
  // the count has run out.
  const next = await play();
  stageClassic(next.world, [next.uid], { puppets: true, first: 0 });
  await next.until("（1）");
  await next.advance(1000);
  expect(next.shows("ReplaceHandCard")).toBe(false);
});

test("after a return that keeps the connection, as in the native app, every clock shows the time that is left", async () => {
  const game = await play();
  // Seat 4 draws the shuffle on top, which leaves the bomb for the player's own draw. This gives
  // two clocks to check: the one at the seat and the one of the question.
  const table = await atTable(game, { first: 4, pile: [Shuffle, ...pileWith(Diru)], hands: [[DefZado]] });
  await keepConnected();
  const beAway = async () => {
    game.hide();
    await game.advance(5000);
    await game.show();
  };
  // The distance in seconds between the shown number and the server's end of time. A clock that
  // stood still for the five seconds away would be far beyond the 1.5 allowed for rounding.
  const error = (shown: string) => Math.abs(Number(shown) - (table.state.clock!.endsAt - Date.now()) / 1000);

  moveFor(table, 4, "draw");
  await beAway();
  const { countdown } = seatNode(game, table, 0).get<Player>("Player")!;
  expect(error(countdown.secondsLabel.text)).toBeLessThan(1.5);
  await game.tap("TakeCard");
  await game.until("ZadoSelf");
  await beAway();
  expect(error(game.component<SecondsLeft>("SecondsLeft").label.text)).toBeLessThan(1.5);
});

test("who comes back as his turn begins can move, though its push overtakes an older snapshot", async () => {
  const game = await play();
  const table = await atTable(game, { first: 4 });
  const { network } = game.device;
  await keepConnected();
  // Only the requests of the return are to be slow; the latency falls to zero again before the
  // turn changes.
  network.latency = 500;
  const asked = game.asked(ACTION);
  game.hide();
  await game.show();
  // The snapshot is on its way back.
  await game.until(() => game.asked(ACTION) === asked + 2);
  network.latency = 0;
  moveFor(table, 4, "draw");
  await game.advance(2000);
  // The old snapshot must not take the turn away again. The exact count also shows that the client
  // does not go on asking.
  expect([game.shows("TakeCard"), game.asked(ACTION) - asked]).toEqual([true, 4]);
});

test("a card that the snapshot has brought already lies in the hand once when its push comes", async () => {
  const game = await play();
  const table = await atTable(game, { hands: [[Skip]], pile: pileWith(Reverse) });
  const { network } = game.device;
  await keepConnected();
  game.hide();
  // The push of the draw is made slow and the snapshot fast, so the same card arrives by two ways,
  // the snapshot first.
  network.latency = 1500;
  moveFor(table, 0, "draw");
  await game.advance(300);
  network.latency = 0;
  await game.show();
  expect(handOf(game)).toEqual([Skip, Reverse]);
  // Long enough for the late push to arrive. It must be recognised as known, or the hand would
  // hold two reverses.
  await game.advance(3000);
  expect(handOf(game)).toEqual([Skip, Reverse]);
});

test("a bomb that goes back to a random place makes the known places uncertain", async () => {
  const game = await play();
  // Bombs lie at places 1 and 3. The player draws the first, so the other moves up to place 2,
  // which is what the mark shows before the defuse.
  await atTable(game, { hands: [[Perspect, DefZado]], pile: pileWith(Diru, Skip, Diru), counter: true });
  await playCard(game, Perspect);
  await game.tap("知道了");
  await game.tap("TakeCard");
  expect(game.texts("ZadoIndex")).toEqual(["第2张"]);
  await game.tap("拆除@2x");
  await game.tap("随机");
  // With a bomb somewhere unknown, the other may have moved down by one or not, so no place is
  // certain.
  expect(game.shows("ZadoIndex")).toBe(false);
});

test("no bomb is marked after a cut in which the pile was shuffled, whatever comes before the table is renewed", async () => {
  const game = await play();
  const pile = pileWith(Skip, Skip, Diru);
  const table = await atTable(game, { hands: [[Prediction], [Shuffle, Skip]], pile, counter: true });
  await playCard(game, Prediction);
  await game.tap("知道了");
  // The player draws one of the two skips above the bomb, and the mark goes from place 3 to 2.
  moveFor(table, 0, "draw");
  await game.until("第2张");
  game.cut();
  moveFor(table, 1, { play: Shuffle });
  // The answer that renews the table is late, so the push of the skip arrives while the client
  // still has the places from before the shuffle.
  game.faults.plan("cgame.GameActionRsp", { delay: 1000, times: 1 });
  // Not awaited yet, because the next move has to fall into the time of the reconnection.
  const mended = game.mend();
  moveFor(table, 1, { play: Skip });
  await mended;
  await game.advance(3000);
  expect(game.shows("ZadoIndex")).toBe(false);
});

test("a player whose entry fails enters with the next try", async () => {
  const game = await play();
  // Two tries are refused, so the third one has to bring the player in.
  game.faults.plan("cgame.GameActionRsp", { refuse: { code: 500, msg: "忙" }, times: 2 });
  await atTable(game, { hands: [[Skip]] });
  expect(handOf(game)).toEqual([Skip]);
});

test("each card offers its own targets, and does to them what it says", async () => {
  const game = await play();
  const hands = [[Demand, Exchange, Skip], [], [Reverse], [TransferDouble, Shuffle], [Skip]];
  const table = await atTable(game, { hands, pile: pileWith() });
  await playCard(game, Demand);
  // Seat 1 has no card to give and is not offered; the player cannot ask himself.
  expect(offered(game, table)).toEqual([2, 3, 4]);
  // A tap on a seat that is not offered does nothing, and the choice stays open for seat 2.
  await tapSeat(game, table, 1);
  await tapSeat(game, table, 2);
  moveFor(table, 2, { give: Reverse });
  await game.advance(1000);
  expect(handOf(game)).toEqual([Exchange, Skip, Reverse]);

  await playCard(game, Exchange);
  // An exchange works with an empty hand too, so seat 1 is offered this time.
  expect(offered(game, table)).toEqual([1, 2, 3, 4]);
  await tapSeat(game, table, 3);
  await game.settle();
  // The player now holds what seat 3 had, while his skip and reverse have gone there.
  expect(handOf(game)).toEqual([TransferDouble, Shuffle]);

  await playCard(game, TransferDouble);
  expect(offered(game, table)).toEqual([0, 1, 2, 3, 4]);
  game.cut();
  await game.mend();
  // The choice belongs to the state of the game, so it is offered again when the table is set up
  // from the snapshot.
  expect(offered(game, table)).toEqual([0, 1, 2, 3, 4]);
  await tapSeat(game, table, 4);
  const badge = game.find("ActionCount");
  // The badge tells that the chosen seat owes two turns, and it lies beside that seat.
  expect([turnOf(table), badge.x, badge.get(game.engine.Sprite)!.frame!.address]).toEqual([
    4,
    290,
    "Game|Texture/Seat/owed_2",
  ]);
  expect(game.texts("LastMove")[0]).toMatch(/^你 对 .+ 使用了【双倍甩锅】$/);
  expect(offered(game, table)).toEqual([]);
});

test("a demanded card is given by button or by drag, or taken when the time is up", async () => {
  const game = await play({ isPlain: true });
  const table = await atTable(game, {
    hands: [
      [DefZado, Skip, Reverse],
      [Demand, Demand, Demand],
    ],
    first: 1,
    betLevel: BetLevel.Level4,
  });
  // Seat 1 asks three times in this test, once for each card that the player has.
  const demand = async () => {
    moveFor(table, 1, { play: Demand }, { choose: [0] });
    await game.until("拆弹专家2 向你索要，请选一张牌");
    await game.settle();
  };
  await demand();
  // The answer to the gift is held back far beyond the cut, so the player gives a card without
  // learning what became of it.
  game.faults.plan("cgame.GameActionRsp", { delay: 60_000, times: 1 });
  await tapCard(game, Reverse, "AskFor");
  await game.tap("给Ta");
  game.cut();
  await game.mend();
  await game.tap("给Ta");
  // The question has been put anew and nothing is chosen in it, so the button asks for a card
  // first.
  expect(game.toasts).toEqual(["请选择一张牌"]);
  await tapCard(game, Skip, "AskFor");
  await game.tap("给Ta");
  await game.until(() => !game.shows("AskFor"));
  await demand();
  await game.drag(cardNode(game, DefZado, "AskFor"), { to: "CardPutArea" });
  // The skip and the defuse card are gone by now, one by button and one by drag.
  expect([game.shows("AskFor"), handOf(game)]).toEqual([false, [Reverse]]);
  await demand();
  // From here the player does nothing. The clock runs out and the last card is taken, which also
  // leaves him with an empty hand and the tip that goes with it.
  await game.until("3", { in: "AskFor/AnswerClock" });
  await game.advance(5000);
  expect([game.shows("AskFor"), game.shows("NoCardTip"), held(table, 1)]).toEqual([
    false,
    true,
    [Skip, DefZado, Reverse],
  ]);
});

test("super cards: two picks for an exchange, no super card for a demand, no way out of a transfer", async () => {
  const game = await play();
  const superCards = [SuperExchange, SuperDemand, SuperDemand, SuperDemand, SuperTransfer];
  const hands = [[Skip, Perspect], [], [], [Transfer], [Reverse, Reverse]];
  const table = await atTable(game, { matchType: MatchType.Team3v3, hands, superCards, first: 3 });
  moveFor(table, 3, { play: SuperDemand });
  await game.advance(1000);
  // Cut while the super demand is open: the question returns and still refuses the super card,
  // which is the first toast.
  game.cut();
  await game.mend();
  await tapCard(game, SuperExchange, "SuperAskFor");
  await game.tap("给Ta");
  await tapCard(game, Perspect, "SuperAskFor");
  await game.tap("给Ta");
  await game.advance(1500);
  moveFor(table, 3, { play: Transfer }, { choose: [4] });
  // The turn reaches the player by a super transfer, under which his skip may not be played. That
  // is the second toast.
  moveFor(table, 4, { play: SuperTransfer }, { choose: [0] });
  await game.advance(2500);
  await playCard(game, Skip);
  expect(game.toasts).toEqual(["超级牌不能被索要", "超级甩锅下无法使用转向、跳过、洗牌、甩锅"]);

  await playCard(game, SuperExchange);
  // The second tap on seat 3 takes the first one back, so the exchange is between seats 4 and 0:
  // the player gets the two reverses and seat 4 the skip.
  for (const seat of [3, 3, 4, 0]) await tapSeat(game, table, seat);
  await game.advance(1500);
  expect([handOf(game), held(table, 4)]).toEqual([[Reverse, Reverse], [Skip]]);
});

test("a mate is saved, tells what they saw, and shows their hand once the player is dead", async () => {
  const game = await play();
  // Seat 1 has no defuse card, so its draw puts the question to the mate at seat 0, whose own card
  // is spent on it.
  const hands = [[DefZado], [Prediction, Skip], [TransferDouble]];
  const table = await atTable(game, { matchType: MatchType.Team, hands, pile: pileWith(Diru), first: 1 });
  moveFor(table, 1, { play: Prediction });
  await game.until("第1张");
  await game.tap("知道了");
  moveFor(table, 1, "draw");
  await game.until("队友摸到炸弹，是否帮他拆除？");
  game.cut();
  await game.mend();
  await game.tap("拆除@2x");
  // The bomb goes back on top, so that the player's own draw is sure to hit it. He has nothing
  // left to defuse it with.
  await game.tap("1@2x");
  moveFor(table, 2, { play: TransferDouble }, { choose: [0] });
  await game.advance(2000);
  await game.tap("TakeCard");
  expect(game.shows("你没有拆除牌")).toBe(true);
  await game.tap(await game.until("继续观战"));
  // The hand on the screen is now that of the mate, who has played the prediction and kept the
  // skip.
  expect([handOf(game), game.shows("正在观看队友的手牌")]).toEqual([[Skip], true]);

  await game.reload();
  // After the restart the client has to find out again whose hand to follow, and the mate's draw
  // must still show there.
  moveFor(table, 1, "draw");
  await game.advance(1000);
  expect(handOf(game)).toEqual([Skip, Shuffle]);
});

test("what players call out is in memory before it is heard", async () => {
  const game = await play();
  const table = await atTable(game, { hands: [[Skip], [Demand]], first: 1 });
  // Set after the table has loaded, so a sound fetched when it is first needed would be caught.
  const fetched = vi.spyOn(game.device.network, "reach");
  moveFor(table, 1, { play: Demand }, { choose: [0] });
  await game.until("给Ta");
  await game.advance(1000);
  // The two calls come from the demand itself. Without this count the check below would also pass
  // if nothing were heard.
  expect(game.device.sounds.filter((url) => url.includes("_use_"))).toHaveLength(2);
  expect(fetched.mock.calls.flat().filter((url) => url.endsWith(".mp3"))).toEqual([]);
});

test("a watcher sees backs only, and leaves without being asked", async () => {
  const game = await play();
  // The game is staged for another player alone. The test's own player has no seat in it.
  const friend = game.uid + 1;
  const table = stageClassic(game.world, [friend], {
    hands: [[Shuffle, Skip]],
    pile: pileWith(),
    puppets: true,
    first: 0,
  });
  table.enter(friend);
  await game.until(() => table.state.phase === GameState.Play);
  const { GameStore } = await import("client/Scripts/Store/GameStore");
  const { AssetUtil } = await import("client/Scripts/Utils/AssetUtil");
  // The store is told whom to watch and which game it is before the scene opens, because the table
  // is set up from both.
  GameStore.setWatcher(friend);
  GameStore.setRid(table.seating.rid);
  await game.finish(AssetUtil.switchScene("Game"));
  await game.settle();
  moveFor(table, 0, { play: Shuffle });
  await game.settle();
  // The friend has played one of two cards. The other is known by its type 0, which stands for a
  // back.
  expect([handOf(game), game.shows("TakeCard")]).toEqual([[0], false]);
  moveFor(table, 0, "draw");
  await game.settle();
  expect(handOf(game)).toEqual([0, 0]);
  await game.tap("NotRid");
  // Leaving clears the watching and the game's number too, or the next table would be entered as a
  // watcher.
  expect([game.scene, GameStore.isWatcher, GameStore.getRid()]).toEqual(["Home", false, 0]);
});

test("a living player is asked before leaving; a game that has vanished says so once", async () => {
  const game = await play();
  const first = await atTable(game);
  await game.tap("NotRid");
  await game.tap("继续游戏");
  await game.tap("NotRid");
  await game.tap("退出");
  // Leaving counts on the server as well: the seat is marked as left.
  expect([game.scene, first.state.seats[0]!.hasLeft]).toEqual(["Home", true]);

  const table = await atTable(game);
  game.faults.plan("cgame.GameActionRsp", { refuse: { code: 501, msg: "游戏不存在" } });
  // Two pushes in a row each lead to a refused request, yet one message is enough.
  for (const _ of [1, 2])
    table.step((step) => step.tell(() => ({ event: PushEvent.OneMoreGame, message: {} })));
  await game.settle();
  expect(game.findAll("游戏不存在")).toHaveLength(1);
  await game.tap("确定");
  expect([game.scene, game.shows("游戏不存在")]).toEqual(["Home", false]);
});

test("the question whether to leave makes way for a drawn bomb", async () => {
  const game = await play();
  const table = await atTable(game, { hands: [[DefZado]], pile: pileWith(Diru) });
  await game.tap("NotRid");
  moveFor(table, 0, "draw");
  await game.until("ZadoSelf");
  expect(game.shows("继续游戏")).toBe(false);
});

test("a skin whose effects have neither parts nor movement holds nothing up", async () => {
  const game = await play();
  const table = await atTable(game, {
    hands: [
      [Skip, Reverse],
      [Exchange, Demand, Transfer, Shuffle],
    ],
    first: 1,
  });
  // Imported after the game has started, so that the skins are replaced in the module that this
  // game uses.
  const { seams } = await import("./seams");
  const loader = {
    // The effect is an empty node without any animation, and there is no sound for it.
    getAnimPrefab: () => ({ create: () => new game.engine.Node("bare") }),
    getAudioClip: () => null,
  };
  seams.cardSkins = {
    getCardImage: () => null,
    getCardSkinController: () => ({ propId: 14001, loader }),
    clear() {},
  };
  moveFor(table, 1, { play: Demand }, { choose: [0] });
  await game.advance(1000);
  await tapCard(game, Skip, "AskFor");
  await game.tap("给Ta");
  // The exchange below hands this transfer to seat 1, which needs it for the last move.
  table.state.seats[0]!.hand.push({ id: 900, type: Transfer, skin: 0 });
  moveFor(table, 1, { play: Exchange }, { choose: [0] });
  await game.advance(1000);
  // Seat 1 gave away the transfer, the shuffle and the skip it had been given; its demand and its
  // exchange are played.
  expect(handOf(game)).toEqual([Transfer, Shuffle, Skip]);
  // The missing parts do raise an error here, which is expected and logged. The turn must pass all
  // the same.
  game.allowError(/甩锅出现异常/);
  moveFor(table, 1, { play: Transfer }, { choose: [0] });
  await game.advance(2000);
  expect([game.shows("bare"), game.shows("TakeCard")]).toEqual([false, true]);
});

test("ten games in a row leave no more nodes, listeners or assets behind than one", async () => {
  // Enough coins to enter ten games.
  const game = await play({ prepare: (world, { uid }) => (world.players.get(uid).coin = 100_000) });
  const { loaded, stage, Node } = game.engine;
  const { ZozEmitter } = await import("client/Scripts/ZozAdaptor/ZozEmitter");
  // Records the nodes as they are added, so that those already taken off the stage can be checked
  // too.
  const made = vi.spyOn(Node.prototype, "append");
  const leftBehind = async () => {
    const table = await atTable(game, { hands: [[TransferDouble, Skip]], pile: pileWith(Diru) });
    await playCard(game, TransferDouble);
    await tapSeat(game, table, 1);
    moveFor(table, 1, "draw");
    await game.settle();
    const nodes = made.mock.calls
      .map(([node]) => node)
      .filter(({ name }) => /^(CardPrefab|Player|TransferOther)$/.test(name));
    await game.tap("NotRid");
    await game.tap("退出");
    await game.advance(3000);
    // A node that is off the stage but not destroyed would still be valid, and the path tells
    // which one it is.
    expect(nodes.filter(({ valid }) => valid).map(({ path }) => path)).toEqual([]);
    expect(ZozEmitter.has("quarrow_game_ction")).toBe(false);
    let shown = 0;
    stage.root.walk(() => shown++);
    // Keys with /files/ are left out of the count; the rest must not grow from game to game.
    return { shown, assets: [...loaded.keys()].filter((key) => !key.includes("/files/")).length };
  };
  // Measured after one game and not before it, because what the first game loads and keeps is no
  // leak. Eight games follow unmeasured, and the tenth is compared with the first.
  const first = await leftBehind();
  for (let played = 2; played < 10; played++) await leftBehind();
  expect(await leftBehind()).toEqual(first);
});

test("the table of a custom room carries the number by which friends enter the room", async () => {
  const game = await play();
  await atTable(game, { matchType: MatchType.SingleRoom, betLevel: 0 });
  // The number is read from the server's team, as it differs from game to game.
  const { tid } = game.world.part(Teams).of(game.uid)!;
  expect(game.texts("Header")).toEqual([String(tid)]);
  // After a restart the client has to learn the number again from the server.
  await game.reload({ upTo: "greeted" });
  await game.until("HasRid");
  expect(game.texts("Header")).toEqual([String(tid)]);
});

test.each([10, 12, 15])("a hand of %i cards lies in the middle of the table", async (count) => {
  const game = await play();
  await atTable(game, { hands: [Array.from({ length: count }, () => Skip)] });
  const boxes = game.findAll("HandCardArea/CardPrefab").map(({ worldBox }) => worldBox);
  // From the left edge of the first card to the right edge of the last, so the width of a card
  // does not shift the middle.
  const [left, right] = [boxes[0]!.x, boxes.at(-1)!.x + boxes.at(-1)!.width];
  // The count shows that no card is missing; the second number is the distance from the middle of
  // the canvas, rounded to whole units.
  expect([boxes.length, Math.round((left + right) / 2 - game.find("Canvas").worldPosition.x)]).toEqual([
    count,
    0,
  ]);
});
