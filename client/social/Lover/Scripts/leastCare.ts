export const USUAL_LEAST_CARE = 3000;

/** The lower guard value that a couple needs during an activity, by the activity's id. */
const EASED_CARE: Record<number, number> = { 16: 520, 25: 777, 31: 999, 40: 888, 45: 999, 50: 520 };

/** The guard value that two friends must exceed to become a couple, while these activities run. */
export function leastCare(runningIds: readonly number[]): number {
  return Math.min(USUAL_LEAST_CARE, ...runningIds.map((id) => EASED_CARE[id] ?? USUAL_LEAST_CARE));
}
