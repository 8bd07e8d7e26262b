import type { ActRankData } from "client/Scripts/Service/ActRecords";
import { BOTS } from "server/bots";
import type { Entrant } from "../entrant";
import { Programme } from "../programme";

const PLACES = 100;
/** Each pair of bots has this much of the value of the pair before it. */
const FALL = 0.68;

/**
 * The top pairs of an activity, and the player's own row. `standing` gives anybody's partner and their value
 * together. Pairs of bots fill the list from `best` down.
 */
export function rankOf<T extends Entrant>(
  entrant: T,
  best: number,
  standing: (one: T) => { cp_uid: number; value: number },
): { rank_array: ActRankData[]; self_rank: ActRankData } {
  let pairs: Omit<ActRankData, "rank">[] = [];
  const placeOf = (uid: number) => pairs.findIndex((pair) => pair.uid === uid || pair.cp_uid === uid) + 1;
  for (const one of entrant.world.part(Programme).allIn(entrant)) {
    const { cp_uid, value } = standing(one);
    if (cp_uid && value && !placeOf(one.uid)) pairs.push({ uid: one.uid, cp_uid, value });
  }
  const { cp_uid: partner } = standing(entrant);
  const bots = BOTS.filter((uid) => uid !== partner && !placeOf(uid));
  for (let at = 0; at + 1 < bots.length; at += 2) {
    pairs.push({ uid: bots[at]!, cp_uid: bots[at + 1]!, value: Math.ceil(best * FALL ** (at / 2)) });
  }
  pairs = pairs.toSorted((a, b) => b.value - a.value).slice(0, PLACES);
  return {
    rank_array: pairs.map((pair, at) => ({ ...pair, rank: at + 1 })),
    self_rank: { uid: entrant.uid, ...standing(entrant), rank: placeOf(entrant.uid) },
  };
}
