/** The highest tier, in which stars are won and lost instead. */
export const TOP_TIER = 6;
export const MESSAGE_PAGE = 20;

export enum GroupStatus {
  None = 0,
  /** No group yet this week; the rank is last week's. */
  Waiting = 1,
  Running = 2,
}

/** The place from which last week's list was opened. */
export enum LastWeekSource {
  Push = 0,
  Banner = 1,
  Result = 2,
}

/** Whether a rank rises or falls at the week's end; the numbers are those of `WeekResult.mmr_status`. */
export enum Zone {
  Keep = 0,
  Up = 1,
  Down = 2,
}

/** The best fifth of a group rises and the worst fifth falls: the last rank that rises, and the last that is safe. */
export function bordersOf(members: number): { upRank: number; downRank: number } {
  return { upRank: Math.max(1, Math.ceil(members / 5)), downRank: Math.floor((4 * members) / 5) };
}

/** Nobody falls out of tier 0. Without a tier it is the zone of the rank alone. */
export function zoneOf(rank: number, members: number, tier?: number): Zone {
  const { upRank, downRank } = bordersOf(members);
  if (rank <= upRank) return Zone.Up;
  return rank > downRank && tier !== 0 ? Zone.Down : Zone.Keep;
}

/** Diamonds for the first three of a group. */
export function placeRewardsAt(tier: number): number[] {
  return [15, 10, 5].map((diamonds) => diamonds * (tier + 1));
}
