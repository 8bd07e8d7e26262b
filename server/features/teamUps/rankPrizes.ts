import { BOTS, isBot } from "server/bots";
import { goods, grant } from "server/economy";
import { Programme } from "server/features/activities/mechanics";
import type { World } from "server/world";

const FRAMED_PLACES = 10;
const DAYS = 30;

/**
 * An activity's `end`: every ranked pair gets the title, and the first ten a frame as well. The frames' ids follow
 * each other: one for each of the first three places, and one for the rest.
 */
export function rankPrizes(actId: number, title: number, firstFrame: number): (world: World) => void {
  return (world) => {
    const anybody = world.part(Programme).of(BOTS[0]!);
    const { rank_array } = anybody.find(({ activity }) => activity.id === actId)!.getActRank!();
    for (const { uid, cp_uid, rank } of rank_array) {
      const rewards = [goods.title(title, DAYS)];
      if (rank <= FRAMED_PLACES) rewards.push(goods.avatarBox(firstFrame + Math.min(rank, 4) - 1, DAYS));
      for (const winner of [uid, cp_uid]) if (!isBot(winner)) grant(world, winner, ...rewards);
    }
  };
}
