import { RodUroGameConst } from "client/games/RodUro/Scripts/Define/RodUroEnum";
import { Refusal } from "server/feature";
import { clockOn, finish, nextSeat, type Rules, type Step } from "server/table/rules";
import { advise } from "./advice";
import { DECK, gameInfoOf, isHonest, living, mustChallenge, playerOf, SUBJECTS } from "./game";
import type { Game, Move, Player, Push } from "./game";

const { CARD_COUNT_PER_GAMER, MAX_SELECT_CARD_COUNT } = RodUroGameConst;

/** Seconds to decide. */
const [TURN_TIME, CUT_TIME] = [20, 12];
/** Seconds that the screens need, with a moment to read what they show. */
const SHOWN = { opening: 2.3, hand: 1, subject: 6.6, play: 1.7, challenge: 3.2, safeCut: 3.4, explosion: 6 };

export const rules: Rules<Game, Move, Push> = {
  advise,
  missesUntilAuto: 2,

  start(game, step) {
    game.startTime = Math.floor(step.now / 1000);
    // Dealing comes before the push, so that the first gameInfo already has the round, the subject
    // and the card counts.
    deal(game, step, SHOWN.opening);
    announce("tmproom.PushLCGameStart", game, step);
  },

  act(game, uid, move, step) {
    const isCut = typeof move === "object" && "cut" in move;
    // The next player may act during played, without waiting for the animation to end. Deal,
    // aftermath and over accept no move at all.
    const isOpen = isCut ? game.phase === "punish" : game.phase === "turn" || game.phase === "played";
    if (!isOpen || uid !== game.current) throw new Refusal(500, "还没有轮到你");
    const player = playerOf(game, uid);
    if (move === "challenge") challenge(game, player, step);
    else if ("cut" in move) cut(game, player, move.cut, step);
    else play(game, player, move.play, step);
  },

  timeUp(game, step) {
    switch (game.phase) {
      case "turn":
      case "punish":
        // Returns instead of breaking, because the move sends its own push and needs no
        // StateChange after it.
        return rules.act(game, game.current, advise(game, game.current, step.chance), step);
      case "over":
        return end(game, step);
      case "aftermath":
        deal(game, step);
        break;
      case "deal":
        ask(game, "turn", TURN_TIME, step);
        break;
      case "played":
        ask(game, "turn", TURN_TIME, step);
        announce("tmproom.PushLCNextGamer", game, step);
    }
    announce("tmproom.PushLCStateChange", game, step);
  },

  /** A bot hesitates over its wires. */
  thinking: ({ phase }) => (phase === "punish" ? [1.8, 3.5] : [0.8, 2.8]),

  isOut: (game, uid) => playerOf(game, uid).rank > 0,
};

function deal(game: Game, step: Step<Push>, before = 0): void {
  const players = living(game);
  // Raised before the ids are made, since they start at round times 20: round one has 20 to 39,
  // round two 40 to 59.
  game.round++;
  // A card's id says nothing of its kind, and never comes twice in a game.
  const deck = step.chance
    .shuffled(DECK)
    .map((cardType, index) => ({ cardId: game.round * DECK.length + index, cardType }));
  // Only the living get cards, so the rest of the deck stays out of the round once somebody has
  // died.
  for (const player of players)
    player.hand = deck.splice(0, CARD_COUNT_PER_GAMER).toSorted((a, b) => a.cardType - b.cardType);
  game.subject = step.chance.pick(SUBJECTS);
  game.lastPlay = null;
  show(game, "deal", before + players.length * SHOWN.hand + SHOWN.subject, step);
}

function play(game: Game, player: Player, ids: number[], step: Step<Push>): void {
  // The Set drops repeated ids, so [21, 21] yields at most one card for two ids and fails the
  // length check below. All checks come before the first change to the game.
  const cards = [...new Set(ids)].flatMap((id) => player.hand.filter(({ cardId }) => cardId === id));
  if (mustChallenge(game, player.uid)) throw new Refusal(500, "其他人都没牌了，现在只能质疑噢");
  if (!ids.length || ids.length > MAX_SELECT_CARD_COUNT) throw new Refusal(400, "每次只能出1到3张牌");
  if (cards.length !== ids.length) throw new Refusal(400, "你没有这些牌");
  const { uid } = player;
  player.hand = player.hand.filter((card) => !cards.includes(card));
  game.lastPlay = { uid, cards };
  // mustChallenge was false, so somebody else still holds cards and the search finds a seat. The
  // dead are passed over too, as their hands are empty.
  game.current = nextSeat(game.seats, uid, 1, ({ hand }) => hand.length > 0)!.uid;
  show(game, "played", SHOWN.play, step);
  // The clock set by show covers only the animation, while the deadline that the screens get is
  // already that of the next player's turn.
  game.deadline = clockOn([], TURN_TIME, step, SHOWN.play);
  const body = { gameInfo: gameInfoOf(game), uid, cardCount: cards.length };
  step.tell(() => ({ name: "tmproom.PushLCPlayCard", body }));
}

