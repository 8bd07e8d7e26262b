/*
 * Runs a game from the first deal to the ranking: it picks the opener, acts when a clock runs out,
 * passes the turn and settles the ranks. A turn closes in the phase "turn over", in which nobody
 * acts; its clock runs out and `timeUp` starts the next one. Rounds are counted by the turn coming
 * back to `first`. Outside the end of the game, state changes come first, then `enter`, then
 * `announce`, because a push carries the phase and clock of that moment.
 */
import { EBCoinRoundEvent, levelAfter, roundEventOf } from "client/games/DiziVive/Scripts/Define/rules";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { finish, nextSeat, type Rules } from "server/table/rules";
import { advise, plainMove } from "./advice";
import { draw } from "./effects";
import { playerOf, type Game, type GameStep, type Move, type Player, type Push } from "./game";
import { drawEvents } from "./landing";
import { act } from "./moves";
import { pace } from "./pace";
import { announce, enter } from "./view";

const START_CARDS = 2;
const CARDS_PER_SPECIAL_ROUND = 2;

export const rules: Rules<Game, Move, Push> = {
  start(game, step) {
    game.startedAt = Math.floor(step.now / 1000);
    game.turn = game.first = step.chance.pick(game.seats);
    for (const player of game.seats) draw(game, player, START_CARDS, step);
    drawEvents(game, step);
    enter(game, "move", pace.opening + pace.deal(game.seats.length), step);
    announce(game, step, "tmproom.PushBCGameStart", {});
  },
  act,
  // "won" and "turn over" are only pauses for the screens, so their end moves the game on. In any
  // other phase the player was too slow and a plain move is made for them.
  timeUp(game, step) {
    if (game.phase === "won") end(game, step);
    else if (game.phase === "turn over") nextTurn(game, step);
    else act(game, game.turn.uid, plainMove(game), step);
  },
  advise,
  missesUntilAuto: 2,
  thinking: ({ phase }) =>
    phase === "move" || phase === "bombs" || phase === "upgrade" ? [0.8, 1.6] : [0.3, 0.7],
};

function nextTurn(game: Game, step: GameStep): void {
  const next = nextSeat(game.seats, game.turn.uid, 1, () => true)!;
  const isNewRound = next === game.first;
  // Asked before the count goes up, so the last round is played in full: with a maxRound of 10 the
  // game ends when the turn would return to `first` after round 10. A maxRound of -1 never
  // matches, since rounds start at 1.
  if (isNewRound && game.round === game.maxRound) {
    game.phase = "won";
    return end(game, step);
  }
  if (isNewRound) game.round++;
  [game.turn, game.hasMoved] = [next, false];
  // Only the one who played the card has `hasBound`, so the partner's turn in between leaves the
  // bond alone.
  if (next.hasBound) unbind(game, next);
  drawEvents(game, step);
  const event = isNewRound ? roundEventOf(game.round, game.baseLevel) : EBCoinRoundEvent.Undefined;
  const { seconds, ...changes } = beginRound(game, event, step);
  enter(game, "move", seconds, step);
  announce(game, step, "tmproom.PushBCNextGamer", changes, {
    triggerRoundEvent: event !== EBCoinRoundEvent.Undefined,
  });
}

function unbind(game: Game, player: Player): void {
  // The partner is found through `bindUid`, so this must come before the next line clears it.
  playerOf(game, player.bindUid)!.bindUid = 0;
  [player.bindUid, player.hasBound] = [0, false];
}

function beginRound(
  game: Game,
  event: EBCoinRoundEvent,
  step: GameStep,
): Partial<tmproom.PushBCNextGamer> & { seconds: number } {
  if (event === EBCoinRoundEvent.Undefined) return { seconds: 0 };
  if (event === EBCoinRoundEvent.DrawCard) {
    const changeArray_1 = game.seats.flatMap((player) => draw(game, player, CARDS_PER_SPECIAL_ROUND, step));
    return { seconds: pace.specialDeal(game.seats.length), cardChange: { changeArray_1, changeArray_2: [] } };
  }
  const newLevel = levelAfter(event, game.baseLevel);
  const lower = game.seats.filter(({ baseLevel }) => baseLevel < newLevel);
  // Noted before the loop below overwrites the old levels. Players already at `newLevel` or above
  // are left out and keep what they have.
  const changeArray_1 = lower.map(({ uid, baseLevel }) => ({ uid, oldLevel: baseLevel, newLevel }));
  for (const player of lower) player.baseLevel = newLevel;
  return { seconds: pace.specialBase, baseChange: { changeArray_1, changeArray_2: [] } };
}

/** The game's coins stay in the game: nothing is at stake. */
function end(game: Game, step: GameStep): void {
  // A sorted copy, so the seat order stays. Equal coins keep their seat order and still get
  // different ranks, such as 1 and 2.
  const ranked = game.seats.toSorted((a, b) => b.curCoin - a.curCoin);
  const rankArray = ranked.map(({ uid, curCoin }, index) => ({ uid, coin: curCoin, rank: index + 1 }));
  for (const { uid, rank } of rankArray) step.settle({ uid, rank, coin: 0 });
  announce(game, step, "tmproom.PushBCStateChange", {});
  step.tell(() => ({ name: "tmproom.PushBCGameOver", body: { rankArray } }));
  finish(game);
}

/** Gives a leaver's seat, with its bombs, base and bond, to `uid`, who may be the leaver. */
export function handOver(game: Game, player: Player, uid: number): void {
  const before = player.uid;
  const renamed = (one: number) => (one === before ? uid : one);
  // A carried bomb lies on no grid, so it is added by hand.
  const bombs = [...game.grids.flatMap((grid) => grid.bombs), ...(player.zado ? [player.zado] : [])];
  for (const bomb of bombs) bomb.uid = renamed(bomb.uid);
  for (const grid of game.grids) grid.ownerUid = renamed(grid.ownerUid);
  for (const other of game.seats) other.bindUid = renamed(other.bindUid);
  game.clock &&= { ...game.clock, on: game.clock.on.map(renamed) };
  // The seat object itself is kept, so `turn` and `first` still point to it.
  Object.assign(player, { uid, isBot: false, hasLeft: false, isAuto: false });
}
