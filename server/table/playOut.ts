import type { Chance } from "server/chance";
import { momentOf, RECORDER, WATCHER, type Rules, type Step, type TableState } from "./rules";

export interface Onlooker<Push> {
  /** Milliseconds since the epoch at which the game begins. */
  now?: number;
  /** The share of decisions that are left to time out, 0 to 1. */
  sleepiness?: number;
  settle?: Step<Push>["settle"];
  onPush?(viewer: number, push: Push): void;
  onRecord?(push: Push, now: number): void;
  onStep?(now: number): void;
}

const MOST_STEPS = 20_000;

/** A whole game at once, with stand-ins on every seat and a clock that jumps. Answers when it ended. */
export function playOut<State extends TableState, Move, Push, Answer>(
  rules: Rules<State, Move, Push, Answer>,
  state: State,
  chance: Chance,
  { now = 0, sleepiness = 0, settle, onPush, onRecord, onStep }: Onlooker<Push> = {},
): number {
  const step: Step<Push> = {
    chance,
    now,
    tell(write) {
      for (const viewer of [...state.seats.map(({ uid }) => uid), WATCHER]) {
        const push = write(viewer);
        if (push) onPush?.(viewer, push);
      }
      const kept = onRecord && write(RECORDER);
      if (kept) onRecord(kept, step.now);
    },
    settle: settle ?? (({ coin = 0 }) => ({ coin, xp: 0, totalReward: 0, torchLevel: 0 })),
  };
  rules.start(state, step);
  onStep?.(step.now);
  for (let steps = 0; state.clock; steps++) {
    if (steps > MOST_STEPS) throw new Error("The game does not end");
    const { clock } = state;
    if (!clock.on.length || chance.happens(sleepiness)) {
      step.now = clock.endsAt;
      rules.timeUp(state, step);
    } else {
      const uid = chance.pick(clock.on);
      step.now = momentOf(clock, step.now, chance, rules.thinking?.(state));
      rules.act(state, uid, rules.advise(state, uid, chance), step);
    }
    onStep?.(step.now);
  }
  return step.now;
}
