import { Refusal } from "server/feature";
import { clockOn, nextSeat, type Rules, type Step } from "server/table/rules";
import {
  CardType,
  Direction,
  GameOverType,
  MAX_ANGER,
  PushEvent,
  type Push,
} from "client/games/Zoz/Scripts/net/wire";
import { advise } from "./bot";
import { eliminate, end } from "./ending";
import { seenBy, snapshotOf } from "./snapshot";
import { angerAfter, draw, playerOf, sidesAlive, type CatState, type Move, type Player } from "./state";

const HAND_SIZE = 4;
/** The first card is a number up to this one, and sets the anger to ten times as much. */
const HIGHEST_FIRST_CARD = 6;
/** Seconds of a whole game, and of its sped-up end. */
export const [GAME_TIME, SPEED_UP_TIME] = [300, 120];

/** Seconds to think, and seconds that the screens need for a card, a swap and an explosion. */
const NORMAL = { turn: 15, pick: 10, card: 2.6, swap: 1.9, explosion: 7.4 };
const SPED_UP = { turn: 8, pick: 6, card: 1.8, swap: 1.3, explosion: 5.8 };
/** Seconds before the first card is turned, and before the exchange picker opens. */
const [DEAL_PAUSE, PICKER_PAUSE] = [1, 3];

const paceOf = ({ isSpeedUp }: CatState) => (isSpeedUp ? SPED_UP : NORMAL);

/** Everybody plays a card in turn and draws another. Whoever brings the cat's anger to 100 is out. */
export const rules: Rules<CatState, Move, Push> = {
  start(state, step) {
    for (const player of state.seats) {
      player.cards = Array.from({ length: HAND_SIZE }, () => draw(state, step.chance));
    }
    state.endsAt = step.now + GAME_TIME * 1000;
    state.player = step.chance.pick(state.seats).uid;
    pause(state, "deal", DEAL_PAUSE, step);
    step.tell((viewer) => ({
      event: PushEvent.PushEventStart,
      message: snapshotOf(state, viewer, step.now),
    }));
  },

  act(state, uid, move, step) {
    if (!state.clock?.on.includes(uid)) throw new Refusal(500, "还没轮到你");
    if ("play" in move) play(state, playerOf(state, uid), move.play, step);
    else swap(state, playerOf(state, uid), move.swapWith, step);
  },

  timeUp(state, step) {
    if (state.phase === "deal") flip(state, step);
    else if (step.now >= state.endsAt) end(state, GameOverType.TimeOut, step);
    else if (state.phase === "flip" || state.phase === "show") passTurn(state, step);
    else rules.act(state, state.player, advise(state, state.player, step.chance), step);
  },

  leave(state, uid, step) {
    const player = playerOf(state, uid);
    if (player.isOut) return;
    player.hasFled = true;
    // A deserter pays at once, before they can stake the coins elsewhere.
    step.settle({ uid, rank: sidesAlive(state).length });
    step.tell(() => ({ event: PushEvent.PushEventLeave, message: { leave_uid: uid } }));
  },

  leaveResults(state, uid, step) {
    playerOf(state, uid).hasLeft = true;
    step.tell(() => ({ event: PushEvent.PushEventLeave, message: { leave_uid: uid } }));
  },

  isOut: (state, uid) => playerOf(state, uid).isOut,

  advise,
  missesUntilAuto: 2,
  offersReturn: true,
  thinking: () => [0.5, 1.6],
};

function flip(state: CatState, step: Step<Push>): void {
  const score = step.chance.pick(Array.from({ length: HIGHEST_FIRST_CARD }, (_, index) => index + 1));
  state.anger = score * 10;
  // The screens deal seat by seat before they turn the card and count its anger.
  pause(state, "flip", 0.4 * state.seats.length + 2.8, step);
  const message = { id: ++state.lastCardId, type: CardType.CardTypeNum, score, curr_score: state.anger };
  step.tell(() => ({ event: PushEvent.PushEventFlipCard, message }));
}

