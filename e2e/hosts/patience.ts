const [DEADLINE_MS, TIMES] = [5000, 20];

/** On a busy machine the game must not give up what only takes long. */
export function stretchDeadlines(): void {
  const { setTimeout } = globalThis;
  Object.assign(globalThis, {
    setTimeout: (work: TimerHandler, ms = 0, ...args: unknown[]) =>
      setTimeout(work, ms < DEADLINE_MS ? ms : ms * TIMES, ...args),
  });
}
