/** Consecutive slices of `size` elements; the last one may be shorter. */
export function trunk<T>(list: readonly T[], size: number): T[][] {
  const slices: T[][] = [];
  for (let from = 0; from < list.length; from += size) slices.push(list.slice(from, from + size));
  return slices;
}

/** A random element of a list that is not empty. */
export function anyOf<T>(list: readonly T[]): T {
  return list[Math.floor(Math.random() * list.length)]!;
}

/** Lays updates over the records they belong to, by a field or by a match. Updates without one are dropped. */
export function mergeArraysById<T extends object, U extends object>(
  base: readonly T[],
  updates: readonly U[],
  key: string | ((element: T, update: U) => boolean) = "id",
): (T & Partial<U>)[] {
  const result = [...base];
  const matches =
    typeof key === "function"
      ? (update: U) => result.findIndex((element) => key(element, update))
      : (update: U) =>
          result.findLastIndex((element) => Reflect.get(element, key) === Reflect.get(update, key));
  for (const update of updates) {
    const index = matches(update);
    if (index >= 0) result[index] = { ...result[index]!, ...update };
  }
  return result;
}
