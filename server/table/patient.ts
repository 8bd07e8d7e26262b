import type { Rules, TableState } from "./rules";

/** Seconds that outlast any test. */
export const AMPLE_TIME = 3600;

/** For tests in real time: the same rules, but a player's time to arrive, to decide and to play again never runs out. */
export function withoutTimeLimit<State extends TableState, Move, Push>(
  rules: Rules<State, Move, Push>,
): Rules<State, Move, Push> {
  return {
    ...rules,
    missesUntilAuto: Infinity,
    waitingTime: AMPLE_TIME,
    timeUp(state, step) {
      if (!state.clock?.on.length) rules.timeUp(state, step);
    },
  };
}
