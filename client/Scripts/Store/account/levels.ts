/** The experience that a player of the level needs for the next one. */
export function getLevelUpNeedXp(level: number): number {
  return Math.floor(10 * 2 ** (level / 10));
}

interface Standing {
  level: number;
  xp: number;
  next_level_xp: number;
}

/** Where a gain or a loss would lead, one level up or down at most. */
export function standingAfter(change: number, { level, xp, next_level_xp: need }: Standing): Standing {
  const sum = xp + change;
  if (sum >= need) return { level: level + 1, xp: sum - need, next_level_xp: getLevelUpNeedXp(level + 1) };
  if (sum >= 0) return { level, xp: sum, next_level_xp: need };
  if (level <= 1) return { level: 1, xp: 0, next_level_xp: need };
  const below = getLevelUpNeedXp(level - 1);
  return { level: level - 1, xp: below + sum, next_level_xp: below };
}
