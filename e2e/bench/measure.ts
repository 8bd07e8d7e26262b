/** One line of the report. */
export interface Figure {
  name: string;
  value: string;
  /** What it is meant to stay under, in words. */
  goal: string;
  holds: boolean;
}

/** The mean of the middle half: browsers round their clock too coarsely for a median. */
export function typical(values: number[]): number {
  const middle = values.toSorted((a, b) => a - b).slice(values.length / 4, (values.length * 3) / 4);
  return middle.reduce((sum, value) => sum + value, 0) / middle.length;
}

/** The value that this part of all values stays under; 0.5 gives the median. */
export function percentile(values: number[], part: number): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length * part)]!;
}

/** Milliseconds of script that one call takes, as a rule. */
export function timeOf(call: () => void, times = 120): number {
  const taken: number[] = [];
  for (let i = 0; i < times; i++) {
    const start = performance.now();
    call();
    taken.push(performance.now() - start);
  }
  return typical(taken);
}

/** Waits for the browser to show what was painted, so that the graphics card's work is not counted. */
export function nextScreen(): Promise<void> {
  return new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
}
