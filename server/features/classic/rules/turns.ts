/*
 * Moves the turn along and settles what a draw brings. An ordinary card goes to the hand and uses
 * up one owed draw through `endDraw`. A bomb is held in `game.bomb` until `defuse` puts it back
 * into the pile or `explode` discards it along with the victim's cards. When a single side is
 * left, `explode` also settles the winners and ends the game.
 */
import { BombPlace, CardType } from "client/Scripts/Service/Constant";
import { GameState, PushEvent } from "client/Scripts/Service/Enums";
import { Refusal } from "server/feature";
import { clockOn, finish, nextSeat, RECORDER } from "server/table/rules";
import { cardOf, currentOf, isBomb, living, matesOf } from "./game";
import type { Card, Game, Player, Step } from "./game";
import { announce, gameOverOf, handHolder, resultOf, seesHandOf, tellMates } from "./views";

/** Seconds to think. A bomb that nobody can defuse burns only for the `fuse`. */
export const SECONDS = { offer: 5, turn: 20, choice: 10, bomb: 15, fuse: 3 };
/** Seconds that the clients' animations take. The next clock starts after them. */
export const SHOWING = { deal: 1.5, draw: 0.3, card: 0.8, trick: 1.5, explosion: 2.5 };

/** The current player is to move, again or for the first time. */
export function awaitMove(game: Game, step: Step, pause: number): void {
  game.phase = GameState.Play;
  game.asked = [];
  game.clock = clockOn([game.current], SECONDS.turn, step, pause);
}

/** One owed draw is done or dodged; after the last one the turn moves on. */
export function endDraw(game: Game, step: Step, pause: number): void {
  // With 3 owed, two draws leave 1 and the third passes the turn. At 0 or 1 a single draw is
  // enough.
  if (game.owed > 1) game.owed--;
  else passTurn(game, nextPlayer(game), 0);
  awaitMove(game, step, pause);
}

export function passTurn(game: Game, to: Player, owed: number): void {
  // The binding is lifted while `current` still points to the player whose turn ends.
  currentOf(game).isBound = false;
  game.current = to.uid;
  game.owed = owed;
}

export function nextPlayer(game: Game): Player {
  return nextSeat(game.seats, game.current, game.direction, ({ isAlive }) => isAlive)!;
}

export function draw(game: Game, step: Step, from: "top" | "bottom"): void {
  // Kept for the pushes below, because `endDraw` may already have moved the turn to somebody else.
  const player = currentOf(game);
  // Places seen from the top shift with the draw, so the shown peeks expire. What is known by id
  // in `knows` stays true.
  for (const seat of game.seats) seat.peek = null;
  // The pile cannot be empty here: at least two players live during a turn, so it holds at least
  // one bomb.
  const card = (from === "top" ? game.pile.shift() : game.pile.pop())!;
  if (isBomb(card)) {
    game.bomb = card;
    game.phase = GameState.Diru;
    // Mates are called on only if the player has no defuse of their own.
    lightFuse(game, step, cardOf(player, CardType.DefZado) ? [player] : matesOf(game, player));
  } else {
    player.hand.push(card);
    endDraw(game, step, SHOWING.draw);
  }
  announce(game, step, PushEvent.TakeCard, (viewer) => ({
    take_card_uid: player.uid,
    card: isBomb(card) || seesHandOf(game, viewer, player) ? card : null,
  }));
  if (!isBomb(card) || cardOf(player, CardType.DefZado)) return;
  const mates = matesOf(game, player).flatMap(({ uid, isAlive }) => (isAlive ? [uid] : []));
  if (mates.length)
    announce(game, step, PushEvent.MateGetZado, (viewer) => [RECORDER, ...mates].includes(viewer) && {});
}

/**
 * Dead mates drop out by themselves, as their hands are empty. If nobody is able, the clock waits
 * for no one and `timeUp` sets off the explosion after the fuse.
 */
function lightFuse(game: Game, step: Step, helpers: Player[]): void {
  const able = helpers.filter((helper) => cardOf(helper, CardType.DefZado)).map(({ uid }) => uid);
  game.clock = clockOn(able, able.length ? SECONDS.bomb : SECONDS.fuse, step, SHOWING.card);
}

