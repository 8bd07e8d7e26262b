import type { Chance } from "server/chance";
import type { World } from "server/world";
import { Refusal } from "server/feature";
import { isStoodIn, momentOf, RECORDER, WATCHER } from "./rules";
import type { Clock, Outcome, Rules, Seat, Step, TableState } from "./rules";
import { hooks, type Terms } from "./hooks";
import { settle } from "./settling";

/** Seconds that people have to reach a new table, and that a finished one stands for its results. */
const [ENTRY_TIME, LINGER_TIME] = [30, 90];
/** Seconds that a person who has slept, but is connected, has for a move of his own before it is made for him. */
const RETURN_TIME = [10, 10] as const;

/** The part of a table's set-up that comes from matching, a custom room or a party room. */
export interface Seating extends Terms {
  /** Called when this person has left the table, or the table has closed. */
  onReleased?(uid: number): void;
  /** A person who has left his mates to play on has won or lost with them. */
  onMissed?(outcome: Outcome): void;
  /** The game never began. */
  onCalledOff?(): void;
}

/** The part of a table's set-up that comes from the game. */
export interface Setup<State extends TableState, Move, Push, Answer> {
  rules: Rules<State, Move, Push, Answer>;
  state: State;
  send(uid: number, push: Push): void;
  /** Keeps what the rules write for `RECORDER`; the state is still the one of that moment. */
  record?(push: Push): void;
  /** Goes to the people and to those who watch when one of the people did not come in time. */
  calledOff?: Push;
  /** Tells the other devices of this person that he has left. */
  left?(uid: number): Push;
  /** After every step of the rules, when its pushes are out; `isOver` of the state tells the last one. */
  onStep?(): void;
  /** Called when the table has closed. */
  onClosed?(): void;
}

/** Runs a game's rules in time: the clock, the stand-ins, and who hears what. */
export class Table<State extends TableState, Move, Push, Answer = void> {
  state: State;
  /** Milliseconds since the epoch; 0 before. */
  startedAt = 0;
  endedAt = 0;
  readonly watchers = new Set<number>();
  /** The outcomes of the players who are settled, in the order of settling. */
  readonly outcomes = new Map<number, Outcome>();
  /** Who was cut off when the game ended. */
  readonly missedBy = new Set<number>();
  /** The people who have not left. */
  private readonly present: Set<number>;
  private readonly awaited: Set<number>;
  private readonly misses = new Map<number, number>();
  private readonly standIns = new Map<number, () => void>();
  private running: Clock | null = null;
  private stopTimer: () => void;

  constructor(
    private readonly world: World,
    readonly seating: Seating,
    private readonly setup: Setup<State, Move, Push, Answer>,
    private readonly chance: Chance = world.chance.fork(),
  ) {
    this.state = setup.state;
    this.present = new Set(seating.seats.filter(({ isBot }) => !isBot).map(({ uid }) => uid));
    this.awaited = new Set(this.present);
    const { waitingTime = ENTRY_TIME } = setup.rules;
    this.stopTimer = world.timers.after(waitingTime * 1000, () => this.callOff());
  }

  /** Whether this person plays here and has not left. */
  has(uid: number): boolean {
    return this.present.has(uid);
  }

  /** Whether a game runs here that still needs this person. */
  isPlaying(uid: number): boolean {
    const { rules } = this.setup;
    return this.has(uid) && !this.state.isOver && !rules.isOut?.(this.state, uid);
  }

  /** The viewer as whom this person sees the game: their own uid, or `WATCHER`. */
  viewerOf(uid: number): number {
    return this.has(uid) ? uid : WATCHER;
  }

  /** Arriving, or coming back. The last player to arrive starts the game; anybody else watches. */
  enter(uid: number): void {
    if (!this.has(uid)) this.watchers.add(uid);
    else if (this.awaited.delete(uid) && !this.awaited.size) this.start();
  }

  /** A person plays on in a seat that was left; the game gives them that seat in its next `step`. */
  admit(uid: number): void {
    this.watchers.delete(uid);
    this.present.add(uid);
  }

  /** Starts without waiting for anybody. With a fresh state, it starts another game at the same table. */
  start(state: State = this.state): void {
    this.state = state;
    this.awaited.clear();
    this.outcomes.clear();
    this.missedBy.clear();
    this.misses.clear();
    [this.startedAt, this.endedAt] = [this.world.calendar.now, 0];
    for (const hook of hooks) hook.started?.(this.world, this.seating);
    this.step((step) => this.setup.rules.start(state, step));
  }

  /** A person's own move. */
  act(uid: number, move: Move): Answer {
    if (!this.has(uid)) throw new Refusal(500, "你不在这局游戏中");
    if (!this.state.clock) throw new Refusal(500, this.state.isOver ? "游戏已结束" : "游戏还没有开始");
    return this.step((step) => {
      const answer = this.setup.rules.act(this.state, uid, move, step);
      this.takeOver(uid);
      return answer;
    });
  }

  /** Ends automatic play for this person. */
  takeOver(uid: number): void {
    if (!this.has(uid)) return;
    this.misses.delete(uid);
    this.seatOf(uid).isAuto = false;
    this.dismissStandIn(uid);
  }

