import { entrantOf } from "server/features/activities/mechanics";
import type { World } from "server/world";
import { ChipCollector } from "./activities";

/** The player holds so many of each chip, from the first on. */
export function holdChips(world: World, uid: number, counts: readonly number[]): ChipCollector {
  const collector = entrantOf({ world, uid }, ChipCollector);
  for (const [at, chip] of collector.chips.entries()) chip.count = counts[at] ?? 0;
  return collector;
}
