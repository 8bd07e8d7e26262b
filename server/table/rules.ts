import type { Chance } from "server/chance";

/** The viewer of what goes to those who only watch. */
export const WATCHER = 0;
/** The viewer who keeps a game for its replay, and sees everything. Only games that record have one. */
export const RECORDER = -1;

/** A place at a table. Each game adds what its players hold. */
export interface Seat {
  uid: number;
  /** Counted from 0; mates share it. */
  side: number;
  /** The seat belongs to a bot. */
  isBot: boolean;
  hasLeft: boolean;
  /** The server moves for this person until they move themselves. */
  isAuto: boolean;
}

/** What the table waits for. A new clock starts the countdown anew; `on` may shrink under a running one. */
export interface Clock {
  /** The players whose moves are awaited; empty while the table only shows something. */
  on: number[];
  /** The time to think. */
  seconds: number;
  /** Milliseconds since the epoch: when the screens have caught up, and when the time is over. */
  startsAt: number;
  endsAt: number;
}

export interface TableState<Player extends Seat = Seat> {
  /** In the order of play. */
  seats: Player[];
  /** Null before the start and after the end. */
  clock: Clock | null;
  isOver: boolean;
}

/** How a game went for one player. */
export interface Standing {
  uid: number;
  /** The place of the player's side, from 1. */
  rank: number;
  /** Coins won or lost, where the game counts them itself; else they follow from the rank and the stake. */
  coin?: number;
  /** A deserter wins nothing. By default, every player who has left is one. */
  isDeserter?: boolean;
}

/** What a player got out of a game. */
export interface Payout {
  /** Signed: coins, or the points of a contest. */
  coin: number;
  xp: number;
  /** What a contest has earned the player so far. */
  totalReward: number;
  /** The level of the clan's torch that added to it; 0 is none. */
  torchLevel: number;
}

export interface Outcome extends Payout, Required<Standing> {
  /** `coin` counts the points of a contest: the purse stays as it is. */
  isPoints?: boolean;
}

/** All that rules may use beside their state. */
export interface Step<Push> {
  chance: Chance;
  /** Milliseconds since the epoch. */
  now: number;
  /** `write` runs at once for every seat and for `WATCHER`; nothing goes to those it answers nothing for. */
  tell(write: (viewer: number) => Push | undefined | false): void;
  /** Pays a player whose place is certain. Asking again pays nothing more and answers the same. */
  settle(standing: Standing): Payout;
}

/** A game, without sockets or timers. Each function changes the state in place. */
export interface Rules<State extends TableState, Move, Push, Answer = void> {
  /** Everybody is there: deal, and set the first clock. */
  start(state: State, step: Step<Push>): void;
  /** Throws a `Refusal` before it changes anything. */
  act(state: State, uid: number, move: Move, step: Step<Push>): Answer;
  /** Must set a new clock or end the game. */
  timeUp(state: State, step: Step<Push>): void;
  /** What a stand-in does when the clock is on this player; it only uses what the player may know. */
  advise(state: State, uid: number, chance: Chance): Move;
  /** The player has walked out of the running game, and the seat says so already. */
  leave?(state: State, uid: number, step: Step<Push>): void;
  /** The player has left the results, at which others still look. */
  leaveResults?(state: State, uid: number, step: Step<Push>): void;
  /** Nothing in the running game depends on this player any more, so they may go without a loss; never when absent. */
  isOut?(state: State, uid: number): boolean;
  /** Time-outs in a row after which the server moves for a person; never when absent. */
  missesUntilAuto?: number;
  /** Whoever is played for has a button to end that at any time, so his stand-in need not wait for him. */
  offersReturn?: boolean;
  /** Seconds that the table waits for people before and after a game, where the usual ones do not fit. */
  waitingTime?: number;
  /** The least and the most seconds that a stand-in takes, where the usual ones do not fit. */
  thinking?(state: State): readonly [number, number];
}

/** `pause` is the seconds that the screens need for what just happened, before the countdown begins. */
export function clockOn(on: number[], seconds: number, { now }: { now: number }, pause = 0): Clock {
  const startsAt = now + pause * 1000;
  return { on, seconds, startsAt, endsAt: startsAt + seconds * 1000 };
}

/** Whole seconds, the rest of the pause included. */
export function secondsLeft(clock: Clock | null, now: number): number {
  return clock ? Math.max(0, Math.ceil((clock.endsAt - now) / 1000)) : 0;
}

export function finish(state: TableState): void {
  state.clock = null;
  state.isOver = true;
}

/** Mates sit next to each other. Whoever is not among `people` is a bot. */
export function seatsOf(sides: readonly (readonly number[])[], people: readonly number[]): Seat[] {
  return sides.flatMap((uids, side) =>
    uids.map((uid) => ({ uid, side, isBot: !people.includes(uid), hasLeft: false, isAuto: false })),
  );
}

export function isStoodIn({ isBot, hasLeft, isAuto }: Seat): boolean {
  return isBot || hasLeft || isAuto;
}

/** The next seat after the player's that passes the test; `direction` is 1 or -1. */
export function nextSeat<Player extends Seat>(
  seats: readonly Player[],
  uid: number,
  direction: number,
  test: (seat: Player) => boolean,
): Player | undefined {
  const from = seats.findIndex((seat) => seat.uid === uid);
  return seats.map((_, steps) => seats.at((from + (steps + 1) * direction) % seats.length)!).find(test);
}

const USUAL_THINKING = [0.9, 2.6] as const;

/** The time at which a stand-in moves: after a human-like pause, and always before the time is over. */
export function momentOf(
  clock: Clock,
  now: number,
  chance: Chance,
  range?: readonly [number, number],
): number {
  const [least, most] = range ?? USUAL_THINKING;
  const moment = Math.max(now, clock.startsAt) + chance.between(least * 1000, most * 1000);
  return Math.max(now, Math.min(moment, clock.endsAt - 1));
}
