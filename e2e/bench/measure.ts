/** One line of the report. */
export interface Figure {
  name: string;
  value: string;
  /** What it is meant to stay under, in words. */
  goal: string;
}

export function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[values.length >> 1]!;
}

/** Milliseconds of script that one call takes, as the median of many. */
export function timeOf(call: () => void, times = 120): number {
  const taken: number[] = [];
  for (let i = 0; i < times; i++) {
    const start = performance.now();
    call();
    taken.push(performance.now() - start);
  }
  return median(taken);
}

/** Waits for the browser to show what was painted, so that the graphics card's work is not counted. */
export function nextScreen(): Promise<void> {
  return new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
}
