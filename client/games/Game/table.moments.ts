/*
 * Stages classic tables in chosen states and pictures them: the deal, the hand, bombs, card
 * effects, team play, chat and waiting. `atTable` or `stageClassic` sets hands and pile; the user
 * then acts through taps, and other seats through `moveFor`. Some moments also write to
 * `table.state` directly to reach a situation quickly. Effects are caught in mid-flight, so the
 * times given to `advance` belong to the pictures after them. A few moments take no picture and
 * just leave the table in the wanted state.
 */
import { BetLevel, CardType, MatchType } from "client/Scripts/Service/Constant";
import { PushEvent } from "client/Scripts/Service/Enums";
import { Wardrobes } from "server/economy";
import { showMateHand } from "server/features/classic/rules/turns";
import { moveFor, stageClassic } from "server/features/classic/testing";
import { moments } from "testing/moments";
import type { Header } from "./Scripts/Desk/Header";
import type { GameUIManager } from "./Scripts/Manager/GameUIManager";
import { atTable, playCard, tapCard, tapSeat } from "./Scripts/testing";

const { DefZado, Shuffle, BottomCard, Perspect, Prediction, Skip, Reverse, Demand, Exchange } = CardType;
const { Transfer, TransferDouble, Diru, SuperExchange, SuperDemand, SuperTransfer } = CardType;

/**
 * Eleven kinds, one card of each. The hand and pile sizes below count on this number, for instance
 * the picture "twelve", which is this list and one more Skip.
 */
const EVERY_KIND = [
  DefZado,
  Shuffle,
  BottomCard,
  Perspect,
  Prediction,
  Skip,
  Reverse,
  Demand,
  Exchange,
  Transfer,
  TransferDouble,
];
/**
 * Holds one DefZado, so whoever has this hand can defuse one bomb.
 */
const FIVE = [DefZado, Skip, Perspect, Transfer, Demand];
/** With a bomb for everybody but one, so that the game ends before the pile does. */
const pileWith = (...top: CardType[]) => [...top, ...EVERY_KIND, Diru, Diru, Diru, Diru, Diru];