function challenge(game: Game, { uid }: Player, step: Step<Push>): void {
  if (!game.lastPlay) throw new Refusal(500, "还没有人出牌，不能质疑");
  const { uid: beQueryUid, cards } = game.lastPlay;
  // One false card makes the whole play a lie. With subject LCC_1, a play of LCC_1 and LCC_2 sends
  // its player to the wires; LCC_1 with the wild LCC_4 is honest and sends the challenger.
  game.wasLie = cards.some((card) => !isHonest(game, card));
  game.current = game.wasLie ? beQueryUid : uid;
  ask(game, "punish", CUT_TIME, step, SHOWN.challenge);
  const body = { gameInfo: gameInfoOf(game), uid, beQueryUid, isSuccess: game.wasLie, cards };
  step.tell(() => ({ name: "tmproom.PushLCQuery", body }));
}

/** Who survives the cut opens the next round. */
function cut(game: Game, player: Player, wireId: number, step: Step<Push>): void {
  if (!player.wireIds.includes(wireId)) throw new Refusal(400, "这根引线不能剪");
  const { uid } = player;
  // The live wire is one of three, so after two safe cuts only it is left and the third cut is
  // always fatal.
  const isDie = wireId === player.liveWire;
  player.wireIds = player.wireIds.filter((wire) => wire !== wireId);
  if (isDie) {
    // Counted while this player's rank is still 0, so they count themselves: the first of four to
    // die gets rank 4.
    player.rank = living(game).length;
    player.hand = [];
    game.current = nextSeat(game.seats, uid, 1, ({ rank }) => !rank)!.uid;
  }
  const winCoin = isDie ? step.settle({ uid, rank: player.rank }).coin : 0;
  show(game, living(game).length > 1 ? "aftermath" : "over", isDie ? SHOWN.explosion : SHOWN.safeCut, step);
  const outcome = { uid, wireId, isDie, rank: player.rank, winCoin, isQuerySuccess: game.wasLie };
  step.tell(() => ({ name: "tmproom.PushLCTriggerZado", body: { gameInfo: gameInfoOf(game), ...outcome } }));
}

function end(game: Game, step: Step<Push>): void {
  // The phase over is set only when a cut leaves one player alive, so the first of the living is
  // the winner.
  living(game)[0]!.rank = 1;
  const rankArray = game.seats.map(({ uid, rank }) => ({ uid, rank, coin: step.settle({ uid, rank }).coin }));
  finish(game);
  announce("tmproom.PushLCStateChange", game, step);
  step.tell(() => ({ name: "tmproom.PushLCGameOver", body: { rankArray } }));
}

/** Sends a push that carries nothing but the game. */
export function announce(
  name: `tmproom.PushLC${"GameStart" | "StateChange" | "NextGamer"}`,
  game: Game,
  step: Step<Push>,
): void {
  step.tell(() => ({ name, body: { gameInfo: gameInfoOf(game) } }));
}

/**
 * Nobody is asked to act here, and timeUp moves the game on when the clock runs out. The deadline
 * stays untouched, which is why play sets it separately.
 */
function show(game: Game, phase: Game["phase"], seconds: number, step: Step<Push>): void {
  game.phase = phase;
  game.clock = clockOn([], seconds, step);
}

/**
 * Puts the clock on game.current, so a caller has to choose that player first, as challenge does.
 * Clock and deadline are one and the same here.
 */
function ask(game: Game, phase: Game["phase"], seconds: number, step: Step<Push>, pause = 0): void {
  game.phase = phase;
  game.deadline = game.clock = clockOn([game.current], seconds, step, pause);
}
