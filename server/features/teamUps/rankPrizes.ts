import { RANK_PRIZES, type RankedActivity } from "client/activities/TeamUp/Scripts/rules";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { BOTS, isBot } from "server/bots";
import { goods, grant } from "server/economy";
import { Programme } from "server/features/activities/mechanics";
import { sendMail } from "server/features/mail/mailboxes";
import type { World } from "server/world";

export const FRAMED_PLACES = 10;
const DAYS = 30;

/** Grants the prizes of one place to both of its pair, and tells them by mail. */
export function payPlace(
  world: World,
  activityName: string,
  pair: readonly number[],
  rank: number,
  rewards: readonly ActReward[],
): void {
  for (const winner of pair.filter((uid) => !isBot(uid))) {
    grant(world, winner, ...rewards);
    sendMail(world, winner, {
      title: `${activityName}奖励`,
      content: `你们在榜单上位列第${rank}名，奖励已放入背包。`,
    });
  }
}

/** An activity's `end`: every ranked pair gets the title, and the first ten a frame as well. */
export function rankPrizes(actId: RankedActivity): (world: World) => void {
  const { title, firstFrame } = RANK_PRIZES[actId];
  return (world) => {
    // The rank is the same whoever asks for it.
    const anybody = world
      .part(Programme)
      .of(BOTS[0]!)
      .find(({ activity }) => activity.id === actId)!;
    for (const { uid, cp_uid, rank } of anybody.getActRank!().rank_array) {
      const rewards = [goods.title(title, DAYS)];
      if (rank <= FRAMED_PLACES) rewards.push(goods.avatarBox(firstFrame + Math.min(rank, 4) - 1, DAYS));
      payPlace(world, anybody.activity.name, [uid, cp_uid], rank, rewards);
    }
  };
}