  /** A stand-in finishes the game of a player who leaves early. */
  leave(uid: number): void {
    this.watchers.delete(uid);
    if (!this.has(uid)) return;
    if (!this.startedAt) return this.callOff();
    this.release(uid);
    const { left } = this.setup;
    if (left) this.setup.send(uid, left(uid));
    const { isOver } = this.state;
    if (isOver && !this.present.size) return this.close();
    const { leave, leaveResults } = this.setup.rules;
    if (!isOver) this.seatOf(uid).hasLeft = true;
    this.step((step) => (isOver ? leaveResults : leave)?.(this.state, uid, step));
  }

  /** Any change of the state that is no move. Its pushes go out when the state is whole again. */
  step<Result>(change: (step: Step<Push>) => Result): Result {
    const outbox: [uid: number, push: Push][] = [];
    const result = change({
      chance: this.chance,
      now: this.world.calendar.now,
      tell: (write) => {
        for (const viewer of [...this.state.seats.map(({ uid }) => uid), WATCHER]) {
          const push = write(viewer);
          if (!push) continue;
          if (viewer === WATCHER) for (const uid of this.watchers) outbox.push([uid, push]);
          else if (this.has(viewer)) outbox.push([viewer, push]);
        }
        const kept = this.setup.record && write(RECORDER);
        if (kept) this.setup.record?.(kept);
      },
      settle: (standing) => {
        const { world, seating, state, outcomes } = this;
        const { uid } = standing;
        const known = outcomes.get(uid);
        if (known) return known;
        const outcome = settle(world, { ...seating, seats: state.seats }, standing);
        outcomes.set(uid, outcome);
        if (this.seatOf(uid).hasLeft && !outcome.isDeserter) seating.onMissed?.(outcome);
        return outcome;
      },
    });
    this.windUp();
    for (const [uid, push] of outbox) this.setup.send(uid, push);
    this.setup.onStep?.();
    return result;
  }

  close(): void {
    this.stopTimers();
    for (const uid of this.present) this.release(uid);
    this.watchers.clear();
    this.setup.onClosed?.();
  }

  /** Sets the timers for the state's clock and for the stand-ins' moves. */
  private windUp(): void {
    const { clock, isOver } = this.state;
    if (isOver && !this.endedAt) {
      this.endedAt = this.world.calendar.now;
      for (const uid of this.present) if (this.world.isCutOff(uid)) this.missedBy.add(uid);
      this.stopTimers();
      const { waitingTime = LINGER_TIME } = this.setup.rules;
      this.stopTimer = this.world.timers.after(waitingTime * 1000, () => this.close());
      const game = { ...this.seating, startedAt: this.startedAt, outcomes: [...this.outcomes.values()] };
      for (const hook of hooks) hook.ended?.(this.world, game);
    }
    if (!clock) return;
    if (clock !== this.running) {
      this.stopTimers();
      this.running = clock;
      this.stopTimer = this.world.timers.after(clock.endsAt - this.world.calendar.now, () =>
        this.timeUp(clock),
      );
    }
    for (const seat of this.state.seats) {
      if (!clock.on.includes(seat.uid) || !isStoodIn(seat)) this.dismissStandIn(seat.uid);
      else if (!this.standIns.has(seat.uid)) this.callStandIn(seat, clock);
    }
  }

  private callStandIn({ uid, isAuto, hasLeft }: Seat, clock: Clock): void {
    const { rules } = this.setup;
    const mayBeBack = isAuto && !hasLeft && !rules.offersReturn && !this.world.isCutOff(uid);
    const range = mayBeBack ? RETURN_TIME : rules.thinking?.(this.state);
    const moment = momentOf(clock, this.world.calendar.now, this.chance, range);
    const move = () => {
      this.standIns.delete(uid);
      this.step((step) => rules.act(this.state, uid, rules.advise(this.state, uid, this.chance), step));
    };
    this.standIns.set(uid, this.world.timers.after(moment - this.world.calendar.now, move));
  }

  private dismissStandIn(uid: number): void {
    this.standIns.get(uid)?.();
    this.standIns.delete(uid);
  }

  private timeUp({ on }: Clock): void {
    const { rules } = this.setup;
    for (const uid of on) {
      const misses = (this.misses.get(uid) ?? 0) + 1;
      this.misses.set(uid, misses);
      if (misses >= (rules.missesUntilAuto ?? Infinity)) this.seatOf(uid).isAuto = true;
    }
    this.step((step) => rules.timeUp(this.state, step));
  }

  private callOff(): void {
    const { calledOff } = this.setup;
    if (calledOff) for (const uid of [...this.present, ...this.watchers]) this.setup.send(uid, calledOff);
    this.seating.onCalledOff?.();
    this.close();
  }

  private stopTimers(): void {
    this.stopTimer();
    this.running = null;
    for (const uid of this.standIns.keys()) this.dismissStandIn(uid);
  }

  private release(uid: number): void {
    this.present.delete(uid);
    this.seating.onReleased?.(uid);
  }

  private seatOf(uid: number): Seat {
    return this.state.seats.find((seat) => seat.uid === uid)!;
  }
}