/** By the player who drew the bomb, or by a mate of one who has no defuse. */
export function defuse(game: Game, step: Step, player: Player, card: Card, order: number): void {
  const { pile, clock } = game;
  const victim = currentOf(game);
  if (card.type !== CardType.DefZado) throw new Refusal(500, "这张牌不能拆弹");
  // A mate may decline and keeps the card. The bomb explodes as soon as the last mate on the clock
  // has declined.
  if (order === BombPlace.GiveUp && player !== victim) {
    clock!.on = clock!.on.filter((uid) => uid !== player.uid);
    if (!clock!.on.length) explode(game, step);
    return;
  }
  // A pile of ten cards has eleven places: 1 is the top, to be drawn next, and 11 lies beneath the
  // last card.
  if (order !== BombPlace.Anywhere && (order < 1 || order > pile.length + 1))
    throw new Refusal(500, "不能放在这个位置");

  const bomb = game.bomb!;
  const place = order === BombPlace.Anywhere ? step.chance.between(1, pile.length + 1) : order;
  pile.splice(place - 1, 0, bomb);
  game.bomb = null;
  // Whoever learns the place keeps all they knew and adds this bomb. The others can no longer tell
  // which place it took and keep what is certain regardless.
  for (const seat of game.seats) {
    // The mates are told also where chance has put it.
    const isTold = seat.side === player.side && (order !== BombPlace.Anywhere || seat !== player);
    if (isTold) seat.knows.add(bomb.id);
    else seat.knows = certainAfter(bomb, game, seat);
  }
  discard(game, player, card);
  endDraw(game, step, SHOWING.trick);
  announce(game, step, PushEvent.GiveCard, () => ({ play_card_uid: player.uid, card }));
  const putBack = { order: place, zado_uid: victim.uid, dismantle_uid: player.uid };
  for (const mate of matesOf(game, player)) mate.peek = { put_back: putBack };
  tellMates(game, step, player, PushEvent.MateDefZado, putBack);
}

/** A bomb went back to an unknown place: only unbroken runs of known bombs at the pile's two ends stay certain. */
function certainAfter(bomb: Card, { pile }: Game, { knows }: Player): Set<number> {
  // Take five cards whose first and last are known bombs: `top` is 1 and `bottom` is 3. With the
  // bomb back among them there are six, and indexes 0 and 5 hold bombs wherever it went. The cards
  // between may have shifted by one, so they are forgotten.
  const before = pile.filter((card) => card !== bomb);
  const isUncertain = (card: Card) => !isBomb(card) || !knows.has(card.id);
  const [top, bottom] = [before.findIndex(isUncertain), before.findLastIndex(isUncertain)];
  // Nothing but known bombs was left, so the whole pile is certain.
  if (top < 0) return new Set(pile.map(({ id }) => id));
  return new Set([...pile.slice(0, top), ...pile.slice(bottom + 2)].map(({ id }) => id));
}

/**
 * The hand is searched by identity. A card that is not in it is taken for the super card, so
 * callers must pass one that the player holds.
 */
export function discard(game: Game, player: Player, card: Card): void {
  if (player.hand.includes(card)) player.hand.splice(player.hand.indexOf(card), 1);
  else player.superCard = 0;
  game.discards.push(card);
  game.lastCard = card;
}

export function explode(game: Game, step: Step): void {
  const victim = currentOf(game);
  // Counted before the victim dies: the first of three sides to fall gets rank 3.
  const rank = sidesLeft(game);
  // Gathered while the victim still holds a hand; these viewers need another mate to follow
  // afterwards.
  const onlookers = game.seats.filter(({ uid }) => handHolder(game, uid) === victim);
  game.discards.push(game.bomb!, ...victim.hand.splice(0));
  Object.assign(victim, { isAlive: false, superCard: 0 });
  game.bomb = null;

  // A side is out with its last member, so in a team game the count may stay the same and nothing
  // is settled yet.
  const isSideOut = sidesLeft(game) < rank;
  if (isSideOut) settleSide(game, step, victim.side, rank);
  // The victim's owed draws vanish with them. The turn passes even at the end of the game, because
  // the winning side is then read from the current player.
  passTurn(game, nextPlayer(game), 0);
  if (sidesLeft(game) > 1) awaitMove(game, step, SHOWING.explosion);
  else {
    settleSide(game, step, currentOf(game).side, 1);
    game.phase = GameState.Ended;
    // Cleared after the winners are settled, since `currentOf` finds no seat for 0.
    game.current = 0;
    finish(game);
  }

  announce(game, step, PushEvent.ZadoDead, (viewer) => {
    // A mate who died earlier learns their own result by this push.
    const isMate = matesOf(game, victim).some(({ uid }) => uid === viewer);
    return { dead_uid: victim.uid, ...resultOf(game, isMate ? viewer : victim.uid) };
  });
  if (game.isOver) announce(game, step, PushEvent.GameOver, (viewer) => gameOverOf(game, viewer));
  else showMateHand(game, step, victim, [RECORDER, ...onlookers.map(({ uid }) => uid)]);
}

/** The dead follow the hand of a mate who plays on. */
export function showMateHand(game: Game, step: Step, dead: Player, viewers: number[]): void {
  const mate = handHolder(game, dead.uid);
  if (!mate) return;
  const hand = { party_uid: mate.uid, cards: [...mate.hand] };
  announce(game, step, PushEvent.MateHandCards, (viewer) => viewers.includes(viewer) && hand);
}

export function sidesLeft(game: Game): number {
  return new Set(living(game).map(({ side }) => side)).size;
}

function settleSide(game: Game, step: Step, side: number, rank: number): void {
  const members = game.seats.filter((seat) => seat.side === side);
  // Sides fall from the worst rank to the best, so adding each at the front leaves the winners
  // first.
  game.results.unshift(
    ...members.map(({ uid, isDeserter }) => ({ ...step.settle({ uid, rank, isDeserter }), uid, rank })),
  );
}