export default moments({
  async "classic deal"(game, picture) {
    stageClassic(game.world, [game.uid], { puppets: true, first: 0 });
    await game.until("ReplaceHandCard");
    await game.advance(630);
    await picture("dealing");
    await game.advance(1500);
    await picture("offer");
    await game.until("TurnSelf");
    await game.advance(450);
    await picture("my turn");
    await game.tap("NotRid");
    await picture("quit");
    await game.tap("继续游戏");
    // Called on the manager because this table has no mate, so the button alone gives the plain
    // question pictured before.
    game.component<GameUIManager>("GameUIManager").showMateQuitConfirm();
    await game.settle();
    await picture("quit with a mate");
  },

  async "classic hand"(game, picture) {
    // The pile starts with Skip and then Diru, so Prediction and Perspect have a bomb to find in
    // second place.
    const table = await atTable(game, {
      hands: [[...EVERY_KIND, Skip]],
      pile: pileWith(Skip, Diru),
      counter: true,
    });
    await picture("twelve");
    await tapCard(game, Prediction);
    await picture("raised");
    await game.tap("GiveCard");
    await game.advance(600);
    await picture("prediction");
    await game.tap("btn_confirm");
    await playCard(game, Perspect);
    await game.advance(600);
    await picture("x-ray");
    await game.tap("btn_confirm");
    await playCard(game, TransferDouble);
    await picture("target choice");
    await tapSeat(game, table, 2, false);
    await game.advance(560);
    await picture("pans");
    await game.advance(4000);
    await tapCard(game, Reverse);
    await picture("card tip");
  },

  async "classic bomb"(game, picture) {
    const table = await atTable(game, { hands: [FIVE, [Skip]], pile: pileWith(Diru), counter: true });
    await game.tap("TakeCard");
    await picture("drawn");
    await game.tap("拆除@2x");
    await picture("putting back");
    // Puts the bomb back in first place, so the next draw takes it. That is seat 1's, whose only
    // card is Skip; having nothing to defuse with, it blows up.
    await game.tap("1@2x");
    await game.advance(200);
    await picture("defused");
    await game.advance(1000);
    moveFor(table, 1, "draw");
    await game.advance(1200);
    await picture("at a seat");
    await game.until("BoomExplodeOther");
    await game.advance(300);
    await picture("bang");
    await game.advance(2000);
    await picture("out");
  },

  async "classic effects"(game, picture) {
    const table = await atTable(game, { hands: [FIVE, EVERY_KIND], first: 1 });
    // Takes the picture `ms` after the move, while the effect is running, then waits another 1600
    // ms so that it does not run into the next one.
    const show = async (label: string, ms: number) => {
      await game.advance(ms);
      await picture(label);
      await game.advance(1600);
    };
    moveFor(table, 1, { play: Shuffle });
    await show("shuffle", 230);
    moveFor(table, 1, { play: Perspect });
    await show("x-ray", 750);
    moveFor(table, 1, { play: Demand });
    await game.settle();
    // A card with a target takes two moves: the play, then the choice. The answer [0] makes the
    // user the target.
    moveFor(table, 1, { choose: [0] });
    await game.advance(800);
    await tapCard(game, Skip, "AskFor");
    await picture("demand");
    // Without `settle: false` the tap would let the screen come to rest, and the card on its way
    // could not be caught 400 ms later.
    await game.tap("给Ta", { settle: false });
    await show("given", 400);
    moveFor(table, 1, { play: TransferDouble });
    await game.settle();
    moveFor(table, 1, { choose: [0] });
    await show("hit", 560);
    await picture("owing");
  },

  async "classic 2v2"(game, picture) {
    const hands = [FIVE, [Skip, Reverse, Shuffle], FIVE, [DefZado]];
    const table = await atTable(game, { matchType: MatchType.Team, hands, pile: pileWith(Diru), first: 1 });
    await picture("table");
    await game.tap("ShowHandCards");
    await picture("mate's hand");
    await game.tap("MateHandCards/close");
    moveFor(table, 1, "draw");
    await game.advance(1000);
    await picture("mate's bomb");
    // Seat 1 has drawn the bomb and holds no DefZado, so it is the user who defuses it, with the
    // one in FIVE. The bomb goes back to first place for the mate's second draw.
    await game.tap("拆除@2x");
    await game.tap("1@2x");
    // Now the mate gets a DefZado of its own, to show the other case, in which it puts the bomb
    // back itself.
    table.state.seats[1]!.hand.push({ id: 900, type: DefZado, skin: 0 });
    // The turn is kept in two places, the current seat and the clock, and both must name the same
    // player for the move that follows.
    table.state.current = table.state.clock!.on[0] = table.state.seats[1]!.uid;
    moveFor(table, 1, "draw");
    await game.settle();
    // Set after the draw and before the defusing, so the bomb is already in the mate's hand when
    // it goes on auto.
    table.state.seats[1]!.isAuto = true;
    moveFor(table, 1, { defuse: 3 });
    await game.advance(1500);
    await picture("put back");
    await game.advance(3000);
    await picture("mate on auto");
  },

  async "classic chat"(game, picture) {
    await atTable(game, { matchType: MatchType.Team3v3 });
    await game.tap("MsgIcon");
    await picture("to the team");
    // The panel opens on the team's messages; the tab switches it to everybody's, and the phrase
    // is then sent there.
    await game.tap("Panel/Tab");
    await picture("to all");
    await game.tap("打得不错");
    await game.advance(4500);
    await picture("sent");
  },

  async "classic 3v3"(game, picture) {
    // One super card for each of the six seats, in seat order: seat 0 has SuperExchange and seat 4
    // SuperTransfer, which are played below.
    const superCards = [SuperExchange, SuperDemand, SuperTransfer, SuperDemand, SuperTransfer, SuperExchange];
    const table = await atTable(game, { matchType: MatchType.Team3v3, superCards });
    await picture("table");
    await playCard(game, SuperExchange);
    await tapSeat(game, table, 1);
    await picture("first pick");
    // SuperExchange takes two targets, so the effect starts only after this second pick.
    await tapSeat(game, table, 4);
    await game.advance(450);
    await picture("super exchange");
    await game.advance(1500);
    // Gives the turn to a seat outside the normal order. It needs a running clock, since its first
    // entry is overwritten along with the current player.
    const turnTo = (seat: number) =>
      (table.state.current = table.state.clock!.on[0] = table.state.seats[seat]!.uid);
    // Sides are compared rather than assumed from seat numbers. There must be such a foe: with
    // none, the index would be -1 and `turnTo` would fail on the absent seat.
    const foe = table.state.seats.findIndex(
      ({ side, superCard }) => side !== table.state.seats[0]!.side && superCard === SuperDemand,
    );
    turnTo(foe);
    moveFor(table, foe, { play: SuperDemand });
    await game.advance(900);
    await picture("super demand");
    await game.advance(12_000);
    turnTo(4);
    moveFor(table, 4, { play: SuperTransfer });
    await game.settle();
    moveFor(table, 4, { choose: [0] });
    await game.advance(700);
    await picture("super transfer");
  },

  async "classic lightning"(game) {
    const table = await atTable(game, { matchType: MatchType.Team3v3, superCards: [SuperDemand] });
    await playCard(game, SuperDemand);
    // Waits on the table's state rather than on a screen: the moment ends as soon as somebody has
    // been asked.
    await game.until(() => table.state.asked.length);
  },

  async "classic death"(game, picture) {
    // The user's lone Skip cannot defuse the Diru on top, so the first draw is fatal and the mate
    // in seat 1 plays on.
    const table = await atTable(game, {
      matchType: MatchType.Team,
      hands: [[Skip], [Reverse, Demand]],
      pile: pileWith(Diru),
    });
    await game.tap("TakeCard");
    await picture("no defuse");
    await game.until("BoomSelf");
    await game.advance(300);
    await picture("bang");
    await game.tap(await game.until("继续观战"));
    await picture("mate's hand");
    // Eleven more cards on top of Reverse and Demand make the thirteen of the last picture. Their
    // ids run from 900 to 910, so no two of them are the same.
    table.state.seats[1]!.hand.push(...EVERY_KIND.map((type, index) => ({ id: 900 + index, type, skin: 0 })));
    table.state.matchType = MatchType.TeamRoom;
    // The state was changed behind the client's back, so the mate's hand is sent to the user
    // again, and the header is refreshed by hand below for the new match type.
    table.step((step) => showMateHand(table.state, step, table.state.seats[0]!, [game.uid]));
    await game.settle();
    game.component<Header>("GameHeader").refresh();
    await picture("thirteen in a room");
  },

  "classic green table": {
    uid: 10_000_002,
    // Takes off whatever the player wears before the game starts, so the table is shown without
    // any outfit from the wardrobe.
    prepare: (world, { uid }) => {
      const wardrobe = world.part(Wardrobes).of(uid);
      for (const id of wardrobe.worn()) wardrobe.takeOff(id);
    },
    run: (game) => atTable(game, { counter: true, first: 3 }),
  },

  "classic counter over six seats": (game) =>
    atTable(game, { matchType: MatchType.Team3v3, counter: true, first: 3 }),

  "classic anonymous": (game) => atTable(game, { betLevel: BetLevel.Level4, first: 2 }),

  async "classic waiting"(game, picture) {
    // Only the user's client runs here, so the second player does not come in and the waiting
    // cover stays up.
    const table = stageClassic(game.world, [game.uid, game.uid + 1]);
    await game.until("等待玩家进入游戏");
    await game.advance(1500);
    await picture("cover");
    // The time-out is sent as an event at once, which shows its message without waiting for the
    // real limit.
    table.step((step) => step.tell(() => ({ event: PushEvent.StartTimeout, message: {} })));
    await game.settle();
    await picture("time-out");
  },
});
