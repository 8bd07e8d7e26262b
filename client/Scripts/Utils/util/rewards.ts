interface Reward {
  type: number;
  id: number;
  num?: number;
  /** -1: for good */
  days?: number;
}

/** Adds up rewards of the same kind. What is endless absorbs whatever comes on top. */
export function mergeRewards<T extends Reward>(list: readonly T[]): T[] {
  const merged = new Map<string, T>();
  for (const reward of list) {
    const key = `${reward.type}-${reward.id}`;
    const sum = merged.get(key);
    if (!sum) {
      merged.set(key, { ...reward });
      continue;
    }
    if (sum.num && sum.num !== -1) sum.num += reward.num ?? 0;
    if (sum.days && sum.days !== -1) sum.days += reward.days ?? 0;
  }
  return [...merged.values()];
}

/** In place: what has no amount comes first. */
export function sortRewards<T extends Reward>(list: T[]): T[] {
  const hasAmount = (reward: T) => !!reward.num || (!!reward.days && reward.days !== -1);
  // oxlint-disable-next-line unicorn/no-array-sort -- callers keep their list
  return list.sort((a, b) => Number(hasAmount(a)) - Number(hasAmount(b)));
}
