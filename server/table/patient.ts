import type { Rules, TableState } from "./rules";

/** For tests in real time: the same rules, but a player's time to decide never runs out. */
export function withoutTimeLimit<State extends TableState, Move, Push>(
  rules: Rules<State, Move, Push>,
): Rules<State, Move, Push> {
  return {
    ...rules,
    missesUntilAuto: Infinity,
    timeUp(state, step) {
      if (!state.clock?.on.length) rules.timeUp(state, step);
    },
  };
}
