import { getRandomInt } from "client/Scripts/Utils/util/numbers";
import { KINDS, type ActLunarYearPrayerItem as Lantern, type LanternLists } from "./records";

/** What a run of ten is made of. The sources are the player, friends and others. */
const RUN = { kinds: [1, 1, 2, 2, 2, 3, 3, 3, 3, 3], sources: [0, 0, 0, 1, 1, 1, 1, 2, 2, 2] };

/** Every lantern once, in runs of ten. Where a kind has run out, another kind stands in, then another source. */
export function mixLanternData({
  self_array = [],
  friend_array = [],
  other_array = [],
}: Partial<LanternLists>): Lantern[] {
  const buckets = [self_array, friend_array, other_array].map((list) =>
    KINDS.map((kind) => list.filter(({ lantern_type }) => lantern_type === kind)),
  );
  const all = buckets.flat();
  const mixed: Lantern[] = [];
  while (all.some((bucket) => bucket.length)) {
    const kinds = shuffled(RUN.kinds);
    for (const [slot, source] of shuffled(RUN.sources).entries()) {
      const own = buckets[source]!;
      const lantern = [own[kinds[slot]! - 1]!, ...own, ...all].find((bucket) => bucket.length)?.shift();
      if (lantern) mixed.push(lantern);
    }
  }
  return mixed;
}

function shuffled(items: readonly number[]): number[] {
  const result = [...items];
  for (let last = result.length - 1; last > 0; last--) {
    const other = getRandomInt(0, last);
    [result[last], result[other]] = [result[other]!, result[last]!];
  }
  return result;
}