function passTurn(state: CatState, step: Step<Push>): void {
  if (!state.isSpeedUp && state.endsAt - step.now <= SPEED_UP_TIME * 1000) {
    state.isSpeedUp = true;
    step.tell(() => ({ event: PushEvent.PushEventSpeedUp, message: { is_speed_up: true } }));
  }
  const way = state.direction === Direction.Clockwise ? 1 : -1;
  state.player = nextSeat(state.seats, state.player, way, ({ isOut }) => !isOut)!.uid;
  state.owed = state.nextPlaysTwo ? 2 : 0;
  state.nextPlaysTwo = false;
  awaitCard(state, 0, step);
  step.tell(() => ({ event: PushEvent.PushEventTurnRound, message: {} }));
}

function play(state: CatState, player: Player, cardId: number, step: Step<Push>): void {
  if (state.phase !== "turn") throw new Refusal(500, "请先选择交换的玩家");
  const card = player.cards.find(({ id }) => id === cardId);
  if (!card) throw new Refusal(500, "你没有这张牌");
  player.cards = player.cards.filter((other) => other !== card);
  state.owed = Math.max(0, state.owed - 1);
  const after_score = angerAfter(state.anger, card);
  const message = { uid: player.uid, card, after_score, last_score: state.anger };
  step.tell(() => ({ event: PushEvent.PushEventDiscard, message }));

  // After an explosion the anger is what it was before the fatal card.
  if (after_score >= MAX_ANGER) {
    state.nextPlaysTwo = false;
    pause(state, "show", paceOf(state).explosion, step);
    eliminate(state, player, step);
    return;
  }
  state.anger = after_score;
  refill(state, player, step);
  if (card.type === CardType.CardTypeAddTwo) state.nextPlaysTwo = true;
  if (card.type === CardType.CardTypeReverse) {
    state.direction =
      state.direction === Direction.Clockwise ? Direction.CounterClockwise : Direction.Clockwise;
  }
  if (card.type === CardType.CardTypeExchange) {
    state.phase = "exchange";
    state.clock = clockOn([player.uid], paceOf(state).pick, step, PICKER_PAUSE);
  } else goOn(state, paceOf(state).card, step);
}

function refill(state: CatState, player: Player, step: Step<Push>): void {
  const card = draw(state, step.chance);
  player.cards.push(card);
  step.tell((viewer) => ({
    event: PushEvent.PushEventGrabCard,
    message: { grab_uid: player.uid, card: seenBy(viewer, card, player, state) },
  }));
}

function swap(state: CatState, player: Player, target: number, step: Step<Push>): void {
  if (state.phase !== "exchange") throw new Refusal(500, "现在不能交换手牌");
  const other = state.seats.find(({ uid, isOut }) => uid === target && !isOut);
  if (!other || other === player) throw new Refusal(500, "不能和这名玩家交换");
  [player.cards, other.cards] = [other.cards, player.cards];
  goOn(state, paceOf(state).swap, step);
  step.tell(() => ({ event: PushEvent.PushEventExchange, message: { uid: player.uid, target } }));
}

/** When the move has been shown, its player plays the second of two cards, or the turn passes. */
function goOn(state: CatState, showSeconds: number, step: Step<Push>): void {
  if (state.owed) awaitCard(state, showSeconds, step);
  else pause(state, "show", showSeconds, step);
}

/** No turn outlasts the game. */
function awaitCard(state: CatState, pauseSeconds: number, step: Step<Push>): void {
  const left = Math.max(1, Math.ceil((state.endsAt - step.now) / 1000));
  state.phase = "turn";
  state.clock = clockOn([state.player], Math.min(paceOf(state).turn, left), step, pauseSeconds);
}

function pause(state: CatState, phase: "deal" | "flip" | "show", seconds: number, step: Step<Push>): void {
  state.phase = phase;
  state.clock = clockOn([], seconds, step);
}
