import { easingOf, type Easing } from "./easing";

/** Differences of time below this many seconds are rounding errors. */
export const EPSILON = 1e-6;

/** A value at a time; the easing is that of the way there from the key before. */
export type Key<V> = readonly [time: number, value: V, easing?: Easing];

/** The value at a time. Before the first key and after the last one, that key's value holds. */
export function sampleKeys<V>(
  keys: readonly Key<V>[],
  time: number,
  mix: (from: V, to: V, progress: number) => V,
): V | undefined {
  const next = keys.findIndex((key) => key[0] > time);
  if (next === 0) return keys[0]![1];
  const before = keys[next < 0 ? keys.length - 1 : next - 1];
  if (next < 0 || !before) return before?.[1];
  const [end, to, easing] = keys[next]!;
  const [start, from] = before;
  return mix(from, to, easingOf(easing)((time - start) / (end - start)));
}

export function mixNumbers(from: number, to: number, progress: number): number {
  return from + (to - from) * progress;
}
