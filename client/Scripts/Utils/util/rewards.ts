interface Reward {
  type: number;
  id: number;
  num?: number;
  /** -1 is permanent. */
  days?: number;
}

/** Adds up rewards of the same kind. A permanent one (-1) makes the sum permanent. */
export function mergeRewards<T extends Reward>(list: readonly T[]): T[] {
  const merged = new Map<string, T>();
  for (const reward of list) {
    const key = `${reward.type}-${reward.id}`;
    const sum = merged.get(key);
    if (!sum) {
      merged.set(key, { ...reward });
      continue;
    }
    if (sum.num) sum.num = added(sum.num, reward.num);
    if (sum.days) sum.days = added(sum.days, reward.days);
  }
  return [...merged.values()];
}

function added(sum: number, more = 0): number {
  return sum === -1 || more === -1 ? -1 : sum + more;
}

/** Sorts the list in place: rewards without an amount come first. */
export function sortRewards<T extends Reward>(list: T[]): T[] {
  const hasAmount = (reward: T) => !!reward.num || (!!reward.days && reward.days !== -1);
  // oxlint-disable-next-line unicorn/no-array-sort -- callers keep their list
  return list.sort((a, b) => Number(hasAmount(a)) - Number(hasAmount(b)));
}
